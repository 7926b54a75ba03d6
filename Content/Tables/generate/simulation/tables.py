"""The game's tables, and how to read what stands in them."""

import json
import math
from pathlib import Path

from names import BUNS, COINS, ENERGY, GEMS, GOLDEN, PARCELS, POINTS, SLIPS, STONES, TOKENS

RESOURCES = {PARCELS: "parcels", ENERGY: "energy", TOKENS: "tokens", BUNS: "buns", COINS: "coins", STONES: "stones", SLIPS: "slips",
             GOLDEN: "golden", GEMS: "gems", POINTS: "points"}


def load():
    return {path.name.removesuffix("TableData.json"): {row["id"]: row for row in json.loads(path.read_text(encoding="utf-8"))}
            for path in Path(__file__).parents[2].glob("*TableData.json")}


T = load()
CONST = {id: row["value"] for id, row in T["ConstValue"].items()}
HEROES, GROWTH, LEVELS = T["Hero"], T["HeroGrowUp"], T["RoleLevel"]
BONUSES = {(row["attribute"], row["level"]): row["attributeValue"] for row in T["EquipmentEntry"].values()}
WAVES = {level: sorted((row for row in T["Wave"].values() if row["level"] == level), key=lambda row: row["wave"]) for level in T["Level"]}


def articles(items):
    return [(item["id"], item["count"]) for item in items or ()]


def values(pairs):
    return {pair["id"]: pair["attribute"] for pair in pairs or ()}


def blows_per_second(attack_speed):
    return 4 / (1 + math.exp((attack_speed - 200) * CONST[507] / -10000)) - 1


def whole(rng, span):
    return rng.randint(int(span["min"]), int(span["max"]))


def pick(rng, rates):
    return rng.choices([rate["id"] for rate in rates], [rate["weights"] for rate in rates])[0]
