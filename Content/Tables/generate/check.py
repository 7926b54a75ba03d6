#!/usr/bin/env python3
"""Checks the written tables: every row that is named exists, and the rules that the game relies on hold."""

import json
import sys
from collections import Counter
from pathlib import Path

from rows import LAYOUTS

FOLDER = Path(__file__).parent.parent
FIVE = {1, 2, 3, 4, 12}  # the attributes that grow with a hero's level

tables = {name: json.loads((FOLDER / f"{name}TableData.json").read_text(encoding="utf-8")) for name in [*LAYOUTS, "Text"]}
ids = {name: {row["id"] for row in rows} for name, rows in tables.items()}
constant = {row["id"]: row["value"] for row in tables["ConstValue"]}
problems = []

# table, key, tables that may hold the named row; 0 names none
REFERENCES = [
    ("Hero", "skillType", ["Skill"]), ("Hero", "attackId", ["Skill"]), ("Hero", "soundEffectList", ["Sound"]),
    ("Skill", "targetSkill", ["Skill"]), ("Skill", "bulletId", ["Bullet"]), ("Skill", "buffs", ["Buff"]), ("Skill", "selfBuffs", ["Buff"]),
    ("Skill", "effectName", ["VFX"]), ("Buff", "effectName", ["VFX"]), ("Buff", "learnSkill", ["Skill"]),
    ("Bullet", "buffOnCollision", ["Buff"]), ("Bullet", "deadBullet", ["Bullet"]),
    ("Monster", "monsterSkill", ["Skill"]), ("Wave", "monsterId", ["Monster"]), ("Wave", "level", ["Level"]),
    ("Wave", "monsterLevel", ["MonsterLevel"]), ("Level", "chapter", ["Chapter"]), ("Handbook", "monsterId", ["Monster"]),
    ("Handbook", "chapter", ["Chapter"]), ("Addition", "addition", ["Buff"]), ("Tower", "enemyLineup", ["Monster"]),
    ("Tower", "enemyLineup", ["Hero"]), ("Tower", "enemyLineupLevel", ["HeroGrowUp"]), ("Teleport", "bossShow", ["Monster"]),
    ("Lottery", "freshCombination", ["SpecialOutput"]), ("FixedLottery", "freshCombination", ["Hero"]), ("DrawFund", "heroDisplay", ["Hero"]),
    ("Purchase", "productId", ["ProductId"]), ("PurchaseGift", "purchaseId", ["Purchase"]), ("RecommendGift", "purchaseId", ["Purchase"]),
    ("RecommendGift", "type", ["RecommendGiftType"]), ("SecretRoom", "unlockConsumeType", ["Variable"]),
    ("EquipmentLevel", "attribute", ["Attribute"]), ("EquipmentEntry", "attribute", ["Attribute"]),
]
TEXT_KEYS = {"skillName", "skillDescribe", "skillUpgradeDescribe", "upgradeDescribe", "nameID", "textID", "describeID", "productName",
             "title", "describe", "button", "vipAdditionText"}
SOUND_KEYS = {"windupSound", "releaseSound", "initSound", "hitSound", "deathSound"}
TRIGGERS = {"CompleteTask", "FirstGetHero", "NoPurchaseSeconds", "OnPlayerLevelUpTo", "Register", "SuppliesUnder", "OnLevelUpUIClosed",
            "OnNewHeroUIClosed", "OnResourceSourceUIClosed"}


def expect(holds, message):
    if not holds:
        problems.append(message)


def many(value):
    return value if isinstance(value, list) else [value]


def check_references():
    for table, key, targets in REFERENCES:
        for row in tables[table]:
            for named in many(row[key]):
                expect(named == 0 or any(named in ids[target] for target in targets),
                       f"{table} {row['id']}: {key} names {named}, which {' and '.join(targets)} lacks")


def check_values():
    """Articles, texts, sounds and number kinds, in every table."""
    sounds = {row["soundName"] for row in tables["Sound"]} | {""}
    drawn = {"FairShop", "BonusPointShop"}
    for table, layout in LAYOUTS.items():
        expect(tables[table], f"{table} has no row")
        for id, count in Counter(row["id"] for row in tables[table]).items():
            expect(count == 1, f"{table} has {count} rows {id}")
        for row in tables[table]:
            expect(list(row) == list(layout), f"{table} {row['id']}: keys differ from the layout")
            for key, kind in layout.items():
                place = f"{table} {row['id']}: {key}"
                for value in many(row[key]):
                    if kind.endswith("int32"):
                        expect(type(value) is int and abs(value) < 2**31, f"{place} holds {value}, no 32-bit integer")
                    if kind.endswith("Article") and value:
                        known = value["id"] in ids["Item"] or (table in drawn and value["id"] in ids["SpecialOutput"])
                        expect(known, f"{place} names item {value['id']}, which has no row")
                    if (key in TEXT_KEYS or key.endswith("Text")) and kind.endswith("int32") and value and key != "iconText":
                        expect(value in ids["Text"], f"{place} names text {value}, which has no row")
                    if key in SOUND_KEYS:
                        expect(value in sounds, f"{place} names sound {value}, which has no row")
    for row in tables["Text"]:
        expect(all(row["dataDic"].get(language["name"]) for language in tables["Language"]), f"text {row['id']} lacks a language")


def check_settings():
    needed = [100, 101, 103, 104, 106, 107, 108, 110, 111, 501, 503, 505, 507, *range(517, 520), *range(534, 538), 603, 606, *range(610, 619),
              *range(701, 706), 804, 805, *range(1001, 1004), 1005, 1101, 1102, 1103, 1201, 1202, 1203, 1205, 1206, 1210, 2009, 2010, 2101,
              2102, 2104, 2105, 2203, 2301, 2401, 2408, 3001, 3025]
    for id in needed:
        expect(id in constant, f"ConstValue lacks {id}")
    expect(constant[503] and constant[1002], "ConstValue 503 and 1002 are divisors and can't be 0")
    expect(constant[100] >= 300, "ConstValue 100: a new player needs at least 300 moves")
    for id in (517, 518, 519):
        expect(constant[id] in ids["Hero"], f"ConstValue {id} names no hero")
    for id in (3001, 3025):
        expect(constant[id] in ids["Teleport"], f"ConstValue {id} names no Teleport row")
    expect({101, 102} <= ids["Language"] and 1 in ids["Version"], "Language 101 and 102 and Version 1 are needed")
    expect(set(range(34)) <= ids["Sound"], "Sound 0 to 33 are needed")
    named = [bool(row["firstName"]) for row in tables["RandomName"]]
    expect(named[0] and not named[-1] and named == sorted(named, reverse=True), "RandomName: first names come first, then rows without")


def check_growth():
    for table in ("RoleLevel", "HeroGrowUp", "EquipmentLevel", "EquipmentQuality", "TreasureOutput", "Talent", "SecretRoom", "Tower"):
        expect([row["id"] for row in tables[table]] == list(range(1, len(tables[table]) + 1)), f"{table}: ids must run from 1 without gaps")
    for row in tables["RoleLevel"]:
        positive = all(row[key] > 0 for key in ("needExp", "maxStrength", "strengthRestoreGapTime", "wallBlood"))
        expect(positive and row["reward"], f"RoleLevel {row['id']}: a value that must be above 0 or the reward is missing")
        expect(row["equipmentOutputLevel"]["max"] in ids["EquipmentLevel"], f"RoleLevel {row['id']}: gear above the last EquipmentLevel")
    expect(any(11 in row["unlockFeature"] for row in tables["RoleLevel"]), "RoleLevel: no level unlocks feature 11")
    first, *others = tables["HeroGrowUp"]
    all_keys = {value["id"] for value in first["attribute"]}
    for row in others:
        expect({value["id"] for value in row["attribute"]} == FIVE, f"HeroGrowUp {row['id']}: lists more or less than the five growing attributes")
    for row in tables["HeroGrowUp"]:
        bonus = row["upgradeAdditionValue"]
        expect(not bonus or bonus["id"] in all_keys - FIVE, f"HeroGrowUp {row['id']}: a lasting bonus must name a ratio of level 1")
    for row in tables["Hero"]:
        expect(5001 <= row["id"] <= 5999 and 2 <= row["quality"] <= 5, f"Hero {row['id']}: id or quality out of range")
        expect({value["id"] for value in row["attributeParameter"]} <= FIVE, f"Hero {row['id']}: factors may name the five growing attributes only")
        expect(len(row["heroTags"]) == len(row["tagText"]) and len(row["skillType"]) == 2, f"Hero {row['id']}: tags or skills are uneven")
    for row in tables["Talent"]:
        named = row["normalTalentAddition"] + [row["greatTalentAddition"] or {"id": 1}]
        expect({value["id"] for value in named} <= FIVE, f"Talent {row['id']}: bonuses may name the five growing attributes only")


def check_equipment():
    slots = range(1, 13)
    expect([row["position"] for row in tables["Equipment"]] == list(slots), "Equipment: one row for each slot 1 to 12")
    expect({(row["position"], row["level"]) for row in tables["Strengthen"]} == {(slot, level) for slot in slots for level in range(101)},
           "Strengthen: every slot needs the levels 0 to 100")
    tiers = {row["entryLevel"] for row in tables["EquipmentLevel"]}
    bonuses = {(row["attribute"], row["level"]) for row in tables["EquipmentEntry"]}
    for row in tables["EquipmentLevel"]:
        size = len(row["attribute"])
        expect(len(row["attributeValue"]) == size and all(len(slot["param"]) == size for slot in tables["Equipment"]),
               f"EquipmentLevel {row['id']}: attributes, ranges and slot factors differ in length")
        expect(len(row["nameText"]) == len(row["iconText"]) == 12, f"EquipmentLevel {row['id']}: twelve names and icons are needed")
    for row in tables["EquipmentQuality"]:
        kinds = {rate["id"] for rate in row["entryWeight"]}
        expect(row["entryCount"]["max"] <= len(kinds), f"EquipmentQuality {row['id']}: more bonuses than kinds")
        expect(all((kind, tier) in bonuses for kind in kinds for tier in tiers), f"EquipmentQuality {row['id']}: a bonus lacks its EquipmentEntry")
    for row in tables["TreasureOutput"]:
        expect([rate["id"] for rate in row["outputQuality"]] == list(range(1, len(ids["EquipmentQuality"]) + 1)),
               f"TreasureOutput {row['id']}: qualities must run from 1 without gaps")
        expect(row["upgradeConsume"]["id"] == 110 and not row["upgradeReward"], f"TreasureOutput {row['id']}: costs item 110 and promises nothing")


def check_battle():
    for row in tables["Skill"]:
        expect(row["targetRule"] in (0, 1, 2, 3, 5, 6, 7, 8, 9) and row["scriptId"] in (1, 2, 3, 5), f"Skill {row['id']}: unknown aim or move")
        expect(row["targetSkill"] in (0, row["id"] + 1), f"Skill {row['id']}: the next level must be the next id")
    for row in tables["Buff"]:
        groups = row["triggerConditionParams"].count("],[") + 1 if row["triggerConditionParams"] else 0
        expect(groups == len(row["triggerConditions"]), f"Buff {row['id']}: each condition needs its parameters")
    level_keys = set.intersection(*({value["id"] for value in row["attribute"]} for row in tables["MonsterLevel"]))
    for row in tables["Monster"]:
        expect({value["id"] for value in row["attribute"]} <= level_keys, f"Monster {row['id']}: an attribute has no base value")
        expect(len(row["randomOutputKillParam"]) == len(tables["MonsterLevel"][0]["randomOutputKill"]), f"Monster {row['id']}: drop factors")
    for level in ids["Level"]:
        waves = [row for row in tables["Wave"] if row["level"] == level]
        expect(waves and waves[-1]["waveGapTime"]["max"] == 0, f"Level {level}: needs waves, the last one without a pause behind it")
    for row in tables["Wave"]:
        distinct = len(set(row["monsterId"])) == len(row["monsterId"]) == len(row["monsterCount"])
        expect(distinct and min(row["monsterCount"]) > 0, f"Wave {row['id']}: monsters and counts don't pair up")
    qualities = {row["quality"] for row in tables["Addition"]}
    expect(all(rate["id"] in qualities for row in tables["AdditionRandom"] for rate in row["qualityRandomList"]), "AdditionRandom: quality without card")


def check_recruitment():
    quality = {row["id"]: row["quality"] for row in tables["Hero"]}
    drawn = {row["id"]: min(quality.get(rate["id"], 0) for rate in row["weightOutput"]) for row in tables["SpecialOutput"]}
    for table, worth in (("Lottery", drawn), ("FixedLottery", quality)):
        for row in tables[table]:
            columns = row["freshCombination"]
            expect(len(columns) == len(row["piecesNum"]) == len(row["purchasePointReward"]) <= 4, f"{table} {row['id']}: columns are uneven")
            expect(max(worth.get(column, 0) for column in columns) >= 4, f"{table} {row['id']}: no hero of high quality")
    for row in tables["FixedLottery"]:
        expect(sorted(row["lotteryOrder"]) == list(range(len(row["freshCombination"]))), f"FixedLottery {row['id']}: order of the draws")
    for row in tables["SpecialOutput"]:
        for rate in row["weightOutput"]:
            expect(rate["id"] in ids["Item"], f"SpecialOutput {row['id']} names item {rate['id']}, which has no row")


def check_offers():
    kinds = {row["type"] for row in tables["Purchase"]}
    expect({1, 3, 6, 7, 9, 10, 11} <= kinds, "Purchase: a kind of offer is missing")
    expect({401, 402, *range(701, 707), 1001, 1101} <= ids["Purchase"], "Purchase: an id that the game asks for is missing")
    expect({row["refreshGroup"] for row in tables["FairShop"]} == set(range(1, 10)), "FairShop: shelves 1 to 9 need goods")
    for group in (1, 2):
        goods = [row for row in tables["BonusPointShop"] if row["refreshGroup"] == group]
        expect(len(goods) >= constant[702 + group], f"BonusPointShop: group {group} has too few goods")
        expect(all(row["goods"]["id"] in ids["SpecialOutput"] for row in goods), f"BonusPointShop: group {group} must name special outputs")
    activities = Counter(row["activityId"] for row in tables["ActivityReward"])
    expect(activities[1] == 7 and activities[2] and activities[8], "ActivityReward: activities 1 (seven days), 2 and 8 need rows")
    for row in tables["RecommendGiftType"]:
        expect(row["pushTrigger"] in TRIGGERS and row["showTrigger"] in TRIGGERS | {""}, f"RecommendGiftType {row['id']}: unknown trigger")
    for row in tables["TaskDefinition"]:
        expect(row["unlockTrigger"] in TRIGGERS and row["reward"], f"TaskDefinition {row['id']}: unknown trigger or no reward")
    for table, size in (("RecommendGiftType", 6), ("AccumulateSpinningRewards", 8), ("SecretRoom", 4)):
        expect(ids[table] == set(range(1, size + 1)), f"{table}: ids 1 to {size} are needed")
    expect(len(tables["FixedTimeReward"]) >= 2, "FixedTimeReward: two rows are needed")


for check in (check_references, check_values, check_settings, check_growth, check_equipment, check_battle, check_recruitment, check_offers):
    check()
print("\n".join(problems) or f"{len(LAYOUTS)} tables with {sum(map(len, tables.values()))} rows hang together")
sys.exit(bool(problems))
