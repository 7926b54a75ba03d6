"""What the heroes wear: robes, hats and hair, and what hangs on their backs."""
import blocks
import things
from pencils import *

HAIR, GREY = "#3a2b35", "#dfe3ee"


# ---- robes ----
def robe(cloth, width=26, lining=PAPER, trim=None):
    path(f"M{-width},44 C{-width - 4},8 -16,-2 0,-2 C16,-2 {width + 4},8 {width},44 Z", cloth)
    if lining:
        path("M-12,44 L0,12 L12,44", lining, line=3)
    if trim:
        stroke(f"M{-width + 1},27 C-10,32 10,32 {width - 1},27", trim, 6)


def with_lantern(cloth):
    robe(cloth, trim="#7a2f2a")
    at(-17, 34, blocks.lantern, GOLD, AMBER, scale=.24)


def apron(cloth):
    robe(cloth, 28, None)
    path("M-16,10 H16 L18,42 H-18 Z", WHITE, line=3)
    stroke("M-10,24 H10", STONE, 3)


def straw_cape():
    robe("#4f7f9c")
    path("M-28,22 C-24,2 -12,-3 0,-3 C12,-3 24,2 28,22 L20,18 L14,26 L6,19 L0,27 L-7,19 L-14,26 L-20,18 Z", "#d9b566",
         line=3.5)


def armour(plate, edge, cape=None):
    robe(plate, 27, None)
    stroke("M-27,26 C-10,31 10,31 27,26 M0,2 V26", edge, 5)
    circle(0, 14, 6, cape or CINNABAR, line=3)
    stroke("M-14,32 V42 M0,33 V42 M14,32 V42", edge, 4)


def starry(cloth):
    robe(cloth, 28, None)
    for x, y, radius in ((-14, 18, 5), (8, 10, 4), (2, 30, 6), (18, 32, 4)):
        polygon([(x + a, y + b) for a, b in round_points(4, radius, radius * .35)], GOLD, None)


def feathered():
    robe(WHITE, 28, "#dfe9f7")
    stroke("M-24,22 L-18,29 L-12,22 M12,22 L18,29 L24,22 M-20,10 L-14,17 M20,10 L14,17", "#a9bbd6", 3)


def inky(cloth):
    robe(cloth, 26, STONE)
    for x, y, radius in ((-17, 16, 4), (-14, 34, 5), (18, 26, 4)):
        dot(x, y, radius, INK)


# ---- hats and hair ----
def hair(colour=HAIR, low=-20):
    path(f"M-28,{low} C-31,-56 31,-56 28,{low} C22,-32 10,-38 2,-38 C-8,-38 -20,-34 -28,{low} Z", colour)


def boy_hair():
    hair()
    path("M-4,-46 C-8,-60 4,-62 10,-54 C8,-50 6,-47 4,-45 Z", HAIR)
    stroke("M-26,-31 C-10,-40 12,-40 26,-31", CINNABAR, 6)


def cap(cloth):
    path("M-29,-28 C-32,-57 32,-57 29,-28 C14,-36 -14,-36 -29,-28 Z", cloth)
    path("M-32,-28 C-14,-39 14,-39 32,-28 C34,-21 26,-22 20,-24 C8,-28 -8,-28 -20,-24 C-26,-22 -34,-21 -32,-28 Z",
         cloth)


def two_buns():
    for x in (-22, 22):
        circle(x, -45, 11, HAIR)
        stroke(f"M{x - 7},-38 L{x + 7},-38", JADE, 5)
    hair()


def headcloth(cloth):
    path("M26,-30 C38,-34 42,-24 38,-16 L28,-22 Z", cloth)
    path("M-28,-24 C-31,-53 31,-53 28,-24 C14,-34 -14,-34 -28,-24 Z", cloth)
    stroke("M-18,-36 C-8,-41 8,-41 18,-36", SLATE, 3)


def braid():
    path("M-26,-18 C-38,-10 -36,6 -30,14 C-24,8 -22,-4 -22,-12 Z", HAIR)
    hair()
    at(20, -42, blocks.leaf, scale=.38)


def straw_hat(beard=False):
    if beard:
        path("M-16,-6 C-12,-2 12,-2 18,-6 C20,8 10,18 2,22 C-8,16 -18,8 -16,-6 Z", GREY, line=3.5)
        stroke("M-4,-2 C0,0 4,0 8,-2", line=3)
    path("M-38,-29 L0,-66 L38,-29 C14,-24 -14,-24 -38,-29 Z", "#d9a860")
    stroke("M-20,-38 L0,-58", "#f4d8a0")


def swallow_band():
    path("M-24,-34 C-44,-38 -46,-24 -50,-14 C-40,-16 -32,-20 -24,-26 Z", HAIR)
    hair()
    stroke("M-27,-30 C-12,-39 12,-39 27,-30", "#6d87d6", 6)


def messy_hair():
    path("M-28,-18 L-32,-34 L-24,-36 L-26,-50 L-12,-46 L-6,-60 L6,-48 L20,-56 L20,-42 L32,-40 L28,-18 C22,-32 10,-36 "
         "2,-34 C-8,-36 -20,-32 -28,-18 Z", HAIR)
    dot(17, -25, 3.5, INK)
    dot(-20, -4, 3, INK)


def cook_hat():
    path("M-22,-34 C-40,-42 -30,-62 -16,-56 C-12,-70 12,-70 16,-56 C30,-62 40,-42 22,-34 Z", WHITE)
    rect(-24, -40, 48, 13, 4, WHITE)


def ribbon_hair():
    path("M-24,-26 C-36,-20 -36,2 -30,10 C-22,4 -24,-8 -22,-16 Z", "#6b3f2e")
    hair("#6b3f2e")
    path("M4,-46 L-12,-58 V-38 Z M4,-46 L20,-58 V-38 Z", "#f08ab8", line=3.5)
    circle(4, -47, 4.5, GOLD, line=3)


def round_cap(cloth):
    path("M-27,-28 C-28,-56 28,-56 27,-28 C12,-34 -12,-34 -27,-28 Z", cloth)
    circle(0, -50, 5, GOLD, line=3)
    stroke("M-11,-4 C-8,-10 -1,-10 2,-6 C5,-10 12,-10 15,-4", HAIR, 5)


def candle_crown():
    path("M-28,-14 C-34,2 -30,10 -26,12 L-20,-8 Z M28,-14 C34,2 30,10 26,12 L20,-8 Z", "#4a3a66")
    hair("#4a3a66")
    stroke("M-24,-36 C-10,-43 10,-43 24,-36", GOLD, 6)
    for x, y in ((-17, -42), (0, -46), (17, -42)):
        at(x, y - 2, things.candle, 16, scale=.72)


def feather_hair():
    path("M-27,-22 C-40,-8 -36,14 -28,18 C-22,8 -24,-4 -20,-12 Z", GREY)
    hair(GREY)
    at(18, -50, things.feather, scale=.42)


def scholar_hat():
    things.rod("M-42,-38 H-24 M24,-38 H42", "#3b4474", 6)
    path("M-26,-28 V-42 C-26,-48 -16,-48 -14,-50 C-12,-60 14,-60 16,-50 C18,-48 26,-48 26,-42 V-28 C10,-34 -10,-34 "
         "-26,-28 Z", "#3b4474")
    with moved(27, -22):
        stroke("M-6,12 L8,-12", INK, 9)
        stroke("M-6,12 L8,-12", "#c98a4a", 4)


def plumed_helmet(plate, plume):
    path("M0,-46 C-6,-70 16,-76 24,-62 C14,-64 8,-58 6,-46 Z", plume)
    path("M-29,-8 C-34,-56 34,-56 29,-8 L20,-12 C22,-26 14,-32 0,-32 C-14,-32 -22,-26 -20,-12 Z", plate)
    circle(0, -40, 5, GOLD, line=3)


def captain_helmet():
    path("M-24,-40 L-38,-58 L-14,-50 Z M24,-40 L38,-58 L14,-50 Z", GOLD, line=3.5)
    plumed_helmet(GOLD, LANTERN)


def star_hair():
    path("M-27,-24 C-42,-10 -38,20 -30,26 C-22,14 -24,-4 -20,-12 Z M27,-24 C40,-10 38,18 32,24 C24,14 24,-4 22,-12 Z",
         "#2d2f66")
    hair("#2d2f66")
    with moved(0, -46):
        polygon(round_points(5, 13, 6), GOLD, line=3)


def sage():
    path("M-14,-8 C-10,-3 12,-3 18,-8 C20,10 10,26 2,32 C-8,24 -18,8 -14,-8 Z", WHITE, line=3.5)
    stroke("M-5,-2 C0,1 4,1 9,-2", line=3)
    hair(WHITE)
    circle(0, -52, 9, WHITE)
    stroke("M-12,-46 H12", "#6d87d6", 5)


def granny():
    hair(GREY)
    circle(0, -51, 12, GREY)
    stroke("M-14,-60 L14,-46", CINNABAR, 5)
    circle(-9, -14, 10, None, "#8a5a33", 2.5)
    circle(11, -14, 10, None, "#8a5a33", 2.5)


# ---- on the back ----
def swallow_tail():
    path("M-16,4 C-34,14 -46,30 -52,50 L-34,42 L-28,52 L-14,34 Z", "#2d3356")


def feather_cloak():
    path("M-16,2 C-36,10 -44,28 -46,46 L-36,40 L-30,48 L-22,40 Z M16,2 C36,10 44,28 46,46 L36,40 L30,48 L22,40 Z",
         WHITE)


def orange_cape():
    path("M-18,0 C-40,12 -46,32 -46,47 C-36,42 -28,50 -18,46 L18,46 C28,50 36,42 46,47 C46,32 40,12 18,0 Z", LANTERN)


def ink_drops():
    for x, y, scale in ((-44, -18, .3), (-36, -50, .22), (42, -52, .26)):
        with moved(x, y, scale):
            path("M0,-37 C14,-16 30,-2 30,12 C30,27 16,39 0,39 C-16,39 -30,27 -30,12 C-30,-2 -14,-16 0,-37 Z",
                 "#3a4a8c", line=9)
