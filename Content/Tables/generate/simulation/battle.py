"""A battle, second by second and without places. fights.py lets teams fight in the real one."""

import functools

from names import ATTACK, ATTACK_SPEED, CRIT_DAMAGE, CRIT_RATE, DEFENCE, HEALTH, MORE_ATTACK, MORE_DEFENCE, MORE_HEALTH

from .tables import CONST, GROWTH, HEROES, WAVES, T, blows_per_second, pick, values

# Fitted to the real battle: how tough spirits may be for a team to win, and how long that takes.
MEET_SECONDS = 7.5  # from a monster's birth until it meets the heroes
WALL_SECONDS = 9  # from there to the wall when every hero is down
REVIVE_SECONDS = 10
SKILL_HITS = 0.25  # the part of what a skill can hit that it really hits
AREA_SHARE = 0.38  # how much of a hero's damage also reaches each of the two monsters behind the first
BUSY = 0.66  # the part of its time in which a hero strikes and doesn't walk
MELEE_PULL = 2.8  # how much likelier a melee hero is hit
CARE = 0.016  # share of their health that heroes get back each second, from healers and life steal
CARD_WORTH = {3: 0.07, 4: 0.12, 5: 0.21}  # what a bonus card of each quality adds to attack or toughness


class Fighter:
    def __init__(self, attributes, arrives=0, skills=0.0, melee=False, experience=0):
        self.attack, self.blows = attributes[ATTACK], blows_per_second(attributes[ATTACK_SPEED]) + skills
        self.health = self.left = attributes[HEALTH]
        self.defence = attributes.get(DEFENCE, 0)
        self.arrives, self.melee, self.experience = arrives, melee, experience
        self.seconds_free = 0  # since no hero held it up


@functools.cache
def skill_damage(hero, level):
    """What a hero's skills add each second, as a share of the attack."""
    total = 0
    for slot, skill in enumerate(HEROES[hero]["skillType"], 1):
        gained = sum(row["skillUpgrade"] == slot for row in GROWTH.values() if row["id"] <= level)
        if gained:
            row = T["Skill"][skill + gained - 1]
            bullet = T["Bullet"].get(row["bulletId"])
            damage, hits = row["damageScale"], row["targetCount"]
            if bullet:
                damage, hits = bullet["damageScale"], row["bulletPerWave"] * row["bulletWaveCount"]
                hits *= bullet["lifeTime"] / bullet["damageInterval"] if bullet["intervalType"] else 1 + min(3, bullet["penetrateCount"])
            total += SKILL_HITS * damage * hits / (row["cd"] / 2 + 1)
    return total


def hero_fighter(id, attributes, level, arrives=0):
    attributes = dict(attributes)
    for base, ratio in ((ATTACK, MORE_ATTACK), (HEALTH, MORE_HEALTH), (DEFENCE, MORE_DEFENCE)):
        attributes[base] *= 1 + attributes.get(ratio, 0)
    attributes[ATTACK] *= 1 + attributes.get(CRIT_RATE, 0.05) * (attributes.get(CRIT_DAMAGE, 1.5) - 1)
    return Fighter(attributes, arrives, skill_damage(id, level), HEROES[id]["sect"] == 1)


def monsters_of(level, rng):
    clock = MEET_SECONDS
    for wave in WAVES[level]:
        base = values(T["MonsterLevel"][wave["monsterLevel"]]["attribute"])
        crowd = [id for id, count in zip(wave["monsterId"], wave["monsterCount"], strict=True) for _ in range(count)]
        rng.shuffle(crowd)
        for id in crowd:
            row = T["Monster"][id]
            own = {key: factor * base[key] for key, factor in values(row["attribute"]).items()}
            yield id, Fighter(own, clock, experience=row["inGameExp"])
            clock += rng.uniform(wave["refreshGapTime"]["min"], wave["refreshGapTime"]["max"])
        clock += wave["waveGapTime"]["min"]


def fight(rng, team, enemies, wall=0):
    """Whether the team wins, and after how many seconds. Without a wall nobody rises again, and there are no bonus cards."""
    waiting, field = sorted(enemies, key=lambda enemy: enemy.arrives), []
    steps = list(T["AdditionRandom"].values()) if wall else []
    experience, strength, toughness = 0, 1.0, 1.0
    for second in range(1, 1200 if wall else CONST[2301]):
        while waiting and waiting[0].arrives <= second:
            field.append(waiting.pop(0))
        for hero in team:
            if hero.left <= 0 and wall and second >= hero.arrives:
                hero.left = hero.health
            if hero.left <= 0:
                continue
            hero.left = min(hero.health, hero.left + CARE * hero.health)
            for place, enemy in enumerate(field[:3]):
                damage = max(1, hero.attack * strength - enemy.defence) * hero.blows * BUSY
                enemy.left -= damage if place == 0 else damage * AREA_SHARE
            if field and min(enemy.left for enemy in field[:3]) <= 0:
                experience += sum(enemy.experience for enemy in field if enemy.left <= 0)
                field = [enemy for enemy in field if enemy.left > 0]
        if not field and not waiting:
            return True, second
        if steps and experience >= steps[0]["needExp"]:
            experience -= steps[0]["needExp"]
            worth = CARD_WORTH[pick(rng, steps.pop(0)["qualityRandomList"])]
            strength, toughness = (strength + worth, toughness) if rng.random() < 0.6 else (strength, toughness + worth)
        standing = [hero for hero in team if hero.left > 0]
        for enemy in field:
            if standing and enemy.seconds_free < WALL_SECONDS:
                hero = rng.choices(standing, [MELEE_PULL if hero.melee else 1 for hero in standing])[0]
                hero.left -= max(1, enemy.attack - hero.defence) * enemy.blows / toughness
                if hero.left <= 0:
                    hero.arrives = second + REVIVE_SECONDS
                    standing.remove(hero)
            else:
                enemy.seconds_free += 1
                if enemy.seconds_free >= WALL_SECONDS:
                    wall -= enemy.attack * enemy.blows
        if not standing and not wall or wall < 0:
            return False, second
    return False, second
