"""The heroes: a recipe for each. They share feet and hands; all else makes the person."""
import blocks
import faces
import fighters
import goods
import skills
import tables
import things
from costumes import *
from faces import Face
from motion import Animation, Part, draw_parts, figure, sway
from pencils import *
from skills import both, falling, several

FEET, HAND, LEFT_HAND = 49, (37, 17), (-32, 18)           # the ground; the right hand holds the weapon


# ---- shared parts ----
def worn(hat, args, width):
    """A hat is as wide as the head below it."""
    with moved(0, 0, width, flat=1 / width):
        hat(*args)


def foot():
    ellipse(0, 0, 9, 5, "#3b4474", line=3)


def hand():
    circle(0, 0, 6.5, SKIN, line=3)


def holding(thing=None, *args):
    if thing:
        thing(*args)
    hand()


# ---- who is who; a piece is a shape or (shape, its colours) ----
class Hero:
    """Skills are the signs of both, in their order."""

    def __init__(self, face, body, hat, weapon, *skills, way="swing", back=None, left=None, size=1):
        self.face, self.body, self.hat, self.weapon, self.skills = face, body, hat, weapon, skills
        self.way, self.back, self.left, self.size = way, back, left, size


HEROES = {
    5001: Hero(Face("round", 1, "firm", "tall", "laugh"),
               (with_lantern, CINNABAR), boy_hair, (things.sword, 34),
               skills.slashes, both((things.shield, 0, 0, 1), (blocks.lantern, 0, 0, .5))),
    5002: Hero(Face("long", .93, "none", "resting", "flat", faces.reed),
               (robe, "#8fb0c9", 26, PAPER, BARK), (cap, RIVER), (things.bow, "#a3b054"),
               skills.arrow_fan, both((things.arrow, 0, 0, 1), (blocks.leaf, 12, 14, .5)), way="shoot"),
    5003: Hero(Face("round", 1.08, "beans", "lashes", "smile"),
               (robe, JADE, 26, PAPER, GOLD), two_buns, things.lantern_stick,
               both((things.flame, 0, -6, .95), (blocks.lantern, 0, 10, .62)), both((things.rings, 0, 0, 1), (things.heart, 0, 0, .4)),
               way="cast"),
    5004: Hero(Face("square", 1.14, "heavy", "small", "flat", faces.stubble, "#f4c79c"),
               (robe, "#c9a97e", 33, PAPER, SLATE), (headcloth, STONE), things.roller, things.roller, skills.bricks, size=1.06),
    5005: Hero(Face("heart", 1, "fine", "happy", "smile"),
               (robe, "#2fa3a0", 26, PAPER, FOREST), braid, things.brush,
               both((blocks.leaf, 0, 0, 1), (things.dew_cross, 12, 12, .75)),
               several(lambda: things.cloud("#8fd4a0"), (-6, -8, .8), (8, 10, .8)),
               way="cast", back=lambda: at(-30, 12, things.basket)),
    5006: Hero(Face("long", .98, "bushy", "sleepy", "none", skin="#f7d2ae"),
               (robe, "#8a7a62", 27, SAND, BARK), (straw_hat, True), things.clapper,
               both((things.rings, 6, -6, 1), (things.clapper, 0, 6, 1)), things.lantern_stick,
               way="cast", left=lambda: at(-2, 18, blocks.lantern, scale=.36)),
    5007: Hero(Face("heart", .95, "sharp", "tall", "smirk"),
               (robe, "#3d4674", 23, MIST), swallow_band, (things.bow, BARK, 28), things.swallow, things.winged_shoe,
               way="shoot", back=swallow_tail),
    5008: Hero(Face("round", 1.02, "high", "wide", "tongue"),
               (inky, "#e8e2d2"), messy_hair, (things.brush, 1.35), things.splash, things.puddle, way="cast", size=.95),
    5009: Hero(Face("square", 1.12, "heavy", "happy", "grin", skin="#fbd3ac"),
               (apron, "#c9705a"), cook_hat, things.knife,
               several(things.knife, (-22, 10, 1), (0, 4, 1.1), (22, 10, 1)), things.bowl,
               left=lambda: (at(-5, 0, things.knife, mirror=True), at(5, 1, things.knife))),
    5010: Hero(Face("round", .98, "fine", "tall", "oh", faces.freckles),
               (robe, "#f08ab8", 26, PAPER, GOLD), ribbon_hair, (things.bow, CINNABAR, 30, GOLD), things.kite, things.gust,
               way="shoot", back=lambda: at(-30, -8, things.kite)),
    5011: Hero(Face("round", 1.14, "heavy", "round", "none", skin="#fbd3ac"),
               (robe, "#d98a3a", 30, PAPER, BARK), (round_cap, "#8a4a2e"), things.ladle, things.sugar_dragon, things.candy,
               way="cast", left=things.candy),
    5012: Hero(Face("heart", .98, "firm", "lashes", "smile", skin="#e9b88c", cheeks="#d98a6a"),
               straw_cape, straw_hat, things.oar, skills.river_sweep, things.whirl),
    5013: Hero(Face("long", .92, "sad", "sleepy", "small", faces.rings, "#fbeee2", None),
               (robe, "#7d56b8", 26, "#e4d8f4", GOLD), candle_crown, things.candle, things.flame, skills.candle_ring,
               way="cast"),
    5014: Hero(Face("heart", .93, "white", "resting", "small", faces.flower),
               feathered, feather_hair, (things.bow, WHITE, 44),
               lambda: things.arrow(WHITE, "#a9bbd6"), several(things.feather, (-14, -12, .65), (14, 2, .7), (-10, 20, .5)),
               way="shoot", back=feather_cloak),
    5015: Hero(Face("long", .94, "raised", "small", "flat", faces.thin_beard, cheeks=None),
               (robe, "#4c6a8c", 34, PAPER, GOLD), scholar_hat, lambda: at(14, -2, things.abacus),
               skills.beads, both((goods.coin, 0, 0, 1.6), (things.dew_cross, 20, 20, .75)), way="cast"),
    5016: Hero(Face("square", 1.06, "stern", "stern", "down", faces.scar, "#e9b88c", None),
               (armour, "#4d567c", "#2d3356"), (plumed_helmet, "#5d6790", CINNABAR), things.halberd,
               both((skills.slashes, 0, 0, .9), (things.halberd, 0, 8, .8)), things.drum, size=1.1),
    5017: Hero(Face("square", 1, "heavy", "tall", "smile", skin="#f7d2ae"),
               (armour, GOLD, AMBER), captain_helmet, (things.sword, 54, 18, STEEL, CINNABAR),
               both((things.sun, 0, -8, .9), (things.sword, 0, 22, 1)), both((things.flag, 6, -24, .8), (things.wall, 0, 12, 1)),
               back=orange_cape, size=1.1),
    5018: Hero(Face("heart", .98, "fine", "star", "smile"),
               (starry, "#35408f"), star_hair, things.moon_bow, falling(goods.little_star, 1.3), skills.star_chain, way="shoot"),
    5019: Hero(Face("long", .95, "bushy", "resting", "none"),
               (robe, "#f4f4fa", 27, "#c9d3ea", "#6d87d6"), sage, lambda: at(10, 0, things.blank_scroll),
               things.blank_scroll, skills.ink_ring, way="cast", back=ink_drops),
    5020: Hero(Face("round", 1.05, "white", "happy", "laugh"),
               (robe, "#b8504a", 25, PAPER, GOLD), granny, things.lantern_stick,
               several(blocks.lantern, (-20, 14, .5), (0, -14, .6), (20, 10, .5)),
               both((things.heart, 0, 0, 1.05), (blocks.lantern, 0, 0, .45)),
               way="cast", back=lambda: at(-22, 8, things.lantern_tower), size=.85)}


def parts_of(number, hero):
    """Back to front; joints are where a person bends."""
    piece = lambda what: (what[0], what[1:]) if isinstance(what, tuple) else (what, ())
    body, hat, weapon = piece(hero.body), piece(hero.hat), piece(hero.weapon)
    if hero.back:
        yield Part("back", f"{number}_back", hero.back, (-10, 4), "body", 0)
    for side, x in (("left", -12), ("right", 12)):
        yield Part(f"foot_{side}", "hero_foot", foot, (x, FEET - 5), "", 1, place=(x, FEET - 5))
    yield Part("body", f"{number}_body", body[0], (0, 42), "", 2, body[1])
    yield Part("left", f"{number}_left" if hero.left else "hero_hand", holding, (-20, 8), "body", 3, (hero.left,),
               LEFT_HAND)
    yield Part("head", f"{number}_face", faces.head, (0, 4), "body", 5, (hero.face,))
    yield Part("eyes", f"eyes_{hero.face.eyes}", faces.eyes, (1, faces.EYES), "head", 6, (hero.face.eyes,), (1, faces.EYES))
    yield Part("hat", f"{number}_hat", worn, (0, -26), "head", 7, (*hat, hero.face.width))
    yield Part("weapon", f"{number}_weapon", holding, (20, 8), "body", 4, (weapon[0], *weapon[1]), HAND)


# ---- how they move ----
IDLE = dict(body_scaleY=sway(1.6, 1, 1.03), head_y=sway(1.6, 0, 1.5), head_angle=sway(1.6, -1.5, 1.5, .5),
            weapon_angle=sway(1.6, -3, 4, .4),
            left_angle=sway(1.6, 3, -4, .6), back_angle=sway(1.6, -2, 2, .3),
            eyes_scaleY=[(0, 1), (1.1, 1), (1.17, .1), (1.26, 1), (1.6, 1)])
MOVE = dict(body_y=[(0, 0), (.14, 5), (.28, 0), (.42, 5), (.56, 0)], body_angle=[(0, -5), (.56, -5)],
            head_angle=sway(.56, 2, 6),
            foot_left_x=sway(.56, -8, 8), foot_left_y=[(0, 0), (.14, 7), (.28, 0), (.56, 0)],
            foot_right_x=sway(.56, 8, -8), foot_right_y=[(0, 0), (.28, 0), (.42, 7), (.56, 0)],
            weapon_angle=sway(.56, -9, 9), left_angle=sway(.56, 14, -14), back_angle=sway(.56, -6, 4))
FALL = dict(body_angle=[(0, 0), (.12, 10), (.45, 84), (.9, 84)], body_y=[(0, 0), (.15, 9), (.45, -2), (.9, -2)],
            eyes_scaleY=[(0, 1), (.1, .12), (.9, .12)],
            **{f"{part}_alpha": [(0, 1), (.55, 1), (.9, 0)] for part in
               ("back", "foot_left", "foot_right", "body", "left", "head", "eyes", "hat", "weapon")})
ATTACKS = {
    "swing": dict(weapon_angle=[(0, 0), (.16, 62), (.28, -88), (.36, -80), (.56, 0)],
                  body_angle=[(0, 0), (.16, 8), (.28, -13), (.56, 0)],
                  body_x=[(0, 0), (.16, -5), (.28, 12), (.56, 0)], head_angle=[(0, 0), (.16, -5), (.28, 6), (.56, 0)]),
    "shoot": dict(weapon_angle=[(0, 0), (.2, 12), (.3, -6), (.56, 0)], weapon_x=[(0, 0), (.2, 6), (.3, 10), (.56, 0)],
                  body_angle=[(0, 0), (.2, 7), (.3, -4), (.56, 0)],
                  left_x=[(0, 0), (.1, 34), (.26, 14), (.3, 2), (.56, 0)], left_y=[(0, 0), (.1, 6), (.26, 6), (.56, 0)],
                  body_x=[(0, 0), (.3, -6), (.56, 0)]),
    "cast": dict(weapon_angle=[(0, 0), (.18, 26), (.3, -34), (.4, -30), (.56, 0)],
                 weapon_y=[(0, 0), (.18, 12), (.3, 5), (.56, 0)],
                 body_scaleY=[(0, 1), (.12, .94), (.26, 1.07), (.56, 1)],
                 head_angle=[(0, 0), (.18, 5), (.3, -6), (.56, 0)], left_angle=[(0, 0), (.2, -30), (.56, 0)])}


def sheet():
    for number, row in tables.rows("Hero").items():
        if number not in HEROES:
            raise KeyError(f"hero {number} is in the tables, but has no recipe here")
        draw(number, HEROES[number], row["sect"])


def draw(number, hero, kind):
    parts = list(parts_of(number, hero))
    animations = {"idle": Animation(1.6, **IDLE), "move": Animation(.56, **MOVE),
                  "attack": Animation(.56, False, [(.28, "hit")], **ATTACKS[hero.way]),
                  "die": Animation(.9, False, **FALL)}
    figure(f"{number}_SkeletonData", parts, animations, FEET, hero.size)
    fighters.hero(number)
    fighters.monster(number, parts, FEET, hero.size, "Shadow")
    head = [part for part in parts if part.name in ("head", "eyes", "hat")]
    with fine_outlines():
        for atlas in ("HeroPicture", "NoviceGuide"):
            icon(atlas, f"heroPicture_{number}", (360, 400), draw_parts, parts, largest=4)
        calm = {name: animations[name] for name in ("idle", "attack")}
        figure(f"{number}_Large_SkeletonData", parts, calm, FEET, 4, "LargeFigures")
    for atlas, name in (("Head", f"heroHead_{number}"), ("CombatUnit", str(number))):
        icon(atlas, name, 92, draw_parts, head)
    for place, sign in enumerate(hero.skills, 1):
        skills.picture(number * 10 + place, skills.CLASS_COLOURS[kind], sign)
