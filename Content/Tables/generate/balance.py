"""How strong a player is expected to be; levels, gear and spirits are all measured against it."""

PLAYER_LEVELS = 50
HERO_LEVELS = 40
CHAPTERS = 30
EQUIPMENT_LEVELS = 60

# what a piece of gear of each level rolls before the factors of slot and quality
ATTACK, HEALTH, DEFENCE = 1, 2, 12


def gear_attack(level):
    return 4 + 1.2 * level


def gear_health(level):
    return 30 + 10 * level


def gear_defence(level):
    return 1 + 0.5 * level


def hero_attack(level):
    return 50 * 1.09 ** (level - 1)


def hero_health(level):
    return 520 * 1.09 ** (level - 1)


def hero_defence(level):
    return 8 * 1.08 ** (level - 1)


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
    hero = 1 + 0.3 * (level - 1)
    quality = 1.0 + 0.03 * level
    worn = min(1.0, 0.3 + 0.14 * (chapter - 1))
    factors = [sum(slot[k] for slot in SLOTS.values()) * quality * worn for k in range(3)]
    return (
        hero_attack(hero) + gear_attack(level) * factors[0],
        hero_health(hero) + gear_health(level) * factors[1],
        hero_defence(hero) + gear_defence(level) * factors[2],
    )


def nice(value):
    """Rounds to two leading digits, so that prices read well."""
    value = round(value)
    unit = 10 ** max(0, len(str(value)) - 2)
    return max(1, round(value / unit) * unit)


def team_size(chapter):
    return min(6, 3 + (chapter + 3) // 5)


def spirit_attack(chapter):
    """A bump costs a hero about a twentieth of his health."""
    _, health, defence = expected(chapter)
    return defence + 0.05 * health


def spirit_health(chapter):
    """An ordinary spirit falls after about four blows; larger teams meet tougher ones."""
    return 3.2 * expected(chapter)[0] * team_size(chapter) / 3


def spirit_defence(chapter):
    return 0.08 * expected(chapter)[0]


def wall_health(level):
    """The wall bears some forty bumps of the spirits met at that player level."""
    return 40 * spirit_attack(1 + (level - 1) / 1.6)
