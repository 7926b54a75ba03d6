"""The tasks on the slip above the board, one after the other: what each asks for, and what it pays.

The slip always asks for the next small thing:
- what the game shows at that moment, and what the reward before pays for: tokens, then "recruit"; buns, then "level up a hero";
- what can be done at once. A new street and a talent can't be forced, and run out one day: they are asked for in the moment in which
  they come anyway, and by their number, so that the task is done at once for who has won or learned them before;
- never the same twice in a row. In the first hour 3 to 6 chests, 10 to 25 matches, 8 to 15 spirits, and one of anything else.
The words name a number only where the task asks for it. The first reward is a resource, whose picture the slip shows.
"""

from names import BUNS, COINS, ENERGY, EXPERIENCE, GEMS, GOLDEN, PARCELS, SLIPS, STONES, TOKENS
from rows import TextBlock, add

text = TextBlock(301000000)

# what counts, with its parameters
MATCH, CASCADE, SPECIAL = ("Match",), ("MatchContinuous", 2), ("MatchSpecific",)
CHEST, RECRUIT, HERO, FIRST_TALENT = ("OpenBox",), ("Lottery",), ("UpgradeHero",), ("UpgradeGene", 1)
FIRST_STREET, FIFTH_STREET = ("PassLevel", 1), ("PassLevel", 5)
SPIRIT, LEADER = ("KillSubtypeOfMonster", 1), ("KillSubtypeOfMonster", 3)
OLD_BANG = 5006

# What is asked for and how often, the rewards, experience, and the words. Talents open at level 3, to which the experience of the
# first six tasks leads by itself. The fifth street falls between minute 30 and 60: it is the last thing asked for. A player's task is
# saved by its place: put a new one in between, and all who are further on get the task before theirs.
CHAIN = [
    (MATCH, 1, [(PARCELS, 10)], 15, "三个连一排，点灯！", "Line up three. Lights on!"),
    (CHEST, 1, [(COINS, 200)], 30, "宝箱蹦起来，就打开", "When the chest hops, open it"),
    (FIRST_STREET, 1, [(BUNS, 60)], 70, "出战！守住今晚的街", "To battle! Hold the street"),
    (CHEST, 5, [(PARCELS, 10)], 55, "开箱给大家凑行头", "Open chests to equip the team"),
    (CASCADE, 1, [(COINS, 200)], 55, "动一步，连消两次", "One move, two matches"),
    (CHEST, 4, [(SLIPS, 6)], 80, "衣架空着，开箱！", "Empty coat rack! Open chests"),
    (FIRST_TALENT, 1, [(PARCELS, 10)], 10, "点亮一盏天赋灯", "Light up a talent"),
    (MATCH, 10, [(TOKENS, 3)], 10, "灯还不够亮，消几排", "Not bright enough. Match a few"),
    (RECRUIT, 1, [(BUNS, 80)], 10, "贴张告示，招个帮手", "Put up a notice and recruit a hero"),
    (HERO, 1, [(COINS, 200)], 10, "包子管够，升一级", "Buns for all: level up a hero"),

    (CHEST, 3, [(PARCELS, 10)], 10, "旧的拆解，开新的", "Dismantle the old, open the new"),
    (SPECIAL, 1, [(ENERGY, 6)], 10, "四个连线，点爆它", "Match four, pop the big one"),
    (SPIRIT, 8, [(GEMS, 20), (OLD_BANG, 8)], 15, "小鬼不睡？赶回去", "Past bedtime! Chase spirits"),
    (MATCH, 15, [(TOKENS, 3)], 10, "河边太暗，消几排", "The river is dark. Make matches"),
    (RECRUIT, 1, [(BUNS, 100)], 10, "再贴一张告示", "Recruit one more hero"),
    (HERO, 1, [(COINS, 300)], 10, "谁没吃饱？升级去", "Still hungry? Level up a hero"),
    (CHEST, 5, [(ENERGY, 6)], 15, "开箱吧，算盘响了", "Open chests. The abacus rattles"),
    (SPIRIT, 10, [(PARCELS, 12)], 15, "小鬼回去睡觉", "Bedtime for little spirits"),
    (CASCADE, 1, [(STONES, 6)], 10, "一步两连，叫声好", "One move, two matches. Bravo!"),
    (MATCH, 20, [(COINS, 300)], 10, "消几排，给月亮看", "Make matches. The moon's watching"),

    (CHEST, 6, [(TOKENS, 3)], 15, "箱子又满了，开！", "The chest is full again. Open"),
    (RECRUIT, 1, [(BUNS, 120)], 10, "翻一张，看谁来敲门", "Recruit. Who's at the door?"),
    (HERO, 1, [(ENERGY, 6)], 10, "升级去，包子我请", "Level up a hero. Buns on me"),
    (SPIRIT, 12, [(PARCELS, 12)], 15, "半夜还闹？请回去", "Noise at midnight? Send them off"),
    (CASCADE, 1, [(STONES, 6)], 10, "手气正好，再来两连", "Feeling lucky? Two in one move"),
    (CHEST, 6, [(COINS, 400)], 15, "开箱！好货不嫌多", "Open chests. Never enough loot"),
    (MATCH, 15, [(TOKENS, 3)], 10, "消几排，壮壮胆", "Match a few, for courage"),
    (RECRUIT, 1, [(BUNS, 150)], 10, "人多热闹，再招一个", "The more, the merrier: recruit"),
    (HERO, 1, [(ENERGY, 6)], 10, "又饿了？吃饱升级", "Hungry again? Level up a hero"),
    (SPIRIT, 12, [(GEMS, 20)], 15, "小鬼排队回家", "Send the little spirits home"),

    (CHEST, 6, [(COINS, 400)], 15, "再开几箱，挑好的", "A few more chests. Wear the best"),
    (CASCADE, 1, [(STONES, 8)], 10, "手一动，两排亮", "One touch, two rows light up"),
    (MATCH, 20, [(TOKENS, 3)], 10, "消几排，夜就短了", "Keep matching, shorten the night"),
    (RECRUIT, 1, [(BUNS, 200)], 10, "城墙宽着呢，招人", "It's a long wall. Recruit a hero"),
    (HERO, 1, [(ENERGY, 6)], 10, "加个菜，升一级", "A second helping: level up"),
    (SPIRIT, 15, [(PARCELS, 15)], 15, "小鬼又来敲门了", "Spirits at the door again"),
    (CHEST, 5, [(COINS, 500)], 15, "开箱，货比三家", "Open chests and compare"),
    (CASCADE, 1, [(STONES, 8)], 10, "手痒？一步消两次", "Itchy fingers? Two in one move"),
    (MATCH, 15, [(TOKENS, 3)], 10, "河上点灯，再消几排", "Light up the river. Keep matching"),
    (RECRUIT, 1, [(BUNS, 250)], 10, "缺个帮手，贴告示", "A hand short? Recruit a hero"),

    (HERO, 1, [(ENERGY, 6)], 10, "夜宵来了，升一级", "A midnight snack: level up"),
    (SPIRIT, 12, [(PARCELS, 15)], 15, "屋顶有脚步？赶鬼", "Steps on the roof? Chase them"),
    (CHEST, 5, [(COINS, 500)], 15, "开箱，听个响", "Open chests. Hear them pop"),
    (CASCADE, 1, [(STONES, 8)], 10, "一步两连，像放炮", "One move, two matches. Bang!"),
    (MATCH, 20, [(TOKENS, 3)], 10, "灯灭了几盏，消几排", "Some lamps went out. Keep matching"),
    (RECRUIT, 1, [(BUNS, 250)], 10, "锅里还有汤，招人", "Soup for one more: recruit"),
    (HERO, 1, [(ENERGY, 6)], 10, "吃饱不犯困，升级", "Well fed, wide awake: level up"),
    (SPIRIT, 12, [(GEMS, 20)], 15, "小鬼迷路了，送客", "Spirits lost? Show them home"),
    (CHEST, 5, [(TOKENS, 3)], 15, "箱子排队，挨个开", "Chests in line. Open them all"),
    (RECRUIT, 1, [(BUNS, 250)], 10, "还有钉子，贴告示", "One nail left: put up a notice"),

    (HERO, 1, [(ENERGY, 6)], 10, "决战前吃饱，升级", "Eat up, level up: big fight soon"),
    (CHEST, 5, [(PARCELS, 15)], 15, "衣服旧了，开几箱", "Worn out? Open a few chests"),
    (SPIRIT, 12, [(COINS, 500)], 15, "巡一圈街，赶小鬼", "Walk the streets, chase spirits"),
    (CHEST, 5, [(TOKENS, 3)], 15, "箱子咚咚响，快开", "Knock, knock: open the chest"),
    (RECRUIT, 1, [(BUNS, 250)], 10, "再添一位，灯更亮", "One more hero, one more lamp"),
    (HERO, 1, [(PARCELS, 15)], 10, "临阵加餐，升一级", "A last bun before the fight"),
    (SPIRIT, 12, [(COINS, 500)], 15, "先拿小鬼热热身", "Warm up on little spirits"),
    (CASCADE, 1, [(STONES, 10)], 10, "一步两连，手别抖", "One move, two matches. Steady!"),
    (MATCH, 20, [(ENERGY, 12)], 10, "消几排，鼓声起", "Match a few. Hear the drums"),
    (FIFTH_STREET, 1, [(GEMS, 100), (GOLDEN, 1), (TOKENS, 6)], 80, "去第五章让大嗓锣闭嘴", "Chapter 5: hush Big Gong"),
]

# Then these, lap after lap, for more than a year.
ROUND = [
    (CHEST, 10, [(TOKENS, 3)], 100, "开箱，给大家换新", "Open chests: new gear for all"),
    (RECRUIT, 1, [(BUNS, 300)], 100, "城里灯亮，招人来", "The lamps are lit. Recruit a hero"),
    (HERO, 1, [(PARCELS, 15)], 100, "又饿了？再升一级", "One more bun: level up a hero"),
    (MATCH, 30, [(ENERGY, 6)], 100, "再消几排，灯别灭", "Keep matching, keep them lit"),
    (SPIRIT, 25, [(COINS, 600)], 100, "小鬼又回了老街", "Spirits are back in old streets"),
    (CASCADE, 5, [(STONES, 10)], 100, "一步两连，试手气", "Try your luck: two in one move"),
    (SPECIAL, 2, [(GEMS, 15)], 100, "手痒？点爆几个", "Itchy fingers? Pop big ones"),
    (LEADER, 1, [(TOKENS, 5)], 100, "老街的大个子，送客", "The big one's back in the old streets"),
]
LAPS = 200
HERO_LAPS = 50  # later levels take days


def grown(count, lap, share, limit):
    """Each lap adds a share, up to so many times the count."""
    return round(count * min(1 + lap * share, limit))


def rounds():
    for lap in range(LAPS):
        for what, steps, rewards, experience, *words in ROUND:
            if what == HERO and lap >= HERO_LAPS:
                continue
            # Who is quick comes to the first laps within the first hour: they begin with half.
            yield (what, grown(steps / 2, lap, 0.6, 20) if steps > 1 else 1,
                   [(item, grown(count, lap, 0.1, 2.5)) for item, count in rewards], grown(experience, lap, 0.1, 2.5), *words)


def build():
    for id, (what, steps, rewards, experience, zh, en) in enumerate([*CHAIN, *rounds()], 1):
        counter, *params = what
        words = text(zh, en)
        add("TaskDefinition", id, unlockTrigger="CompleteTask" if id > 1 else "Register", triggerParams=[id - 1] if id > 1 else [],
            counterType=counter, counterParams=params, stepCount=steps, reward=[*rewards, (EXPERIENCE, experience)],
            nameText=words, describeText=words, taskIcon=f"supplies_{rewards[0][0]}")
