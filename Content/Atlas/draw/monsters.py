"""The monsters: paper, ink and old things that woke up at night. About 76 wide; elites and bosses are larger."""
import blocks
import fighters
import things
from motion import Animation, Part, draw_parts, figure, sway
from pencils import *

GROUND = 38
HORN = "#f4e3c2"


# ---- faces ----
def two_eyes(apart=12, size=9):
    for x in (-apart, apart):
        circle(x, 0, size, WHITE, line=3)
        dot(x + 1.5, 2, size * .45, INK)


def one_eye():
    circle(0, 0, 14, WHITE)
    dot(2, 2, 6.5, INK)
    dot(-1, -2, 2, WHITE)


def sleepy_eyes():
    stroke("M-18,0 C-15,5 -9,5 -6,0 M6,0 C9,5 15,5 18,0", line=4)


def cross_eyes():
    two_eyes()
    stroke("M-23,-11 L-5,-5 M23,-11 L5,-5", line=5)


def smile(y=12, wide=11):
    stroke(f"M{-wide},{y} C{-wide / 2},{y + 7} {wide / 2},{y + 7} {wide},{y}")


def grin(y=12, wide=15):
    path(f"M{-wide},{y} H{wide} C{wide - 3},{y + 13} {3 - wide},{y + 13} {-wide},{y} Z", "#5a2030")
    polygon([(-wide + 5, y + 1), (-wide + 9, y + 7), (-wide + 13, y + 1)], WHITE, None)
    polygon([(wide - 5, y + 1), (wide - 9, y + 7), (wide - 13, y + 1)], WHITE, None)


# ---- bodies ----
def ghost(colour, mouth=smile):
    path("M-34,34 C-40,-16 -20,-34 0,-34 C20,-34 40,-16 34,34 L20,26 L8,34 L-6,26 L-20,34 Z", colour)
    mouth()


def horns():
    path("M-20,-18 L-29,-44 L-5,-30 Z M20,-18 L29,-44 L5,-30 Z", HORN)


def paper_ball():
    polygon([(-30, -10), (-22, -28), (-4, -33), (12, -28), (29, -20), (33, 2), (24, 20), (8, 27), (-14, 25), (-30, 12)],
            WHITE)
    stroke("M-18,-23 L-9,-17 L-5,-27 M23,-17 L17,-13 M28,3 L21,7 L22,14 M-25,11 L-18,9", STONE, 3)
    smile(11, 8)


def short_legs(colour=SLATE):
    for x in (-12, 12):
        ellipse(x, 32, 9, 6, colour)


def ink_drop():
    path("M0,-42 C12,-22 34,-8 34,12 C34,28 20,36 0,36 C-20,36 -34,28 -34,12 C-34,-8 -12,-22 0,-42 Z", "#2f3f86")
    stroke("M-24,14 C-23,22 -16,27 -8,28", MIST, 4)
    smile(20, 7)


def rat():
    path("M-30,34 C-36,0 -22,-20 0,-20 C22,-20 36,0 30,34 Z", "#7d86a3")
    path("M-5,2 H5 L0,8 Z", "#f08ab8", line=3)
    stroke("M-10,5 L-24,2 M-10,9 L-24,11 M10,5 L24,2 M10,9 L24,11", line=2.5)


def round_ears():
    for x in (-22, 22):
        circle(x, -24, 13, "#7d86a3")
        dot(x, -24, 6, "#f5b8c8")


def rat_tail():
    stroke("M26,28 C44,34 50,18 42,6", INK, 11)
    stroke("M26,28 C44,34 50,18 42,6", "#f5b8c8", 4)


def closed_umbrella():
    path("M0,-46 C8,-24 26,0 30,20 C22,26 14,18 8,25 C3,18 -3,18 -8,25 C-14,18 -22,26 -30,20 C-26,0 -8,-24 0,-46 Z",
         "#c9705a")
    stroke("M-3,-32 C-8,-14 -14,4 -18,16 M3,-32 C8,-14 14,4 18,16", "#8f4438", 3.5)


def tongue():
    path("M-6,0 H8 V12 C8,20 -6,20 -6,12 Z", "#f08a8a", line=3)


def clog():
    things.rod("M0,18 V32", "#d9b566", 4)
    rect(-13, 31, 26, 7, 2, BARK, line=3)


def moss_bun():
    path("M-38,30 C-42,-2 -22,-20 0,-20 C22,-20 42,-2 38,30 C20,37 -20,37 -38,30 Z", "#6fa85a")
    stroke("M-26,-4 C-22,-10 -16,-12 -12,-10 M10,-12 C16,-12 22,-8 25,-3 M-30,22 L-26,16 L-22,22 M22,24 L26,18 L30,24",
           "#47743a", 4)
    smile(15, 8)


def small_flower():
    stroke("M0,-18 V-28", FOREST, 5)
    at(0, -34, blocks.blossom, "#f08ab8", "#f7b0d0", scale=.35)


def chime():
    path("M-28,10 C-30,-34 30,-34 28,10 Z", "#6fd0c4")
    stroke("M-31,10 H31", line=7)
    stroke("M-18,-6 C-16,-14 -10,-18 -4,-19", WHITE, 5, .7)


def paper_strip():
    stroke("M0,10 V18", line=3)
    rect(-7, 17, 14, 24, 2, PAPER, line=3.5)
    stroke("M-2,24 H2 M-2,31 H2", CINNABAR, 3)


def sleepy_cloud():
    path("M-30,26 C-48,24 -42,-2 -27,-2 C-28,-26 0,-34 8,-16 C20,-26 38,-14 33,2 C48,6 42,28 28,26 Z", "#a9b3cf")
    circle(4, 15, 4, "#5a2030", line=3)


def bubble():
    circle(20, 4, 9, "#cfe6f5", line=3)


def clay_bird():
    path("M-36,-14 C-30,-34 -6,-34 0,-16 C14,-14 24,-20 36,-28 C40,0 28,32 0,32 C-26,32 -34,10 -28,-2 Z", "#b9774a")
    path("M-28,-2 L-46,-6 L-35,-14 Z", GOLD, line=3.5)
    circle(4, 6, 5, "#6b3f22", line=3)
    circle(16, 0, 4, "#6b3f22", line=3)
    stroke("M-12,20 C-2,26 12,24 20,16", CINNABAR, 4)


def bird_eye():
    circle(0, 0, 6.5, WHITE, line=3)
    dot(-1, 1, 3, INK)


def red_sock():
    path("M-6,24 H8 V36 C14,37 18,40 17,46 H-6 Z", CINNABAR, line=3.5)
    stroke("M-5,28 H7", PAPER, 4)


def angry_lantern():
    rect(-14, -36, 28, 10, 4, INK)
    ellipse(0, 0, 38, 30, CINNABAR)
    stroke("M-30,-16 C-34,-6 -34,6 -30,16 M30,-16 C34,-6 34,6 30,16", WINE)
    rect(-14, 27, 28, 9, 4, INK)
    grin(9)


def one_horn():
    path("M-9,-36 L4,-62 L11,-36 Z", GOLD)


def paper_horse():
    polygon([(-34, 34), (-30, 0), (-14, -8), (8, -10), (14, -38), (24, -46), (44, -28), (38, -20), (28, -22), (28, 8),
             (34, 34), (20, 34), (14, 14), (-10, 14), (-18, 34)], PAPER)
    stroke("M8,-10 L28,8 M14,-38 L28,-22 M-30,0 L-10,14", STRAW, 3.5)
    stroke("M10,-34 L4,-26 M9,-24 L2,-17 M8,-14 L0,-8", CINNABAR, 5)


def horse_tail():
    path("M-30,2 L-50,-12 L-46,16 Z", CINNABAR, line=3.5)


def carp():
    path("M-40,2 C-24,-28 16,-28 34,-2 C16,24 -24,26 -40,2 Z", "#3b4474")
    stroke("M-6,-12 C0,-4 0,4 -6,12 M8,-13 C14,-5 14,5 8,12", MIST, 3.5)
    path("M-8,-20 L6,-36 L18,-16 Z", CINNABAR, line=3.5)
    stroke("M-38,6 C-44,12 -44,18 -40,22", CINNABAR, 4)


def fish_tail():
    path("M28,-2 L52,-22 L46,0 L52,20 Z", CINNABAR, line=3.5)


def lion():
    for x, y in round_points(9, 27):
        circle(x, y - 2, 13, "#6d7aa8")
    path("M-25,0 C-25,-26 25,-26 25,0 C25,26 -25,26 -25,0 Z", "#9aa8cf")
    path("M-8,2 H8 L0,10 Z", INK)
    grin(14, 12)


def big_umbrella():
    at(0, -26, things.umbrella, "#5f6fd0", scale=1.25)


def bell():
    circle(0, -40, 8, None, line=6)
    path("M-20,-34 C-10,-40 10,-40 20,-34 C30,-20 26,6 38,22 H-38 C-26,6 -30,-20 -20,-34 Z", "#c98a3c")
    stroke("M-28,8 C-10,13 10,13 28,8", "#8a5a1f", 4)
    rect(-22, -22, 44, 26, 12, "#3b2a4a", line=3.5)


def bell_foot():
    path("M-24,20 H24 L18,36 L8,30 L0,37 L-8,30 L-18,36 Z", "#7c6bd0")


def gong():
    circle(0, 0, 38, GOLD)
    circle(0, 0, 28, "#e5a835", "#a8701a", 3.5)
    path("M-17,8 C-10,4 10,4 17,8 C17,24 -17,24 -17,8 Z", "#5a2030")
    stroke("M-8,18 C-3,15 3,15 8,18", "#f08a8a", 5)


def gong_frame():
    things.rod("M-44,36 V-44 H44 V36", WOOD, 6)
    things.rod("M-52,37 H-36 M36,37 H52", WOOD, 6)
    stroke("M-16,-42 V-34 M16,-42 V-34", CINNABAR, 5)


def dragon_body():
    for x, y, size in ((46, -14, .6), (40, 6, .8), (22, 20, 1), (0, 22, 1.1)):
        with moved(x, y, size):
            polygon([(-22, 0), (0, -20), (22, 0), (0, 17)], PAPER)
            path("M0,-20 L8,-34 L13,-9 Z", CINNABAR, line=3.5)
            stroke("M-21,0 H21", STRAW, 3.5)


def dragon_head():
    polygon([(-44, 2), (-38, -16), (-12, -30), (12, -22), (16, 2), (-6, 14), (-36, 14)], PAPER)
    stroke("M-12,-30 L-6,14 M-38,-16 L-6,-4", STRAW, 3.5)
    path("M-4,-26 L10,-50 L12,-22 Z", GOLD, line=3.5)
    stroke("M-40,10 H-18", line=3.5)
    stroke("M-42,-2 C-54,-6 -52,-18 -46,-22", CINNABAR, 4)


def turtle_shell():
    path("M-34,18 C-36,-26 36,-26 34,18 Z", "#3b4474")
    path("M-20,-6 C-14,-18 14,-18 20,-6 C10,-1 -10,-1 -20,-6 Z", "#141836", MIST, 3)
    stroke("M-24,8 H24", MIST, 3.5)


def turtle_head():
    path("M-26,14 C-46,14 -54,0 -48,-12 C-40,-22 -24,-16 -24,0 Z", "#7fae86")
    stroke("M-48,4 C-44,7 -40,7 -36,5", line=3)


def turtle_feet():
    for x in (-20, 20):
        ellipse(x, 28, 12, 9, "#7fae86")


def hooded():
    path("M-26,30 C-32,-12 -18,-40 0,-44 C18,-40 32,-12 26,30 Z", "#5c6798")
    path("M-17,-2 C-18,-28 18,-28 17,-2 C14,12 -14,12 -17,-2 Z", "#20264f")


def glowing_eyes():
    for x in (-7, 7):
        circle(x, 0, 4, GOLD, None)


def half_boat():
    path("M-46,14 C-30,22 14,22 30,20 L24,28 L32,32 L22,38 H-24 C-38,36 -44,26 -46,14 Z", WOOD)
    stroke("M-36,27 C-20,31 4,31 18,29", "#7d4a20", 4)


def ferry_pole():
    things.rod("M38,36 V-46", BARK, 5)


def opera_robe():
    path("M-34,36 C-38,2 -20,-8 0,-8 C20,-8 38,2 34,36 Z", CINNABAR)
    path("M-8,-6 L0,36 L8,-6 Z", GOLD)
    stroke("M-28,24 C-22,18 -16,30 -10,24 M10,24 C16,18 22,30 28,24", GOLD, 4)


def sleeves():
    path("M-28,2 C-46,4 -52,22 -46,34 L-30,26 Z M28,2 C46,4 52,22 46,34 L30,26 Z", WHITE)


def blank_mask():
    path("M-22,-40 C-22,-52 22,-52 22,-40 L26,-50 L30,-30 H-30 L-26,-50 Z", GOLD, line=3.5)
    path("M-20,-34 H20 C23,-8 10,4 0,4 C-10,4 -23,-8 -20,-34 Z", WHITE)
    for x in (-20, 0, 20):
        circle(x, -45, 6, CINNABAR, line=3)


def star_crown():
    path("M-22,-28 L-26,-46 L-12,-38 L0,-54 L12,-38 L26,-46 L22,-28 C10,-35 -10,-35 -22,-28 Z", GOLD)
    for x, y in ((-26, -48), (0, -57), (26, -48)):
        with moved(x, y):
            polygon(round_points(5, 8, 3.5), "#fff3c4", line=2.5)


def midnight():
    ghost("#4a52b5", lambda: grin(10, 13))
    for x, y in ((-24, 16), (24, 20), (20, -16)):
        dot(x, y, 2.5, "#fff3c4")


def tower():
    path("M-20,38 L-16,-20 H16 L20,38 Z", "#6d72a6")
    path("M-28,-18 L0,-46 L28,-18 Z", CINNABAR)
    rect(-12, -14, 24, 18, 5, GOLD)
    stroke("M-5,28 C-2,31 2,31 5,28", line=3.5)


# ---- who is who: size, eyes (shape, x, y) and parts from back to front; the body is named "body" ----
class Monster:
    def __init__(self, size, eyes, *layers):
        self.size, self.eyes, self.layers = size, eyes, layers


body = lambda shape, *args: ("body", shape, (0, GROUND - 4), *args)
MONSTERS = {
    6001: Monster(1, (two_eyes, 1, -8), ("top", horns, (0, -24)), body(ghost, "#7c6bd0")),
    6002: Monster(.9, (two_eyes, 0, -5), ("legs", short_legs, (0, 32)), body(paper_ball)),
    6003: Monster(.9, (two_eyes, 0, 4, 12, 10), body(ink_drop)),
    6004: Monster(.9, (two_eyes, 0, -6, 11, 6), ("tail", rat_tail, (26, 28)), ("top", round_ears, (0, -16)), body(rat),
                  ("prop", lambda: at(0, 20, things.candy, scale=.75), (0, 24))),
    6005: Monster(1, (one_eye, 0, -2), ("legs", clog, (0, 18)), ("prop", lambda: at(2, 16, tongue), (2, 16)),
                  body(closed_umbrella)),
    6006: Monster(1, (two_eyes, 0, 2, 13, 8), ("top", small_flower, (0, -18)), body(moss_bun)),
    6007: Monster(.8, (two_eyes, 0, -5, 10, 7), ("tail", paper_strip, (0, 12)), body(chime)),
    6008: Monster(1, (sleepy_eyes, 0, 2), body(sleepy_cloud), ("prop", bubble, (12, 12))),
    6009: Monster(.9, (bird_eye, -17, -14), body(clay_bird)),
    6010: Monster(1, (two_eyes, 1, -8), ("legs", red_sock, (0, 24)), body(ghost, "#e884a6")),
    6101: Monster(1.25, (cross_eyes, 0, -6), ("top", one_horn, (0, -34)), body(angry_lantern)),
    6102: Monster(1.25, (bird_eye, 27, -31), ("tail", horse_tail, (-30, 4)), body(paper_horse)),
    6103: Monster(1.25, (bird_eye, -22, -4), ("tail", fish_tail, (30, 0)), body(carp)),
    6104: Monster(1.25, (cross_eyes, 0, -7), ("legs", short_legs, (0, 32), "#6d7aa8"), body(lion)),
    6105: Monster(1.2, (two_eyes, 1, -2), ("top", big_umbrella, (0, 10)), body(ghost, "#6fb3c9")),
    6106: Monster(1.25, (cross_eyes, 0, -8), ("legs", bell_foot, (0, 22)), body(bell)),
    6201: Monster(1.7, (cross_eyes, 0, -10), ("prop", gong_frame, (0, 38)), body(gong)),
    6202: Monster(1.7, (bird_eye, -20, -12), ("tail", dragon_body, (6, 20)), body(dragon_head)),
    6203: Monster(1.7, (bird_eye, -40, -5), ("top", turtle_head, (-24, 8)), ("legs", turtle_feet, (0, 28)),
                  body(turtle_shell)),
    6204: Monster(1.7, (glowing_eyes, 0, -7), ("prop", ferry_pole, (38, 30)), body(hooded),
                  ("legs", half_boat, (0, 34))),
    6205: Monster(1.7, (lambda: stroke("M-12,0 H-6 M6,0 H12", STONE, 3.5), 0, -16), ("prop", sleeves, (0, 4)),
                  body(opera_robe), ("top", blank_mask, (0, 0))),
    6206: Monster(1.9, (cross_eyes, 0, -9), ("top", star_crown, (0, -28)), body(midnight)),
    5502: Monster(1.8, (sleepy_eyes, 0, 14), body(tower))}


DRAWN_FROM_THE_LEFT = (6009, 6103, 6202, 6203)             # turned, for all figures look to the right


def turned(shape, *args):
    at(0, 0, shape, *args, mirror=True)


def parts_of(number, monster):
    mirror = number in DRAWN_FROM_THE_LEFT
    side = -1 if mirror else 1
    as_seen = lambda shape, args: (turned, (shape, *args)) if mirror else (shape, tuple(args))
    for order, (name, shape, (x, y), *args) in enumerate(monster.layers):
        shape, args = as_seen(shape, args)
        yield Part(name, f"{number}_{name}", shape, (x * side, y), "" if name in ("body", "legs") else "body", order,
                   args)
    shape, x, y, *args = monster.eyes
    shape, args = as_seen(shape, args)
    yield Part("eyes", f"{number}_eyes", shape, (x * side, y), "body", len(monster.layers), args, (x * side, y))


# ---- how they move ----
NAMES = ("body", "eyes", "top", "tail", "prop", "legs")
BLINK = [(0, 1), (.9, 1), (.97, .1), (1.06, 1), (1.4, 1)]
ANIMATIONS = {
    "idle": Animation(1.4, body_scaleY=sway(1.4, 1, 1.05), body_scaleX=sway(1.4, 1, .98), eyes_scaleY=BLINK,
                      top_angle=sway(1.4, -3, 3, .5),
                      tail_angle=sway(1.4, -9, 9, .5), prop_angle=sway(1.4, -4, 4, .5)),
    "move": Animation(.7, body_y=sway(.7, 0, 8), body_angle=sway(.7, -5, 5, .5),
                      body_scaleY=[(0, .95), (.2, 1.05), (.7, .95)], legs_y=sway(.7, 0, 6),
                      legs_angle=sway(.7, 7, -7, .5), top_angle=sway(.7, 4, -4, .5), tail_angle=sway(.7, -16, 16, .5),
                      prop_angle=sway(.7, -6, 6, .5)),
    "attack": Animation(.6, False, [(.3, "hit")], body_scaleY=[(0, 1), (.16, .82), (.3, 1.16), (.6, 1)],
                        body_scaleX=[(0, 1), (.16, 1.12), (.3, .92), (.6, 1)],
                        body_y=[(0, 0), (.16, 0), (.3, 16), (.45, 0), (.6, 0)],
                        legs_y=[(0, 0), (.16, 0), (.3, 12), (.45, 0), (.6, 0)],
                        top_angle=[(0, 0), (.3, 10), (.6, 0)], tail_angle=[(0, 0), (.16, 20), (.3, -24), (.6, 0)],
                        prop_angle=[(0, 0), (.16, 16), (.3, -22), (.6, 0)]),
    "die": Animation(.7, False, body_scaleY=[(0, 1), (.12, 1.15), (.4, .3), (.7, .2)],
                     body_scaleX=[(0, 1), (.12, .9), (.4, 1.35), (.7, 1.5)], eyes_scaleY=[(0, 1), (.1, .1), (.7, .1)],
                     **{f"{name}_alpha": [(0, 1), (.35, 1), (.7, 0)] for name in NAMES})}


def sheet():
    for number, monster in MONSTERS.items():
        parts = list(parts_of(number, monster))
        figure(f"{number}_SkeletonData", parts, ANIMATIONS, GROUND, monster.size)
        if number in fighters.RANK_OF:
            fighters.monster(number, parts, GROUND, monster.size)
        icon("Head", f"monsterHead_{number}", 92, draw_parts, parts)
