"""How a player is expected to grow, and what things are worth; levels, gear, spirits and prices are all measured against it."""

from itertools import pairwise

from names import BUNS, COINS, ENERGY, GEMS, GOLDEN, MONTH_CARD_DAYS, PARCELS, POINTS, SLIPS, STONES, TOKENS

PLAYER_LEVELS = 50
HERO_LEVELS = 60
CHAPTERS = 30
EQUIPMENT_LEVELS = 60
SUPPER_ENERGY = 18

# What one of each resource is worth in gems: every price and offer is made of these. Heroes' pieces join them, by quality.
WORTH = {PARCELS: 0.4, COINS: 0.01, GEMS: 1, BUNS: 0.05, STONES: 1, SLIPS: 3, GOLDEN: 40, TOKENS: 4, ENERGY: 1.67, POINTS: 0.5,
         MONTH_CARD_DAYS: 80}
PIECE_WORTH = {2: 1, 3: 2, 4: 10, 5: 40}

# what a piece of gear of each level rolls before the factors of slot and quality

def gear_attack(level):
    return 5 + 0.6 * level


def gear_health(level):
    return 50 + 6 * level


def gear_defence(level):
    return 1 + 0.1 * level


def hero_attack(level):
    return 200 * 1.08 ** (level - 1)


def hero_health(level):
    return 2000 * 1.08 ** (level - 1)


def hero_defence(level):
    return 20 * 1.08 ** (level - 1)


# the slots' factors for attack, health and defence
SLOTS = {
    1: (4, 1, 1), 2: (2, 2, 1), 3: (3, 1, 1), 4: (2, 1, 2), 5: (1, 2, 2), 6: (3, 2, 1),
    7: (1, 3, 2), 8: (1, 2, 3), 9: (1, 4, 3), 10: (1, 3, 2), 11: (2, 2, 2), 12: (1, 2, 2),
}


def player_level_at(chapter):
    """The level at which a chapter is usually reached."""
    return min(PLAYER_LEVELS, 1 + 1.6 * (chapter - 1))


def expected(chapter):
    """Attack, health and defence of one seated hero at a chapter, gear included."""
    level = player_level_at(chapter)
    hero = 1 + 0.72 * (chapter - 1)
    own = 1.25  # qualities and talents
    quality = 1.6 * 1.05 ** (chapter - 1)  # of the best of many pieces, strengthened
    worn = min(1.0, chapter - 1)  # the first chapter is fought without gear
    factors = [sum(slot[k] for slot in SLOTS.values()) * quality * worn for k in range(3)]
    return (
        hero_attack(hero) * own + gear_attack(level) * factors[0],
        hero_health(hero) * own + gear_health(level) * factors[1],
        hero_defence(hero) * own + gear_defence(level) * factors[2],
    )


def interpolate(points, x):
    """The value at x on the line through the points."""
    (x1, y1), (x2, y2) = next((a, b) for a, b in pairwise(points) if x <= b[0])
    return y1 + (y2 - y1) * (x - x1) / (x2 - x1)


def nice(value):
    """Rounds to two leading digits, so that prices read well."""
    value = round(value)
    unit = 10 ** max(0, len(str(value)) - 2)
    return max(1, round(value / unit) * unit)


def worth(rewards):
    return sum(WORTH[item] * count for item, count in rewards)


def pack(item, gems):
    """As much of an item as is worth so many gems."""
    return item, nice(gems / WORTH[item])


def packs(gems, *items):
    """The items in equal parts."""
    return [pack(item, gems / len(items)) for item in items]


def team_size(chapter):
    return 3 + sum(chapter >= first for first in (2, 5, 11, 21))


def spirit_attack(chapter):
    """A bump costs a hero about a tenth of his health."""
    _, health, defence = expected(chapter)
    return defence + 0.11 * health


# chapter, and the hour of play in which it should fall: from the third on after two or three defeats
FALLS_AT = [(1, 0), (2, 0.05), (3, 0.13), (4, 0.33), (5, 0.6), (10, 3.3), (14, 6.9), (22, 13.8), (30, 24)]

# How many blows of the whole team an ordinary spirit bears, by chapter. fights.py tells which values keep the pace.
TOUGHNESS = [
    1.0, 0.6, 0.9, 1.5, 2.0,
    3.7, 4.6, 4.8, 5.6, 5.5,
    6.9, 7.5, 8.7, 9.0, 8.0,
    7.8, 8.4, 8.5, 9.0, 8.1,
    7.8, 8.5, 8.8, 8.9, 8.0,
    10.6, 10.8, 10.8, 10.5, 7.0,
]  # fmt: skip


def spirit_health(chapter):
    return TOUGHNESS[min(chapter, CHAPTERS) - 1] * expected(chapter)[0] * team_size(chapter)


def spirit_defence(chapter):
    return 0.08 * expected(chapter)[0]


def wall_health(level):
    """The wall bears some sixty bumps of the spirits met at that player level."""
    return 60 * spirit_attack(1 + (level - 1) / 1.6)
