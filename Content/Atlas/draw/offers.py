"""Recruitment, talents, shops, passes and rewards: stages, stalls, wheels and the cards that lie on them."""
import blocks
import cards
import goods
import scenery
import things
from pencils import *

DARK_WOOD = "#7d4a20"
PASS_COLOURS = [("#63b98c", "free"), (IRIS, "paid"), ("#f2a13a", "gold")]


# ---- the theatre of heroes: a back with its floor, and what hangs in front of the cards ----
def theatre_back(width=722, height=808):
    rect(2, 2, width - 4, height - 4, 26, "#3a1f3f")
    for x in (176, 546):
        path(f"M{x - 40},2 L{x - 170},{height - 66} H{x + 170} L{x + 40},2 Z", "#7a4a6a", None, 0, .5)
    rect(2, height - 68, width - 4, 66, 18, WOOD)
    stroke(" ".join(f"M{x},{height - 64} V{height - 6}" for x in range(96, width, 104)), DARK_WOOD, 3)


def curtain(height=788):
    path(f"M2,0 H60 C56,{height * .4:g} 42,{height * .55:g} 26,{height * .62:g} C36,{height * .75:g} 38,{height * .9:g} "
         f"40,{height - 22} H2 Z", CINNABAR)
    stroke(f"M22,40 C24,{height * .4:g} 18,{height * .5:g} 14,{height * .58:g} M20,{height * .7:g} V{height - 50}", WINE, 5)
    rect(2, round(height * .6), 38, 22, 8, GOLD)


def valance():
    for i in range(8):
        x = 12 + i * 90.25
        path(f"M{x},26 H{x + 90.25} V74 C{x + 80},108 {x + 10},108 {x},74 Z", CINNABAR if i % 2 else "#e2574a")
        circle(x + 45, 106, 8, GOLD, line=3)
    rect(2, 2, 742, 40, 16, "#8a3a34")
    stroke("M18,12 H728", GOLD, 5)


# ---- the town as a watermark, for a sheet of paper that has room to spare ----
def paper_town(tint="#f4e6c9"):
    circle(520, 62, 40, tint, None)
    for x, half, high in ((64, 62, 60), (176, 74, 96), (300, 58, 52), (412, 88, 78), (548, 66, 104), (640, 54, 56)):
        rect(x - half * .74, 250 - high, half * 1.48, high, 0, tint, None)
        path(f"M{x - half},{250 - high} Q{x - half * .6:g},{240 - high} {x - half * .46:g},{212 - high} H{x + half * .46:g} "
             f"Q{x + half * .6:g},{240 - high} {x + half},{250 - high} Z", tint, None)
        for window in (-.4, 0, .4):
            rect(x + half * window - 9, 268 - high, 18, 20, 4, PAPER, None)
    stroke("M-4,86 Q120,132 236,92 Q330,134 444,84", tint, 5)
    for x, y in ((60, 108), (128, 113), (292, 112), (362, 110)):
        ellipse(x, y + 18, 17, 14, tint, None)


# ---- talents ----
def talent_sky(width=682, height=1160, radius=24):
    """A piece of the night with round corners, to lie on the board."""
    with moved(-269, -450):
        scenery.tower_sky(with_moon=False)
    for x, y, across, down in ((0, 0, 1, 1), (width, 0, -1, 1), (0, height, 1, -1), (width, height, -1, -1)):
        path(f"M{x - across},{y - down} H{x + across * radius} C{x + across * 11},{y} {x},{y + down * 11} {x},{y + down * radius} Z",
             BOARD, BOARD, 1)


def rope(down):
    """White, the view gives the colour; pieces join without a seam."""
    width, height = (16, 40) if down else (40, 16)
    rect(0, 0, width, height, 0, INK, None)
    rect(*((3, 0, 10, 40) if down else (0, 3, 40, 10)), 0, WHITE, None)


def great_lantern():
    """The disc below a great talent, with its glow."""
    for part in (1, .82):
        dot(0, 0, 98 * part, GOLD, .15)
    circle(0, 0, 68, GOLD)


def tip_down():
    """Leads from a sheet of paper down to what it speaks of; covers the sheet's rim."""
    path("M2,1 L32,36 L62,1 Z", PAPER, None)


# ---- training rooms: a floor, a wall, and what gave the room its name ----
def room(wall, floor, view, width=658, height=268):
    rect(2, 2, width - 4, height - 4, 26, wall)
    view()
    path(f"M4,{height - 62} H{width - 4} V{height - 28} C{width - 4},{height - 12} {width - 12},{height - 4} {width - 28},{height - 4} "
         f"H28 C12,{height - 4} 4,{height - 12} 4,{height - 28} Z", floor, None)
    stroke(f"M4,{height - 62} H{width - 4}")
    stroke(" ".join(f"M{x},{height - 56} L{x - 14},{height - 8}" for x in range(60, width - 20, 92)), INK, 3, .25)


def rain_window():
    rect(404, 28, 226, 150, 14, "#2b3a63")
    stroke(" ".join(f"M{x},{y} l-9,26" for x, y in ((436, 44), (478, 70), (520, 40), (562, 82), (604, 50), (446, 108), (494, 128),
                                                     (540, 118), (586, 132))), "#9fc4ec", 4)
    stroke("M517,30 V176 M406,104 H628", WOOD, 9)
    path("M386,30 L408,6 H626 L648,30 Z", "#8c4152")


def moon_terrace():
    at(520, 90, scenery.moon, 58)
    stroke(" ".join(f"M{x},{y} H{x + .1}" for x, y in ((402, 40), (420, 118), (612, 34), (632, 110), (450, 76))), "#fff3d0", 5)
    stroke(" ".join(f"M{x},166 V204" for x in range(392, 650, 42)), WOOD, 9)
    rect(378, 152, 276, 16, 6, WOOD, line=3)


def lantern_shelves():
    for y in (92, 182):
        for i, x in enumerate((420, 486, 552, 618)):
            if (i + y) % 3:
                dot(x, y - 32, 34, GOLD, .2)
            at(x, y - 30, blocks.lantern, scale=.78)
        rect(386, y, 266, 12, 4, WOOD, line=3)


def watch_gate():
    rect(432, 40, 170, 168, 10, "#5b5f8f")
    path("M398,46 L517,4 L636,46 Z", CINNABAR)
    path("M474,206 V132 C474,86 560,86 560,132 V206 Z", "#2b2f58")
    for x in (414, 610):
        at(x, 118, scenery.hung_lantern, scale=.8)


def training_dummy():
    """A man of straw, to practise on."""
    stroke("M0,-20 V58", BARK, 14)
    stroke("M0,-20 V58", WOOD, 6)
    ellipse(0, 60, 34, 9, WOOD)
    stroke("M-50,-36 H50", INK, 20)
    stroke("M-50,-36 H50", "#d9b56a", 12)
    rect(-26, -54, 52, 66, 20, "#e6c67c")
    circle(0, -76, 24, "#e6c67c")
    stroke("M-9,-82 l7,7 m0,-7 l-7,7 M3,-82 l7,7 m0,-7 l-7,7 M-7,-66 H8", INK, 3)
    circle(0, -22, 15, PAPER, line=3)
    dot(0, -22, 6, CINNABAR)


ROOMS = (("#4b6a94", "#7f9cc0", rain_window), ("#343c7c", "#6a72ad", moon_terrace), ("#7a4a5c", "#b5743d", lantern_shelves),
         ("#3f4a86", "#7a7fb0", watch_gate))


# ---- shops ----
def awning(face):
    """The stripes of a market stall, wide enough for a tablet."""
    for i in range(-4, 15):
        x = i * 75
        path(f"M{x},14 H{x + 75} V104 C{x + 72},150 {x + 3},150 {x},104 Z", PAPER if i % 2 else face)
    rect(-250, 16, 1240, 16, 0, INK, None, 0, .18)
    rect(-250, 2, 1240, 26, 0, WOOD)


def stamp():
    """Sold out: as with a seal. The view tilts it."""
    rect(3, 3, 74, 62, 16, PAPER, CINNABAR, 6)


def band():
    """With cut ends."""
    path("M2,2 H94 L82,24 L94,46 H2 L14,24 Z", CINNABAR, line=3)


def month_card(width=612, height=342):
    rect(2, 12, width - 4, height - 14, 34, "#6d44a0")
    rect(2, 2, width - 4, height - 14, 34, IRIS)
    rect(16, 16, width - 32, height - 42, 24, None, "#d3b4f5", 3)


def price_tag():
    """New, or how often: on a card's corner."""
    rect(2, 2, 56, 44, 16, CINNABAR)


def today(turned=False):
    """Gems for what was spent today; or, over a longer time, a whole heap beside the calendar."""
    at(-14, -8, cards.calendar, scale=.9)
    at(14, 14, goods.gem_heap, 5 if turned else 1, scale=.8 if turned else 1)


def hero_seat():
    """Room for one more hero."""
    at(0, 4, things.mat)
    at(0, -14, things.up_sign)


# ---- passes and days ----
def pass_head(colour):
    """Over a column of a pass; the column's prices have its colour. Flat, since it is no button."""
    rect(2, 2, 76, 72, 22, colour)


def pass_rope(colour):
    rect(0, 0, 20, 24, 0, INK, None)
    rect(3, 0, 14, 24, 0, colour, None)


def handbook_goal(face, rim):
    rect(2, 2, 92, 92, 18, face, rim)


def tip(colour=LANTERN):
    """Points from what is chosen to what belongs to it."""
    path("M3,3 L21,20 L3,37 Z", colour, colour)


def steamer():
    """A stack of bamboo steamers with buns."""
    for x in (-52, 0, 52):
        path(f"M{x - 34},-22 C{x - 36},-70 {x + 36},-70 {x + 34},-22 Z", PAPER)
        stroke(f"M{x - 10},-50 Q{x},-42 {x},-34 M{x + 10},-50 Q{x},-42 {x},-34", STRAW)
    for top in (-26, 28):
        rect(-96, top, 192, 54, 14, "#d9a860")
        stroke(f"M-92,{top + 18} H92 M-92,{top + 36} H92", WOOD)
        rect(-14, top + 8, 28, 38, 6, WOOD)


def steam():
    stroke(" ".join(f"M{x},0 C{x - 14},-14 {x + 14},-26 {x},-42" for x in (-40, 0, 40)), WHITE, 7, .85)


def supper(colour, evening, width=306, height=542):
    rect(2, 2, width - 4, height - 4, 30, colour)
    if evening:
        at(228, 78, scenery.moon, 40)
        stroke(" ".join(f"M{x},{y} H{x + .1}" for x, y in ((52, 58), (98, 118), (152, 48), (272, 158), (42, 188))), "#fff3d0", 6)
    else:
        with moved(216, 90):
            circle(0, 0, 40, GOLD)
            for (x, y), (a, b) in zip(round_points(8, 58), round_points(8, 70)):
                stroke(f"M{number(x)},{number(y)} L{number(a)},{number(b)}", GOLD, 8)


def night_watch(width=632, height=284):
    """The wall at night, where somebody kept watch."""
    rect(2, 2, width - 4, height - 4, 28, DUSK)
    at(534, 82, scenery.moon, 44)
    stroke(" ".join(f"M{x},{y} H{x + .1}" for x, y in ((50, 42), (190, 30), (360, 50), (440, 150), (30, 140), (270, 90))), "#fff3d0", 6)
    rect(4, height - 52, width - 8, 48, 22, "#5b5f8f", None)


def gift_path():
    """Turns back after the fourth gift."""
    stroke("M8,8 H508 C578,8 578,186 508,186 H8", STRAW, 16)


# ---- the wheel; (0, 0) is its middle ----
def wheel(radius=336):
    circle(0, 12, radius + 22, WINE)
    circle(0, 0, radius + 22, CINNABAR)
    for i in range(8):
        at(0, 0, sector, "#fff9ec" if i % 2 else "#ffd9a0", i * 45, radius)


def sector(colour=GOLD, start=0, radius=336):
    """An eighth, clockwise from the top."""
    points = [((radius - 4) * math.sin(math.radians(angle)), -(radius - 4) * math.cos(math.radians(angle))) for angle in (start, start + 45)]
    (x, y), (a, b) = points
    path(f"M0,0 L{number(x)},{number(y)} A{radius - 4},{radius - 4} 0 0 1 {number(a)},{number(b)} Z", colour)


def bulbs(radius=336):
    """Turned by 15 degrees, they have changed places."""
    for i, (x, y) in enumerate(round_points(24, radius + 10)):
        circle(x, y, 8, "#fff3c4" if i % 2 else GOLD, line=2)


def wheel_hand():
    polygon([(-40, -58), (0, -172), (40, -58)], CINNABAR)
    stroke("M-12,-96 L0,-134", "#ffb9a0", 7)


def wheel_hub():
    circle(0, 0, 84, CINNABAR)
    circle(0, 0, 64, PAPER)
    at(0, 0, blocks.lantern)


def sheet():
    flat = lambda atlas, name, size, shape, *args, border=None, bleed=False: sprite(
        atlas, name, size, shape, *args, centre=(0, 0), border=border, bleed=bleed)
    flat("HeroRecruitment", "theatre_back", (722, 808), theatre_back)
    flat("HeroRecruitment", "theatre_left", (64, 788), curtain, bleed=True)
    sprite("HeroRecruitment", "theatre_right", (64, 788), lambda: at(0, 0, curtain, mirror=True), centre=(64, 0), bleed=True)
    flat("HeroRecruitment", "theatre_valance", (746, 118), valance)
    flat("HeroRecruitment", "tag_new", (60, 48), price_tag, border=(20, 20, 20, 20))
    flat("Gift", "talent_sky", (682, 1160), talent_sky, bleed=True)
    flat("Gift", "talent_rope_across", (40, 16), rope, False, border=(4, 3, 4, 3))
    flat("Gift", "talent_rope_down", (16, 40), rope, True, border=(3, 4, 3, 4))
    sprite("Gift", "talent_next", 136, lambda: circle(0, 0, 64, None, LANTERN, 7))
    sprite("Gift", "talent_great", 200, great_lantern)
    flat("Gift", "talent_tip", (64, 40), tip_down)
    for number, look in enumerate(ROOMS, 1):
        flat("Gift", f"training_room_{number}", (658, 268), room, *look, bleed=True)
    cut_out("Gift", "training_dummy", training_dummy)
    for name, colour in (("fair", CINNABAR), ("score", IRIS)):
        sprite("PayMall", f"awning_{name}", (1220, 142), awning, colour, centre=(235, 0), bleed=True)
    flat("Common", "paper_town", (690, 250), paper_town, bleed=True)
    flat("PayMall", "stamp", (80, 68), stamp, border=(22, 22, 22, 22))
    flat("PayMall", "band", (96, 48), band, border=(20, 2, 20, 2))
    flat("PayMall", "month_card", (612, 342), month_card, border=(60, 64, 60, 60))
    for name, more in (("taday", False), ("recharge", True)):
        icon("RecommendGift", f"RecommendGift_Icon_{name}", 84, today, more)
    flat("RecommendGift", "tip_right", (24, 40), tip)
    icon("Supplies", "supplies_601", 48, hero_seat)
    with fine_outlines():
        for kind in (1, 5):
            cut_out("RecommendGift", f"gift_{kind}", goods.GIFTS[kind - 1], scale=4.5)
    for colour, name in PASS_COLOURS:
        flat("Activity", f"pass_head_{name}", (80, 76), pass_head, colour, border=(27, 27, 27, 27))
    for name, colour in (("on", GOLD), ("off", STRAW)):
        flat("Activity", f"pass_rope_{name}", (20, 24), pass_rope, colour)
    flat("Common", "halo_rim", 76, rect, 4, 4, 68, 68, 30, None, WHITE, 8, border=(36, 36, 36, 36))
    for name, colours in (("activated", ("#4a5390", GOLD)), ("nonactivated", (WELL, INK))):
        flat("TransmitTrial", f"handbook_{name}", 96, handbook_goal, *colours, border=(22, 22, 22, 22))
    cut_out("Activity", "supper_box", steamer)
    cut_out("Activity", "supper_steam", steam)
    flat("Activity", "supper_noon", (306, 542), supper, "#8fc7f2", False)
    flat("Activity", "supper_night", (306, 542), supper, DUSK, True)
    flat("Activity", "night_watch", (632, 284), night_watch)
    cut_out("Activity", "gift_path", gift_path)
    for name, shape in (("wheel", wheel), ("sector", sector), ("bulbs", bulbs), ("arrow", wheel_hand), ("hub", wheel_hub)):
        cut_out("Activity", f"lottery_{name}", shape)
    sprite("HeroRecruitment", "stage", (444, 84), lambda: ellipse(0, 0, 220, 40, SAND))
