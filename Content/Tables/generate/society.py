"""Arena, guild, rankings, timed activities and map records: what the client carries for later seasons."""

from names import ALLIANCE_POINTS, ARENA_POINTS, BUNS, COINS, GEMS, GOLDEN, PARCELS, RANK_POINTS, TOKENS
from rows import TextBlock, add

text = TextBlock(300900000)

RANKS = [("学徒", "Apprentice"), ("更夫", "Watchman"), ("灯卫", "Lamp Guard"), ("队长", "Captain"), ("守夜人", "Keeper of the Night")]
PLACES = [(1, 1, 500), (2, 3, 300), (4, 10, 200), (11, 50, 100), (51, 200, 50)]


def build_ranks():
    for rank, (zh, en) in enumerate(RANKS, 1):
        name, score = text(zh, en), 1000 + 400 * (rank - 1)
        add("Arena", rank, rank=rank, score=score, botHeroLevelRange=(5 * rank - 4, 5 * rank), botEquipLevelRange=(8 * rank - 7, 8 * rank), name=name)
        add("AllianceRank", rank, rank=rank, score=10 * score, name=name)
        add("AllianceLevel", rank, needExp=5000 * rank, memberLimit=15 + 5 * rank)
        add("AllianceAddition", rank, conditionMagicAttr="AllianceLevel", conditionMagicAttrParam=str(rank), additionMagicAttr="Attack",
            additionMagicAttrParam=str(10 * rank))
    for id, (first, last, gems) in enumerate(PLACES, 1):
        prize = [(GEMS, gems), (ARENA_POINTS, gems)]
        add("ArenaRankReward", id, rankingRange=(first, last), rankingReward=prize)
        add("AllianceRankReward", id, rankingType=1, rankingRange=(first, last), rankingReward=[(GEMS, gems), (RANK_POINTS, gems)])
        add("Ranking", id, multiplyParam=6 - id, reward=prize)
    for id, name in enumerate(("power", "chapter", "tower"), 1):
        add("RankingList", id, rank=id, cacheKey=f"ranking_{name}", beanName=name, refreshTime="daily", refreshTimePars="0", playerLimit=200)


def build_guild():
    for id, (zh, en) in enumerate([("馆主", "Master"), ("管事", "Steward"), ("会员", "Member")], 1):
        add("AlliancePosition", id, permission=("all", "invite", "")[id - 1], positionText=text(zh, en))
    for id, (item, count, price) in enumerate([(PARCELS, 50, 100), (BUNS, 200, 150), (TOKENS, 10, 200), (GOLDEN, 1, 400)], 1):
        add("AllianceShop", id, allianceLevel=id, goods=(item, count), refreshGroup=id, weight=1, buyLimit=2,
            consumeType=ALLIANCE_POINTS, price=price, discount=1)


def build_maps():
    add("Map", 1, resID=1, name="灯城", mileage=(0, 100), mapClassName="LanternCity", inPoints=[0], bolockCol=8, bolockRow=5, type=1)
    add("MapRefresh", 1, mapID=1, type=1, refreshResourceID=[(COINS, 1)], refreshResourceLevel=1, refreshProbability=0.1)
    add("MapResourceName", 1, type=1, map=1, imageName="ChapterMap_1", baseImageName="ChapterMap_1")
    add("Formation", 1, pointLocation=[0, 0, -1.75, 0, 1.75, 0, -0.9, 1.7, 0.9, 1.7])


def build():
    build_ranks()
    build_guild()
    build_maps()
    for id, (name, level) in enumerate([("SevenDaySignIn", 1), ("OnlineRewards", 1), ("Forge", 8)], 1):
        add("Activity", 8 if name == "Forge" else id, className=name, openLevel=level, activeType=1, initTimeType=1, endTime=604800, closeTime=604800)
    for id, name in enumerate(("recruitment", "tower", "talent", "market"), 1):
        add("FeatureUnlock", id, name=name)
    for id, (zh, en) in enumerate([("微笑", "Smile"), ("哈欠", "Yawn"), ("大哭", "Cry"), ("点赞", "Thumbs up")], 1):
        add("ExpressionName", id, nameText=text(zh, en))
