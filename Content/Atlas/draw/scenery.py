"""Wide pictures behind the screens; 1220 across, so that they cover a tablet too. Night over the lantern town."""
import random

import blocks
import things
from pencils import *

WIDE = 1220
FAR, NEAR, GROUND = "#2b3163", "#252b58", "#3b4a6e"
ROOF, HOUSE, LIT = "#8c4152", "#4a5087", GOLD


def sky(height, top="#171c3d", middle=DUSK, low="#8a6aa8"):
    rect(0, 0, WIDE, height, 0, gradient("sky", (0, top), (55, middle), (100, low)), None)


def stars(height, seed):
    """All stars of one size are one stroke of dots."""
    chance = random.Random(seed)
    for size, count in ((3, 50), (5, 16)):
        stroke(" ".join(f"M{x},{y} H{x + .1}" for x, y in ((chance.randint(4, WIDE - 4),
                                                            chance.randint(4, height)) for _ in range(count))),
                                                            "#fff3d0", size, .8)


def moon(radius=62):
    dot(0, 0, radius * 1.4, "#fff3d0", .12)
    dot(0, 0, radius, "#fff0c8")
    dot(-radius * .3, -radius * .23, radius * .2, "#f2dca4")
    dot(radius * .32, radius * .26, radius * .13, "#f2dca4")


def hills(y, colour, swing, down, seed):
    chance = random.Random(seed)
    x, d = -10, f"M-10,{y}"
    while x < WIDE:
        to = x + chance.randint(90, 170)
        d += f" Q{(x + to) // 2},{y - chance.randint(swing // 2, swing * 2)} {to},{y - chance.randint(0, swing // 2)}"
        x = to
    path(f"{d} V{down} H-10 Z", colour, None)


def wall():
    """Goes on where it ends: a second one fits beside it."""
    rect(-10, 26, WIDE + 20, 100, 0, "#5b5f8f")
    for i in range(20):
        rect(i * 61 + 11, 2, 38, 30, 4, "#6d72a6")
    joints = [(i * 61 + row * 30 - 12, 48 + row * 26) for row in range(2) for i in range(21)]
    stroke(" ".join(f"M{x},{y} H{x + 38}" for x, y in joints), "#4a4e7c")


def court():
    """The flagstones behind the wall, larger towards the viewer; they go on beside it, too."""
    rect(0, 0, WIDE, 930, 0, GROUND, None)
    chance = random.Random(5)
    rows = (0, 24, 54, 92, 140, 200, 272, 356, 452, 560, 680, 804, 930)
    for row, (top, bottom) in enumerate(zip(rows, rows[1:])):
        stones = (20, 16, 13, 10, 8, 8, 7, 7, 6, 6, 5, 5)[row]
        width = WIDE / stones
        for i in range(stones):
            shade = chance.choice(("#41527b", "#45577f", "#4a5c86", "#3e4e76"))
            x = (i + row % 2 / 2) * width
            for start in (x, x - WIDE) if x + width > WIDE else (x,):
                rect(start + 3, top + 3, width - 6, bottom - top - 6, 7, shade, None, 0, max(1 - row * .17, .35))
    rect(0, 0, WIDE, 9, 0, "#2c3757", None)


def veil():
    """Takes the view's colour: hides where a picture ends."""
    rect(0, 0, 16, 64, 0, gradient("veil", (0, WHITE, 1), (100, WHITE, 0)), None)


def lantern_glow():
    dot(0, 0, 46, GOLD, .16)
    dot(0, 0, 32, GOLD, .2)


def lantern_on_line():
    stroke("M0,-66 V-32", line=3)
    at(0, 0, blocks.lantern, scale=.62)


def hung_lantern():
    lantern_glow()
    lantern_on_line()


def eaves(y, half, high, ridge):
    """A tiled roof whose corners turn up; its eaves end at the height y, its ridge is as long as given."""
    path(f"M{-half},{y - 16} C{-half + 26},{y - 10} {-ridge - 14},{y - high * .45} {-ridge},{y - high} H{ridge} "
         f"C{ridge + 14},{y - high * .45} {half - 26},{y - 10} {half},{y - 16} C{half - 26},{y + 8} {half - 60},{y} "
         f"{half - 80},{y} H{80 - half} C{60 - half},{y} {26 - half},{y + 8} {-half},{y - 16} Z", CINNABAR)
    ribs = [(i / 4 * ridge * .9, i / 4 * (half - 70)) for i in range(-4, 5)]
    stroke(" ".join(f"M{top:.0f},{y - high + 8} Q{top * 1.1:.0f},{y - high * .4:.0f} {low:.0f},{y - 9}"
                    for top, low in ribs), WINE, 4)
    rect(-ridge - 8, y - high - 9, ridge * 2 + 16, 16, 8, GOLD)


def lattice(x, y, width, height):
    rect(x, y, width, height, 5, GOLD)
    stroke(f"M{x + width / 2},{y} V{y + height} M{x},{y + height / 2} H{x + width}", AMBER, 3)


def gatehouse():
    rect(-150, -200, 300, 200, 6, "#5b5f8f")
    stroke("M-138,-150 H-96 M-120,-120 H-80 M84,-160 H128 M96,-124 H138", "#4a4e7c")
    path("M-48,0 V-96 C-48,-152 48,-152 48,-96 V0 Z", AMBER)
    path("M-30,0 V-94 C-30,-128 30,-128 30,-94 V0 Z", GOLD, None)
    for x in (-116, 78):
        lattice(x, -176, 38, 44)
    rect(-112, -288, 224, 70, 4, "#7a4450")
    for x in (-96, -43, 10, 63):
        lattice(x, -268, 34, 38)
    eaves(-196, 196, 36, 118)
    eaves(-276, 164, 72, 72)
    for x in (-150, 150):
        stroke(f"M{x},-196 V-182", line=3)
        at(x, -166, blocks.lantern, scale=.36)


# ---- landmarks of the six districts; they stand on y = 0, about 260 wide ----
def house(x, width, height, roof=ROOF):
    rect(x, -height, width, height, 2, HOUSE, NIGHT)
    path(f"M{x - 20},{-height - 6} Q{x + 4},{-height - 6} {x + 16},{-height - 36} H{x + width - 16} "
         f"Q{x + width - 4},{-height - 6} {x + width + 20},{-height - 6} L{x + width + 8},{-height + 5} H{x - 8} Z",
         roof, NIGHT)
    stroke(f"M{x + 12},{-height - 37} H{x + width - 12}", "#b58a5a", 6)
    for window in range(0, width - 50, 34):
        rect(x + width / 2 - 9 - (width - 50) // 34 * 17 + window, -height + 16, 18, 20, 4, LIT, NIGHT, 3)


def street():
    house(-130, 76, 70)
    house(46, 84, 64, "#5a4a86")
    house(-50, 88, 100)


def pagoda():
    house(-128, 60, 54, "#5a4a86")
    house(70, 62, 62)
    for half, y in ((32, -108), (46, -54), (60, 0)):
        rect(12 - half, y - 44, 2 * half - 24, 44, 2, HOUSE, NIGHT)
        rect(-8, y - 27, 16, 20, 4, LIT, NIGHT, 3)
        path(f"M{-half - 10},{y - 40} Q{10 - half},{y - 42} {20 - half},{y - 62} H{half - 20} Q{half - 10},{y - 42} "
             f"{half + 10},{y - 40} L{half - 2},{y - 30} H{2 - half} Z", ROOF, NIGHT)
    stroke("M0,-172 V-188", "#b58a5a", 6)


def tea_house():
    house(-126, 58, 60)
    house(-34, 88, 126, "#5a4a86")
    house(-62, 144, 52)
    for x in (-76, 96):
        at(x, -34, blocks.lantern, scale=.3)


def quay():
    things.rod("M-80,0 V-110", "#4a3f52", 8)
    path("M-80,-150 C-150,-160 -160,-80 -140,-40 C-130,-70 -120,-60 -112,-36 C-104,-66 -92,-66 -84,-40 C-76,-68 "
         "-64,-66 -54,-38 C-44,-66 -34,-70 -24,-42 C-6,-90 -16,-156 -80,-150 Z", "#3f7a6c", NIGHT)
    path("M10,-30 H136 C130,-4 112,0 100,0 H44 C28,0 14,-8 10,-30 Z", "#8a5a4a", NIGHT)
    path("M40,-32 C40,-68 106,-68 106,-32 Z", ROOF, NIGHT)
    rect(64, -50, 18, 17, 4, LIT, NIGHT, 3)


def paper_lane():
    for x in (-124, 0, 124):
        things.rod(f"M{x},0 V-108", "#5a4a52", 6)
    stroke("M-124,-100 C-80,-88 -40,-88 0,-100 C40,-88 80,-88 124,-100", MIST, 4)
    for x, high in ((-104, 60), (-52, 70), (20, 66), (72, 56)):
        rect(x, -92, 36, high, 3, "#d9d3e6", NIGHT)


def bridge():
    path("M-140,0 C-100,-60 -50,-90 0,-90 C50,-90 100,-60 140,0 H84 C70,-50 -70,-50 -84,0 Z", "#6a6fa3", NIGHT)
    stroke("M-112,-52 C-70,-104 70,-104 112,-52 M-60,-112 V-84 M0,-120 V-92 M60,-112 V-84", "#8a8fc4", 6)
    stroke("M-150,-16 H-40 M10,-8 H150 M-90,-30 H30", "#c9cfee", 12, .35)


def stage():
    rect(-110, -24, 220, 24, 2, "#7a5560", NIGHT)
    rect(-92, -108, 184, 84, 2, "#3b2f55", NIGHT)
    path("M-92,-108 H-40 C-44,-70 -64,-40 -92,-28 Z M92,-108 H40 C44,-70 64,-40 92,-28 Z", CINNABAR, NIGHT)
    path("M-132,-106 C-90,-118 -60,-140 -40,-160 H40 C60,-140 90,-118 132,-106 Z", ROOF, NIGHT)
    for x in (-70, 70):
        at(x, -86, blocks.lantern, GOLD, AMBER, scale=.4)


def night_wall():
    rect(-140, -70, 280, 70, 2, "#5b5f8f", NIGHT)
    for x in range(-140, 130, 56):
        rect(x, -92, 32, 26, 3, "#6d72a6", NIGHT)
    rect(-42, -150, 84, 150, 2, "#666ba0", NIGHT)
    path("M-64,-148 L0,-196 L64,-148 Z", ROOF, NIGHT)
    rect(-13, -124, 26, 30, 6, LIT, NIGHT, 3)


# Each with what stands in its streets, its landmark last, and the colour of its horizon.
DISTRICTS = [((street, tea_house, pagoda), "#8a6aa8"), ((tea_house, street, paper_lane), "#a5778f"),
             ((street, tea_house, quay), "#5f8fae"), ((pagoda, street, bridge), "#7f8bb8"),
             ((tea_house, street, stage), "#a8606f"), ((street, pagoda, night_wall), "#6a63b0")]
# What each chapter's small picture shows, after its name.
SIGHTS = [pagoda, street, bridge, tea_house, night_wall, paper_lane, paper_lane, quay, tea_house, pagoda,
          quay, quay, bridge, street, pagoda, bridge, street, bridge, night_wall, bridge,
          stage, tea_house, street, stage, stage, night_wall, tea_house, pagoda, night_wall, street]
HOURS = [("#2a2f66", "#4f5596"), ("#232858", "#464c8b"), ("#1c214b", "#3d437e"), ("#161a3e", "#343a72"),
         ("#101431", "#2b3166")]


def chapter_map(chapter, with_landmark=True):
    """The district of the chapter; the sky darkens and the moon wanders from hour to hour. Without its landmark and moon
    it goes on, mirrored, on both sides of the first."""
    district, hour = divmod(chapter - 1, 5)
    landmarks, horizon = DISTRICTS[district]
    sky(560, *HOURS[hour], horizon)
    stars(380, chapter)
    if with_landmark:
        at(520 + hour * 45, (320 if district == 5 else 310) - (0, 3, 5, 3, 0)[hour], moon, 78 if district == 5 else 66)
    else:
        landmarks = landmarks[:-1]
    hills(470, FAR, 46, 520, district)
    for i, (x, scale) in enumerate(((90, .66), (340, .8), (610, .85), (880, .8), (1130, .66))):
        at(x, 500, landmarks[i % len(landmarks)], scale=scale, mirror=i > 2)
    hills(505, NEAR, 14, 560, district + 10)


def launch():
    sky(1624)
    stars(1000, 7)
    for y, colour, swing, seed in ((900, FAR, 90, 1), (1000, NEAR, 80, 2), (1120, "#1e2450", 60, 3)):
        hills(y, colour, swing, y + 180, seed)
    rect(0, 1270, WIDE, 354, 0, NIGHT, None)


def tower_sky(with_moon=True):
    sky(1624, "#12163a", "#3d3f86", "#c27a8a")
    stars(1100, 12)
    if with_moon:
        at(610, 330, moon, 130)
    hills(1250, FAR, 60, 1624, 4)
    hills(1400, NEAR, 50, 1624, 5)


def tuft(dark):
    shade = ("#3f7a6c", "#2d5a55")[dark]
    path("M-36,14 C-36,-6 -26,-8 -22,2 C-18,-18 -6,-18 -4,0 C2,-22 16,-18 14,2 C22,-12 36,-6 36,14 Z", shade)


def sheet():
    wide = lambda name, height, shape, *args: sprite("Scenery", name, (WIDE, height), shape, *args, centre=(0, 0),
                                                     bleed=True)
    wide("launch_background", 1624, launch)
    wide("wall", 128, wall)
    wide("court", 930, court)
    wide("stars", 340, stars, 330, 31)
    sprite("Scenery", "veil", (16, 64), veil, centre=(0, 0))
    wide("TowerBg", 1624, tower_sky)
    sprite("Scenery", "ground", 16, lambda: rect(-8, -8, 16, 16, 0, GROUND, None))
    cut_out("Scenery", "moon", moon)
    cut_out("Scenery", "hung_lantern", hung_lantern)
    cut_out("Scenery", "gatehouse", gatehouse)
    for chapter in range(1, 31):
        wide(f"ChapterMap_{chapter}", 560, chapter_map, chapter)
        wide(f"ChapterSide_{chapter}", 560, chapter_map, chapter, False)
        district, hour = divmod(chapter - 1, 5)
        sprite("TransmitTrial", f"transmit_{chapter}", 120, small_picture, SIGHTS[chapter - 1], HOURS[hour][1],
               DISTRICTS[district][1], hour)
    sprite("TransmitTrial", "trial_icon_TrialMap", (360, 200), trial_map)
    for name, dark in (("grass_1_b_1", False), ("grass_1_d_1", True)):
        icon("MergeSceneTerrain", name, 84, tuft, dark)


def small_picture(landmark, colour, horizon, hour):
    circle(0, 0, 57, colour)
    path("M-55,8 C-30,0 30,0 55,8 C50,38 28,55 0,55 C-28,55 -50,38 -55,8 Z", horizon, None, 0, .6)
    at(-24 + hour * 12, -28, lambda: dot(0, 0, 9, "#fff0c8"))
    at(0, 32, landmark, scale=.3)


def trial_map():
    rect(-178, -98, 356, 196, 26, "#3d3f86")
    for x in (-96, 96):
        at(x, 70, night_wall, scale=.55)
    at(0, 74, gatehouse, scale=.45)
