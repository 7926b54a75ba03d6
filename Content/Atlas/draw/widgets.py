"""Figures of the interface that move by themselves: the chest, its pips, the switch, banners, clouds, hands, blasts."""
import blocks
import effects
import goods
import interface
import scenery
from motion import Animation, Part, figure, sway
from pencils import *

ATLAS = "Widgets"
CLOUDS, FOLD, MOONLIT = ("#4c5799", "#5662a6"), "#3f4986", "#7c88c8"  # of the night: white ones would dazzle


def still(value):
    return [(0, value)]


def widget(name, parts, **animations):
    figure(f"{name}_SkeletonData", parts, animations, atlas=ATLAS)


# ---- the chest bar ----
def chest_box():
    rect(-34, -8, 68, 38, 8, WOOD)
    stroke("M-20,-4 V28 M20,-4 V28", "#7d4a20", 5)


def chest_lid():
    path("M-36,-6 C-36,-38 36,-38 36,-6 Z", "#c9813f")
    stroke("M-20,-24 V-8 M20,-24 V-8", "#7d4a20", 5)
    rect(-9, -16, 18, 20, 5, GOLD, line=3.5)


def chest():
    """Stands with its foot at (0, 0); with something inside it jumps and opens its lid a little, until it flies open."""
    parts = [Part("box", "chest_box", chest_box, (0, 0), place=(0, -32)),
             Part("lid", "chest_lid", chest_lid, (-34, -38), "box", 1, place=(0, -32))]
    jump = Animation(1, box_y=[(0, 0), (.12, 0), (.3, 20), (.46, 0), (1, 0)],
                     box_scaleY=[(0, 1), (.12, .84), (.24, 1.1), (.46, .9), (.56, 1), (1, 1)],
                     box_angle=[(0, 0), (.2, -6), (.34, 6), (.46, 0), (1, 0)],
                     lid_angle=[(0, 0), (.14, 0), (.3, 16), (.46, 0), (1, 0)],
                     lid_y=[(0, 0), (.3, 5), (.46, 0), (1, 0)])
    burst = Animation(.4, False, box_scaleY=[(0, 1), (.05, .76), (.12, 1.2), (.22, .95), (.3, 1)],
                      lid_angle=[(0, 0), (.05, 0), (.12, 100), (.28, 92), (.4, 0)],
                      lid_y=[(0, 0), (.05, 0), (.12, 14), (.28, 8), (.4, 0)])
    widget("ChestBox", parts, box=Animation(2, box_scaleY=sway(2, 1, 1.02)), box_jump=jump, box_open=burst)


def pip():
    parts = [Part("pip", "pip_light", interface.pip, (0, 0), args=(True,)),
             Part("ring", "pip_ring", lambda: circle(0, 0, 20, None, "#fff3c4", 5), (0, 0), order=1)]
    widget("ChestPip", parts, light=Animation(.4, False, pip_scale=[(0, .5), (.16, 1.25), (.4, 1)],
                                              ring_scale=[(0, .5), (.4, 1.7)], ring_alpha=[(0, 1), (.4, 0)]))


def hung_lantern():
    """The glow only shifts along: turning or scaling it costs a machine without a graphics card too much."""
    parts = [Part("glow", "lantern_glow", scenery.lantern_glow, (0, 0)),
             Part("lantern", "lantern_hung", scenery.lantern_on_line, (0, -66), order=1)]
    swing = lambda seconds, start: Animation(seconds, lantern_angle=sway(seconds, -5, 5, start),
                                             glow_x=sway(seconds, -5.7, 5.7, start))
    widget("HungLantern", parts, idle=swing(4.2, 0), idle_late=swing(3.6, .5))


def disc(face):
    circle(0, 0, 34, face)


def switch():
    parts = [Part("off", "switch_off", disc, (0, 0), args=(SLATE,)),
             Part("on", "switch_on", disc, (0, 0), order=1, args=(JADE,)),
             Part("arrows", "switch_arrows", interface.refresh, (0, 0), order=2)]
    widget("AutoMerge", parts, ON=Animation(2, arrows_angle=[(0, 0), (1, -180), (2, -360)], on_scale=sway(2, 1, 1.05)),
           OFF=Animation(1, on_alpha=still(0), arrows_alpha=still(.6)))


# ---- blasts on the board ----
def flash():
    polygon(round_points(8, 44, 20), "#fff3c4", None)


def line_blast():
    """Runs along a row; for a column the widget is turned."""
    parts = [Part("right", "beam", effects.beam, (0, 0), place=(60, 0)),
             Part("left", "beam", effects.beam, (0, 0), place=(-60, 0)),
             Part("flash", "flash", flash, (0, 0), order=1)]
    tracks = dict(flash_scale=[(0, .4), (.1, 1.3), (.45, .6)], flash_angle=[(0, 0), (.45, 40)])
    for side in ("left", "right"):
        tracks |= {f"{side}_scaleX": [(0, .1), (.2, 6), (.45, 6.4)], f"{side}_scaleY": [(0, 1.6), (.2, 1.6), (.45, .2)]}
    fade = {f"{part.name}_alpha": [(0, 1), (.2, 1), (.45, 0)] for part in parts}
    widget("LineBlast", parts, hengxiao=Animation(.45, False, **tracks, **fade))


def bomb_blast():
    parts = [Part("ring", "blast_ring", lambda: circle(0, 0, 60, None, "#fff3c4", 9), (0, 0)),
             Part("fire", "blast_fire", lambda: polygon(round_points(9, 70, 40), LANTERN), (0, 0), order=1),
             Part("heart", "blast_heart", lambda: polygon(round_points(9, 42, 24), GOLD, None), (0, 0), order=2)]
    tracks = dict(ring_scale=[(0, .3), (.5, 2)], ring_alpha=[(0, 1), (.2, .9), (.5, 0)],
                  fire_scale=[(0, .2), (.14, 1.4), (.5, 1.1)], fire_angle=[(0, 0), (.5, 30)],
                  heart_scale=[(0, .2), (.18, 1.4), (.5, 1.1)], heart_angle=[(0, 0), (.5, -30)],
                  fire_alpha=[(0, 1), (.24, 1), (.5, 0)], heart_alpha=[(0, 1), (.24, 1), (.5, 0)])
    for index, (x, y) in enumerate(round_points(4, 85, turn=45)):
        puff = f"puff{index}"
        parts.append(Part(puff, "blast_puff", effects.puff, (0, 0), order=3))
        tracks |= {f"{puff}_x": [(0, 0), (.5, x)], f"{puff}_y": [(0, 0), (.5, y)],
                   f"{puff}_alpha": [(0, 0), (.12, 1), (.5, 0)]}
    widget("BombBlast", parts, baozha=Animation(.5, False, **tracks))


# ---- banners ----
def title_ribbon(face, edge):
    for mirror in (False, True):
        with moved(0, 0, 1, mirror):
            path("M150,-18 H214 L194,10 L214,38 H150 Z", edge)
    rect(-176, -40, 352, 74, 37, face)
    stroke("M-130,-28 H130", WHITE, 5, .35)


def rays():
    for (x, y), (a, b) in zip(round_points(10, 170, turn=-96), round_points(10, 170, turn=-84)):
        path(f"M0,0 L{number(x)},{number(y)} L{number(a)},{number(b)} Z", GOLD, None, 0, .35)


def title(name, animation, face, edge, sign):
    """A ribbon that springs open, with a sign at both ends and one above; its words are a label of the screen."""
    signs = {"left": (-176, 0, "ribbon", 3), "right": (176, 0, "ribbon", 3), "top": (0, -62, "", 1)}
    parts = [Part("rays", "title_rays", rays, (0, 0)),
             Part("ribbon", name, title_ribbon, (0, 0), order=2, args=(face, edge)),
             *(Part(side, f"{name}_sign", sign, (x, y), parent, order, place=(x, y))
               for side, (x, y, parent, order) in signs.items())]
    grow = Animation(.55, False, ribbon_scale=[(0, .2), (.22, 1.12), (.34, .96), (.45, 1)],
                     top_scale=[(0, 0), (.2, 0), (.4, 1.3), (.55, 1)], rays_alpha=[(0, 0), (.3, 0), (.55, 1)])
    idle = Animation(4, rays_angle=[(0, 0), (4, 36)], top_y=sway(4, 0, 5), left_angle=sway(4, -10, 10),
                     right_angle=sway(4, 10, -10))
    widget(name, parts, **{f"{animation}_grow": grow, f"{animation}_idle": idle})


def versus():
    """Two banners slide in from the sides, as long as half a tablet is wide; blades clash in the middle."""
    banners = {"left": (-200, LANTERN, "M-690,-52 H170 L230,52 H-690 Z"),
               "right": (200, "#5f6fd0", "M690,52 H-170 L-230,-52 H690 Z")}
    parts = [*(Part(side, f"versus_{side}", path, (x, 0), args=(line, colour), place=(x, 0))
               for side, (x, colour, line) in banners.items()),
             Part("flash", "flash", flash, (0, 0), order=1),
             Part("swords", "versus_swords", lambda: at(0, 0, goods.swords, scale=3), (0, 0), order=2)]
    slide = lambda far: [(0, far), (.22, 0), (.78, 0), (1, far)]
    widget("Versus", parts, animation=Animation(
        1, False, left_x=slide(-700), right_x=slide(700), flash_scale=[(0, 0), (.22, 0), (.34, 5), (.5, 4)],
        flash_alpha=[(0, 0), (.22, 0), (.3, .9), (.55, 0)],
        swords_scale=[(0, 0), (.2, 0), (.32, 1.3), (.42, 1), (.78, 1), (.9, 0)]))


# ---- clouds that cover the screen while the scene changes ----
def big_cloud(colour):
    """Reaches far down, behind the next cloud below it. The moon shines on its upper edges."""
    path("M-190,300 C-290,300 -300,150 -210,130 C-300,100 -270,-20 -180,-20 C-180,-130 -30,-150 20,-70 "
         "C90,-140 220,-80 200,10 C290,20 300,110 210,140 C290,160 290,300 190,300 Z", colour)
    stroke("M-150,60 C-110,80 -70,80 -40,60 M60,70 C90,86 130,84 150,62", FOLD, 8)
    stroke("M-158,-38 C-150,-96 -70,-112 -22,-72 M52,-74 C100,-104 164,-74 176,-18", MOONLIT, 6)


def clouds(name, ending, far_x, far_y):
    """Two sides close over the screen; a sheet between them covers what the clouds leave open."""
    parts = [Part("sheet", "cloud_sheet", lambda: rect(-32, -32, 64, 64, 0, CLOUDS[0], None), (0, 0))]
    closed = dict(sheet_scaleX=still(26), sheet_scaleY=still(34))
    come, go = dict(sheet_alpha=[(0, 0), (.2, 0), (.28, 1)]), dict(sheet_alpha=[(0, 1), (.12, 0), (.35, 0)])
    for index in range(8):
        cloud, side, delay = f"cloud{index}", 1 if index % 2 else -1, index // 2 * .02
        place, shade = (side * 290, index // 2 * 460 - 690), (index + 1) // 2 % 2
        parts.append(Part(cloud, f"cloud_{shade}", lambda shade=shade: big_cloud(CLOUDS[shade]), place, order=1 + index, place=place))
        closed |= {f"{cloud}_scaleX": still(1.7), f"{cloud}_scaleY": still(1.9)}
        for channel, far in (("x", side * far_x), ("y", side * far_y)):
            come[f"{cloud}_{channel}"] = [(0, far), (delay, far), (.22 + delay, 0)]
            go[f"{cloud}_{channel}"] = [(0, 0), (delay, 0), (.35, far)]
    widget(name, parts, **{f"in{ending}": Animation(.28, False, **closed, **come),
                           f"loop{ending}": Animation(.05, **closed),
                           f"out{ending}": Animation(.35, False, **closed, **go)})


# ---- heroes come and go in a column of light ----
def light_column():
    rect(-38, -170, 76, 170, 30, "#8fe3bd", None, 0, .5)
    rect(-22, -170, 44, 170, 20, WHITE, None, 0, .7)


def teleport():
    parts = [Part("ring", "teleport_ring", lambda: ellipse(0, 0, 52, 15, "#bff0d8", JADE, 5), (0, 0)),
             Part("light", "teleport_light", light_column, (0, 0), order=1)]
    tracks = dict(ring_scale=[(0, .2), (.18, 1.15), (.45, 1), (.6, 0)],
                  light_scaleX=[(0, 0), (.12, 0), (.3, 1.15), (.6, 0)],
                  light_alpha=[(0, 0), (.12, 1), (.4, 1), (.6, 0)])
    for index, x in enumerate((-30, 0, 28)):
        spark, start = f"spark{index}", .1 + index * .05
        parts.append(Part(spark, "teleport_spark", effects.spark, (x, -10), order=2, place=(x, -10)))
        tracks |= {f"{spark}_y": [(0, 0), (start, 0), (.6, 150)],
                   f"{spark}_alpha": [(0, 0), (start, 1), (.45, 1), (.6, 0)]}
    flare = Animation(.6, False, [(.3, "event1")], **tracks)  # the hero appears or vanishes at the event
    widget("Teleport", parts, go=flare, back=flare)


# ---- the hand that shows where to tap; its fingertip is at (0, 0) ----
def guiding_hand():
    left, top, _, _ = extent(interface.hand)
    place = -left - 5, -top - 5
    parts = [Part("ring", "tap_ring", lambda: circle(0, 0, 30, None, GOLD, 6), (0, 0)),
             Part("hand", "tap_hand", interface.hand, (place[0] + 30, place[1] + 40), order=1, place=place)]
    ring = lambda start, end: dict(ring_scale=[(0, .3), (start, .3), (end, 1.5)],
                                   ring_alpha=[(0, 0), (start - .01, 0), (start, 1), (end, 0)])
    tap = dict(hand_x=[(0, 12), (.25, 0), (.35, 0), (.8, 12)], hand_y=[(0, -16), (.25, 0), (.35, 0), (.8, -16)],
               hand_scale=[(0, 1.08), (.25, .94), (.8, 1.08)], **ring(.25, .7))
    twice = dict(hand_y=[(0, -16), (.18, 0), (.32, -9), (.46, 0), (1, -16)],
                 hand_scale=[(0, 1.08), (.18, .94), (.32, 1.02), (.46, .94), (1, 1.08)], **ring(.46, .9))
    press = dict(hand_x=[(0, 12), (.3, 0)], hand_y=[(0, -16), (.3, 0)], hand_scale=[(0, 1.08), (.4, .94)])
    release = dict(hand_x=[(0, 0), (.35, 12)], hand_y=[(0, 0), (.35, -16)], hand_scale=[(0, .94), (.35, 1.08)],
                   hand_alpha=[(0, 1), (.2, 1), (.35, 0)])
    widget("Hand", parts, click=Animation(.8, **tap), dianji=Animation(.8, False, **tap), idle=Animation(.8, **tap),
           double=Animation(1, **twice), click2=Animation(.4, False, ring_alpha=still(0), **press),
           drag=Animation(.667, False, ring_alpha=still(0), hand_scale=still(.94)),
           end=Animation(.35, False, ring_alpha=still(0), **release))


def sheet():
    hung_lantern()
    for draw in (chest, pip, switch, line_blast, bomb_blast, versus, teleport, guiding_hand):
        draw()
    title("AwardTitle", "reward", CINNABAR, WINE, lambda: at(0, 0, blocks.lantern, scale=.7))
    title("LevelUpTitle", "level up", JADE, FOREST, lambda: at(0, 0, blocks.star, scale=.75))
    clouds("SwitchSceneCloud", "", 1100, 0)
    clouds("SwitchSceneCloudBL2TR", "2", 1000, 1500)
