"""Figures of the interface that move by themselves: the chest, its pips, the switch, banners, clouds, hands and blasts."""
import blocks
import effects
import goods
import interface
import things
from motion import Animation, Part, figure, sway
from pencils import *

CLOUD = '#dfe4f7'


def still(value):
    return [(0, value)]


# ---- the chest bar ----
def chest_box():
    rect(-34, -8, 68, 38, 8, WOOD)
    stroke('M-20,-4 V28 M20,-4 V28', '#7d4a20', 5)


def chest_lid():
    path('M-36,-6 C-36,-38 36,-38 36,-6 Z', '#c9813f')
    stroke('M-20,-24 V-8 M20,-24 V-8', '#7d4a20', 5)
    rect(-9, -16, 18, 20, 5, GOLD, line=3.5)


def chest():
    jump = dict(box_y=[(0, 0), (.12, 0), (.3, 20), (.46, 0), (1, 0)], box_scaleY=[(0, 1), (.12, .84), (.24, 1.1), (.46, .9), (.56, 1), (1, 1)],
                box_angle=[(0, 0), (.2, -6), (.34, 6), (.46, 0), (1, 0)], lid_angle=[(0, 0), (.14, 0), (.3, 16), (.46, 0), (1, 0)], lid_y=[(0, 0), (.3, 5), (.46, 0), (1, 0)])
    figure('ChestBox_SkeletonData', [Part('box', 'chest_box', chest_box, (0, 30)), Part('lid', 'chest_lid', chest_lid, (-34, -6), 'box', 1)],
           {'box': Animation(2, box_scaleY=sway(2, 1, 1.02)), 'box_jump': Animation(1, **jump)}, 32, 1, 'Widgets')


def pip():
    parts = [Part('ring', 'pip_ring', lambda: circle(0, 0, 20, None, '#fff3c4', 5), (0, 0), order=1), Part('pip', 'pip_light', interface.pip, (0, 0), args=(True,))]
    figure('ChestPip_SkeletonData', parts, {'light': Animation(.4, False, pip_scaleX=[(0, .5), (.16, 1.25), (.4, 1)], pip_scaleY=[(0, .5), (.16, 1.25), (.4, 1)],
           ring_scaleX=[(0, .5), (.4, 1.7)], ring_scaleY=[(0, .5), (.4, 1.7)], ring_alpha=[(0, 1), (.4, 0)])}, 0, 1, 'Widgets')


def switch():
    disc = lambda face: circle(0, 0, 34, face)
    parts = [Part('off', 'switch_off', disc, (0, 0), args=(SLATE,)), Part('on', 'switch_on', disc, (0, 0), order=1, args=(JADE,)),
             Part('arrows', 'switch_arrows', lambda: at(0, 0, interface.refresh, scale=1.05), (0, 0), order=2)]
    figure('AutoMerge_SkeletonData', parts, {'ON': Animation(2, arrows_angle=[(0, 0), (1, -180), (2, -360)], on_scaleX=sway(2, 1, 1.05), on_scaleY=sway(2, 1, 1.05)),
           'OFF': Animation(1, on_alpha=still(0), arrows_alpha=still(.6))}, 0, 1, 'Widgets')


# ---- blasts on the board ----
def blasts():
    fade = [(0, 1), (.2, 1), (.45, 0)]
    streaks = [Part('right', 'beam', effects.beam, (-60, 0)), Part('left', 'beam', effects.beam, (60, 0)),
               Part('flash', 'flash', lambda: polygon(round_points(8, 44, 20), '#fff3c4', None), (0, 0), order=1)]
    figure('LineBlast_SkeletonData', streaks, {'hengxiao': Animation(.45, False, right_x=still(60), left_x=still(-60), right_scaleX=[(0, .1), (.2, 6), (.45, 6.4)], left_scaleX=[(0, .1), (.2, 6), (.45, 6.4)],
           right_scaleY=[(0, 1.6), (.2, 1.6), (.45, .2)], left_scaleY=[(0, 1.6), (.2, 1.6), (.45, .2)], right_alpha=fade, left_alpha=fade,
           flash_scaleX=[(0, .4), (.1, 1.3), (.45, .6)], flash_scaleY=[(0, .4), (.1, 1.3), (.45, .6)], flash_angle=[(0, 0), (.45, 40)], flash_alpha=fade)}, 0, 1, 'Widgets')
    parts = [Part('ring', 'blast_ring', lambda: circle(0, 0, 60, None, '#fff3c4', 9), (0, 0)), Part('fire', 'blast_fire', lambda: polygon(round_points(9, 70, 40), LANTERN), (0, 0), order=1),
             Part('heart', 'blast_heart', lambda: polygon(round_points(9, 42, 24), GOLD, None), (0, 0), order=2)]
    tracks = dict(ring_scaleX=[(0, .3), (.5, 2)], ring_scaleY=[(0, .3), (.5, 2)], ring_alpha=[(0, 1), (.2, .9), (.5, 0)], fire_angle=[(0, 0), (.5, 30)], heart_angle=[(0, 0), (.5, -30)])
    for index, name in enumerate(('fire', 'heart')):
        tracks |= {f'{name}_scaleX': [(0, .2), (.14 + index * .04, 1.4), (.5, 1.1)], f'{name}_scaleY': [(0, .2), (.14 + index * .04, 1.4), (.5, 1.1)], f'{name}_alpha': [(0, 1), (.24, 1), (.5, 0)]}
    for index, (x, y) in enumerate(round_points(4, 1, turn=45)):
        parts.append(Part(f'puff{index}', 'blast_puff', effects.puff, (0, 0), order=3))
        tracks |= {f'puff{index}_x': [(0, 0), (.5, x * 85)], f'puff{index}_y': [(0, 0), (.5, y * 85)], f'puff{index}_alpha': [(0, 0), (.12, 1), (.5, 0)]}
    figure('BombBlast_SkeletonData', parts, {'baozha': Animation(.5, False, **tracks)}, 0, 1, 'Widgets')


# ---- banners ----
def title_ribbon(face, edge):
    for side in (False, True):
        with moved(0, 0, 1, side):
            path('M150,-18 H214 L194,10 L214,38 H150 Z', edge)
    rect(-176, -40, 352, 74, 37, face)
    stroke('M-130,-28 H130', WHITE, 5, .35)


def rays():
    for (x, y), (a, b) in zip(round_points(10, 170, turn=-96), round_points(10, 170, turn=-84)):
        path(f'M0,0 L{number(x)},{number(y)} L{number(a)},{number(b)} Z', GOLD, None, 0, .35)


def title(name, animation, face, edge, sign):
    parts = [Part('rays', 'title_rays', rays, (0, 0)), Part('ribbon', f'title_{animation.split()[0]}', title_ribbon, (0, 0), order=1, args=(face, edge)),
             Part('left', f'title_sign_{animation.split()[0]}', sign, (0, 0), 'ribbon', 3, place=(-176, 0)), Part('right', f'title_sign_{animation.split()[0]}', sign, (0, 0), 'ribbon', 3, place=(176, 0)),
             Part('top', f'title_sign_{animation.split()[0]}', sign, (0, -62), order=2, place=(0, -62))]
    parts[2].joint, parts[3].joint = (-176, 0), (176, 0)
    spring = [(0, .2), (.22, 1.12), (.34, .96), (.45, 1)]
    grow = dict(ribbon_scaleX=spring, ribbon_scaleY=spring, top_scaleX=[(0, 0), (.2, 0), (.4, 1.3), (.55, 1)], top_scaleY=[(0, 0), (.2, 0), (.4, 1.3), (.55, 1)], rays_alpha=[(0, 0), (.3, 0), (.55, 1)])
    idle = dict(rays_angle=[(0, 0), (4, 36)], top_y=sway(4, 0, 5), left_angle=sway(4, -10, 10), right_angle=sway(4, 10, -10))
    figure(name, parts, {f'{animation}_grow': Animation(.55, False, **grow), f'{animation}_idle': Animation(4, **idle)}, 0, 1, 'Widgets')


def versus():
    half = lambda colour: path('M-230,-52 H170 L230,52 H-230 Z', colour)
    other = lambda colour: path('M230,52 H-170 L-230,-52 H230 Z', colour)
    parts = [Part('left', 'versus_left', half, (-200, 0), args=(LANTERN,), place=(-200, 0)), Part('right', 'versus_right', other, (200, 0), args=('#5f6fd0',), place=(200, 0)),
             Part('swords', 'versus_swords', lambda: at(0, 0, goods.swords, scale=3), (0, 0), order=2), Part('flash', 'flash', lambda: polygon(round_points(8, 44, 20), '#fff3c4', None), (0, 0), order=1)]
    slide = lambda far: [(0, far), (.22, 0), (.85, 0), (1.1, far)]
    bang = [(0, 0), (.2, 0), (.32, 1.3), (.42, 1), (.85, 1), (1, 0)]
    figure('Versus_SkeletonData', parts, {'animation': Animation(1.1, False, left_x=slide(-700), right_x=slide(700), swords_scaleX=bang, swords_scaleY=bang,
           flash_scaleX=[(0, 0), (.22, 0), (.34, 5), (.5, 4)], flash_scaleY=[(0, 0), (.22, 0), (.34, 5), (.5, 4)], flash_alpha=[(0, 0), (.22, 0), (.3, .9), (.55, 0)])}, 0, 1, 'Widgets')


# ---- clouds that cover the screen while the scene changes ----
def big_cloud():
    path('M-200,110 C-290,100 -270,-20 -180,-20 C-180,-130 -30,-150 20,-70 C90,-140 220,-80 200,10 C290,20 270,110 190,110 Z', CLOUD)
    stroke('M-150,60 C-110,80 -70,80 -40,60 M60,70 C90,86 130,84 150,62', '#b4bee6', 8)


def clouds(name, ends, ways):
    """Two sides close over the screen; a sheet between them covers what the clouds leave open."""
    parts = [Part('sheet', 'cloud_sheet', lambda: rect(-32, -32, 64, 64, 0, CLOUD, None), (0, 0))]
    closed, come, go = dict(sheet_scaleX=still(26), sheet_scaleY=still(34)), {}, {}
    come['sheet_alpha'], go['sheet_alpha'] = [(0, 0), (.35, 0), (.6, 1)], [(0, 1), (.25, 0), (.6, 0)]
    for index in range(8):
        cloud, side = f'cloud{index}', 1 if index % 2 else -1
        x, y = side * 290, 690 - index // 2 * 460
        parts.append(Part(cloud, 'cloud', big_cloud, (x, -y), order=1 + index, place=(x, -y)))
        far_x, far_y = side * ways[0], side * ways[1]
        delay = index // 2 * .04
        closed |= {f'{cloud}_scaleX': still(1.7), f'{cloud}_scaleY': still(1.9)}
        come |= {f'{cloud}_x': [(0, far_x), (delay, far_x), (.48 + delay, 0), (.6, 0)], f'{cloud}_y': [(0, far_y), (delay, far_y), (.48 + delay, 0), (.6, 0)]}
        go |= {f'{cloud}_x': [(0, 0), (delay, 0), (.6, far_x)], f'{cloud}_y': [(0, 0), (delay, 0), (.6, far_y)]}
    drift = {f'cloud{index}_x': sway(.8, 0, 14 if index % 2 else -14) for index in range(8)}
    figure(name, parts, {ends[0]: Animation(.6, False, **closed, **come), ends[1]: Animation(.8, **closed, **drift), ends[2]: Animation(.6, False, **closed, **go)}, 0, 1, 'Widgets')


# ---- heroes come and go in a column of light ----
def teleport():
    parts = [Part('ring', 'teleport_ring', lambda: ellipse(0, 0, 52, 15, '#bff0d8', JADE, 5), (0, 0)),
             Part('light', 'teleport_light', lambda: (rect(-38, -170, 76, 170, 30, '#8fe3bd', None, 0, .5), rect(-22, -170, 44, 170, 20, WHITE, None, 0, .7)), (0, 0), order=1)]
    for index, x in enumerate((-30, 0, 28)):
        parts.append(Part(f'spark{index}', 'teleport_spark', effects.spark, (x, -10), order=2, place=(x, -10)))
    def tracks(up):
        rise = {f'spark{index}_y': [(0, 0), (.1 + index * .05, 0), (.6, up * 150)] for index in range(3)}
        fade = {f'spark{index}_alpha': [(0, 0), (.1 + index * .05, 1), (.45, 1), (.6, 0)] for index in range(3)}
        return dict(ring_scaleX=[(0, .2), (.18, 1.15), (.45, 1), (.6, 0)], ring_scaleY=[(0, .2), (.18, 1.15), (.45, 1), (.6, 0)],
                    light_scaleX=[(0, 0), (.12, 0), (.3, 1.15), (.6, 0)], light_alpha=[(0, 0), (.12, 1), (.4, 1), (.6, 0)], **rise, **fade)
    figure('Teleport_SkeletonData', parts, {'go': Animation(.6, False, [(.3, 'event1')], **tracks(1)), 'back': Animation(.6, False, [(.3, 'event1')], **tracks(1))}, 0, 1, 'Widgets')


# ---- the hand that shows where to tap; its fingertip is at (0, 0) ----
def guiding_hand():
    left, top, _, _ = extent(interface.hand)
    tip = left + 5, top + 5
    parts = [Part('ring', 'tap_ring', lambda: circle(0, 0, 30, None, GOLD, 6), (0, 0)), Part('hand', 'hand', interface.hand, (30 - tip[0], 40 - tip[1]), order=1, place=(-tip[0], -tip[1]))]
    size = lambda keys: dict(hand_scaleX=keys, hand_scaleY=keys)
    ring = lambda start, end: dict(ring_scaleX=[(0, .3), (start, .3), (end, 1.5)], ring_scaleY=[(0, .3), (start, .3), (end, 1.5)], ring_alpha=[(0, 0), (start - .01, 0), (start, 1), (end, 0)])
    tap = dict(hand_y=[(0, -16), (.25, 0), (.35, 0), (.8, -16)], hand_x=[(0, 12), (.25, 0), (.35, 0), (.8, 12)], **size([(0, 1.08), (.25, .94), (.8, 1.08)]), **ring(.25, .7))
    hidden = dict(ring_alpha=still(0))
    figure('Hand_SkeletonData', parts, {
        'click': Animation(.8, **tap), 'dianji': Animation(.8, False, **tap), 'idle': Animation(.8, **tap),
        'click2': Animation(.4, False, hand_y=[(0, -16), (.3, 0), (.4, 0)], hand_x=[(0, 12), (.3, 0), (.4, 0)], **size([(0, 1.08), (.4, .94)]), **hidden),
        'double': Animation(1, hand_y=[(0, -16), (.18, 0), (.32, -9), (.46, 0), (1, -16)], **size([(0, 1.08), (.18, .94), (.32, 1.02), (.46, .94), (1, 1.08)]), **ring(.46, .9)),
        'drag': Animation(.667, False, **size(still(.94)), **hidden),
        'end': Animation(.35, False, hand_y=[(0, 0), (.35, -16)], hand_x=[(0, 0), (.35, 12)], **size([(0, .94), (.35, 1.08)]), hand_alpha=[(0, 1), (.2, 1), (.35, 0)], **hidden)}, 0, 1, 'Widgets')


def sheet():
    chest()
    pip()
    switch()
    blasts()
    title('AwardTitle_SkeletonData', 'reward', CINNABAR, WINE, lambda: at(0, 0, blocks.lantern, scale=.7))
    title('LevelUpTitle_SkeletonData', 'level up', JADE, FOREST, lambda: at(0, 0, blocks.star, scale=.75))
    versus()
    clouds('SwitchSceneCloud_SkeletonData', ('in', 'loop', 'out'), (1100, 0))
    clouds('SwitchSceneCloudBL2TR_SkeletonData', ('in2', 'loop2', 'out2'), (1000, 1500))
    teleport()
    guiding_hand()
