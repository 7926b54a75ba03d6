"""The heroes of the watch, how they grow, and the recruitment that brings them."""

from balance import HERO_LEVELS, PIECE_WORTH, WORTH, hero_attack, hero_defence, hero_health, nice
from names import (ATTACK, ATTACK_SPEED, BUNS, CASTER_ATTACK, CRIT_DAMAGE, CRIT_RATE, DEFENCE, HEALING_RECEIVED, HEALTH,
                   LIFE_STEAL, MORE_ATTACK, MORE_ATTACK_SPEED, MORE_DEFENCE, MORE_HEALTH, MORE_MOVE_SPEED, MOVE_SPEED,
                   SHOT_SIZE, SKILL_CRIT_DAMAGE, SKILL_CRIT_RATE, SKILL_HASTE, TOKENS)
from rows import TextBlock, add
from skills import (ARROW, BEAD, KITE, KNIFE, LANTERN, LIGHT, PUDDLE, SKILL_LEVELS, STAR, STROKE, WAVE, Bless, Chain,
                    Fall, Ground, Hurry, Mend, Overhead, Ray, Strike, Taunt, Volley, Ward, Whirl, add_hero_skill, params)

text = TextBlock(300400000)

BLADE, BOW, LAMP, BRUSH = 1, 2, 3, 4
QUALITY_NAMES = 104000000  # the text of quality 2 is 104000001

# class -> normal attack, reach, factors of attack, health, attack speed, move speed and defence
CLASSES = {
    BLADE: (400101, 1.6, (1.0, 1.35, 1.0, 1.1, 1.4)),
    BOW: (400201, 9, (1.1, 0.85, 1.1, 1.0, 0.8)),
    LAMP: (400301, 7.5, (1.2, 0.9, 0.9, 0.95, 0.9)),
    BRUSH: (400401, 7, (0.9, 1.0, 1.0, 1.0, 1.0)),
}
QUALITY_FACTOR = {2: 1.0, 3: 1.12, 4: 1.28, 5: 1.5}

TAGS = {
    "melee": (1, text("近战", "Melee")), "ranged": (2, text("远程", "Ranged")), "healer": (3, text("治疗", "Healer")),
    "guard": (4, text("护卫", "Guard")), "control": (5, text("控制", "Control")), "fast": (6, text("迅捷", "Swift")),
    "area": (7, text("群攻", "Area")), "single": (8, text("单体", "Duelist")), "support": (9, text("辅助", "Support")),
}

# id, name, quality, class, voice, tags, description, two skills (name, description, move)
HEROES = [
    (5001, "阿灿", "Acan", 2, BLADE, 1, ["melee", "single"],
     "点灯铺的小学徒。个子不高，却总抢着走在队伍最前面。",
     "An apprentice lamplighter. Small as he is, he always walks in front.",
     ("连环剪烛", "Trim the Wick", "对身边两只夜灵各劈一刀。", "Slashes two nearby spirits.",
      Strike(12, "sfx_skill_melee_attack_2", damage=1.8, count=2, reach=3)),
     ("灯火护身", "Lamp Guard", "把灯举高，6 秒内自己的防御大增。", "Raises the lamp: much higher defence for 6 seconds.",
      Bless(24, "sfx_skill_add_buff", attribute=MORE_DEFENCE, value=0.5, seconds=6, show="shield"))),
    (5002, "苇生", "Weisheng", 2, BOW, 1, ["ranged", "area"],
     "在芦苇荡里长大，能听出十丈外哪根苇子在动。",
     "Grew up among the reeds, and can hear which one just moved.",
     ("苇箭三支", "Three Reeds", "一次射出三支苇箭。", "Looses three reed arrows at once.",
      Volley(12, "sfx_skill_arrow", look=ARROW, count=3, damage=1.2)),
     ("屏息", "Held Breath", "屏住呼吸，5 秒内攻击提高。", "Holds his breath: higher attack for 5 seconds.",
      Bless(22, "sfx_skill_add_buff", attribute=MORE_ATTACK, value=0.3, seconds=5, show="power"))),
    (5003, "豆蔻", "Doukou", 2, LAMP, 2, ["ranged", "support"],
     "街口糖水铺的女儿，扎的小灯笼比糖水还出名。",
     "Her family sells sweet soup. Her little lanterns are the bigger hit.",
     ("小灯笼", "Little Lantern", "掷出一盏灯笼，打中夜灵时炸出六点火花。", "Throws a lantern that bursts into six sparks.",
      Volley(14, "sfx_skill_hz", look=LANTERN, count=1, damage=1.3, speed=10, sparks=6)),
     ("暖光", "Warm Light", "暖光从伤得最重的英雄开始，一个接一个，为三位英雄恢复生命。",
      "Warm light heals the most wounded ally, then two more.",
      Chain(18, "sfx_skill_sl", amount=1.1, count=3))),
    (5004, "石磙", "Millstone", 2, BLADE, 4, ["melee", "guard"],
     "磨坊的掌柜，嫌刀太轻，干脆扛着石磙来守夜。",
     "The miller. Swords feel too light, so he brought the millstone.",
     ("碾过去", "Roll Over", "抡起石磙，砸中身边三只夜灵。", "Swings the millstone at three nearby spirits.",
      Strike(14, "sfx_skill_zyzf", damage=1.5, count=3, reach=3, show="smash")),
     ("站着别动", "Stay Put", "引三只夜灵来打自己，身子变大，也更结实。", "Taunts three spirits, and grows bigger and tougher meanwhile.",
      Taunt(22, "sfx_skill_shxw", count=3, seconds=4, defence=0.6))),
    (5005, "青芷", "Qingzhi", 2, BRUSH, 2, ["ranged", "healer"],
     "药铺的画工，画的草药能当真草药用。",
     "Draws herbs for the pharmacy. Her drawings work like the real thing.",
     ("露水方", "Dew Recipe", "为伤得最重的两位英雄恢复生命。", "Heals the two most wounded allies.",
      Mend(14, "sfx_skill_sl", amount=1.8, count=2)),
     ("苦艾烟", "Wormwood Smoke", "熏出一片苦烟，让里面的夜灵又疼又慢。", "Bitter smoke hurts and slows the spirits in it.",
      Ground(20, "sfx_skill_nj", look=PUDDLE, damage=0.3, slows=True))),
    (5006, "老梆", "Old Bang", 2, LAMP, 3, ["ranged", "control"],
     "敲了四十年梆子，夜灵听见他的脚步就想打哈欠。",
     "Forty years of sounding the hours. Spirits yawn at his footsteps.",
     ("三更梆", "Third Watch", "猛敲梆子，震晕身边两只夜灵。", "A loud clap stuns two nearby spirits.",
      Strike(16, "sfx_skill_shxw", damage=0.8, count=2, reach=8, show="drum", also=("Vertigo", "", 1.2, "stun", 0))),
     ("天干物燥", "Mind the Fire", "提醒大家小心火烛，三位英雄防御提高。", "A word of caution: three allies gain defence.",
      Bless(24, "sfx_skill_add_buff", attribute=MORE_DEFENCE, value=0.3, seconds=6, count=3, show="shield"))),
    (5007, "燕九", "Yan Jiu", 3, BOW, 1, ["ranged", "fast"],
     "送信从不走路，只走屋顶。信到的时候还是热的。",
     "Delivers letters over the roofs. They arrive still warm.",
     ("燕子斜飞", "Slanting Swallow", "连射两轮快箭，每轮两支。", "Two quick rounds of two arrows each.",
      Volley(12, "sfx_skill_slj", look=ARROW, count=2, waves=2, gap=8, damage=1.1, speed=18)),
     ("踏瓦", "Tile Runner", "脚下生风，8 秒内“燕子斜飞”冷却快一倍。", "Wind under his feet: for 8 seconds Slanting Swallow cools down twice as fast.",
      Hurry(20, "sfx_skill_add_buff", skill=50071, speed=2, seconds=8, show="haste"))),
    (5008, "墨小满", "Mo Xiaoman", 3, BRUSH, 1, ["ranged", "control"],
     "画坊里最会闯祸的学徒，泼出去的墨比画上去的多。",
     "The paint shop's messiest apprentice. More ink on the floor than on the paper.",
     ("泼墨", "Splash", "泼出一滩墨，里面的夜灵会受伤，步子也变慢。", "A pool of ink hurts and slows any spirit that steps in.",
      Ground(13, "sfx_skill_nj", look=PUDDLE, damage=0.45, slows=True)),
     ("花脸", "Painted Face", "给三只夜灵画上花脸，让它们持续受伤。", "Paints the faces of three spirits. It keeps on stinging.",
      Strike(18, "sfx_skill_nj", damage=0.6, count=3, reach=9, show="flash", also=("DamageByAttribute", params(CASTER_ATTACK, 0.35), 4, "paint", 1)))),
    (5009, "罗三刀", "Three-Knife Luo", 3, BLADE, 4, ["melee", "area"],
     "面馆大厨。切面一刀，切葱一刀，剩下一刀留给夜灵。",
     "Noodle cook. One knife for dough, one for onions, one for spirits.",
     ("三刀飞旋", "Three Knives", "掷出三把旋转的菜刀，能穿过两只夜灵。", "Three spinning knives that cut through two spirits each.",
      Volley(14, "sfx_skill_hyfb", look=KNIFE, count=3, gap=18, damage=1.3, speed=10, penetrateCount=2, rotationSpeed=720)),
     ("加一碗", "One More Bowl", "端上热汤面，为两位英雄恢复生命。", "Hot noodles heal two allies.",
      Mend(22, "sfx_skill_sl", amount=1.6, count=2))),
    (5010, "纸鸢", "Paper Kite", 3, BOW, 2, ["ranged", "single"],
     "她的风筝线从来没有断过，线那头拴着一阵风。",
     "Her kite string has never snapped. There's a gust of wind tied to the end.",
     ("放鸢", "Let Fly", "放出一只大纸鸢，穿过一路上的夜灵。", "A great kite flies through every spirit on its way.",
      Volley(13, "sfx_skill_slj", look=KITE, count=1, damage=2.4, speed=9, penetrateCount=6)),
     ("借东风", "Borrowed Wind", "请来东风，三位英雄攻速提高。", "A friendly wind: three allies attack faster.",
      Bless(22, "sfx_skill_add_buff", attribute=MORE_ATTACK_SPEED, value=0.25, seconds=6, count=3, show="haste"))),
    (5011, "糖画张", "Sugar Zhang", 3, LAMP, 3, ["ranged", "area"],
     "一勺热糖能画龙，也能把夜灵粘在原地。",
     "A ladle of hot sugar draws a dragon, or glues a spirit to the street.",
     ("糖龙", "Sugar Dragon", "六颗热糖珠盘旋而出，越转越远，烫伤一路上的夜灵。", "Six drops of hot sugar spiral outward and burn the spirits in their way.",
      Whirl(15, "sfx_skill_hz", look=BEAD, count=6, damage=0.8)),
     ("粘牙", "Sticky Teeth", "粘住三只夜灵，让它们动弹不得。", "Glues three spirits to the spot.",
      Strike(22, "sfx_skill_nj", damage=0.7, count=3, reach=9, show="flash", also=("LockMove", "", 2, "glue", 0)))),
    (5012, "渡娘", "Ferrywoman", 3, BLADE, 2, ["melee", "control"],
     "撑了十年夜渡，桨一横，水鬼都要先买票。",
     "Ten years on the night ferry. Even water ghosts buy a ticket first.",
     ("横桨", "Broadside", "一桨扫出浪头，伤到一路上的夜灵。", "Sweeps a wave through the spirits.",
      Volley(14, "sfx_skill_lycj", look=WAVE, count=1, damage=1.8, speed=8, penetrateCount=8)),
     ("定船", "Anchor", "引三只夜灵来打自己，身子变大，防御大增。", "Taunts three spirits, grows bigger and gains a lot of defence.",
      Taunt(22, "sfx_skill_shxw", count=3, seconds=4, defence=0.7))),
    (5013, "沈烛", "Shen Zhu", 4, LAMP, 4, ["ranged", "area"],
     "落第书生，却把一根蜡烛读成了学问。火苗听他的。",
     "Failed every exam but mastered the candle. Flames do as he says.",
     ("五更烛", "Five Candles", "五支蜡烛落在五只夜灵头上。", "Five candles fall on five spirits.",
      Fall(14, "sfx_skill_hz", look=LANTERN, count=5, damage=1.7)),
     ("灯下黑", "Under the Lamp", "点着四只夜灵，火灭时炸开，伤到周围的夜灵。", "Sets four spirits alight. As the flames go out, they burst and hurt all around.",
      Strike(20, "sfx_skill_hz", damage=0.5, count=4, reach=10, show="flash", last=0.6,
             also=("DamageByAttribute", params(CASTER_ATTACK, 0.35), 4, "burn", 1)))),
    (5014, "白鹭", "Egret", 4, BOW, 2, ["ranged", "single"],
     "从河对岸飞来的箭手。没人见过她落地，只见过羽毛。",
     "An archer from across the river. Nobody has ever seen her land, only the feathers.",
     ("一行白鹭", "A Line of Egrets", "射出贯穿全场的一箭。", "One arrow that pierces the whole street.",
      Volley(12, "sfx_skill_arrow", look=ARROW, count=1, damage=3.4, speed=22, penetrateCount=10)),
     ("落羽", "Falling Feathers", "羽毛如雨，落在六只夜灵身上。", "Feathers rain on six spirits.",
      Fall(20, "sfx_skill_slj", look=ARROW, count=6, damage=1.3))),
    (5015, "铁算盘", "Iron Abacus", 4, BRUSH, 3, ["ranged", "support"],
     "城里每一盏灯油钱都归他管，少一滴都不行。",
     "Keeps the books of every lamp in the city, down to the last drop of oil.",
     ("一本万利", "Good Business", "三位英雄攻击提高，自己的“噼里啪啦”少等四成。", "Three allies gain attack, and Rattle is ready 40% sooner.",
      Bless(18, "sfx_skill_add_buff", attribute=MORE_ATTACK, value=0.35, seconds=7, count=3, show="power", hurries=(50152, 0.4))),
     ("噼里啪啦", "Rattle", "甩出七颗算珠，扇面打击夜灵。", "Seven beads fly out in a fan.",
      Volley(16, "sfx_skill_hyfb", look=BEAD, count=7, gap=9, damage=0.9))),
    (5016, "顾长更", "Gu Changgeng", 4, BLADE, 4, ["melee", "guard"],
     "守北门二十年，夜灵给他起的外号叫“墙”。",
     "Twenty years at the north gate. The spirits call him the Wall.",
     ("扫街", "Sweep the Street", "长戟横扫，重击身边五只夜灵。", "The halberd sweeps five nearby spirits.",
      Strike(14, "sfx_skill_cmzj", damage=2.1, count=5, reach=4, show="sweep")),
     ("点卯", "Roll Call", "击鼓点卯，五只夜灵都来找他，他的防御大增。", "The drum calls five spirits to him, and he gains a lot of defence.",
      Taunt(22, "sfx_skill_shxw", count=5, seconds=5, defence=0.9))),
    (5017, "陆望楼", "Lu Wanglou", 5, BLADE, 4, ["melee", "area"],
     "守夜队队长。他说灯城没有城墙，站在那里的人就是城墙。",
     "Captain of the watch. The city has no wall, he says. The people standing there are the wall.",
     ("破晓", "Daybreak", "巨剑落下，身边八只夜灵受到重创。", "The great sword falls on eight nearby spirits.",
      Strike(15, "sfx_skill_zyzf", damage=2.8, count=8, reach=5, show="dawn")),
     ("人在城在", "We Are the Wall", "半步不退：8 秒内全队受到的伤害大减。", "Not one step back: for 8 seconds the whole team takes far less damage.",
      Ward(24, "sfx_skill_shxw", share=0.35, seconds=8, count=10, show="shield"))),
    (5018, "摘星娘", "Star Picker", 5, BOW, 2, ["ranged", "area"],
     "夜空里少一颗星，就是她又借去用了。会还的。",
     "If a star's missing, she's borrowed it again. She always brings them back.",
     ("借星一用", "Borrowed Star", "八颗星落在八只夜灵头上。", "Eight stars fall on eight spirits.",
      Fall(15, "sfx_skill_tyhz", look=STAR, count=8, damage=2.2)),
     ("北斗", "The Dipper", "北斗悬在头顶，5 秒里每秒洒下三颗星，自己照常出手。", "The Dipper hangs above her and looses three stars a second for 5 seconds.",
      Overhead(18, "sfx_skill_tyhz", look=STAR, count=3, gap=16, damage=0.8, seconds=5, show="power"))),
    (5019, "无字先生", "Master Wordless", 5, BRUSH, 3, ["ranged", "healer"],
     "他的书一个字也没有，读过的人却都不怕黑了。",
     "His book holds not one word, yet those who read it no longer fear the dark.",
     ("留白", "Blank Space", "为全队恢复大量生命，抹去身上的一切不适。", "Heals the whole team and clears whatever ails them.",
      Mend(18, "sfx_skill_sl", amount=2.4, count=10, cleans=True)),
     ("一笔勾销", "Crossed Out", "一道墨线咬住一只夜灵，线上的夜灵都会受伤、晕住。", "A stroke of ink latches on to one spirit and hurts and stuns all that touch it.",
      Ray(24, "sfx_skill_nj", look=STROKE, damage=0.6, stuns=0.8, seconds=3))),
    (5020, "千灯婆婆", "Granny Lamps", 5, LAMP, 3, ["ranged", "support"],
     "灯城的第一盏灯就是她点的。她记得每一盏灯的名字。",
     "She lit the city's first lamp, and knows all the others by name.",
     ("千灯升起", "A Thousand Lamps", "五处灯火升起，持续灼烧夜灵。", "Lamps rise in five places and burn the spirits.",
      Ground(16, "sfx_skill_hz", look=LIGHT, count=5, damage=0.7, seconds=4)),
     ("回家的路", "The Way Home", "灯光照着每个人，全队持续恢复生命。", "Light on everyone: the team heals over time.",
      Mend(24, "sfx_skill_sl", amount=0.7, count=10, seconds=6, every=1))),
]

# every fifth level adds one lasting bonus: attribute, value, name
MILESTONES = {
    5: (CRIT_RATE, 0.05, "普攻暴击率", "Crit Chance"), 10: (MORE_HEALTH, 0.1, "生命", "Health"),
    15: (MORE_ATTACK, 0.1, "攻击", "Attack"), 20: (SKILL_HASTE, 0.1, "技能冷却", "Cooldown"),
    25: (SKILL_CRIT_RATE, 0.1, "技能暴击率", "Skill Crit Chance"), 30: (LIFE_STEAL, 0.05, "吸血", "Life Steal"),
    35: (MORE_ATTACK, 0.15, "攻击", "Attack"), 40: (MORE_HEALTH, 0.2, "生命", "Health"),
    45: (SKILL_CRIT_DAMAGE, 0.3, "技能暴击伤害", "Skill Crit Damage"), 50: (MORE_ATTACK, 0.2, "攻击", "Attack"),
    55: (SKILL_HASTE, 0.1, "技能冷却", "Cooldown"), 60: (MORE_HEALTH, 0.3, "生命", "Health"),
}
# what a hero of level 1 has beside the five growing attributes
FIRST_RATIOS = {
    MORE_ATTACK: 0, MORE_HEALTH: 0, CRIT_RATE: 0.05, CRIT_DAMAGE: 1.5, SKILL_CRIT_RATE: 0.05, SKILL_CRIT_DAMAGE: 1.5, MORE_DEFENCE: 0,
    LIFE_STEAL: 0, SKILL_HASTE: 0, MORE_ATTACK_SPEED: 0, MORE_MOVE_SPEED: 0, SHOT_SIZE: 0, HEALING_RECEIVED: 0,
}

SPECIAL_HERO = 2000  # + quality: any hero of that quality
WORTH.update({hero[0]: PIECE_WORTH[hero[3]] for hero in HEROES})
WORTH.update({SPECIAL_HERO + quality: gems for quality, gems in PIECE_WORTH.items()})

# The first boards, one or two a day: their heroes and the order of the draws. Each has one new hero and ends with a strong one.
FIRST_BOARDS = [
    ([5001, 5005, 5013, 5002], [1, 0, 3, 2]), ([5004, 5003, 5005, 5013], [0, 2, 1, 3]), ([5013, 5001, 5004, 5007], [3, 1, 2, 0]),
    ([5002, 5007, 5016, 5003], [1, 3, 0, 2]), ([5009, 5001, 5016, 5004], [0, 3, 1, 2]), ([5013, 5009, 5010, 5005], [2, 1, 3, 0]),
    ([5006, 5002, 5007, 5014], [2, 0, 1, 3]), ([5008, 5010, 5004, 5014], [0, 2, 1, 3]), ([5016, 5001, 5011, 5009], [2, 1, 3, 0]),
    ([5005, 5015, 5008, 5003], [0, 2, 3, 1]), ([5015, 5011, 5006, 5012], [3, 2, 1, 0]),
]


def heroes_of(quality):
    return [hero[0] for hero in HEROES if hero[3] == quality]


def build_heroes():
    for id, zh, en, quality, sect, voice, tags, describe_zh, describe_en, *skills in HEROES:
        attack_id, reach, factors = CLASSES[sect]
        worth = QUALITY_FACTOR[quality]
        attack, health, attack_speed, move_speed, defence = factors
        first_levels = [add_hero_skill(id, slot, *skill) for slot, skill in enumerate(skills, 1)]
        add("Hero", id, name=zh, quality=quality, sect=sect, piecesId=id, handbookType=id, skillType=first_levels,
            attributeParameter=[(ATTACK, round(attack * worth, 3)), (HEALTH, round(health * worth, 3)), (ATTACK_SPEED, attack_speed),
                                (MOVE_SPEED, move_speed), (DEFENCE, round(defence * worth, 3))],
            attackForward=0.3, bodyRadius=0.5, resurrectionTime=10, attackId=attack_id, attackDistance=reach,
            heroTags=[TAGS[tag][0] for tag in tags], tagText=[TAGS[tag][1] for tag in tags],
            tagIcon=[f"HeroTag_{TAGS[tag][0]}" for tag in tags], nameText=text(zh, en),
            describeText=text(describe_zh, describe_en), qualityText=QUALITY_NAMES + quality - 1,
            soundEffectList=[33 + voice], putIn=True)
        add("Item", id, name=zh, quality=quality, mainType=3, sourceType=[4], nameText=text(zh, en),
            describeText=text(describe_zh, describe_en), atlasName="Head", imageName=f"heroHead_{id}")


def build_growth():
    for level in range(1, HERO_LEVELS + 1):
        base = [(ATTACK, round(hero_attack(level), 1)), (HEALTH, round(hero_health(level))), (ATTACK_SPEED, 200), (MOVE_SPEED, 3),
                (DEFENCE, round(hero_defence(level), 1))]
        if level == 1:
            base += FIRST_RATIOS.items()
        attribute, value, zh, en = MILESTONES.get(level, (0, 0, "", ""))
        last = level == HERO_LEVELS
        add("HeroGrowUp", level, upgradePiecesCost=0 if last else nice(1 + 0.4 * level + 0.04 * level**2),
            upgradeOtherCost=(BUNS, 0 if last else nice(30 * level**1.4)), attribute=base,
            skillUpgrade=next((slot for slot, levels in SKILL_LEVELS.items() if level in levels), 0),
            upgradeAdditionValue=(attribute, value) if attribute else None, upgradeDescribe=text(zh, en) if attribute else 0)


def build_recruitment():
    for quality in QUALITY_FACTOR:
        add("SpecialOutput", SPECIAL_HERO + quality, weightOutput=[(id, 10) for id in heroes_of(quality)])

    pieces = {2: (8, 12), 3: (6, 9), 4: (4, 6), 5: (2, 4)}
    points = {2: 5, 3: 8, 4: 20, 5: 50}
    quality = {hero[0]: hero[3] for hero in HEROES}
    for id, (heroes, order) in enumerate(FIRST_BOARDS, 1):
        add("FixedLottery", id, isSpecialOutput=False, lotteryOrder=order, freshCombination=heroes,
            piecesNum=[pieces[quality[hero]] for hero in heroes], purchasePointReward=[points[quality[hero]] for hero in heroes])

    # qualities of the four cards, weight, extra weight when a strong hero is due
    for id, (qualities, weight, due) in enumerate([((2, 2, 3, 4), 600, 0), ((2, 3, 3, 4), 280, 200),
                                                   ((2, 2, 3, 5), 90, 600), ((3, 3, 4, 5), 30, 400)], 1):
        add("Lottery", id, weight=weight, weightAddition=due, freshCombination=[SPECIAL_HERO + q for q in qualities],
            lotteryWeight=[25] * 4, piecesNum=[pieces[q] for q in qualities], purchasePointReward=[points[q] for q in qualities])

    stages = [10, 20, 40, 60, 90, 120, 160, 200]
    for type, hero in ((1, 5017), (2, 5019)):
        for stage, need in enumerate(stages, 1):
            add("DrawFund", type * 100 + stage, type=type, stageNeed=need, freeRewards=[(TOKENS, 5 + stage)],
                paidRewardsLevel1=[(hero, 5 + stage)], showIndex=stage, heroDisplay=hero)


def build():
    build_heroes()
    build_growth()
    build_recruitment()
