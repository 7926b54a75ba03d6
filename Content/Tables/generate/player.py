"""Player levels, VIP levels, talents and training rooms."""

from balance import PLAYER_LEVELS, nice, pack, wall_health
from names import ATTACK, ATTACK_SPEED, BUNS, COINS, DEFENCE, ENERGY, GEMS, GOLDEN, HEALTH, MOVE_SPEED, PARCELS, SLIPS, TOKENS
from rows import TextBlock, add

text = TextBlock(300200000)

VIP_RECHARGE = [6, 30, 68, 128, 328, 648, 1000, 2000, 3000, 5000, 8000]
VIP_SEATS = (3, 6)
# What players without VIP have, too, doesn't count as a bonus.
VIP_BONUSES = {
    1: (text("每日体力购买次数", "Daily energy refills"), lambda vip: 2 + vip),
    2: (text("体力上限", "Energy limit"), lambda vip: 30 + 5 * vip),
    3: (text("每日纸包购买次数", "Daily parcel purchases"), lambda vip: 1 + vip // 2),
    5: (text("上阵席位", "Hero seats"), lambda vip: sum(vip >= level for level in VIP_SEATS)),
}

# icon and, per talent, attribute, growth and name of the ordinary and the great side
ORDINARY = [
    ("talent_attack", ATTACK, 6, "攻击", "Attack"),
    ("talent_hp", HEALTH, 80, "生命", "Health"),
    ("talent_defence", DEFENCE, 1, "防御", "Defence"),
]
GREAT = [
    ("talent_attackSpeed", ATTACK_SPEED, 6, "攻速", "Attack Speed"),
    ("talent_power", ATTACK, 40, "攻击", "Attack"),
    ("talent_moveSpeed", MOVE_SPEED, 0.2, "移速", "Move Speed"),
    ("talent_hp", HEALTH, 400, "生命", "Health"),
]
EXTRA_SEATS = {3, 12, 24}
TALENTS = 40


def dismantling_experience(level):
    return 10 + 2 * level


def chests_for(level):
    """How many chests' worth of experience a level takes: minutes at first, a good day in the end."""
    return 11.5 * level**0.92 - 5.5


def build_levels():
    for level in range(1, PLAYER_LEVELS + 1):
        reward = [(PARCELS, 10), (COINS, 200 + 50 * level), (BUNS, 50 + 20 * level), (TOKENS, 2 + level // 10), (ENERGY, 6)]
        if level % 2 == 0:
            reward.append((SLIPS, 4 + level // 4))
        if level % 5 == 0:
            reward.append((GEMS, 20 + 2 * level))
            reward.append((GOLDEN, 2 + level // 15))
        add("RoleLevel", level, needExp=nice(chests_for(level) * dismantling_experience(level)),
            equipmentOutputLevel=(max(1, level - 1), level + 1), maxStrength=30 + level // 10 * 5,
            strengthRestoreGapTime=300, reward=reward, wallBlood=nice(wall_health(level)),
            unlockFeature=[11] if level == 3 else [])


def build_vip():
    for vip, need in enumerate(VIP_RECHARGE):
        gains = {kind: value(vip) - value(0) for kind, (_, value) in VIP_BONUSES.items() if value(vip) > value(0)}
        add("Vip", vip, needPurchase=need, dailyGiftReward=[pack(COINS, 5 + 2 * vip), pack(PARCELS, 4 + 2 * vip)],
            vipGiftPrice=(GEMS, 60 + 40 * vip), vipGiftReward=[pack(item, 60 + 40 * vip) for item in (TOKENS, BUNS, SLIPS)],
            addTeammate=1 if vip in VIP_SEATS else 0, tiredBuyLimit=2 + vip, tiredLimit=30 + 5 * vip,
            battleOutEnergyGiftBuyLimit=1 + vip // 2, vipAddition=list(gains),
            vipAdditionValue=list(gains.values()), vipAdditionText=[VIP_BONUSES[kind][0] for kind in gains])


def build_talents():
    great_count = 0
    for id in range(1, TALENTS + 1):
        icon, attribute, growth, zh, en = ORDINARY[(id - 1) % len(ORDINARY)]
        value = growth * (1 + id // 4)
        player_level = 1 if id == 1 else id + id // 5
        row = {
            "playerLevel": player_level, "playerLevelShow": player_level, "normalTalentAddition": [(attribute, value)],
            "normalConsume": (SLIPS, nice(5 + id + 0.06 * id**2)), "normalTalentIcon": icon,
            "normalTalentAdditionText": text(f"全体{zh} +{value}", f"All heroes: {en} +{value}"),
        }
        if id in EXTRA_SEATS:
            row |= {"bigTalentIndex": id, "greatTalentSpecialAddition": "1", "greatConsume": (GOLDEN, 1 + id // 8),
                    "greatTalentIcon": "talent_seat",
                    "greatTalentAdditionText": text("城墙上多一个座位", "One more seat on the wall")}
        elif id % 3 == 0:
            icon, attribute, growth, zh, en = GREAT[great_count % len(GREAT)]
            value = round(growth * (1 + id / 12), 1) if growth < 1 else growth * (1 + id // 12)
            great_count += 1
            row |= {"bigTalentIndex": id, "greatTalentAddition": (attribute, value), "greatConsume": (GOLDEN, 1 + id // 8),
                    "greatTalentIcon": icon,
                    "greatTalentAdditionText": text(f"全体{zh} +{value}", f"All heroes: {en} +{value}")}
        add("Talent", id, **row)


def build():
    build_levels()
    build_vip()
    build_talents()
    for room, (hours, price) in enumerate([(1, (COINS, 0)), (1, (GEMS, 200)), (2, (COINS, 40000)), (2, (GEMS, 1000))], 1):
        add("SecretRoom", room, outputTime=hours * 3600, outputLimit=8, outputCount=1,
            unlockConsumeType=price[0], unlockConsume=price[1])
