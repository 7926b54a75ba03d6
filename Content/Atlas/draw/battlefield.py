"""Battles, the tower and the ways there: the tower's field, warnings, cards, results."""
import blocks
import scenery
import streets
from pencils import *

GRADE_EDGES = {3: DEEP, 4: PLUM, 5: EMBER}
ROPE = AMBER


# ---- the field ----
def light():
    """Soft; white, the view gives the colour."""
    circle(128, 128, 128, halo_fill("light", (0, WHITE, 1), (55, WHITE, .35), (100, WHITE, 0)), None)


def tower_field():
    """The moon's gate and the steps that lead up to it."""
    streets.glow(375, 330, 330, .55, "#fff0c8")
    at(375, 330, moon_gate)
    at(375, 0, tower_steps)
    for x, y, size in ((170, 560, .9), (580, 560, .9), (66, 980, 1.15), (684, 980, 1.15)):
        streets.lit(streets.lantern_post, x, y, size, "#ffb869")


# ---- what will be hit: the outline shows at once where ----
def warning_lane(long=590, wide=108):
    rect(-wide / 2, 0, wide, long, 22, CINNABAR, None, 0, .16)
    for i in range(long // 60):
        y = 28 + i * 60
        if y < long - 20:
            stroke(f"M{-wide * .2},{y} L0,{y + 16} L{wide * .2},{y}", "#ffb3a0", 7, .5)
    for x in (-wide / 2, wide / 2):
        stroke(" ".join(f"M{x},{y} V{y + 18}" for y in range(20, long - 24, 36)), "#ff6a55", 5)
    stroke(f"M{-wide / 2 + 8},{long} H{wide / 2 - 8}", "#ff6a55", 6)


def warning_fan(radius=690, half_angle=33):
    def rim(r, a, b):
        (x1, y1), (x2, y2) = ((r * math.sin(math.radians(angle)), r * math.cos(math.radians(angle))) for angle in (a, b))
        return f"{number(x1)},{number(y1)} A{number(r)},{number(r)} 0 0 0 {number(x2)},{number(y2)}"
    path(f"M0,0 L{rim(radius, -half_angle, half_angle)} Z", CINNABAR, None, 0, .16)
    for part in (.3, .45, .6, .75, .9):
        stroke("M" + rim(radius * part, -half_angle / 2, half_angle / 2), "#ffb3a0", 6, .4)
    for side in (-1, 1):
        across, down = math.sin(math.radians(half_angle)) * side, math.cos(math.radians(half_angle))
        stroke(" ".join(f"M{number(r * across)},{number(r * down)} L{number((r + 19) * across)},{number((r + 19) * down)}"
                        for r in range(30, radius - 20, 38)), "#ff6a55", 5)
    stroke(" ".join("M" + rim(radius, half_angle * (i + .2) / 7, half_angle * (i + .75) / 7) for i in range(-7, 7)), "#ff6a55", 6)


# ---- the battle's instruments ----
def round_button(face, sign):
    circle(0, 5, 43, INK)
    circle(0, -2, 41, face)
    at(0, -2, sign)


def pause_sign():
    for x in (-16, 4):
        rect(x, -17, 12, 34, 5, RIVER, line=3.5)


def speed_sign(fast):
    """Calm: two arrows. Fast: they burn, with "×4" beside them."""
    for x in (-22, -2):
        polygon([(x, -15), (x + 19, 0), (x, 15)], PAPER if fast else RIVER, line=3.5)
    if fast:
        rect(-2, -45, 46, 32, 16, CINNABAR, WHITE, 3)
        stroke("M9,-32 L17,-24 M17,-32 L9,-24 M31,-37 L23,-25 H36 M32,-31 V-20", WHITE, 4)


def brush_band():
    """A stroke of red ink across the screen."""
    path("M-640,-128 C-200,-160 120,-120 640,-150 V120 C210,150 -60,112 -640,146 Z", "#7d2330", None)
    path("M-640,-104 C-200,-138 120,-98 640,-126 V98 C210,126 -60,90 -640,122 Z", CINNABAR, None)
    stroke("M-520,-88 C-240,-112 -60,-84 90,-98 M560,80 C260,100 120,82 10,88 M-480,100 C-300,92 -220,104 -150,98", "#ff8a6e", 5, .7)


# ---- bonus cards ----
def small_card():
    """The prize at the end of the progress bar."""
    rect(-34, -34, 44, 60, 9, SAND, line=3.5)
    rect(-22, -40, 50, 68, 10, IRIS)
    rect(-14, -32, 34, 52, 6, PAPER, None)
    at(3, -6, lambda: polygon(round_points(5, 15, 7), GOLD, line=3))


def bonus_card(grade, face, width=212, height=420):
    """A paper slip in a frame of its grade; its small lanterns say the grade without colour."""
    x, y = -width / 2, -height / 2
    rect(x, y + 10, width, height, 28, GRADE_EDGES[grade])
    rect(x, y, width, height, 28, face)
    stroke(f"M{x + 34},{y + 11} H{-x - 34}", WHITE, 5, .5)
    rect(x + 13, y + 22, width - 26, height - 36, 18, PAPER, line=3)
    circle(0, y + 104, 62, face)
    circle(0, y + 104, 50, "#fff9ec", None)
    at(0, 164, grade_row, grade)


def grade_row(grade):
    for i in range(grade - 2):
        at((i - (grade - 3) / 2) * 30, 0, blocks.lantern, scale=.34)


def cords():
    stroke("M-56,0 V84 M56,0 V84", ROPE, 5)


def card_beam():
    rect(-362, -16, 724, 30, 12, WOOD)
    stroke("M-336,-6 H336", "#d39a5a", 4, .8)
    for x in (-352, 352):
        rect(x - 14, -24, 28, 46, 8, BARK)


# ---- results ----
def hang_lanterns(shape):
    for x, y, size in ((-262, -30, 1), (262, -30, 1), (-190, -118, .74), (190, -118, .74)):
        at(x, y, shape, scale=size)


def dawn_rays():
    """All that shines after a victory: the rising sun, and the lanterns' light."""
    dot(0, 0, 250, GOLD, .16)
    dot(0, 0, 190, GOLD, .25)
    for (x, y), (a, b) in zip(round_points(14, 330, turn=-96), round_points(14, 330, turn=-84)):
        path(f"M0,0 L{number(x)},{number(y)} L{number(a)},{number(b)} Z", GOLD, None, 0, .28)
    dot(0, 0, 150, "#ffdf8a")
    hang_lanterns(lantern_light)


def lantern_light():
    dot(0, 0, 62, GOLD, .22)
    dot(0, 0, 46, GOLD, .3)


def dawn():
    """The gate and its lanterns. Without colour they are out."""
    at(0, 136, scenery.gatehouse, scale=.82)
    hang_lanterns(lantern_on_rope)


def lantern_on_rope():
    stroke("M0,-150 V-32", ROPE)
    at(0, 0, blocks.lantern, scale=.95)


# ---- the tower ----
ROOF = "M-350,58 C-320,52 -300,34 -280,2 H280 C300,34 320,52 350,58 V74 H-350 Z"


def storey(height=330):
    """One floor; floors stand on each other without a gap."""
    rect(-300, 40, 600, height - 40, 0, "#7a7fb8")
    joints = [(x + row % 2 * 46, 96 + row * 44) for row in range(5) for x in range(-290, 250, 92)]
    stroke(" ".join(f"M{x},{y} H{x + 52}" for x, y in joints), "#5d6299", 4, .7)
    for x in (-300, 276):
        rect(x, 40, 24, height - 40, 0, WINE)
    for x in (-341, 341):
        stroke(f"M{x},66 V104")
        at(x, 128, blocks.lantern, scale=.8)
    path(ROOF, CINNABAR)
    stroke("M-322,66 H322", GOLD, 6)
    stroke(" ".join(f"M{x},12 V50" for x in range(-240, 250, 40)), WINE, 5, .8)


def storey_veil(height=330):
    """The shadow over a floor that can't be played: the storey's outline, its lanterns too."""
    path(f"M-350,56 C-320,50 -300,32 -282,0 H282 C300,32 320,50 352,56 V76 H302 V{height} H-302 V76 H-352 Z", "#0c1026", None)
    for x in (-341, 341):
        path(f"M{x - 2},76 H{x + 2} V101 H{x + 12} V106 C{x + 40},114 {x + 40},142 {x + 12},150 V156 H{x - 12} V150 "
             f"C{x - 40},142 {x - 40},114 {x - 12},106 V101 H{x - 2} Z", "#0c1026", None)


def niche():
    """A lit window."""
    rect(-130, -92, 260, 190, 26, "#3a3560")
    dot(0, 20, 76, "#ffb869", .2)
    dot(0, 20, 52, "#ffb869", .2)
    rect(-130, 84, 260, 16, 6, WOOD)


def moon_gate():
    """The round gate that the heroes walk towards: a stone ring around the moon."""
    circle(0, 0, 166, "#8a8fc4")
    stroke(" ".join(f"M{number(x)},{number(y)} L{number(a)},{number(b)}" for (x, y), (a, b) in
                    zip(round_points(16, 138), round_points(16, 160))), "#5d6299", 5)
    circle(0, 0, 132, "#fff0c8")
    dot(-40, -30, 26, "#f2dca4")
    dot(42, 34, 17, "#f2dca4")


def tower_steps():
    """Broad steps up to the gate; their lower edges catch the light."""
    top, bottom, count = 470, 1640, 15
    for i in range(count):
        near, next_near = (i / count) ** 1.25, ((i + 1) / count) ** 1.25
        y, below = top + (bottom - top) * near, top + (bottom - top) * next_near
        half = 150 + 300 * near
        rect(-half, y, half * 2, below - y + 4, 8, ["#4a5089", "#454b82"][i % 2], "#2b3163")
        stroke(f"M{number(-half + 14)},{number(y + 7)} H{number(half - 14)}", "#7f86c4", 4, .6)


# ---- adventures ----
def arena_map():
    """The stage of the arena by night; the same size as the picture of the tower."""
    rect(-178, -98, 356, 196, 26, "#4a3566")
    dot(0, -4, 88, "#ffb869", .16)
    dot(0, -4, 62, "#ffb869", .2)
    at(0, 84, scenery.stage, scale=.84)
    for side in (-1, 1):
        stroke(f"M{side * 146},86 V-66", "#2b2348", 6)
        path(f"M{side * 146},-64 L{side * 100},-46 L{side * 146},-26 Z", CINNABAR, NIGHT)


def card_shade(width=100, height=346, radius=42):
    """Darkens the lower part of a picture on a card, so that words stand out."""
    dark = gradient("shade", (0, "#12163a", 0), (38, "#12163a", 0), (68, "#12163a", .9), (100, "#12163a", 1))
    rect(0, 0, width, height, radius, dark, None)


def top_shade():
    rect(0, 0, 16, 190, 0, gradient("top", (0, "#12163a", 1), (70, "#12163a", .92), (100, "#12163a", 0)), None)


def guide_frame(size=160):
    """Around what the tutorial wants to be tapped: 28 larger than its target on each side."""
    for inset, radius, strength in ((4, 58, .16), (17, 45, .4), (30, 32, 1)):
        rect(inset, inset, size - 2 * inset, size - 2 * inset, radius, None, GOLD, 7, strength)


def pointer_up():
    """Joins a small window to what it belongs to; its foot lies on the window's edge."""
    path("M-20,4 L0,-18 L20,4", PAPER)
    rect(-21, 4, 42, 6, 0, PAPER, None)


def sheet():
    flat = lambda atlas, name, size, shape, *args, border=None: sprite(atlas, name, size, shape, *args, centre=(0, 0),
                                                                      border=border)
    sprite("Scenery", "tower_field", (1054, streets.HEIGHT), tower_field, centre=(152, 0), bleed=True)
    flat("Scenery", "top_shade", (16, 190), top_shade)
    for name, shape in (("dawn", dawn), ("dawn_rays", dawn_rays)):
        sprite("Scenery", name, 660, shape)
    cut_out("Scenery", "niche", niche)
    for name, shape in (("storey", storey), ("storey_veil", storey_veil)):
        sprite("Scenery", name, (750, 330), shape, centre=(375, 0), bleed=True)
    flat("Particles", "light", 256, light)
    cut_out("Bullets", "warning_lane", warning_lane)
    cut_out("Bullets", "warning_fan", warning_fan)
    sprite("MainUI", "btn_pause", (92, 100), round_button, PAPER, pause_sign)
    for name, fast in (("mainui_btn_speedUp", False), ("mainui_btn_unSpeedUp", True)):
        sprite("MainUI", name, (92, 100), round_button, LANTERN if fast else PAPER, lambda: speed_sign(fast))
    sprite("BattleSkill", "brush_band", (1220, 300), brush_band, bleed=True)
    cut_out("BattleSkill", "small_card", small_card)
    cut_out("BattleSkill", "cords", cords)
    cut_out("BattleSkill", "card_beam", card_beam)
    for grade, face in ((3, "#4f93dc"), (4, IRIS), (5, "#f2a13a")):
        sprite("BattleSkill", f"bonus_card_{grade}", (216, 434), bonus_card, grade, face, centre=(108, 212))
    sprite("TransmitTrial", "trial_icon_ArenaMap", (360, 200), arena_map)
    flat("TransmitTrial", "card_shade", (100, 346), card_shade, border=(46, 0, 46, 0))
    cut_out("Common", "pointer_up", pointer_up)
    flat("NoviceGuide", "guide_frame", 160, guide_frame, border=(76, 76, 76, 76))
