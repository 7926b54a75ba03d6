"""Constants, languages, sounds, resources, items and name parts."""

from balance import SUPPER_ENERGY, WORTH, nice
from names import BUNS, COINS, ENERGY, GEMS, GOLDEN, PARCELS, SLIPS, STONES, TOKENS
from rows import TextBlock, add

text = TextBlock(300100000)

CONSTANTS = {
    # what a new player starts with, by resource
    PARCELS: 320, COINS: 2000, GEMS: 100, BUNS: 200, STONES: 20, SLIPS: 10, GOLDEN: 0, TOKENS: 12, ENERGY: 60,
    # combat power, seats and the heroes of the first night
    501: 600, 503: 10, 505: 4, 507: 100, 517: 5001, 518: 5002, 519: 5003, 534: 10, 535: 1, 536: 10, 537: 8000,
    # recruitment: refresh time, guarantee, prices (item, count), adverts
    603: 86400, 606: 8, 610: 110, 611: 1, 612: 103, 613: 20, 614: 5, 615: 110, 616: 2, 617: 110, 618: 3,
    # shops: refresh seconds and goods of the two score shop groups, price of a fair refresh
    701: 21600, 702: 86400, 703: 6, 704: 3, 705: 15,
    804: 100, 805: 500,
    # rename price, waiting time price, longest name, free renames
    1001: 100, 1002: 60, 1003: 12, 1005: 1,
    1101: 1, 1102: 8, 1103: 2,
    # stamina refill: amount, price; adverts; what the supper screen announces; avatars
    1201: 30, 1202: 103, 1203: 50, 1205: 3, 1206: SUPPER_ENERGY, 1210: 12,
    2009: 1, 2010: 5,
    # month card: days, daily gems, free gift
    2101: 30, 2102: 80, 2104: 101, 2105: 1000,
    2203: 60, 2301: 90, 2401: 1, 2408: 300,
    3001: 3101, 3025: 3125,
}

SOUNDS = [
    ("sfx_bgm_battle", "battle music"),
    ("sfx_bgm_main", "home music"),
    ("sfx_bgm_login", "launch screen music"),
    ("sfx_ui_button", "button"),
    ("sfx_ui_open", "a screen opens"),
    ("sfx_ui_close", "a screen closes"),
    ("sfx_ui_get_resource", "resources arrive"),
    ("sfx_ui_get_item", "an item arrives"),
    ("sfx_ui_level_up", "player level up"),
    ("sfx_ui_lottery_reward", "recruitment result"),
    ("sfx_ui_eliminate", "blocks are eaten"),
    ("sfx_ui_open_box", "a chest opens"),
    ("sfx_ui_teleport", "heroes leave or return"),
    ("sfx_ui_lottery_start", "recruitment starts"),
    ("sfx_skill_melee_attack_1", "blade, light"),
    ("sfx_skill_melee_attack_2", "blade, heavy"),
    ("sfx_skill_arrow", "bow string"),
    ("sfx_skill_arrow_hit", "arrow hits"),
    ("sfx_skill_monster_attack", "spirit bumps"),
    ("sfx_battle_move", "steps"),
    ("sfx_battle_die_1", "spirit pops"),
    ("sfx_battle_die_2", "big spirit deflates"),
    ("sfx_skill_add_buff", "blessing"),
    ("sfx_skill_cmzj", "long slash"),
    ("sfx_skill_explosion", "explosion"),
    ("sfx_skill_hyfb", "spinning knives"),
    ("sfx_skill_hz", "flames"),
    ("sfx_skill_lycj", "wave"),
    ("sfx_skill_nj", "ink splash"),
    ("sfx_skill_shxw", "drum"),
    ("sfx_skill_sl", "healing chime"),
    ("sfx_skill_slj", "arrow rain"),
    ("sfx_skill_tyhz", "falling star"),
    ("sfx_skill_zyzf", "heavy blow"),
    ("sfx_voice_1", "hero voice, boyish"),
    ("sfx_voice_2", "hero voice, soft"),
    ("sfx_voice_3", "hero voice, old"),
    ("sfx_voice_4", "hero voice, proud"),
    ("sfx_skill_sizzle", "something goes on hurting"),
    ("sfx_skill_beam", "a ray of light hums"),
    ("sfx_skill_cracker", "sparks and firecrackers"),
    ("sfx_skill_petal", "a petal arrives and heals"),
    ("sfx_skill_omen", "a great blow is coming"),
    ("sfx_ui_gate", "a heavy gate falls into place"),
    ("sfx_battle_win", "a battle is won"),
    ("sfx_battle_lose", "a battle is lost"),
    *((f"sfx_ui_get_resource_{step}", "more resources arrive, a note higher") for step in range(2, 6)),
    ("sfx_ui_cloud", "clouds close over a scene, or open"),
]

# id, internal name, quality, top-up for gems or none, shown in the bag, item sources, names, descriptions
RESOURCES = [
    (100, "Box", 2, 50, True, [1, 2, 9], "纸包", "Parcel",
     "每消除一步用掉一个。拆解旧装备，能换回一些。", "Every move on the board takes one. Dismantling old gear gives some back."),
    (101, "Copper", 2, 1000, True, [1, 5, 9], "铜币", "Coins",
     "灯城通用的钱，边上磨得发亮。", "The common coin of Lantern City, its rim worn bright."),
    (102, "Experience", 2, None, False, [1, 5, 9], "经验", "EXP",
     "守过的夜越多，懂的事越多。", "The more nights you watch, the more you understand."),
    (103, "Banknote", 5, None, True, [8, 1], "灵石", "Gems",
     "夜里会自己发光的石头，商人们最认它。", "Stones that glow by themselves at night. Every merchant trusts them."),
    (104, "Meat", 3, 200, True, [1, 2, 5], "热包子", "Buns",
     "刚出笼的包子。英雄升级靠它，趁热吃。", "Straight from the steamer. Heroes level up on them. Best eaten hot."),
    (105, "Wood", 2, None, False, [5], "木材", "Wood", "扎灯笼架子的好木料。", "Good wood for lantern frames."),
    (106, "Stone", 3, 20, True, [5, 2], "石材", "Stone",
     "细石头，磨利装备用，可强化装备位。", "Fine stone to sharpen gear. Strengthens an equipment slot."),
    (107, "TalentStone", 3, 10, True, [1, 5], "青竹简", "Bamboo Slip",
     "抄着守夜心得的竹简，用来领悟普通天赋。", "Notes of old watchmen. Teaches ordinary talents."),
    (108, "BigTalentStone", 5, None, True, [1, 2, 5], "金竹简", "Golden Slip",
     "城主亲笔写的竹简，用来领悟高深天赋。", "Written by the lord of the city. Teaches great talents."),
    (110, "RecruitTicket", 4, 5, True, [1, 2, 5], "招募令", "Recruit Token",
     "招募英雄、升级宝箱都要用它。", "Recruits heroes and raises the chest level."),
    (111, "FatigueValue", 3, 30, False, [8], "体力", "Energy",
     "出战要用体力，歇一会儿就会恢复。", "Battles cost energy. A short rest restores it."),
    (116, "AllianceTaskPoint", 3, None, False, [6], "联盟积分", "Alliance Points", "为联盟办事得来。", "Earned by errands for the alliance."),
    (117, "ArenaScore", 3, None, False, [5], "竞技场积分", "Arena Points", "竞技场上赢来的分数。", "Won in the arena."),
    (118, "AllianceLevelScore", 3, None, False, [6], "段位积分", "Rank Points", "联盟在城里的名声。", "How well the city knows the alliance."),
    (119, "ScoreShop", 4, None, True, [4], "商店积分", "Shop Points",
     "招募时顺手得来，可在积分商店换英雄碎片。", "Earned with every recruitment. Spend them in the points shop."),
    (120, "TokenNumber", 3, None, False, [1], "代币", "Token", "巡完一条街，盖一个章。", "One stamp for every street patrolled."),
    (204, "MonthCardDay", 5, None, False, [8], "月卡天数", "Monthly Card Days", "月卡还能用的日子。", "Days left on the monthly card."),
]

# By language: what may come first in a generated name, and what comes last. At most 12 letters together.
NAMES = {
    101: (["爱笑的", "提灯的", "迷路的", "半夜的", "撑伞的", "卖糖的", "打更的", "爬墙的", "数星星的", "睡不着的",
           "晒月亮的", "折纸的", "吹笛的", "划船的", "守桥的", "胆小的", "勇敢的", "慢吞吞的", "热乎乎的", "圆滚滚的"],
          ["小鱼", "阿福", "灯花", "豆包", "石头", "柳絮", "糖球", "纸鹤", "青瓜", "月饼", "铜板", "小舟", "芦苇", "墨点", "栗子",
           "雨伞", "风铃", "萤火", "汤圆", "竹笋", "老猫", "蝈蝈", "蒲扇", "茶壶", "木鱼", "桂花", "泥猴", "灰雀", "瓦片", "云朵"]),
    102: (["Sleepy", "Merry", "Lost", "Brave", "Shy", "Moonlit", "Paper", "Humming", "Sunny", "Quiet", "Lucky", "Rainy",
           "Starry", "Little", "Warm", "Drowsy", "Witty", "Misty", "Round", "Gentle"],
          ["Carp", "Moth", "Crane", "Plum", "Stone", "Reed", "Fox", "Drum", "Cloud", "Heron", "Toad", "Ember", "Wren", "Kite",
           "Bun", "Boat", "Bell", "Leaf", "Owl", "Finch", "Tile", "Pearl", "Fan", "Snail", "Cat", "Otter", "Lotus", "Seed",
           "Pond", "Spark"]),
}

ANALYTICS = {
    2319: "repair_cache", 2321: "repair_log", 2324: "repair_contact",
    2901: "update_now", 2902: "update_later", 2903: "update_forced", 2904: "notice_read", 2905: "notice_confirmed",
    2907: "update_resources", 2908: "repair_opened",
    **{3196 + level: f"player_level_{level}" for level in range(5, 21)}, 3217: "player_level_25", 3218: "player_level_30",
    **{3302 + tier: f"paid_{yuan}_yuan" for tier, yuan in enumerate([12, 30, 68, 128, 328, 648])}, 3401: "paid",
    10111: "worker_bought", 11624: "purchase_verified",
    20030: "guide_boss_finished", 20060: "guide_build_opened", 20061: "guide_build_finished",
}


def build():
    for id, value in CONSTANTS.items():
        add("ConstValue", id, value=value)
    add("Version", 1, version=1)
    add("Language", 101, nameID=text("简体中文", "简体中文"), name="Chinese", gamerLevel=["Chinese", "zh", "中文"])
    add("Language", 102, nameID=text("English", "English"), name="English", gamerLevel=["English", "en"])
    for id, (name, comment) in enumerate(SOUNDS):
        music = name.startswith("sfx_bgm")
        add("Sound", id, soundName=name, soundComment=comment, loop=music, bgm=music, maxCount=1 if music else 6)
    for id, name, quality, top_up, in_bag, sources, zh, en, describe_zh, describe_en in RESOURCES:
        names = {"nameText": text(zh, en), "describeText": text(describe_zh, describe_en)}
        add("Variable", id, variableName=name, name=names["nameText"], describe=names["describeText"], quality=quality,
            canComplement=top_up is not None, complementModCount=top_up or 0,
            complementCostLingshi=nice(WORTH[id] * top_up) if top_up else 0, bagShow=in_bag)
        bought = [8] if top_up and 8 not in sources else []
        add("Item", id, name=zh, quality=quality, mainType=1, sourceType=[*bought, *sources], **names)
    for quality, (zh, en) in enumerate([("优秀碎片", "Uncommon Shards"), ("稀有碎片", "Rare Shards"),
                                        ("史诗碎片", "Epic Shards"), ("传说碎片", "Legendary Shards")], 2):
        add("Item", 500 + quality, name=zh, quality=quality, mainType=1, sourceType=[4], nameText=text(zh, en),
            describeText=text("英雄的碎片，攒够了就能升级。", "Pieces of a hero. Collect enough to level the hero up."))
    add("Item", 601, name="上阵席位", quality=5, mainType=1, nameText=text("上阵席位", "Hero Seat"), describeText=138011006)
    for language, (firsts, lasts) in NAMES.items():
        for index, last in enumerate(lasts):
            first = firsts[index] if index < len(firsts) else ""
            add("RandomName", (language - 101) * len(lasts) + index + 1, type=language, firstName=first, lastName=last)
    for id, name in ANALYTICS.items():
        add("GameAnlysis", id, type=1, firstTime=id < 3300, pulseData=name, facebook=name, google=name, adjust=name)
