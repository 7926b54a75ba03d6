#!/usr/bin/python3
"""Lets new players fight their first chapters and floors in the game's own battle, and prints how they get on.

They play as simulate.py does, with the heroes, levels and gear that they have by then; only the fights are real.
Build the target "fights", then run this from the project's root: fights.py [--players 8] [--chapters 5] [--floors 0] [--fights build/test/fights]
"""

import argparse
import json
import subprocess
from collections import defaultdict
from concurrent.futures import ThreadPoolExecutor

from simulate import HEROES, PLAYERS, Player, monsters_of, short

CHAPTER, FLOOR = 1, 2  # the battle's modes


class Fighter(Player):
    """Notes each try: mode, level, whether it was won, seconds, what is left of the wall, the team's power."""

    def __init__(self, seed, program, chapters, floors):
        super().__init__(seed, {})
        self.chapters, self.floors = chapters, floors
        self.field = subprocess.Popen([program], stdin=subprocess.PIPE, stdout=subprocess.PIPE, text=True)
        self.tries = []

    def fight(self, mode, level, team):
        heroes = [{"id": id, "level": hero_level, "attributes": own} for _, id, hero_level, own in team]
        heroes.sort(key=lambda hero: HEROES[hero["id"]]["sect"])  # those who strike from near sit in the middle
        order = {"mode": mode, "level": level, "wallLevel": self.level, "seed": self.rng.randrange(1 << 30), "heroes": heroes}
        self.field.stdin.write(json.dumps(order) + "\n")
        self.field.stdin.flush()
        end = json.loads(self.field.stdout.readline())
        self.tries.append((mode, level, end["won"], end["seconds"], end["wall"], sum(power for power, *_ in team)))
        return end

    def defend(self, level, team):
        end = self.fight(CHAPTER, level, team)
        crowd = [id for id, _ in monsters_of(level, self.rng)]
        return end["won"], end["seconds"], crowd[:end["fallen"]]

    def storm(self, team):
        end = self.fight(FLOOR, self.floor, team)
        return end["won"], end["seconds"]

    def climb(self):
        if self.floor <= self.floors:
            super().climb()

    def battle(self):
        if self.chapter > self.chapters:
            self.seconds = 0
            return False
        return super().battle()

    def run(self):
        self.seconds = 1
        self.battle()  # the orange button is the first that one taps
        _, sessions, _ = PLAYERS["daily"]
        for self.day in range(1, 4):
            for hour, minutes in sessions:
                if self.chapter <= self.chapters or self.floor <= self.floors:
                    self.play(hour, minutes)
        self.field.stdin.close()
        self.field.wait()
        return self.tries


def report(name, runs, mode):
    """For each level: the first try, and how it went on."""
    tries = defaultdict(list)  # by level, those of one player each
    for run in runs:
        own = defaultdict(list)
        for kind, level, *end in run:
            if kind == mode and not any(won for won, *_ in own[level]):
                own[level].append(end)
        for level, ends in own.items():
            tries[level].append(ends)
    for level, players in sorted(tries.items()):
        first, won = [ends[0] for ends in players], [ends[-1] for ends in players if ends[-1][0]]

        def mean(values):
            return sum(values) / max(1, len(values))

        print(f"{name} {level:2}: won at the first try {100 * mean([end[0] for end in first]):3.0f}%, "
              f"after {mean([len(ends) for ends in players]):.1f} tries {100 * len(won) / len(players):3.0f}%, "
              f"in {mean([end[1] for end in won]):3.0f} s with {100 * mean([end[2] for end in won]):3.0f}% of the wall left, "
              f"power {short(mean([end[3] for end in first]))} to {short(mean([end[3] for end in won]))}")


def main():
    options = argparse.ArgumentParser(description=__doc__, formatter_class=argparse.RawDescriptionHelpFormatter)
    options.add_argument("--players", type=int, default=8)
    options.add_argument("--chapters", type=int, default=5)
    options.add_argument("--floors", type=int, default=0)
    options.add_argument("--fights", default="build/test/fights")
    chosen = options.parse_args()
    players = [Fighter(seed, chosen.fights, chosen.chapters, chosen.floors) for seed in range(1, chosen.players + 1)]
    with ThreadPoolExecutor(8) as pool:
        runs = list(pool.map(Fighter.run, players))
    report("chapter", runs, CHAPTER)
    report("floor", runs, FLOOR)


if __name__ == "__main__":
    main()
