"""The chain of guide tasks and the steps of the tutorial."""

from rows import TextBlock, add

text = TextBlock(300800000)

# counter, its parameters, steps, reward, description ({0} is the number of steps)
TASKS = [
    ("Match", [], 5, (100, 10), "消除方块，攒满 {0} 分", "Match blocks for {0} points"),
    ("OpenBox", [], 1, (101, 500), "打开一个宝箱", "Open a chest"),
    ("OpenBox", [], 5, (110, 3), "打开 {0} 个宝箱", "Open {0} chests"),
    ("PassLevel", [0], 1, (104, 100), "守住一章的夜晚", "Hold the wall for one chapter"),
    ("Lottery", [], 1, (110, 4), "招募一次英雄", "Recruit once"),
    ("UpgradeHero", [], 1, (104, 100), "给一位英雄升级", "Raise a hero by a level"),
    ("MatchSpecific", [], 1, (100, 15), "用掉一个特殊方块", "Set off a special block"),
    ("UpgradeGene", [], 1, (107, 5), "领悟一个天赋", "Learn a talent"),
    ("OpenBox", [], 15, (110, 5), "打开 {0} 个宝箱", "Open {0} chests"),
    ("PassLevel", [0], 2, (103, 30), "再守住 {0} 章", "Hold {0} more chapters"),
    ("KillSubtypeOfMonster", [2], 2, (106, 10), "赶跑 {0} 只精英夜灵", "Chase off {0} elite spirits"),
    ("Lottery", [], 4, (110, 6), "招募 {0} 次", "Recruit {0} times"),
    ("MatchContinuous", [4], 3, (100, 30), "打出 {0} 次四连消", "Make {0} chains of four"),
    ("UpgradeHero", [], 3, (104, 200), "英雄一共升 {0} 级", "Raise heroes by {0} levels"),
    ("UpgradeGene", [], 2, (107, 10), "领悟 {0} 个天赋", "Learn {0} talents"),
    ("KillSubtypeOfMonster", [3], 1, (103, 50), "赶跑一只夜灵头领", "Chase off a boss"),
]
ROUNDS = 4

# section -> its steps: (id, description, button); each section ends with its last step
TUTORIAL = {
    3: [(15000, "城墙有些旧了，先把它补一补。", "The wall is old. Let's mend it first.")],
    5: [(40000, "林子里起雾了，点灯看看。", "Mist in the grove. Light a lamp."), (40001, "雾散了，继续走。", "The mist is gone. On we go.")],
    6: [(50001, "前面就是夜灵头领。", "The boss of the spirits is ahead."), (50010, "准备好了就去会会它。", "Go and meet it when you are ready.")],
    10: [(90001, "这里可以搭新棚子。", "A new shed fits here."), (90004, "把木材拖到一起。", "Drag the wood together."),
         (90005, "再来一次。", "Once more."), (90006, "搭好了！", "Done!")],
    11: [(100001, "这片林子还黑着。", "This grove is still dark."), (100002, "点亮它。", "Light it up.")],
    12: [(110001, "宝箱里开出了装备。", "The chest held a piece of gear."), (110004, "看看它比旧的强多少。", "See how much better it is."),
         (110006, "穿上它。", "Put it on.")],
    14: [(130001, "招募令可以请来新英雄。", "Recruit tokens bring new heroes."), (130002, "用一张试试。", "Try one.")],
    16: [(150001, "青竹简记着前辈的心得。", "Bamboo slips hold the notes of old watchmen."), (150002, "点开第一个天赋。", "Open the first talent."),
         (150003, "金竹简能学更高深的。", "Golden slips teach the great ones.")],
    20: [(190001, "又有新天赋可以学了。", "There are new talents to learn."), (190003, "金竹简别忘了用。", "Don't forget the golden slips.")],
}


def build_tasks():
    id = 0
    for lap in range(ROUNDS):
        for counter, params, steps, (item, count), zh, en in TASKS:
            id += 1
            # later rounds ask for more and give more; what is done once stays a single step
            steps_now = steps * (1 + lap) if steps > 1 else 1
            describe = text(zh, en)
            add("TaskDefinition", id, unlockTrigger="CompleteTask" if id > 1 else "Register", triggerParams=[id - 1] if id > 1 else [],
                counterType=counter, counterParams=params, stepCount=steps_now, reward=[(item, count * (1 + lap)), (102, 20 * (1 + 2 * lap))],
                nameText=describe, describeText=describe, textValue=steps_now if steps > 1 else 0, taskIcon=f"supplies_{item}")


def build_tutorial():
    title, button = text("守夜指南", "Watchman's Guide"), text("知道了", "Got it")
    for section, steps in TUTORIAL.items():
        ids = [step[0] for step in steps]
        for (id, zh, en), next_id, last_id in zip(steps, [*ids[1:], -1], [0, *ids], strict=False):
            add("Tutorial", id, section=section, correctId=ids[0], nextStepId=next_id, nextStepUnlockType=4, lastStepId=last_id,
                title=title, describe=text(zh, en), button=button)


def build():
    build_tasks()
    build_tutorial()
    for id, (behaviour, first, last) in enumerate([(1, 1, 5), (2, 1, 10), (3, 5, 50)], 1):
        add("Tip", id, behavior=behaviour, objectTag=id, startLevel=first, endLevel=last)
