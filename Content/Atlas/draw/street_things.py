"""What stands in the streets of battles: lamps first, then what else tells whose street it is. All stand with their foot at (0, 0)."""
import blocks
import things
from pencils import *


# ---- lamps ----
def lantern_post():
    stroke("M0,0 V-104 M-5,-100 H30", "#1b2148", 8)
    at(27, -70, blocks.lantern, scale=.52)


def paper_lamp():
    stroke("M0,0 V-40", "#1b2148", 8)
    rect(-17, -92, 34, 54, 5, "#fff0cf", "#4a3a52", 3.5)
    stroke("M-17,-65 H17 M0,-92 V-38", "#d9b98a", 3)
    stroke("M-21,-94 H21 M-21,-37 H21", "#4a3a52", 6)


def lotus_lamp():
    """Floats."""
    ellipse(0, 2, 42, 11, "#9ff0dc", None, opacity=.25)
    path("M-34,-12 C-28,8 28,8 34,-12 C22,-14 18,-8 14,-4 C12,-20 4,-28 0,-32 C-4,-28 -12,-20 -14,-4 C-18,-8 -22,-14 -34,-12 Z",
         "#f59abb", "#5a2f52", 3.5)
    path("M0,-26 C6,-18 8,-10 0,-5 C-8,-10 -6,-18 0,-26 Z", "#ffe08a", None)


def stone_lamp():
    rect(-9, -44, 18, 44, 3, "#8b97b5", "#2c3757", 3.5)
    rect(-22, -76, 44, 32, 4, "#9aa6c4", "#2c3757", 3.5)
    rect(-11, -70, 22, 21, 4, "#eaf3ff", None)
    path("M-34,-74 C-18,-78 -12,-92 0,-98 C12,-92 18,-78 34,-74 Z", "#8b97b5", "#2c3757", 3.5)


def stage_lamp():
    """A shell that throws its light on the boards."""
    stroke("M0,0 V-62", "#2b1838", 8)
    circle(0, -78, 25, "#ffd98a", "#5a2438", 4)
    path("M-25,-78 C-25,-112 25,-112 25,-78 Z", "#c8404a", "#5a2438", 4)
    stroke("M-12,-80 V-98 M0,-80 V-102 M12,-80 V-98", "#8c2a3a", 3)


def brazier():
    stroke("M-20,0 L10,-44 M20,0 L-10,-44", "#14163a", 7)
    at(0, -70, things.flame, scale=.82)
    path("M-30,-60 H30 C28,-36 -28,-36 -30,-60 Z", "#4b4a78", "#14163a", 4)


# ---- other things, about 120 wide ----
def soup_cart():
    stroke("M-50,-34 V-122 M50,-34 V-122", "#5a3a30", 6)
    path("M-66,-112 L-54,-142 H54 L66,-112 C58,-100 48,-100 44,-110 C36,-100 26,-100 22,-110 C14,-100 4,-100 0,-110 "
         "C-6,-100 -16,-100 -22,-110 C-28,-100 -38,-100 -44,-110 C-48,-100 -60,-100 -66,-112 Z", CINNABAR)
    path("M-26,-52 H26 V-76 H-26 Z", STEEL)
    stroke("M-12,-84 C-18,-90 -6,-94 -12,-102 M10,-84 C4,-90 16,-94 10,-102", PAPER, 5)
    rect(-58, -54, 116, 40, 6, WOOD)
    for x in (-34, 34):
        circle(x, -10, 14, BARK)
        dot(x, -10, 4, GOLD)


def fish_rack():
    stroke("M-52,0 V-116 M52,0 V-116 M-60,-106 H60", "#7a4a30", 7)
    for x, long in ((-34, 1), (0, 1.15), (34, .95)):
        stroke(f"M{x},-104 V-92", "#d8c49a", 3)
        with moved(x, -70, long):
            path("M0,-24 C14,-14 12,8 3,18 L12,32 H-12 L-3,18 C-12,8 -14,-14 0,-24 Z", "#8fb4d0", line=3.5)
            dot(-4, -12, 2.6, INK)


def tea_table():
    path("M-56,-96 L0,-140 L56,-96 C40,-90 30,-90 26,-98 C16,-90 6,-90 0,-98 C-6,-90 -16,-90 -26,-98 C-30,-90 -40,-90 -56,-96 Z", JADE)
    stroke("M0,-96 V-44", BARK, 6)
    rect(-50, -48, 100, 12, 5, WOOD)
    stroke("M-36,-36 V0 M36,-36 V0", BARK, 7)
    path("M-32,-52 C-32,-72 -4,-72 -4,-52 Z M-4,-62 L8,-68", "#c9705a", line=3.5)
    rect(14, -62, 16, 12, 4, PAPER, line=3)


def paper_line():
    stroke("M-64,0 V-124 M64,0 V-124", "#5a4a52", 7)
    stroke("M-64,-114 C-30,-104 30,-104 64,-114", PAPER, 4)
    for x, high, face in ((-44, 70, PAPER), (-10, 78, "#f6d9c4"), (25, 66, PAPER)):
        rect(x - 5, -106, 30, high, 3, face, line=3.5)
    stroke("M-34,-84 V-56 M-28,-84 V-62 M36,-88 V-62", INK, 3.5)


def ink_jar():
    stroke("M8,-70 L30,-128", "#c98a4a", 7)
    path("M26,-122 L40,-150 L38,-118 Z", INK)
    path("M-26,-66 C-60,-50 -56,0 -30,0 H30 C56,0 60,-50 26,-66 Z", "#44598c")
    rect(-30, -76, 60, 14, 6, "#5d74aa")
    path("M-16,-44 H16 V-14 H-16 Z", PAPER, line=3.5)
    path("M0,-41 C5,-33 9,-29 9,-25 C9,-17 -9,-17 -9,-25 C-9,-29 -5,-33 0,-41 Z", INK, None)


def paper_stack():
    for i, face in enumerate((PAPER, "#f6d9c4", PAPER, "#e4d8f4")):
        rect(-46 + i * 3, -22 - i * 20, 92 - i * 8, 20, 4, face, line=3.5)
    path("M-40,-104 H40 L24,-84 H-24 Z M-4,-134 L22,-104 H-26 Z", WHITE, line=3.5)


def islet():
    """What grows by the river has ground below it."""
    ellipse(0, 2, 62, 13, "#2f7560", "#1f5560", 3.5)


def reeds():
    islet()
    stroke("M-30,0 C-34,-40 -30,-70 -40,-104 M-8,0 C-8,-50 -4,-90 -6,-132 M16,0 C18,-40 24,-70 34,-98", "#4f9a78", 6)
    for x, y in ((-40, -104), (-6, -132), (34, -98)):
        rect(x - 6, y - 24, 12, 34, 6, "#9a6a44", line=3)
    path("M-50,0 C-52,-30 -46,-40 -40,-52 C-34,-34 -28,-20 -26,0 Z M20,0 C28,-26 40,-40 54,-48 C54,-24 48,-10 40,0 Z", JADE, line=3.5)


def moored_boat():
    path("M-74,-34 C-50,-26 50,-26 74,-40 C70,-8 54,0 36,0 H-38 C-56,0 -70,-12 -74,-34 Z", "#a5623f")
    path("M-34,-32 C-34,-84 40,-84 40,-34 Z", "#d9b566")
    stroke("M-14,-34 C-14,-60 -8,-68 -4,-70 M20,-34 C20,-60 14,-68 10,-70", "#a8813c", 4)
    stroke("M-60,-14 C-30,-8 30,-8 58,-16", "#7a4430", 4)


def willow():
    islet()
    stroke("M0,0 C-6,-50 8,-90 -4,-130", "#5a4a44", 13)
    path("M-4,-176 C-70,-184 -84,-110 -72,-54 C-62,-84 -54,-82 -46,-50 C-38,-92 -28,-92 -22,-62 C-14,-98 4,-98 12,-60 "
         "C20,-92 30,-92 38,-54 C48,-84 56,-80 64,-58 C74,-120 58,-176 -4,-176 Z", "#3f8a72")


def stone_lion():
    rect(-46, -20, 92, 20, 4, "#8b97b5")
    path("M-32,-20 C-38,-54 -22,-66 0,-66 C24,-66 38,-52 34,-20 Z", "#a9b4cf")
    for x in (-15, 13):
        ellipse(x, -24, 12, 9, "#b9c3da", line=3.5)
    for x in (-30, 30):
        circle(x, -116, 10, "#8b97b5")
    with moved(0, -88):
        polygon(round_points(11, 41, 33), "#7f8bab")
        circle(0, 4, 26, "#b9c3da")
        stroke("M-16,-8 L-5,-4 M16,-8 L5,-4", INK, 5)
        dot(-9, 2, 3.4, INK)
        dot(9, 2, 3.4, INK)
        path("M-7,8 H7 L0,15 Z", INK, None)
        stroke("M-12,20 C-8,24 -2,24 0,18 C2,24 8,24 12,20", INK, 3.5)


def bell():
    stroke("M-54,0 V-128 M54,0 V-128", "#5d3f4a", 9)
    stroke("M-66,-124 H66", CINNABAR, 11)
    path("M-34,-32 C-28,-50 -30,-104 0,-106 C30,-104 28,-50 34,-32 Z", "#6fa08f")
    stroke("M-24,-60 H24 M-30,-42 H30", "#3f6f62", 4)


def balustrade():
    for x in (-50, 0, 50):
        rect(x - 9, -70, 18, 70, 4, "#a9b4cf")
        circle(x, -78, 11, "#b9c3da")
    rect(-42, -56, 34, 14, 3, "#8b97b5", line=3.5)
    rect(8, -56, 34, 14, 3, "#8b97b5", line=3.5)
    rect(-42, -28, 34, 14, 3, "#8b97b5", line=3.5)
    rect(8, -28, 34, 14, 3, "#8b97b5", line=3.5)


def big_drum():
    stroke("M-36,0 L-18,-40 M36,0 L18,-40", "#5a3038", 8)
    circle(0, -72, 46, CINNABAR)
    circle(0, -72, 34, PAPER)
    circle(0, -72, 13, GOLD, line=3)
    for x, y in round_points(10, 40):
        dot(x, y - 72, 3, GOLD)


def curtain():
    stroke("M-58,0 V-150 M58,0 V-150", GOLD, 7)
    path("M-58,-144 H58 V-122 C30,-108 -30,-108 -58,-122 Z", GOLD)
    path("M-52,-122 C-20,-108 -10,-70 -46,-34 L-52,0 Z M52,-122 C20,-108 10,-70 46,-34 L52,0 Z", CINNABAR)
    stroke("M-40,-108 C-28,-80 -34,-60 -44,-44 M40,-108 C28,-80 34,-60 44,-44", WINE, 4)


def mask():
    stroke("M0,0 V-60", BARK, 7)
    path("M-34,-110 C-34,-146 34,-146 34,-110 C34,-76 16,-58 0,-54 C-16,-58 -34,-76 -34,-110 Z", PAPER)
    for mirror in (False, True):
        with moved(0, 0, mirror=mirror):
            path("M-26,-112 C-18,-124 -8,-118 -6,-106 C-14,-102 -22,-104 -26,-112 Z", CINNABAR, line=3)
    stroke("M-10,-76 C-4,-70 4,-70 10,-76", CINNABAR, 6)
    dot(0, -130, 5, GOLD)


def banner():
    stroke("M-20,0 V-160", "#3b3a6a", 8)
    path("M-18,-154 H42 V-58 L12,-74 L-18,-58 Z", "#7b45b0")
    at(12, -112, blocks.lantern, GOLD, AMBER, "#fff3c4", scale=.42)


def spears():
    stroke("M-48,0 V-50 M48,0 V-50 M-56,-44 H56", "#5a4a6a", 8)
    for x in (-30, 0, 30):
        stroke(f"M{x},0 V-120", WOOD, 5)
        path(f"M{x},-152 L{x + 10},-128 L{x},-116 L{x - 10},-128 Z", STEEL, line=3.5)
        stroke(f"M{x - 7},-112 L{x},-104 L{x + 7},-112", CINNABAR, 5)


def barrels():
    for x, y, face in ((-26, 0, "#7a5a6a"), (28, 0, "#6a5a7a"), (0, -46, "#7a5a6a")):
        with moved(x, y):
            path("M-22,0 C-30,-16 -30,-34 -22,-50 H22 C30,-34 30,-16 22,0 Z", face)
            stroke("M-26,-14 H26 M-26,-36 H26", "#3b3a5a", 4)
