"""Small pictures that particles, bullets and battle effects are made of. White ones are tinted by the effect."""
import blocks
import goods
import things
from pencils import *


def glow():
    for radius, opacity in ((46, .12), (34, .2), (22, .35), (11, .9)):
        dot(0, 0, radius, WHITE, opacity)


def spark():
    polygon(round_points(4, 22, 5), WHITE, None)


def streak():
    path("M-60,0 C-20,-9 40,-9 60,0 C40,9 -20,9 -60,0 Z", WHITE, None, 0, .55)
    path("M-30,0 C0,-4 40,-4 58,0 C40,4 0,4 -30,0 Z", WHITE, None)


def puff():
    for x, y, radius in ((-11, 5, 14), (10, 7, 13), (0, -8, 15)):
        dot(x, y, radius, WHITE, .85)


def petal(colour, shine):
    path("M0,-15 C12,-8 11,8 0,15 C-11,8 -12,-8 0,-15 Z", colour, line=3)
    stroke("M-3,-5 V3", shine, 3)


def scrap(colour):
    path("M-12,-8 L9,-12 L13,7 L-8,11 Z", colour, line=3)


def slash():
    path("M-46,26 C-30,-34 34,-44 48,14 C26,-18 -14,-14 -46,26 Z", WHITE, None, 0, .95)


def plus_sign():
    things.dew_cross()


def warning(wide, high):
    """What will be hit: a broken red line on the ground."""
    for i in range(18):
        a, b = (math.radians(i * 20 + turn) for turn in (0, 12))
        stroke(f"M{number(wide * math.cos(a))},{number(high * math.sin(a))} "
               f"L{number(wide * math.cos(b))},{number(high * math.sin(b))}", CINNABAR, 6)
    ellipse(0, 0, wide - 8, high - 8, CINNABAR, None, 0, .25)


def beam(glow=GOLD, core="#fff3c4"):
    rect(-60, -12, 120, 24, 12, glow, None, 0, .4)
    rect(-60, -6, 120, 12, 6, core, None)


def bang():
    """Something bursts: seen from above, on the ground."""
    dot(0, 0, 66, LANTERN, .35)
    polygon(round_points(11, 60, 34), GOLD, None)
    polygon(round_points(11, 36, 20), "#fff3c4", None)


def sound_arcs():
    """Flies up."""
    for y, reach, width in ((-16, 44, 9), (4, 34, 7), (22, 24, 5)):
        stroke(f"M{-reach},{y + reach * .45} C{-reach * .5},{y - reach * .3} {reach * .5},{y - reach * .3} "
               f"{reach},{y + reach * .45}", "#f5b95c", width)


def sleeve():
    path("M-34,-10 C-14,-20 -2,4 14,-8 C26,-16 36,-8 32,4 C26,18 8,10 -4,14 C-18,18 -30,10 -34,-10 Z", "#f2a9b8", line=3.5)
    stroke("M-24,-4 C-10,-8 0,8 20,-2", WHITE, 3)


def spit():
    path("M-24,-6 C-10,-8 -4,-14 8,-14 C26,-14 26,14 8,14 C-4,14 -10,8 -24,6 C-16,2 -16,-2 -24,-6 Z", IRIS, line=3.5)
    dot(12, -4, 4, WHITE, .8)


def flat_arrow():
    """Bullets fly to the right."""
    things.rod("M-30,0 H20", BARK, 4)
    polygon([(36, 0), (16, -11), (16, 11)], STEEL, line=3.5)
    stroke("M-36,-8 L-28,0 L-36,8", CINNABAR, 5)


PARTICLES = {"glow": glow, "spark": spark, "star": lambda: polygon(round_points(5, 20, 9), WHITE, None),
             "ring": lambda: circle(0, 0, 42, None, WHITE, 6),
             "streak": streak, "puff": puff, "slash": slash, "heal": plus_sign, "angry": things.angry,
             "flame": things.flame, "heart": things.heart,
             "wind": things.gust, "feather": things.feather, "ink": lambda: dot(0, 0, 9, "#2f3f86"), "coin": goods.coin,
             "bit_10001": lambda: petal(IRIS, "#e3ccff"), "bit_10002": lambda: at(0, 0, blocks.leaf, scale=.4),
             "bit_10003": lambda: at(0, 0, blocks.drop, scale=.36),
             "bit_10004": lambda: at(0, 0, blocks.star, scale=.4), "bit_10005": lambda: scrap(CINNABAR),
             "confetti_gold": lambda: scrap(GOLD), "confetti_jade": lambda: scrap(JADE)}

BULLETS = [flat_arrow, lambda: (at(-10, 0, things.flame, scale=.7), at(8, 2, blocks.lantern, scale=.6)),
           lambda: at(0, 0, things.splash, scale=.6),
           lambda: at(0, 0, things.kite, scale=.8), lambda: (circle(0, 0, 14, GOLD), circle(0, 0, 5, AMBER, line=3)),
           goods.falling_star, things.wave,
           things.puddle, lambda: things.rings("#ffe9a8"), lambda: petal("#a9dcc0", WHITE), spit, things.knife, beam,
           bang, lambda: beam(DUSK, INK), sound_arcs, sleeve]


def sheet():
    for name, shape in PARTICLES.items():
        left, top, right, bottom = extent(shape)
        size = math.ceil(max(right, -left) * 2) + 2, math.ceil(max(bottom, -top) * 2) + 2
        sprite("Particles", name, size, shape)
    for number, shape in enumerate(BULLETS, 1):
        cut_out("Bullets", f"bullet_{number}", shape)
    sprite("Bullets", "warning_1", (220, 132), warning, 104, 60)
