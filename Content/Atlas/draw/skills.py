"""Signs of skills, battle bonuses, talents and hero classes: one thing on a tile in the colour of its kind."""
import blocks
import goods
import interface
import things
from pencils import *

CLASS_COLOURS = {1: "#e8877a", 2: "#6dbb92", 3: "#f5b95c", 4: "#8e9be0"}  # blade, bow, lantern, ink


def several(shape, *places):
    """The same thing a few times: (x, y, scale) each."""
    def draw():
        for x, y, scale in places:
            at(x, y, shape, scale=scale)
    return draw


def both(*layers):
    """Things over one another: (shape, x, y, scale) each."""
    def draw():
        for shape, x, y, scale in layers:
            at(x, y, shape, scale=scale)
    return draw


def slashes():
    for y in (-8, 12):
        path(f"M-32,{y + 12} C-10,{y + 8} 14,{y - 6} 32,{y - 24} C22,{y + 2} 2,{y + 20} -32,{y + 12} Z", WHITE,
             line=3.5)


def arrow_fan():
    for x, lean in ((0, 0), (-17, -9), (17, 9)):
        things.rod(f"M{x * .4},30 L{x},-10", BARK, 3.5)
        polygon([(x - 8 + lean * .3, -10), (x + lean, -30), (x + 8 + lean * .3, -10)], STEEL, line=3.5)


def bricks():
    rect(-30, -26, 60, 52, 8, STONE)
    stroke("M-28,-9 H28 M-28,9 H28 M-6,-24 V-11 M10,-7 V7 M-14,-7 V7 M2,11 V24", SLATE, 4)


def ink_ring():
    circle(0, 0, 30, None, PAPER, 5)
    at(0, 0, blocks.drop, scale=.6)


def candle_ring():
    for x, y in round_points(5, 24):
        at(x, y + 10, things.candle, 12, scale=.85)


def star_chain():
    stroke("M-24,14 L-6,-12 L10,10 L26,-16", MIST, 4)
    for x, y in ((-24, 14), (-6, -12), (10, 10), (26, -16)):
        at(x, y, goods.little_star, scale=.55)


def beads():
    for x, y, size in ((-20, 12, 11), (4, 0, 12), (24, -18, 9)):
        stroke(f"M{x - 20},{y + 8} L{x - 9},{y + 3}", PAPER, 4)
        circle(x, y, size, GOLD)
        dot(x, y, 3.5, AMBER)


def river_sweep():
    at(0, 6, things.wave)
    things.rod("M-26,-26 L14,10", WOOD, 5)


def cracked_ghost():
    things.ghost()
    stroke("M6,-30 L-2,-16 L8,-8 L0,4", WHITE, 4)


def cracked_shield():
    things.shield()
    stroke("M6,-28 L-4,-10 L8,2 L-2,22", INK, 5)


def oil_drop():
    path("M0,-18 C14,0 13,15 0,15 C-13,15 -14,0 0,-18 Z", AMBER)
    stroke("M-5,2 C-5,7 -3,9 0,9", "#fff3c4", 3)


def slingshot():
    things.rod("M0,34 V8 M0,8 L-20,-18 M0,8 L20,-18", WOOD, 7)
    stroke("M-20,-18 C-8,2 8,2 20,-18", CINNABAR, 4)
    circle(0, -6, 8, GOLD)


def falling(shape, scale=.8):
    def draw():
        stroke("M-32,-30 L-12,-12 M-14,-34 L-4,-22 M-34,-12 L-22,-4", "#fff3c4", 5)
        at(6, 8, shape, scale=scale)
    return draw


ATTACKS = {1: lambda: things.sword(), 2: things.arrow, 3: things.orb}

# of the bonus cards, which name them in generate/battle.py
BONUSES = {
    "blades": both((things.sword, -8, 26, 1), (things.up_sign, 18, 14, 1)),
    "soup": both((things.heart, -4, 0, 1), (things.up_sign, 20, 16, 1)),
    "coats": both((things.shield, -4, 0, 1), (things.up_sign, 20, 16, 1)),
    "hands": several(things.arrow, (-10, 8, .75), (12, -6, .75)),
    "shoes": things.winged_shoe,
    "eyes": things.eye,
    "heat": both((things.flame, 0, -4, 1), (things.sword, 0, 30, .9)),
    "lamp": both((things.rings, 0, 0, 1), (blocks.lantern, 0, 0, .6), (things.dew_cross, 18, 18, .65)),
    "hourglass": things.clock_back,
    "mortar": things.wall,
    "syrup": things.snail,
    "yawning": cracked_ghost,
    "hedgehog": things.thorns,
    "lanterns": several(blocks.lantern, (-38, 30, .32), (-19, 14, .52), (16, -10, 1)),
    "cudgel": both((things.clapper, -4, 6, 1), (goods.little_star, 20, -22, .7)),
    "weak_spot": cracked_shield,
    "last_stand": both((things.flag, 0, -14, .9), (things.wave, 0, 20, .8)),
    "firecrackers": blocks.rocket_up,
    "oil": both((things.flame, 0, 6, .9), (oil_drop, 20, -22, 1)),
    "slingshot": slingshot}

TALENTS = {"attack": lambda: things.sword(), "hp": things.heart, "defence": things.shield,
           "attackSpeed": BONUSES["hands"], "moveSpeed": things.winged_shoe,
           "seat": both((things.mat, 0, 4, 1), (things.up_sign, 0, -14, 1)),
           "power": both((things.flame, 0, -6, 1), (blocks.lantern, 0, 12, .55))}

CLASSES = {1: goods.swords, 2: lambda: things.bow("#d9b566"), 3: blocks.lantern,
           4: both((things.brush, -8, 14, 1), (blocks.drop, 16, 14, .4))}

TAGS = ["#a8473d", "#3c6ea8", "#f5b3bd", "#f4d28a", "#c6bdf2", "#eebcf5", "#f7e2a8", "#cdeaa0", "#a9e6dc"]


def filled(size, what):
    """A shape scaled to fill the given size, in the middle."""
    left, top, right, bottom = extent(what)
    scale = size / max(right - left, bottom - top)
    at(-(left + right) / 2 * scale, -(top + bottom) / 2 * scale, what, scale=round(scale, 3))


def tile(colour, what, round_tile=False):
    if round_tile:
        circle(0, 0, 40, colour)
    else:
        rect(-40, -40, 80, 80, 18, colour)
        stroke("M-22,-31 H22", WHITE, 4, .4)
    filled(56, what)


def picture(name, colour, what):
    sprite("SkillIcon", f"skillIcon_{name}", 84, tile, colour, what)


def tag_plate(colour, ends):
    """The ends of the plate tell the kinds apart without their colours."""
    path(("M15,3 H81 L93,20 L81,37 H15 L3,20 Z", "M18,3 H78 C98,3 98,37 78,37 H18 C-2,37 -2,3 18,3 Z",
          "M6,3 H90 V37 H6 Z")[ends], colour, line=3)


def sheet():
    for number, what in ATTACKS.items():
        picture(number, STONE, what)
    picture("lock", SLATE, interface.lock)
    for name, what in BONUSES.items():
        icon("BattleSkill", f"battleSkill_{name}", 96, what)
    for name, what in TALENTS.items():
        sprite("Gift", f"talent_{name}", 84, tile, SAND, what, True)
    for number, what in CLASSES.items():
        icon("Common", f"common_icon_HeroSect_{number}", 56, tile, CLASS_COLOURS[number], what, True)
    for number, colour in enumerate(TAGS):
        sprite("HeroChoose", f"HeroTag_{number + 1}", (96, 40), tag_plate, colour, number % 3, centre=(0, 0),
               border=(26, 18, 26, 18))
