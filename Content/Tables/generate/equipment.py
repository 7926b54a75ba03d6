"""Gear: slots, levels, qualities, random bonuses, strengthening, and the chests that yield it."""

from balance import EQUIPMENT_LEVELS, SLOTS, gear_attack, gear_defence, gear_health, nice
from names import (ATTACK, ATTACK_SPEED, COINS, CRIT_DAMAGE, CRIT_RATE, DEFENCE, EXPERIENCE, HEALING_RECEIVED, HEALTH,
                   LIFE_STEAL, MORE_ATTACK, MORE_ATTACK_SPEED, MORE_DEFENCE, MORE_HEALTH, MORE_MOVE_SPEED, MOVE_SPEED,
                   PARCELS, SHOT_SIZE, SKILL_CRIT_DAMAGE, SKILL_CRIT_RATE, SKILL_HASTE, STONES, TOKENS)
from player import dismantling_experience
from rows import TextBlock, add

text = TextBlock(300500000)

QUALITY_NAMES = 112000001  # the text of quality 1 is 112000002
FIRST_SLOT_ID = 801

# first equipment level of each make, and its pieces, one for each slot
MAKES = [
    (1, [("竹刀", "Bamboo Blade"), ("草结坠", "Straw Pendant"), ("藤指环", "Rattan Ring"), ("麻布手套", "Hemp Gloves"),
         ("蓑衣", "Straw Cape"), ("竹骨灯符", "Bamboo Lantern"), ("斗笠", "Bamboo Hat"), ("稻草护肩", "Straw Pauldrons"),
         ("竹片甲", "Bamboo Armour"), ("草绳腰带", "Rope Belt"), ("藤护腕", "Rattan Bracers"), ("草鞋", "Straw Shoes")]),
    (8, [("青铜短刀", "Bronze Dirk"), ("铜铃坠", "Bell Pendant"), ("铜钱戒", "Coin Ring"), ("铜扣手套", "Buckled Gloves"),
         ("青布披风", "Homespun Cape"), ("铜框灯符", "Bronze Lantern"), ("青铜盔", "Bronze Helmet"), ("青铜护肩", "Bronze Pauldrons"),
         ("青铜甲", "Bronze Armour"), ("铜扣腰带", "Buckled Belt"), ("青铜护腕", "Bronze Bracers"), ("铜钉靴", "Hobnail Boots")]),
    (16, [("精铁长刀", "Iron Sabre"), ("铁锁坠", "Iron Locket"), ("铁箍戒", "Iron Ring"), ("皮铁手套", "Iron Gauntlets"),
          ("夜行披风", "Nightwalker Cape"), ("铁骨灯符", "Iron Lantern"), ("精铁盔", "Iron Helmet"), ("精铁护肩", "Iron Pauldrons"),
          ("锁子甲", "Chainmail"), ("铁环腰带", "Iron Link Belt"), ("精铁护腕", "Iron Bracers"), ("铁头靴", "Iron-Toe Boots")]),
    (25, [("鎏金刀", "Gilded Blade"), ("金锁坠", "Gold Locket"), ("鎏金戒", "Gilded Ring"), ("金线手套", "Goldweave Gloves"),
          ("锦缎披风", "Brocade Cape"), ("鎏金灯符", "Gilded Lantern"), ("鎏金兜鍪", "Gilded Helmet"), ("鎏金护肩", "Gilded Pauldrons"),
          ("鎏金甲", "Gilded Armour"), ("金玉腰带", "Jewelled Belt"), ("鎏金护腕", "Gilded Bracers"), ("金线靴", "Goldweave Boots")]),
    (36, [("墨玉刀", "Inkjade Blade"), ("墨玉坠", "Inkjade Pendant"), ("墨玉戒", "Inkjade Ring"), ("墨染手套", "Inked Gloves"),
          ("墨羽披风", "Inkfeather Cape"), ("墨玉灯符", "Inkjade Lantern"), ("墨玉盔", "Inkjade Helmet"), ("墨玉护肩", "Inkjade Pauldrons"),
          ("墨鳞甲", "Inkscale Armour"), ("墨玉腰带", "Inkjade Belt"), ("墨玉护腕", "Inkjade Bracers"), ("踏墨靴", "Inkstep Boots")]),
    (48, [("摘星刀", "Starcatcher"), ("星坠", "Star Pendant"), ("星环戒", "Star Ring"), ("星纱手套", "Stargauze Gloves"),
          ("星河披风", "Milky Way Cape"), ("长明灯符", "Eternal Lantern"), ("星冠", "Star Crown"), ("星辉护肩", "Starlit Pauldrons"),
          ("星辉甲", "Starlit Armour"), ("星带", "Star Belt"), ("星辉护腕", "Starlit Bracers"), ("步星靴", "Starstep Boots")]),
]

# quality: name, factor, number of random bonuses
QUALITIES = [("Gray", 1.0, (0, 0)), ("White", 1.15, (0, 1)), ("Green", 1.35, (1, 1)), ("Blue", 1.6, (1, 2)),
             ("Purple", 1.95, (2, 2)), ("Orange", 2.4, (2, 3)), ("Yellow", 2.9, (3, 3)), ("LightBlue", 3.5, (3, 4)),
             ("DarkBlue", 4.2, (4, 4)), ("Red", 5.0, (4, 5)), ("Pink", 6.0, (5, 5))]

# random bonus: attribute, name, weight, lowest and highest value at the first tier, share added by each further tier
BONUSES = [
    (ATTACK_SPEED, "攻速", 20, 4, 8, 0.35),
    (MOVE_SPEED, "移速", 10, 0.1, 0.2, 0.15),
    (CRIT_RATE, "普攻暴击率", 20, 0.01, 0.02, 0.3),
    (CRIT_DAMAGE, "普攻暴击伤害", 15, 0.03, 0.06, 0.3),
    (SKILL_CRIT_RATE, "技能暴击率", 20, 0.01, 0.02, 0.3),
    (SKILL_CRIT_DAMAGE, "技能暴击伤害", 15, 0.03, 0.06, 0.3),
    (LIFE_STEAL, "吸血", 8, 0.005, 0.01, 0.25),
    (SKILL_HASTE, "技能冷却", 8, 0.005, 0.01, 0.25),
]

# attribute: name, description, divisor, always listed
ATTRIBUTES = {
    ATTACK: ("攻击", "Attack", "每次出手造成的伤害。", "Damage per hit.", 1, True),
    HEALTH: ("生命", "Health", "能扛住多少伤害。", "How much damage a hero can take.", 1, True),
    ATTACK_SPEED: ("攻速", "Attack Speed", "越高出手越快。", "The higher, the faster the attacks.", 1, True),
    MOVE_SPEED: ("移速", "Move Speed", "追上夜灵要靠它。", "It takes speed to catch a spirit.", 1, True),
    MORE_ATTACK: ("攻击加成", "Attack Bonus", "按比例提高攻击。", "Raises attack by a percentage.", 100, False),
    MORE_HEALTH: ("生命加成", "Health Bonus", "按比例提高生命。", "Raises health by a percentage.", 100, False),
    CRIT_RATE: ("普攻暴击率", "Crit Chance", "普通攻击暴击的机会。", "Chance that an attack is critical.", 100, True),
    CRIT_DAMAGE: ("普攻暴击伤害", "Crit Damage", "普通攻击暴击时的伤害。", "Damage of a critical attack.", 100, True),
    SKILL_CRIT_RATE: ("技能暴击率", "Skill Crit Chance", "技能暴击的机会。", "Chance that a skill is critical.", 100, True),
    SKILL_CRIT_DAMAGE: ("技能暴击伤害", "Skill Crit Damage", "技能暴击时的伤害。", "Damage of a critical skill.", 100, True),
    MORE_DEFENCE: ("防御加成", "Defence Bonus", "按比例提高防御。", "Raises defence by a percentage.", 100, False),
    DEFENCE: ("防御", "Defence", "每次受伤时先挡掉这么多。", "Taken off the damage of every hit.", 1, True),
    LIFE_STEAL: ("吸血", "Life Steal", "普通攻击时把部分伤害变成生命。", "Turns part of the attack damage into health.", 100, True),
    SKILL_HASTE: ("技能冷却", "Cooldown", "技能好得更快。", "Skills are ready sooner.", 100, True),
    MORE_ATTACK_SPEED: ("攻速加成", "Attack Speed Bonus", "按比例提高攻速。", "Raises attack speed by a percentage.", 100, False),
    MORE_MOVE_SPEED: ("移速加成", "Move Speed Bonus", "按比例提高移速。", "Raises move speed by a percentage.", 100, False),
    SHOT_SIZE: ("弹体大小", "Shot Size", "射出去的东西更大。", "Shots are larger.", 100, False),
    HEALING_RECEIVED: ("受疗加成", "Healing Received", "受到治疗时恢复更多。", "Healing restores more.", 100, False),
}

CHEST_LEVELS = 30
CHEST_TOTAL = 10000


def make_of(level):
    return max(tier for tier, make in enumerate(MAKES, 1) if make[0] <= level)


def around(value, spread=0.15):
    return max(1, round(value * (1 - spread))), max(1, round(value * (1 + spread)))


def build_slots():
    for position, factors in SLOTS.items():
        _, pieces = MAKES[0]
        zh, en = pieces[position - 1]
        add("Equipment", FIRST_SLOT_ID + position - 1, name=en, position=position, param=factors, positionText=text(zh, en),
            needBoxLevel=1)
    for id, (zh, en, describe_zh, describe_en, divisor, display) in ATTRIBUTES.items():
        add("Attribute", id, divisor=divisor, display=display, min=0, max=1000000 if divisor == 1 else 10, textID=text(zh, en),
            describeID=text(describe_zh, describe_en))


def build_levels():
    for level in range(1, EQUIPMENT_LEVELS + 1):
        tier = make_of(level)
        _, pieces = MAKES[tier - 1]
        output = [(EXPERIENCE, dismantling_experience(level)), (COINS, 5 + level // 2)]
        # a chest takes 1.7 moves; one piece of three gives one back, so that a stock lasts 1.25 times as long
        if level % 3 == 1:
            output.insert(0, (PARCELS, 1))
        names = [text(*piece) for piece in pieces]
        add("EquipmentLevel", level, attribute=[ATTACK, HEALTH, DEFENCE],
            attributeValue=[around(gear_attack(level)), around(gear_health(level)), around(gear_defence(level))],
            breakdownOutput=output, entryLevel=tier, nameText=names, describeText=names,
            iconText=[(FIRST_SLOT_ID + slot) * 100 + tier for slot in range(len(SLOTS))], atlasName="Equip")


def build_qualities():
    for quality, (name, factor, count) in enumerate(QUALITIES, 1):
        add("EquipmentQuality", quality, name=name, param=factor, entryCount=count,
            entryWeight=[(attribute, weight) for attribute, _, weight, *_ in BONUSES], qualityText=QUALITY_NAMES + quality)
    for attribute, name, _, low, high, growth in BONUSES:
        for tier in range(1, len(MAKES) + 1):
            factor = 1 + growth * (tier - 1)
            add("EquipmentEntry", attribute * 100 + tier, name=f"{name} {tier}", level=tier, attribute=attribute,
                attributeValue=(round(low * factor, 4), round(high * factor, 4)))


def build_strengthening():
    """Every slot has a hundred steps. Each adds the same share to the piece worn, costs more stone and is less likely."""
    for position in SLOTS:
        for level in range(101):
            chance = 0 if level == 100 else round(max(0.1, 1 - 0.012 * level), 3)
            add("Strengthen", position * 1000 + level, level=level, position=position, percentAddition=round(1.015**level - 1, 3),
                successRate=chance, increaseRate=0.05, consume=[(STONES, nice(2 + 0.4 * level + 0.01 * level**2))])


def chest_weights(level):
    """Chances of the eleven qualities: a hill that wanders upwards with the chest level."""
    centre = 0.6 + 0.33 * level
    shares = [max(0.0, 1 - abs(quality - centre) / 2.2) ** 2 for quality in range(1, len(QUALITIES) + 1)]
    weights = [round(CHEST_TOTAL * share / sum(shares)) for share in shares]
    weights[shares.index(max(shares))] += CHEST_TOTAL - sum(weights)
    return weights


def build_chests():
    for level in range(1, CHEST_LEVELS + 1):
        add("TreasureOutput", level, upgradeConsume=(TOKENS, nice(3 + level + 0.35 * level**2)),
            outputQuality=list(enumerate(chest_weights(level), 1)), outputPosition=[(position, 100) for position in SLOTS])
    add("FixedTreasureOutput", 1, quality=2, position=1, level=1)


def build():
    build_slots()
    build_levels()
    build_qualities()
    build_strengthening()
    build_chests()
