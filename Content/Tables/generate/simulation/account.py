"""What a player has, and how strong that makes the team."""

import random
from collections import Counter

from names import (ATTACK, ATTACK_SPEED, CRIT_DAMAGE, CRIT_RATE, DEFENCE, ENERGY, EXPERIENCE, HEALTH, LIFE_STEAL, MOVE_SPEED,
                   SKILL_CRIT_DAMAGE, SKILL_CRIT_RATE, SKILL_HASTE)

from .tables import BONUSES, CONST, GROWTH, HEROES, LEVELS, RESOURCES, T, articles, blows_per_second, pick, values, whole

RATIOS = (CRIT_RATE, CRIT_DAMAGE, SKILL_CRIT_RATE, SKILL_CRIT_DAMAGE, LIFE_STEAL, SKILL_HASTE)  # that count for a hero's power


class Account:
    def __init__(self, seed, purchases):
        self.rng, self.purchases = random.Random(seed), purchases
        self.items = Counter({id: CONST[id] for id in RESOURCES if id in CONST})
        self.income, self.spending, self.stuck, self.marks = Counter(), Counter(), Counter(), Counter()
        self.day, self.now, self.seconds, self.online = 1, 0, 0, 0
        self.level, self.chapter, self.floor, self.chest, self.pips = 1, 1, 1, 1, 0
        self.heroes = {CONST[id]: [1, 0] for id in (517, 518, 519)}  # level, pieces
        self.gear, self.slots = {}, {slot: [0, 1.0] for slot in range(1, 13)}  # strengthening level, chance
        self.talents, self.great, self.rooms = 0, 0, {1: None}
        self.board, self.board_until, self.fixed, self.pity = [], 0, 0, 0
        self.task, self.task_count, self.claimed = 1, 0, set()
        self.recharge, self.card_until, self.extra_seats = 0, 0, 0
        self.offline_from = self.energy_from = self.shop_from = 0
        self.lost_with, self.tower_lost_with = 0, 0
        self.tokens_for_heroes, self.tokens_for_chest = 0, 0
        self.energy_spent = 0

    # -- resources --
    def gain(self, rewards, factor=1):
        for id, count in rewards:
            count *= factor
            if id in HEROES:
                if id not in self.heroes:
                    self.heroes[id] = [1, -1]
                    self.mark("hero")
                self.heroes[id][1] += count
            else:
                self.items[id] += count
                self.income[id] += count
                if id == EXPERIENCE:
                    self.check_level()

    def pay(self, id, count):
        if self.items[id] < count:
            return False
        self.items[id] -= count
        self.spending[id] += count
        if id == ENERGY:
            self.energy_spent += count
        return True

    def mark(self, what):
        self.marks[what] += 1

    def check_level(self):
        needed = sum(row["needExp"] for id, row in LEVELS.items() if id <= self.level)
        if self.level < len(LEVELS) and self.items[EXPERIENCE] >= needed:
            self.level += 1
            self.mark("level")
            self.gain(articles(LEVELS[self.level - 1]["reward"]))
            self.check_level()

    def vip(self):
        total = 0
        for id, row in T["Vip"].items():
            total += row["needPurchase"]
            if self.recharge < total:
                return id
        return max(T["Vip"])

    def energy_limit(self):
        return T["Vip"][self.vip()]["tiredLimit"] + LEVELS[self.level]["maxStrength"]

    # -- strength --
    def talent_values(self):
        total = Counter()
        for id, row in T["Talent"].items():
            if id <= self.talents:
                total.update(values(row["normalTalentAddition"]))
        for row in self.great_rows()[:self.great]:
            if row["greatTalentAddition"]:
                total.update(values([row["greatTalentAddition"]]))
        return total

    @staticmethod
    def great_rows():
        return [row for row in T["Talent"].values() if row["greatConsume"]]

    def seats(self):
        vip = sum(1 for id, row in T["Vip"].items() if row["addTeammate"] and id <= self.vip())
        return CONST[505] + vip + self.extra_seats + sum(row["greatTalentSpecialAddition"] == "1" for row in self.great_rows()[:self.great])

    def attributes(self, id, level):
        result = values(GROWTH[1]["attribute"]) | values(GROWTH[level]["attribute"])
        for key, factor in values(HEROES[id]["attributeParameter"]).items():
            result[key] *= factor
        for step in range(1, level + 1):
            bonus = GROWTH[step]["upgradeAdditionValue"]
            if bonus:
                result[bonus["id"]] += bonus["attribute"]
        return result

    def team(self):
        """The seated heroes with their attributes in battle."""
        talents, seated = self.talent_values(), []
        for id, (level, _) in self.heroes.items():
            own = self.attributes(id, level)
            seated.append((hero_power(own), id, level, own))
        seated.sort(reverse=True)
        for power, id, level, own in seated[:self.seats()]:
            for piece in self.gear.values():
                for key, value in [*piece["attributes"].items(), *piece["bonuses"].items()]:
                    own[key] = own.get(key, 0) + value
            for key, value in talents.items():
                own[key] += value
            yield power, id, level, own

    def power(self):
        return sum(hero_power(own) for _, _, _, own in self.team())

    # -- tasks --
    def asks_for(self, counter, what=0):
        """Whether this counts for the task."""
        task = T["TaskDefinition"].get(self.task)
        return bool(task) and task["counterType"] == counter and (task["counterParams"] or [what])[0] == what

    def count_task(self, counter, count=1, what=0):
        if not self.asks_for(counter, what):
            return
        task = T["TaskDefinition"][self.task]
        self.task_count += count
        if self.task_count >= task["stepCount"]:
            self.task, self.task_count = self.task + 1, 0
            self.mark("task")
            self.gain(articles(task["reward"]))
            self.take_up_task()

    def take_up_task(self):
        """What asks for one street or talent may be done already."""
        before = {"PassLevel": self.chapter - 1, "UpgradeGene": self.talents}
        task = T["TaskDefinition"].get(self.task)
        wanted = task["counterParams"][:1] if task else []
        if wanted and wanted[0] <= before.get(task["counterType"], 0):
            self.count_task(task["counterType"], what=wanted[0])


def hero_power(own):
    return CONST[501] / 10000 * (own[ATTACK] * CONST[534] + own[HEALTH] * CONST[535] + own[DEFENCE] * CONST[536]) \
        * (blows_per_second(own[ATTACK_SPEED]) + 1 + sum(own.get(key, 0) for key in RATIOS))


def make_piece(rng, slot, level, quality):
    row, grade = T["EquipmentLevel"][level], T["EquipmentQuality"][quality]
    factors = next(entry for entry in T["Equipment"].values() if entry["position"] == slot)["param"]
    own = {key: int(grade["param"] * factor * whole(rng, span))
           for key, factor, span in zip(row["attribute"], factors, row["attributeValue"], strict=True)}
    kinds, extra, bonuses = list(grade["entryWeight"]), 0, {}
    for _ in range(whole(rng, grade["entryCount"])):
        kind = pick(rng, kinds)
        kinds = [rate for rate in kinds if rate["id"] != kind]
        span = BONUSES[kind, row["entryLevel"]]
        value = bonuses[kind] = rng.uniform(span["min"], span["max"])
        extra += value * CONST[507] / 10000 if kind == ATTACK_SPEED else value / CONST[503] if kind == MOVE_SPEED else value
    power = CONST[537] / 10000 * (own[ATTACK] * CONST[534] + own[HEALTH] * CONST[535] + own[DEFENCE] * CONST[536]) * (1 + extra)
    return {"level": level, "quality": quality, "attributes": own, "bonuses": bonuses, "power": power}
