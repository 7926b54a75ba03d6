#!/usr/bin/python3
"""Lets players fight for each new chapter and floor in the game's own battle, and prints how they get on.

They play an hour a day as in simulate.py, with the heroes, levels and gear that they have by then; only these fights are real.
Build the target "fights", then run this from the project's root:
fights.py [--players 8] [--days 30] [--chapters 30] [--floors 60] [--fights build/test/fights]
"""

import argparse
import json
import subprocess
from collections import defaultdict
from concurrent.futures import ThreadPoolExecutor
from typing import NamedTuple

from balance import FALLS_AT, TOUGHNESS, interpolate
from simulate import PLAYERS, short
from simulation.account import hero_power
from simulation.battle import monsters_of
from simulation.player import Player
from simulation.tables import HEROES

CHAPTER, FLOOR = 1, 2  # the battle's modes


class Try(NamedTuple):
    hour: float  # of play
    power: float
    won: bool
    seconds: int
    wall: float  # the part that is left
    empty: float  # the longest time without anybody to fight, in seconds


class Fighter(Player):
    """Notes each try for a new chapter or floor."""

    def __init__(self, seed, program, chapters, floors):
        super().__init__(seed, {})
        self.chapters, self.floors = chapters, floors
        self.field = subprocess.Popen([program], stdin=subprocess.PIPE, stdout=subprocess.PIPE, text=True)
        self.tries = defaultdict(list)  # by mode and level
        self.lengths = {}  # of the chapters won, in seconds

    def fight(self, mode, level, team):
        heroes = [{"id": id, "level": hero_level, "attributes": own} for _, id, hero_level, own in team]
        heroes.sort(key=lambda hero: HEROES[hero["id"]]["sect"])  # those who strike from near sit in the middle
        order = {"mode": mode, "level": level, "wallLevel": self.level, "seed": self.rng.randrange(1 << 30), "heroes": heroes}
        self.field.stdin.write(json.dumps(order) + "\n")
        self.field.stdin.flush()
        end = json.loads(self.field.stdout.readline())
        power = sum(hero_power(own) for *_, own in team)
        self.tries[mode, level].append(Try(self.day - 1 + self.online / 3600, power, end["won"], end["seconds"], end["wall"], end["empty"]))
        return end

    def defend(self, level, team):
        crowd = [id for id, _ in monsters_of(level, self.rng)]
        if level in self.lengths:  # the team has grown since: it wins again
            return True, self.lengths[level], crowd
        end = self.fight(CHAPTER, level, team)
        if end["won"]:
            self.lengths[level] = end["seconds"]
        return end["won"], end["seconds"], crowd[:end["fallen"]]

    def storm(self, team):
        end = self.fight(FLOOR, self.floor, team)
        return end["won"], end["seconds"]

    def climb(self):
        if self.floor <= self.floors:
            super().climb()

    def battle(self):
        if self.chapter > self.chapters and self.floor > self.floors:
            self.seconds = 0
            return False
        return super().battle()

    def run(self, days):
        self.seconds = 1
        self.battle()  # the orange button is the first that one taps
        _, sessions, _ = PLAYERS["daily"]
        for self.day in range(1, days + 1):
            self.online = 0
            for hour, minutes in sessions:
                self.play(hour, minutes)
        self.field.stdin.close()
        self.field.wait()
        return self.tries


def mean(values):
    return sum(values) / len(values)


def report(name, mode, runs):
    """For each level: the first try, and how it went on."""
    print(f"\n{name}  won at 1st  tries  won by  in hour  seconds  wall left  empty   power")
    for level in sorted({level for tries in runs for kind, level in tries if kind == mode}):
        players = [tries[mode, level] for tries in runs if (mode, level) in tries]
        won = [tries[-1] for tries in players if tries[-1].won]
        at_first, count = mean([tries[0].won for tries in players]), mean([len(tries) for tries in players])
        cells = [f"{level:{len(name)}}", f"{at_first:10.0%}", f"{count:5.1f}", f"{len(won) / len(runs):6.0%}"]
        if won:
            hour, power, _, seconds, wall, empty = map(mean, zip(*won, strict=True))
            cells += [f"{hour:7.1f}", f"{seconds:7.0f}", f"{wall:9.0%}" if mode == CHAPTER else "        -", f"{empty:5.1f}", f"{short(power):>6}"]
        print(*cells, sep="  ")


def keep_pace(runs):
    """Prints the TOUGHNESS with which each chapter would fall in its hour: when the teams are that much stronger or weaker."""
    won = {}  # by chapter: hour and power
    for chapter in range(1, len(TOUGHNESS) + 1):
        ends = [tries[CHAPTER, chapter][-1] for tries in runs if (CHAPTER, chapter) in tries]
        ends = [end for end in ends if end.won]
        if ends:
            won[chapter] = mean([end.hour for end in ends]), mean([end.power for end in ends])
    last = max(won)
    growth = [(-1, won[1][1]), *won.values(), (1000, won[last][1])]

    def better(chapter, old):
        if chapter in won:
            return old * interpolate(growth, interpolate(FALLS_AT, chapter)) / won[chapter][1]
        return 0.9 * old if chapter == last + 1 else old

    print("\nTo keep the pace, TOUGHNESS in balance.py should be")
    values = [f"{better(chapter, old):.1f}" for chapter, old in enumerate(TOUGHNESS, 1)]
    for first in range(0, len(values), 5):
        print(*values[first:first + 5], sep=", ", end=",\n")


def main():
    options = argparse.ArgumentParser(description=__doc__, formatter_class=argparse.RawDescriptionHelpFormatter)
    options.add_argument("--players", type=int, default=8)
    options.add_argument("--days", type=int, default=30)
    options.add_argument("--chapters", type=int, default=30)
    options.add_argument("--floors", type=int, default=60)
    options.add_argument("--fights", default="build/test/fights")
    chosen = options.parse_args()
    players = [Fighter(seed, chosen.fights, chosen.chapters, chosen.floors) for seed in range(1, chosen.players + 1)]
    with ThreadPoolExecutor(8) as pool:
        runs = list(pool.map(lambda player: player.run(chosen.days), players))
    report("chapter", CHAPTER, runs)
    report("floor", FLOOR, runs)
    keep_pace(runs)


if __name__ == "__main__":
    main()
