"""The streets that battles are fought in: one look for each district, another light and other things in each chapter.

The layout is the same everywhere: the far town ends at the horizon, the lane widens towards the wall, and the wall's
lanterns light its lower half. Nothing on the ground has a full outline, and what stands there lies behind the night air:
who fights there is always the clearest.
"""
import random

import blocks
import scenery
from paving import *
from street_things import *

HEIGHT = 1630                                             # of the field's lower edge, below that of a screen 1624 high
WARM = "#ffb45e"                                          # the light of the wall; nothing else glows orange but lanterns and fires


# ---- light ----
def glow(x, y, radius, strength, colour=WARM, flat=1):
    fill = halo_fill(f"glow{x:.0f}_{y:.0f}_{radius}", (0, colour, strength), (50, colour, strength * .4), (100, colour, 0))
    with moved(x, y, flat=flat):
        circle(0, 0, radius, fill, None)


def walls_light():
    """Up the lane, strongest where the heroes stand."""
    polygon(band(1, 820), gradient("up", (0, WARM, 0), (45, WARM, .1), (100, WARM, .4)), None)
    glow(375, 1470, 600, .42, flat=.55)


def lit(lamp, x, y, size, colour):
    """A lamp with its light in the air and on the ground."""
    side = 1 if x < 375 else -1
    glow(x + 18 * side * size, y - 62 * size, round(170 * size), .4, colour)
    glow(x + 14 * side * size, y + 2, round(120 * size), .5, colour, .3)
    at(x, y, lamp, scale=size, mirror=side < 0)


# ---- what lies beside the lane ----
def scattered(chance, count):
    """Places beside the lane, out to a tablet's edges, with the size that things have there."""
    for i in range(count):
        y = HORIZON + 40 + (WALL - HORIZON - 60) * (i + chance.random()) / count
        x = chance.random() * (spot(-1, y)[0] + 200) - 226
        yield round(x if i % 2 else 750 - x), round(y), .5 + nearness(y)


def cobbles(ground, chance):
    """Rounded stones here and there."""
    for x, y, size in scattered(chance, 30):
        ellipse(x, y, 24 * size, 8 * size, mix(ground, WHITE, .09), None, opacity=.6)


def sheets(ground, chance):
    """Paper that the wind has taken."""
    for x, y, size in scattered(chance, 18):
        with moved(x, y, size):
            polygon([(-18, chance.randint(-4, 4)), (8, -9), (22, 0), (-6, 9)], mix("#f6ead6", ground, .55), None)


def water(ground, chance):
    """The river comes close to the planks on both sides; fireflies stand over it."""
    for x, y, size in scattered(chance, 34):
        with moved(x, y, size):
            stroke("M-26,0 C-8,-7 8,7 28,0", mix(ground, "#9ff0dc", .4), 4, .7)
    for x, y, _ in scattered(chance, 16):
        dot(x, y - 20, 9, "#d8ff9a", .16)
        dot(x, y - 20, 3.4, "#e8ffb0", .9)


def mist(ground, chance):
    for x, y, size in scattered(chance, 15):
        with moved(x, y, size):
            stroke("M-60,0 H60 M-20,16 H84", mix(ground, "#dfe9ff", .5), 13, .28)


def confetti(ground, chance):
    for x, y, size in scattered(chance, 46):
        ellipse(x, y, 6 * size, 3 * size, mix(chance.choice((GOLD, CINNABAR, "#f59abb", PAPER)), ground, .35), None)


def bricks(ground, chance):
    light = mix(ground, "#b9a3ff", .2)
    for x, y, size in scattered(chance, 30):
        with moved(x, y, size):
            rect(-26, 0, 34, 11, 3, light, None, opacity=.7)
            rect(12, 0, 26, 11, 3, light, None, opacity=.4)


# ---- the six districts ----
class Street:
    """Colours of the ground, the lane and its kerb; how it is paved; the lamps and their light; what stands and lies there."""

    def __init__(self, ground, stone, kerb, paving, lamp, light, stands, lies, carpet=None):
        self.ground, self.stone, self.kerb, self.paving = ground, stone, kerb, paving
        self.lamp, self.light, self.stands, self.lies, self.carpet = lamp, light, stands, lies, carpet


STREETS = [Street("#353c74", "#7f78a0", "#575488", stones(6), lantern_post, "#ffa04e", (soup_cart, fish_rack, tea_table), cobbles),
           Street("#4b3c61", "#8c7b94", "#6b5a7a", stones(4, 40), paper_lamp, "#ffe3ae", (paper_line, ink_jar, paper_stack), sheets),
           Street("#1c4d60", "#7d6c70", "#54484f", planks, lotus_lamp, "#8fe8cc", (reeds, moored_boat, willow), water),
           Street("#41506f", "#7f8dab", "#5f6d8d", stones(3, 46), stone_lamp, "#cfe2ff", (stone_lion, balustrade, bell), mist),
           Street("#4c2847", "#85505c", "#5f3347", boards, stage_lamp, "#ffb27a", (big_drum, curtain, mask), confetti,
                  carpet=("#7d2f4a", "#b98250")),
           Street("#1d1b40", "#4b456e", "#322d58", stones(9, 18), brazier, "#ff8a3a", (banner, spears, barrels), bricks)]
# (x, y, size); those beyond the screen's 750 pixels stand on tablets only.
LAMPS = (96, 446, .72), (668, 566, .82), (34, 880, .98), (716, 1030, 1.06), (-140, 700, .9), (900, 860, 1)
THINGS = ((640, 408, .6), (44, 664, .78), (712, 796, .88), (46, 1140, 1), (704, 1256, 1.04),
          (-130, 980, 1.05), (886, 640, .85), (-120, 1330, 1.2), (880, 1180, 1.15))


def street(chapter):
    """From the far town's mist down to the wall, lights included: one picture that needs no mixing on most of its area."""
    district, hour = divmod(chapter - 1, 5)
    look, chance = STREETS[district], random.Random(chapter)
    ground = mix(look.ground, NIGHT, hour * .07)
    later = lambda colour: mix(colour, NIGHT, hour * .05)
    across(HORIZON, HEIGHT, ("earth", (0, mix(ground, NIGHT, .35)), (45, ground), (100, mix(ground, WHITE, .07))))
    look.lies(ground, chance)
    lane(later(look.stone), later(look.kerb), look.paving(chance), chance)
    if look.carpet:
        carpet(*look.carpet)
    distance(ground)
    walls_light()
    furnish(look, ground, hour)
    wall_with_lanterns()


def across(top, bottom, shading):
    rect(-235, top, scenery.WIDE, bottom - top, 0, gradient(*shading), None)


def distance(ground):
    """Haze lies where the town ends; the ground before it is dark."""
    haze = mix(ground, MIST, .5)
    across(HORIZON, HORIZON + 420, ("far", (0, NIGHT, 0), (22, NIGHT, .3), (100, NIGHT, 0)))
    across(HORIZON - 60, HORIZON + 170, ("haze", (0, haze, 0), (26, haze, .9), (100, ground, 0)))


def furnish(look, ground, hour):
    """From back to front. In each chapter the things change places."""
    stand = [(y, x, size, None) for x, y, size in LAMPS]
    stand += [(y, x, size, look.stands[(i + hour) % 3]) for i, (x, y, size) in enumerate(THINGS)]
    for y, x, size, thing in sorted(stand, key=lambda one: one[0]):
        if not thing:
            lit(look.lamp, x, y, size, look.light)
            continue
        ellipse(x, y + 2, 66 * size, 12 * size, INK, None, opacity=.24)
        with air(ground, .42 if y < 1000 else .34):
            at(x, y, thing, scale=size, mirror=x > 375)


def wall_with_lanterns():
    """They hang between the heroes' seats, never behind one."""
    lanterns = range(-175, 930, 122)
    for x in lanterns:
        glow(x, WALL - 14, 66, .6)
    at(-235, WALL - 2, scenery.wall)
    for x in lanterns:
        at(x, WALL - 12, blocks.lantern, scale=.32)
    rect(-235, WALL + 120, scenery.WIDE, 20, 0, "#5b5f8f", None)
    rect(-235, WALL + 28, scenery.WIDE, 10, 0, INK, None, 0, .18)


def sheet():
    for chapter in range(1, 31):
        sprite("Scenery", f"ChapterField_{chapter}", (scenery.WIDE, HEIGHT - HORIZON + 60), street, chapter,
               centre=(235, 60 - HORIZON), bleed=True)
