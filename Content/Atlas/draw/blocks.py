"""The blocks of the home board: each colour has a shape of its own, about 74 wide."""
from pencils import *


def blossom(petals=IRIS, light="#b985ec", heart=GOLD):
    for radius, colour, line in ((15, petals, LINE), (13, light, 0)):
        for x, y in round_points(5, radius + 4):
            circle(x, y, radius, colour, INK if line else None, line)
    circle(0, 0, 9, heart, line=3)


def leaf():
    path("M-30,24 C-34,-14 -2,-36 32,-32 C36,4 12,34 -22,30 Z", JADE)
    stroke("M-32,33 C-14,10 4,-4 20,-18", "#23704f", 5)
    stroke("M-18,-8 C-10,-19 2,-25 14,-26", "#b6f0cf", 5)


def drop():
    path("M0,-37 C14,-16 30,-2 30,12 C30,27 16,39 0,39 C-16,39 -30,27 -30,12 C-30,-2 -14,-16 0,-37 Z", RIVER)
    stroke("M-16,10 C-16,20 -8,26 1,27", "#bfe3ff", 6)


def star(fill=GOLD, shine="#fff3c4"):
    polygon([(x, y + 2) for x, y in round_points(5, 36, 19)], fill)
    stroke("M-11,-6 L0,-17", shine, 5)


def lantern(paper=CINNABAR, ribs=WINE, shine="#ffb9a0"):
    stroke("M-11,-33 H11 M-11,31 H11", line=7)
    ellipse(0, 0, 34, 28, paper)
    stroke("M-13,-25 C-22,-10 -22,10 -13,25 M13,-25 C22,-10 22,10 13,25", ribs)
    stroke("M-22,-12 C-18,-19 -12,-22 -6,-23", shine, 5)


BLOCKS = {10001: blossom, 10002: leaf, 10003: drop, 10004: star, 10005: lantern}


# ---- what four and more in a row leave behind ----
def rocket():
    """Clears its row: a firework with a tip at both ends."""
    path("M-37,0 L-17,-24 H17 L37,0 L17,24 H-17 Z", CINNABAR)
    rect(-13, -24, 26, 48, 0, GOLD)
    stroke("M-21,-9 L-28,0 L-21,9 M21,-9 L28,0 L21,9", "#ffd9c9", 5)
    stroke("M-6,0 H6", EMBER, 6)


def rocket_up():
    """Clears its column."""
    path("M0,-37 L24,-17 V17 L0,37 L-24,17 V-17 Z", CINNABAR)
    rect(-24, -13, 48, 26, 0, GOLD)
    stroke("M-9,-21 L0,-28 L9,-21 M-9,21 L0,28 L9,21", "#ffd9c9", 5)
    stroke("M0,-6 V6", EMBER, 6)


def bomb():
    stroke("M12,-22 C16,-34 26,-34 30,-26", BARK, 6)
    polygon([(30 + x, -27 + y) for x, y in round_points(5, 9, 4)], GOLD, line=2.5)
    rect(2, -28, 18, 14, 4, SLATE)
    circle(-3, 7, 28, "#3b4474")
    circle(-3, 7, 13, CINNABAR, line=3)
    stroke("M-21,0 C-19,-8 -14,-13 -8,-14", MIST, 5)


def rainbow():
    """Takes all blocks of one colour: a pearl that holds all five."""
    circle(0, 0, 35, PAPER)
    for (x, y), colour in zip(round_points(5, 20), (CINNABAR, GOLD, JADE, RIVER, IRIS)):
        circle(x, y, 10, colour, line=3)
    polygon(round_points(4, 11, 5), WHITE, line=3)


def cell(fill):
    rect(-42, -42, 84, 84, 16, fill, None)


def sheet():
    for number, block in BLOCKS.items():
        sprite("PuzzleItem", str(number), 84, block)
    sprite("PuzzleItem", "10000", 88, cell, "#343c78")
    sprite("PuzzleItem", "10000_light", 88, cell, "#3d4688")
    for name, special in (("Line1_1", rocket), ("Line1_3", rocket_up), ("Bomb1", bomb), ("Rainbow", rainbow)):
        icon("PuzzleItem", name, 84, special)
