"""Everything that is bought, offered or handed out by the calendar."""

from balance import PLAYER_LEVELS, SUPPER_ENERGY, WORTH, nice, pack, packs, worth
from heroes import SPECIAL_HERO
from names import BUNS, COINS, ENERGY, GEMS, GOLDEN, MONTH_CARD_DAYS, PARCELS, POINTS, SLIPS, STONES, TOKENS
from rows import TextBlock, add

text = TextBlock(300700000)

DIAMOND, MONTH_CARD, HERO_PACK, PASS, TOP_UP, FIRST_GIFT, RECOMMENDED, LEVEL_PASS = 1, 3, 5, 6, 7, 9, 10, 11
MARKUP = 1.6  # the market takes coins and buns, but gems buy more

# What a yuan buys, in gems' worth of goods: the more patience an offer asks for, the more it gives.
MALL, GIFT, DAYS, PASSES = 10, 25, 40, 60
US_PRICES = {6: 0.99, 12: 1.99, 18: 2.99, 30: 4.99, 68: 9.99, 98: 14.99, 128: 19.99, 198: 29.99, 328: 49.99, 648: 99.99}

# goods that are drawn when a shop fills its shelves
SPECIAL_RESOURCES = {2101: COINS, 2102: BUNS, 2103: PARCELS, 2104: STONES, 2105: SLIPS, 2106: GOLDEN, 2107: TOKENS}


def value(yuan, rate):
    """Larger sums buy up to a fifth more."""
    return yuan * rate * (1 + 0.2 * (yuan / 648) ** 0.5)


def price_text(yuan):
    return text(f"¥{yuan}", f"${US_PRICES[yuan]}")


def purchase(id, kind, yuan, zh, en, reward=(), extra=(), instead_of=None):
    """An offer for money, with its product in the stores. `instead_of` is the price that it strikes out: without one there
    is no discount to tell."""
    name = en.lower().replace(" ", "_").replace("'", "")
    add("Purchase", id, name=zh, type=kind, typeName=en, productIcon="", reward=reward, extraReward=extra,
        discount=round(yuan / instead_of, 2) if instead_of else 0,
        productId=id, limitBuyCount=0, price=yuan, vipExp=yuan, priceText=price_text(yuan),
        originalPriceText=price_text(instead_of or yuan), discountPriceText=price_text(yuan), productName=text(zh, en))
    store_id = f"lanterncity.{id}.{name}"
    add("ProductId", id, priceText=price_text(yuan), priceCN=yuan, priceUS=US_PRICES[yuan], googlePlayProductId=store_id,
        iOSProductId=store_id)


def build_purchases():
    for id, yuan in enumerate((6, 12, 30, 68, 128, 198, 328, 648), 101):
        gems = 10 * round(value(yuan, MALL) / 10)
        purchase(id, DIAMOND, yuan, f"灵石 {gems}", f"{gems} Gems", [(GEMS, gems)], [(GEMS, gems)])
    purchase(301, MONTH_CARD, 30, "月卡", "Monthly Card", [(GEMS, 300)])
    purchase(401, PASS, 30, "守夜手札", "Watch Journal")
    purchase(402, PASS, 68, "金边手札", "Gilded Journal")
    level_passes = [("英雄状", "Hero Pass"), ("灵石状", "Gem Pass"), ("神兵状", "Gear Pass")]
    for place, (zh, en) in enumerate(level_passes):
        purchase(701 + 2 * place, LEVEL_PASS, 30, zh, en)
        purchase(702 + 2 * place, LEVEL_PASS, 68, f"金边{zh}", f"Gilded {en}")
    purchase(901, FIRST_GIFT, 6, "初次见面礼", "Welcome Gift", [(5014, 10), (GEMS, 60), (PARCELS, 100)], instead_of=18)
    purchase(1001, HERO_PACK, 30, "英雄锦盒", "Hero Chest", [(GEMS, 300)])
    for id, (yuan, item) in enumerate([(6, PARCELS), (12, STONES), (18, TOKENS), (30, PARCELS), (68, STONES), (98, TOKENS)], 1101):
        purchase(id, RECOMMENDED, yuan, f"打铁礼包 {id - 1100}", f"Forge Pack {id - 1100}", [pack(item, value(yuan, GIFT))])


def build_top_up_gifts():
    days = [text("当天领取", "Today"), text("第二天领取", "Day 2"), text("第三天领取", "Day 3")]
    for id, yuan, zh, en in [(501, 6, "灯油钱", "Oil Money"), (502, 30, "纸扎铺分红", "Paper Shop Share"), (503, 98, "望楼股东", "Tower Partner")]:
        purchase(id, TOP_UP, yuan, zh, en)
        rewards = [packs(value(yuan, DAYS) / 3, *items) for items in ((TOKENS, COINS), (5016, BUNS), (GEMS, SLIPS))]
        for day, reward in enumerate(rewards):
            add("PurchaseGift", id * 10 + day, purchaseId=id, receiveDay=day, reward=reward, dayText=days[day])


def build_recommended_gifts():
    # One kind alone greets the player. What levels bring rests for as long as it lasts: only the highest is on offer.
    types = [
        (1, 0, "OnPlayerLevelUpTo", "OnLevelUpUIClosed", 7200, 7200, "升级礼", "Level Gifts"),
        (2, 0, "FirstGetHero", "OnNewHeroUIClosed", 60, 7200, "英雄礼", "Hero Gifts"),
        (3, 0, "SuppliesUnder", "OnResourceSourceUIClosed", 3600, 7200, "补给礼", "Supply Gifts"),
        (4, 0, "SuppliesUnder", "", 1800, 3600, "灵石礼", "Gem Gifts"),
        (5, 2, "OnPlayerLevelUpTo", "", 604800, 259200, "限时礼", "Limited Offers"),
        (6, 0, "OnPlayerLevelUpTo", "", 86400, 86400, "月卡礼", "Card Gifts"),
    ]
    for id, at_login, push, show, interval, duration, zh, en in types:
        add("RecommendGiftType", id, loginShow=at_login, pushTrigger=push, showTrigger=show, pushInterval=interval,
            duration=duration, giftNameText=text(zh, en))

    def gift(id, type, name, push, show, reward, yuan=0, price=(), limit=1, order=1):
        if yuan:
            purchase(id, RECOMMENDED, yuan, f"推荐礼包 {id}", f"Gift {id}")
        add("RecommendGift", id, type=type, priorty=order, pushTriggerParams=push, showTriggerParams=show, buyLimit=limit,
            buyType=1 if yuan else 2, purchaseId=id if yuan else 0, price=price, giftReward=reward, pageText=name, nameText=name)

    # the highest level comes first: it is the one to be offered when several are reached
    level_name = text("{0} 级贺礼", "Level {0} Gift")
    for place, level in enumerate(range(45, 0, -5)):
        yuan = (6, 12, 30, 30, 68)[level // 10]
        gift(2100 + level, 1, level_name, [level], [level], packs(value(yuan, GIFT), GEMS, TOKENS, BUNS), yuan=yuan, order=place + 1)
    hero_name = text("英雄结缘礼", "Friendship Gift")
    for place, hero in enumerate((5013, 5014, 5015, 5016, 5017, 5018, 5019, 5020)):
        gift(2200 + place, 2, hero_name, [hero], [hero], packs(value(30, GIFT), hero, BUNS), yuan=30, order=place + 1)
    gift(2301, 3, text("热包子一笼", "A Steamer of Buns"), [BUNS, 50], [BUNS], [pack(BUNS, value(6, GIFT))], yuan=6, limit=3)
    gift(2302, 3, text("铜币一串", "A String of Coins"), [COINS, 500], [COINS], [pack(COINS, value(6, GIFT))], yuan=6, limit=3, order=2)
    gift(2401, 4, text("纸包一车", "A Cart of Parcels"), [PARCELS, 20], [], [pack(PARCELS, 100)], price=[(GEMS, 60)], limit=3)
    gift(2402, 4, text("招募令一叠", "A Stack of Tokens"), [TOKENS, 2], [], [pack(TOKENS, 160)], price=[(GEMS, 100)], limit=3, order=2)
    long_name = text("{0} 级限时礼", "Level {0} Offer")
    for place, (level, yuan) in enumerate(((32, 68), (18, 30), (8, 12))):
        gift(2500 + level, 5, long_name, [level], [], packs(value(yuan, GIFT), GEMS, GOLDEN, SLIPS), yuan=yuan, order=place + 1)
    gift(2601, 6, text("月卡七日", "Monthly Card: 7 Days"), [10], [], [(MONTH_CARD_DAYS, 7)], yuan=12)


def build_passes():
    spent = 0
    for step in range(1, 51):
        spent += 6 * (10 + step)  # the last step is three months away
        share = (10 + step) / sum(range(11, 41))  # later steps give more; the first 30 what is paid for, the rest is for patience
        free = pack((COINS, BUNS, STONES, COINS, GEMS)[(step - 1) % 5], 10 + step)
        add("GrowthFund", step, consumeVitality=spent, freeRewards=[free], paidRewardsLevel1=[pack(BUNS, share * value(30, PASSES))],
            paidRewardsLevel2=[pack(TOKENS, share * value(68, PASSES))], showIndex=step)
    levels = [2, *range(5, PLAYER_LEVELS + 1, 5)]
    for type, goods in {1: (5007, 5013, 5019), 2: (GEMS, GEMS, GEMS), 3: (STONES, STONES, TOKENS)}.items():
        for step, level in enumerate(levels, 1):
            share = (4 + step) / sum(range(5, 5 + len(levels)))
            gems = (300, value(30, PASSES), value(68, PASSES))
            free, first, second = ([pack(item, share * total)] for item, total in zip(goods, gems, strict=True))
            add("LevelFund", type * 100 + step, type=type, needLevel=level, freeRewards=free, paidRewardsLevel1=first,
                paidRewardsLevel2=second, showIndex=step)


def build_shops():
    for id, item in SPECIAL_RESOURCES.items():
        add("SpecialOutput", id, weightOutput=[(item, 1)])

    names = {COINS: ("铜币", "Coins"), BUNS: ("热包子", "Buns"), PARCELS: ("纸包", "Parcels"), STONES: ("石材", "Stone"),
             SLIPS: ("青竹简", "Bamboo Slips"), GOLDEN: ("金竹简", "Golden Slips"), TOKENS: ("招募令", "Recruit Tokens"),
             ENERGY: ("体力", "Energy"), SPECIAL_HERO + 2: ("优秀碎片", "Uncommon Shards"), SPECIAL_HERO + 3: ("稀有碎片", "Rare Shards"),
             SPECIAL_HERO + 4: ("史诗碎片", "Epic Shards"), SPECIAL_HERO + 5: ("传说碎片", "Legendary Shards")}
    # shelf -> goods, currency, off the price in tenths; a shelf without currency is paid with an advert
    shelves = {
        1: [((PARCELS, 20), None, 0), ((COINS, 1000), None, 0), ((BUNS, 200), None, 0)],
        2: [((PARCELS, 60), COINS, 0), ((PARCELS, 150), GEMS, 2)],
        3: [((BUNS, 500), COINS, 0), ((PARCELS, 60), COINS, 0)],
        4: [((TOKENS, 6), COINS, 0), ((TOKENS, 20), GEMS, 2)],
        5: [((STONES, 30), COINS, 0), ((STONES, 100), GEMS, 3)],
        6: [((SLIPS, 8), COINS, 0), ((SLIPS, 30), GEMS, 3)],
        7: [((SPECIAL_HERO + 2, 20), COINS, 0), ((SPECIAL_HERO + 3, 15), COINS, 0)],
        8: [((SPECIAL_HERO + 3, 40), GEMS, 0), ((SPECIAL_HERO + 4, 16), GEMS, 2), ((SPECIAL_HERO + 4, 10), BUNS, 0)],
        9: [((GOLDEN, 2), GEMS, 0), ((SPECIAL_HERO + 5, 6), GEMS, 2), ((SPECIAL_HERO + 5, 4), COINS, 0)],
    }
    for shelf, goods in shelves.items():
        for place, (article, currency, off) in enumerate(goods, 1):
            rate = (1 - off / 10) * (MARKUP if currency != GEMS else 1)
            price = (currency, nice(worth([article]) * rate / WORTH[currency])) if currency else (GEMS, 0)
            add("FairShop", shelf * 100 + place, goods=article, refreshGroup=shelf, weight=1, adBuy=not currency, buyLimit=1,
                price=price, discount=1 - off / 10, nameText=text(*names[article[0]]),
                discountText=text(f"{10 - off} 折", f"-{off}0%") if off else 0)

    ordinary = [*(id for id in SPECIAL_RESOURCES if id != 2106), SPECIAL_HERO + 2, SPECIAL_HERO + 3]
    precious = [2106, SPECIAL_HERO + 4, SPECIAL_HERO + 4, SPECIAL_HERO + 5, SPECIAL_HERO + 5]
    for group, goods in enumerate((ordinary, precious), 1):
        for place, id in enumerate(goods, 1):
            gems = 15 if group == 1 else 60 + 15 * place
            _, count = pack(SPECIAL_RESOURCES.get(id, id), gems)
            add("BonusPointShop", group * 100 + place, refreshGroup=group, goods=(id, count), weight=10, buyLimit=3 - group,
                price=(POINTS, nice(gems / WORTH[POINTS])))


def build_calendar():
    for id, (start, end, extra) in enumerate([(11, 14, (BUNS, 100)), (18, 21, (PARCELS, 10))], 1):
        add("FixedTimeReward", id, startTime=start, endTime=end, reward=[(ENERGY, SUPPER_ENERGY), extra])

    week = [[(PARCELS, 50)], [(5006, 10)], [(GEMS, 100)], [(TOKENS, 20)], [(SLIPS, 40), (STONES, 40)], [(GEMS, 200)], [(5020, 10)]]
    for day, reward in enumerate(week, 1):
        add("ActivityReward", 100 + day, activityId=1, reward=reward)
    online = [(1, (PARCELS, 10)), (5, (COINS, 1500)), (10, (TOKENS, 3)), (20, (BUNS, 200)), (30, (STONES, 10)), (45, (STONES, 15)),
              (60, (GEMS, 30)), (90, (TOKENS, 5))]
    for place, (minutes, reward) in enumerate(online, 1):
        add("ActivityReward", 200 + place, activityId=2, reward=[reward], onlineTime=minutes * 60)
    for place, chests in enumerate((20, 50, 100, 180, 300, 450, 650, 900, 1200, 1600), 1):
        add("ActivityReward", 800 + place, activityId=8, conditionMagicAttr="ForgeCount", conditionMagicAttrParam=str(chests),
            reward=[(GEMS, 10 * place) if place % 2 else (TOKENS, 4 * place)])


def build_recharge():
    ladders = {1: (6, 30, 68), 2: (6, 30, 68, 128, 328, 648, 1000, 2000)}
    for type, needs in ladders.items():
        for step, need in enumerate(needs, 1):
            add("AccumulateRecharge", type * 100 + step, type=type, needCount=need,
                reward=[pack(TOKENS, 2 * need), pack(BUNS, 2 * need), (5017, step) if type == 2 else (STONES, 20 * step)])
    for id, need in enumerate((2000, 1000, 648, 328, 128, 68, 30), 1):
        add("AccumulateSpinning", id, consume=need)
    wheel = [(GEMS, 100, 20), (PARCELS, 200, 25), (5017, 5, 8), (COINS, 20000, 25), (TOKENS, 30, 15), (5018, 5, 8), (BUNS, 1000, 25), (GOLDEN, 5, 10)]
    for segment, (item, count, weight) in enumerate(wheel, 1):
        add("AccumulateSpinningRewards", segment, weight=weight, reward=[(item, count)])


def build():
    build_purchases()
    build_top_up_gifts()
    build_recommended_gifts()
    build_passes()
    build_shops()
    build_calendar()
    build_recharge()
