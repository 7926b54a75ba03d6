"""Chapters with their levels and waves, the spirits that come, the bonus cards and the tower."""

import random

from balance import CHAPTERS, interpolate, nice, player_level_at, spirit_attack, spirit_defence, spirit_health, worth
from heroes import CLASSES, HEROES
from names import (ATTACK, ATTACK_SPEED, BUNS, CASTER_ATTACK, CASTER_HEALTH, COINS, CRIT_DAMAGE, CRIT_RATE, DEFENCE,
                   ENERGY, EXPERIENCE, GEMS, HEALTH, MORE_ATTACK, MORE_ATTACK_SPEED, MORE_DEFENCE, MORE_HEALTH,
                   MORE_MOVE_SPEED, MOVE_SPEED, PARCELS, SHOT_SIZE, SKILL_CRIT_DAMAGE, SKILL_CRIT_RATE, SKILL_HASTE,
                   SLIPS, STONES, TOKENS)
from player import dismantling_experience
from rows import TextBlock, add
from skills import (BEAD, BY_CHANCE, CARD, CRACKER, DIES, EVERY, HARM, HAS_BUFF, HAS_HIT, HEALTH_BELOW, HITS, HITS_MATES,
                    KIND_HERO_ATTACK, KIND_MONSTER_ATTACK, KIND_MONSTER_SKILL, WAS_HIT, buff, bullet, burst, every, params, skill)

text = TextBlock(300600000)

NORMAL, ELITE, BOSS = 1, 2, 3
BUMP, SPIT = 600101, 600102
RAM, SHOUT, HURRY, INK, GONG, BLADES, SLEEVES, GAZE, SIP = range(600201, 600210)

# id, rank, names, factors of attack, health and move speed, skills
SPIRITS = [
    (6001, NORMAL, "灯花鬼", "Wickling", (1.0, 1.0, 1.0), [BUMP]),
    (6002, NORMAL, "皱纸团", "Crumple", (0.8, 0.7, 1.2), [BUMP]),
    (6003, NORMAL, "墨滴怪", "Inkdrop", (0.9, 0.9, 0.9), [SPIT]),
    (6004, NORMAL, "偷糖鼠", "Sugar Rat", (0.8, 0.6, 1.5), [BUMP]),
    (6005, NORMAL, "破伞妖", "Brolly", (1.1, 1.1, 1.0), [BUMP]),
    (6006, NORMAL, "青苔团", "Moss Bun", (1.2, 1.8, 0.7), [BUMP]),
    (6007, NORMAL, "风铃精", "Chimeling", (0.7, 0.6, 1.4), [SPIT]),
    (6008, NORMAL, "瞌睡云", "Dozy Cloud", (0.9, 1.5, 0.8), [SPIT]),
    (6009, NORMAL, "泥叫子", "Mud Whistle", (1.0, 1.2, 1.0), [BUMP]),
    (6010, NORMAL, "红袜鬼", "Sock Ghost", (1.1, 0.9, 1.2), [BUMP]),
    (6101, ELITE, "独角灯", "One-Horned Lamp", (1.6, 5, 0.9), [BUMP, RAM]),
    (6102, ELITE, "纸马", "Paper Horse", (1.5, 4, 1.4), [BUMP, RAM]),
    (6103, ELITE, "墨鲤", "Ink Carp", (1.4, 5, 1.0), [SPIT, INK]),
    (6104, ELITE, "石狮影", "Lion Shadow", (1.8, 7, 0.7), [BUMP, SHOUT]),
    (6105, ELITE, "雨婆", "Rain Auntie", (1.4, 5, 0.9), [SPIT, HURRY, SIP]),
    (6106, ELITE, "铜铃将", "Bell General", (1.7, 6, 0.8), [BUMP, HURRY]),
    (6201, BOSS, "大嗓锣", "Big Gong", (2.2, 16, 0.7), [BUMP, GONG]),
    (6202, BOSS, "千纸龙", "Thousand-Fold Dragon", (2.4, 18, 0.9), [BUMP, BLADES, HURRY]),
    (6203, BOSS, "墨池龟", "Inkpond Turtle", (2.0, 24, 0.5), [SPIT, INK]),
    (6204, BOSS, "雾渡翁", "Mist Ferryman", (2.5, 19, 0.7), [BUMP, RAM, INK]),
    (6205, BOSS, "空脸戏子", "Faceless Actor", (2.6, 20, 0.8), [BUMP, SLEEVES, HURRY]),
    (6206, BOSS, "子夜", "Midnight", (3.0, 26, 0.7), [BUMP, GAZE, SHOUT, INK]),
]
RANKS = {  # experience on the card bar, share of drops, hunting quality and score
    NORMAL: (1, 1, 1, 5), ELITE: (5, 4, 4, 10), BOSS: (15, 12, 5, 20),
}
REACH = {BUMP: 1.3, SPIT: 5}

# five chapters each: ordinary spirits, elite and the boss of the fifth
DISTRICTS = [
    ([6001, 6004, 6010], 6101, 6201, [("点灯街", "Lamplighter Street"), ("糖水巷", "Sweet Soup Lane"), ("晾鱼桥", "Drying Fish Bridge"),
                                      ("老茶楼", "Old Teahouse"), ("北市口", "North Market Gate")]),
    ([6002, 6005, 6003], 6102, 6202, [("纸坊口", "Papermakers' Corner"), ("晒纸场", "Drying Yard"), ("墨池边", "Inkpond Side"),
                                      ("刻版楼", "Block Carvers' House"), ("千纸库", "Paper Vault")]),
    ([6003, 6006, 6009], 6103, 6203, [("柳岸", "Willow Bank"), ("灯河古渡", "Old Lantern Ferry"), ("萤火滩", "Firefly Shoal"),
                                      ("半边船坞", "Half Dock"), ("听雨亭", "Rain Pavilion")]),
    ([6009, 6008, 6006], 6104, 6204, [("雾桥", "Mist Bridge"), ("石狮巷", "Stone Lion Lane"), ("回音洞", "Echo Arch"),
                                      ("钟楼下", "Under the Bell Tower"), ("断桥头", "Broken Bridge")]),
    ([6010, 6005, 6007], 6106, 6205, [("戏台口", "Opera Stage"), ("衣箱阁", "Costume Loft"), ("锣鼓巷", "Gong Alley"),
                                      ("空座席", "Empty Seats"), ("谢幕厅", "Curtain Call")]),
    ([6001, 6007, 6008], 6105, 6206, [("内城墙", "Inner Wall"), ("望楼", "Watchtower"), ("灯芯塔", "Wick Tower"),
                                      ("子夜门", "Midnight Gate"), ("黎明前", "Before Dawn")]),
]


def pace_of(chapter, count, last):
    """Seconds between two spirits and behind their wave. Few come slower than many: the street is never empty for long."""
    between, behind = (1, 2), (7, 9)  # in the first battle more of them come, one by one
    if chapter > 1:
        mean = 0.75 + 10 / (count - 1)
        between, behind = (round(mean / 2, 1), round(mean * 1.5, 1)), (8, 10)
        if last:
            between = (0.3, 1.2)
    return between, (0, 0) if last else behind


DROPS = [COINS, BUNS, STONES, SLIPS]
TOWER_FLOORS = 90
GUARDED_FLOORS = {2: range(1, 71), 3: range(8, 91), 4: range(28, 91), 5: range(44, 91)}  # by the guards' quality
GUARDS = [(1, 2), (4, 3), (8, 4), (12, 5), (64, 5), (90, 10)]  # floor and number
# floor and level; tuned with fights.py
GUARD_LEVELS = [(1, 5), (4, 13), (17, 17), (26, 30), (40, 39), (49, 43), (57, 50), (60, 55), (72, 60), (90, 60)]

# icon, targets (1 heroes, 2 spirits, 4 wall), attributes, their change by quality, name, description
CARDS = [
    ("blades", 1, [MORE_ATTACK], (0.12, 0.2, 0.35), "磨刀", "Whetted Blades", "全队攻击\n提高 {0}%", "Heroes: attack +{0}%"),
    ("soup", 1, [MORE_HEALTH], (0.15, 0.25, 0.4), "热汤", "Hot Soup", "全队生命上限\n提高 {0}%", "Heroes: health +{0}%"),
    ("coats", 1, [MORE_DEFENCE], (0.2, 0.35, 0.6), "厚棉袄", "Padded Coats", "全队防御\n提高 {0}%", "Heroes: defence +{0}%"),
    ("hands", 1, [MORE_ATTACK_SPEED], (0.1, 0.18, 0.3), "快手", "Quick Hands", "全队攻速\n提高 {0}%", "Heroes: attack speed +{0}%"),
    ("shoes", 1, [MORE_MOVE_SPEED], (0.15, 0.25, 0.4), "新布鞋", "New Shoes", "全队移速\n提高 {0}%", "Heroes: move speed +{0}%"),
    ("eyes", 1, [CRIT_RATE, SKILL_CRIT_RATE], (0.06, 0.1, 0.18), "亮眼睛", "Keen Eyes", "全队暴击率\n提高 {0}%", "Heroes: crit chance +{0}%"),
    ("heat", 1, [CRIT_DAMAGE, SKILL_CRIT_DAMAGE], (0.2, 0.35, 0.6), "火候", "Perfect Heat", "全队暴击伤害\n提高 {0}%", "Heroes: crit damage +{0}%"),
    ("hourglass", 1, [SKILL_HASTE], (0.08, 0.14, 0.25), "倒拨更漏", "Turned Hourglass", "全队技能冷却\n缩减 {0}%", "Heroes: cooldown -{0}%"),
    ("lanterns", 1, [SHOT_SIZE], (0.2, 0.35, 0.6), "大号灯笼", "Larger Lanterns", "射出的东西\n变大 {0}%", "Shots are {0}% larger"),
    ("syrup", 2, [MORE_MOVE_SPEED], (-0.1, -0.18, -0.3), "满地糖浆", "Syrup Streets", "夜灵移速\n降低 {0}%", "Spirits: move speed -{0}%"),
    ("yawning", 2, [MORE_ATTACK], (-0.08, -0.14, -0.25), "打哈欠", "Yawning", "夜灵攻击\n降低 {0}%", "Spirits: attack -{0}%"),
]
CARD_QUALITIES = {3: ("", ""), 4: ("·精", " II"), 5: ("·绝", " III")}
FIRST_CARD_BUFF = 710000


def build_spirits():
    for id, rank, zh, en, (attack, health, speed), skills in SPIRITS:
        experience, share, _, _ = RANKS[rank]
        add("Monster", id, name=zh, objectType=1, objectSubType=rank, handbookType=id,
            attribute=[(ATTACK, attack), (HEALTH, health), (ATTACK_SPEED, 1), (MOVE_SPEED, speed), (DEFENCE, 1)],
            attackForward=0.3, bodyRadius=0.5 + 0.2 * (rank - 1), randomOutputKillParam=[share] * len(DROPS), inGameExp=experience, monsterSkill=skills,
            attackDistanceClient=REACH[skills[0]] + 0.3 * (rank - 1), alertDistanceClient=6, targetDistanceClient=9,
            deathSound=["sfx_battle_die_2"] if rank == BOSS else ["sfx_battle_die_1"])
    # the tower's guards are ink shadows of the heroes
    for id, zh, _, quality, sect, _, _, _, _, *_ in HEROES:
        attack_id, reach, _ = CLASSES[sect]
        add("Monster", id, name=f"墨影{zh}", objectType=1, objectSubType=ELITE if quality > 3 else NORMAL, handbookType=id,
            attribute=[(own, 1) for own in (ATTACK, HEALTH, ATTACK_SPEED, MOVE_SPEED, DEFENCE)], attackForward=0.3, bodyRadius=0.5,
            randomOutputKillParam=[1] * len(DROPS), inGameExp=1, monsterSkill=[id * 100 + 11, attack_id], attackDistanceClient=reach,
            alertDistanceClient=30, targetDistanceClient=30, deathSound=["sfx_battle_die_1"])
    for level in range(1, CHAPTERS + 11):
        add("MonsterLevel", level, attribute=[(ATTACK, nice(spirit_attack(level))), (HEALTH, nice(spirit_health(level))), (ATTACK_SPEED, 160),
                                              (MOVE_SPEED, 1.8), (DEFENCE, nice(spirit_defence(level)))],
            randomOutputCountKill=[1] * len(DROPS),
            randomOutputKill=[(COINS, round(1 + 0.1 * level, 1)), (BUNS, round(0.3 + 0.02 * level, 2)), (STONES, 0.05), (SLIPS, 0.005)])


IDLE_SECONDS = 60


def idle_output(chapter):
    """Every minute some of one thing: over a day these amounts, and coins for the rest of the time."""
    a_day = {BUNS: 400 + 40 * chapter, PARCELS: 10, STONES: 20 + chapter, SLIPS: 5, TOKENS: 6}
    count = 3 + chapter // 10
    weights = [(item, round(10000 * amount / count * IDLE_SECONDS / 86400)) for item, amount in a_day.items()]
    return {"outputTime": IDLE_SECONDS, "outputMaxTime": 86400, "randomOutputCountA": (count, count),
            "randomOutputA": [(COINS, 10000 - sum(weight for _, weight in weights)), *weights]}


def waves_of(chapter):
    """Per wave: spirits with their counts. The elite comes last; every fifth chapter its boss comes along."""
    ordinary, elite, boss, _ = DISTRICTS[(chapter - 1) // 5]
    toughness = {id: factors[1] for id, _, _, _, factors, _ in SPIRITS}
    count = 5 + chapter // 15
    smallest = 6 if chapter == 1 else 4 + chapter // 8
    for wave in range(1, count + 1):
        kinds = ordinary[: min(len(ordinary), 1 + (chapter + wave) // 3)]
        # tough ones come in smaller crowds
        crowd = round((smallest + wave) * len(kinds) / sum(toughness[kind] for kind in kinds))
        spirits = {kind: crowd // len(kinds) + (place < crowd % len(kinds)) for place, kind in enumerate(kinds)}
        if wave == count:
            spirits |= {elite: 1} if chapter % 5 else {elite: 1, boss: 1}
        yield wave, spirits, wave == count


def build_chapters():
    for chapter in range(1, CHAPTERS + 1):
        ordinary, elite, boss, names = DISTRICTS[(chapter - 1) // 5]
        hunted = ordinary + [elite] + ([boss] if chapter % 5 == 0 else [])
        score = 0
        goals = []
        for place, spirit in enumerate(hunted, 1):
            _, rank, zh, en, _, _ = next(row for row in SPIRITS if row[0] == spirit)
            _, _, quality, points = RANKS[rank]
            score += points
            goals.append(score)
            name = text(zh, en)
            add("Handbook", chapter * 100 + place, handbook=1, chapter=chapter, killScore=points, handbookReward=[(GEMS, points)],
                objectType=1, quality=quality, isUnlock=1, nameText=name, describeText=name, atlasName="Head",
                imageName=f"monsterHead_{spirit}", typeName=name, monsterId=spirit)
        goals = goals[-3:]
        gift = [(PARCELS, 5), (COINS, 1000 + 50 * chapter), (BUNS, 100 + 5 * chapter)]
        add("Chapter", chapter, conditions=goals, attrAddition=[(ATTACK, 5 * chapter), (HEALTH, 50 * chapter), (DEFENCE, chapter)],
            nameText=text(*names[(chapter - 1) % 5]), dailyGiftPrice=[(GEMS, nice(0.7 * worth(gift)))], dailyGiftReward=gift,
            dailyGiftRewardBuyLimit=3, dailyGiftRewardAdBuyLimit=2)
        level = round(player_level_at(chapter))
        add("Level", chapter, chapter=chapter, enterConsume=(ENERGY, 6),
            completeReward=[(EXPERIENCE, nice(3 * dismantling_experience(level))), (COINS, 100 + 5 * chapter), (BUNS, 20 + 5 * chapter),
                            (TOKENS, 1 + chapter // 16), (STONES, 2 + chapter // 6), (PARCELS, 4)],
            hangupMonsterGapTime=(2, 4), hangupMonsterId=ordinary, **idle_output(chapter))
        for wave, spirits, last in waves_of(chapter):
            between, behind = pace_of(chapter, sum(spirits.values()), last)
            add("Wave", chapter * 100 + wave, level=chapter, wave=wave, monsterLevel=chapter,
                refreshGapTime=between, waveGapTime=behind, monsterId=list(spirits),
                monsterCount=list(spirits.values()))


def add_card(id, quality, icon, targets, addition, zh, en, describe_zh, describe_en):
    more_zh, more_en = CARD_QUALITIES[quality]
    add("Addition", id, name=zh, quality=quality, addition=addition, targetType=targets, icon=f"battleSkill_{icon}",
        skillName=text(zh + more_zh, en + more_en), describeText=text(describe_zh, describe_en))


def build_tricky_cards(quality, place):
    """Cards that wait for something: each has a buff on the units, which casts another one."""
    first = quality * 100 + 23
    waiting, cast = FIRST_CARD_BUFF + first, FIRST_CARD_BUFF + first + 50

    chance = (5, 8, 12)[place]
    dazed = buff(cast, "Vertigo", "", 1, HARM, "stun")
    cudgel = buff(waiting, "GainBuff4TriggerTarget", params(dazed), -1, CARD,
                  when={HAS_HIT: (KIND_HERO_ATTACK,), BY_CHANCE: (chance / 100,)})
    add_card(first, quality, "cudgel", 1, cudgel, "闷棍", "Cudgel", f"普攻有 {chance}%\n机会打晕 1 秒",
             f"Attacks: {chance}% chance to stun")

    percent = (20, 35, 60)[place]
    cracked = buff(cast + 1, "Modifier", params(MORE_DEFENCE, -percent / 100), 3, HARM, "crack")
    seam = buff(waiting + 1, "GainBuff4TriggerTarget", params(cracked), -1, CARD, when={HITS: (KIND_HERO_ATTACK,)})
    add_card(first + 1, quality, "weak_spot", 1, seam, "找破绽", "Weak Spot", f"普攻让夜灵\n防御降低 {percent}%",
             f"Attacks lower defence by {percent}%")

    percent = (30, 50, 80)[place]
    fury = buff(cast + 2, "Modifier", params(MORE_ATTACK, percent / 100), 1.5, CARD, "power")
    stand = buff(waiting + 2, "DeriveBuffs", params(fury), -1, CARD, when={EVERY: (1, 0), HEALTH_BELOW: (0.3,)})
    add_card(first + 2, quality, "last_stand", 1, stand, "背水一战", "Last Stand", f"生命不到 30%\n攻击提高 {percent}%",
             f"Below 30% health: attack +{percent}%")

    percent = (40, 60, 100)[place]
    bang = burst(cast + 3, percent / 100, bulletCollisionLayer=HITS_MATES)
    fuse = buff(waiting + 3, "ShootBullet", params(bang), -1, CARD, when={DIES: ()})
    add_card(first + 3, quality, "firecrackers", 2, fuse, "爆竹", "Firecrackers", f"夜灵倒下炸开\n周围受攻击力\n{percent}% 的伤害",
             f"Fallen spirits burst for {percent}% of their attack")

    percent = (10, 18, 30)[place]
    smart = buff(waiting + 4, "DamageByAttribute", params(CASTER_ATTACK, percent / 100), -1, CARD, when={WAS_HIT: (KIND_HERO_ATTACK,), HAS_BUFF: (HARM,)})
    add_card(first + 4, quality, "oil", 2, smart, "火上浇油", "Oil on the Fire", f"中招夜灵挨打\n多受攻击力\n{percent}% 的伤害",
             f"Hits on weakened spirits: +{percent}% attack")

    seconds = (4, 3, 2)[place]
    shot = skill(400500 + quality, name="弹弓", objectType=KIND_HERO_ATTACK, priority=2, cd=2 * seconds, scriptId=2, targetRule=1, bulletPerWave=1,
                 bulletId=bullet(400500 + quality, BEAD, 0.6, 16), releaseSound=CRACKER)
    sling = buff(waiting + 5, "LearnSkill", "", -1, CARD, learnSkill=shot)
    add_card(first + 5, quality, "slingshot", 1, sling, "弹弓", "Slingshots", f"每 {seconds} 秒\n多打一发弹弓", f"Heroes shoot a pebble every {seconds} seconds")


def build_cards():
    for place, quality in enumerate(CARD_QUALITIES):
        for number, (icon, targets, attributes, changes, zh, en, describe_zh, describe_en) in enumerate(CARDS, 1):
            id = quality * 100 + number
            changed = [value for attribute in attributes for value in (attribute, changes[place])]
            boon = buff(FIRST_CARD_BUFF + id, "Modifier", params(*changed), -1, CARD)
            percent = round(abs(changes[place]) * 100)
            add_card(id, quality, icon, targets, boon, zh, en, describe_zh.format(percent), describe_en.format(percent))

        seconds = (8, 6, 4)[place]
        id = quality * 100 + 20
        lamp = buff(FIRST_CARD_BUFF + id, "HealByAttribute", params(CASTER_HEALTH, 0.05), -1, CARD, when=every(seconds))
        add_card(id, quality, "lamp", 1, lamp, "长明灯", "Everburning Lamp", f"每 {seconds} 秒\n恢复 5% 生命",
                 f"Heroes recover 5% health every {seconds} seconds")
        id += 1
        mortar = buff(FIRST_CARD_BUFF + id, "HealByAttribute", params(CASTER_HEALTH, (0.01, 0.02, 0.03)[place]), -1, CARD, when=every(5))
        add_card(id, quality, "mortar", 4, mortar, "糯米灰浆", "Rice Mortar", f"城墙每 5 秒\n修好 {place + 1}%",
                 f"The wall mends {place + 1}% every 5 seconds")
        id += 1
        sting = buff(FIRST_CARD_BUFF + id + 50, "DamageByAttribute", params(CASTER_ATTACK, (0.3, 0.5, 0.8)[place]), 0.5, HARM)
        thorns = buff(FIRST_CARD_BUFF + id, "GainBuff4TriggerTarget", params(sting), -1, CARD,
                      when={WAS_HIT: (KIND_MONSTER_ATTACK, KIND_MONSTER_SKILL)})
        percent = (30, 50, 80)[place]
        add_card(id, quality, "hedgehog", 1, thorns, "刺猬甲", "Hedgehog Coat", f"挨打时反弹\n{percent}% 攻击力",
                 f"Attackers take {percent}% of the hero's attack")
        build_tricky_cards(quality, place)
    for step in range(1, 21):
        add("AdditionRandom", step, needExp=4 + 2 * step,
            qualityRandomList=[(3, max(20, 80 - 4 * step)), (4, 18 + 2 * step), (5, 2 + 2 * step)])


def guards_of(floor, size):
    """On each floor every hero draws for himself: a new one takes a place here and there, and the rest stay where they are."""
    heroes = [id for id, _, _, quality, *_ in HEROES if floor in GUARDED_FLOORS[quality]]
    return sorted(heroes, key=lambda id: random.Random(f"{floor} {id}").random())[:size]


def build_tower():
    for floor in range(1, TOWER_FLOORS + 1):
        size = int(interpolate(GUARDS, floor))
        lineup = guards_of(floor, size)
        level = round(interpolate(GUARD_LEVELS, floor))
        reward = [(COINS, 200 + 50 * floor), (STONES, 2 + floor // 4)] + ([(GEMS, 20 + floor)] if floor % 5 == 0 else [(SLIPS, 2 + floor // 12)])
        add("Tower", floor, enterMap=1, enemyLineup=lineup, reward=reward, enemyLineupLevel=[level] * size)
    # the arena (3101) and the tower (3125) go by the place after which they open, the last of a district
    first, second = (names[-1] for _, _, _, names in DISTRICTS[:2])
    for id, boss, (zh, en) in ((3101, 0, second), (3102, 6201, ("大嗓锣的地盘", "Big Gong's Ground")),
                               (3125, 0, first), (3126, 6206, ("子夜的地盘", "Midnight's Ground"))):
        add("Teleport", id, mileage=0, enterMap=1, enterChallengeMap=1, bossShow=boss, nameText=text(zh, en), chapter=1,
            activeReward=[(GEMS, 10)], outputTime=600, outputMaxTime=43200)


def build():
    build_spirits()
    build_chapters()
    build_cards()
    build_tower()
