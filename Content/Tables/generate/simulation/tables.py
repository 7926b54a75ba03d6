"""The game's tables, and how to read what stands in them."""

import json
from pathlib import Path

BOX, COPPER, EXPERIENCE, GEMS, BUNS, STONE, SLIPS, GOLDEN, TOKENS, ENERGY, POINTS = 100, 101, 102, 103, 104, 106, 107, 108, 110, 111, 119
RESOURCES = {BOX: "boxes", ENERGY: "energy", TOKENS: "tokens", BUNS: "buns", COPPER: "copper", STONE: "stone", SLIPS: "slips",
             GOLDEN: "golden", GEMS: "gems", POINTS: "points"}
ATTACK, HEALTH, ATTACK_SPEED, DEFENCE = 1, 2, 3, 12


def load():
    return {path.name.removesuffix("TableData.json"): {row["id"]: row for row in json.loads(path.read_text(encoding="utf-8"))}
            for path in Path("Content/Tables").glob("*TableData.json")}


T = load()
CONST = {id: row["value"] for id, row in T["ConstValue"].items()}
HEROES, GROWTH, LEVELS = T["Hero"], T["HeroGrowUp"], T["RoleLevel"]
BONUSES = {(row["attribute"], row["level"]): row["attributeValue"] for row in T["EquipmentEntry"].values()}
WAVES = {level: sorted((row for row in T["Wave"].values() if row["level"] == level), key=lambda row: row["wave"]) for level in T["Level"]}


def articles(items):
    return [(item["id"], item["count"]) for item in items or ()]


def values(pairs):
    return {pair["id"]: pair["attribute"] for pair in pairs or ()}


def whole(rng, span):
    return rng.randint(int(span["min"]), int(span["max"]))


def pick(rng, rates):
    return rng.choices([rate["id"] for rate in rates], [rate["weights"] for rate in rates])[0]
