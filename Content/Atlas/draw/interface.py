"""Frames, buttons and small signs of the interface. What may be stretched carries its border."""
from pencils import *

# name: (face, lower edge). Orange is what one should tap, green says yes, paper leaves things as they are.
BUTTONS = {"lantern": (LANTERN, EMBER), "jade": (JADE, FOREST), "paper": (PAPER, SAND), "cinnabar": (CINNABAR, WINE),
           "river": (RIVER, DEEP), "grey": (STONE, SLATE)}
BUTTON_NAMES = {"green": "jade", "yellow": "lantern", "red": "cinnabar", "blue": "river", "grey": "grey"}

# Grades of items and heroes, and the finer ones of equipment; from grade 1 up.
GRADES = ["#9aa3b5", "#63b98c", "#4f93dc", "#a76be0", "#f2a13a", "#e0574a"]
EQUIPMENT_GRADES = ["#9aa3b5", "#ece6d6", "#63b98c", "#4f93dc", "#a76be0", "#f08a3c", "#f6c453", "#74d4e6", "#4356b8",
                    "#e0574a", "#f08ab8"]


# ---- frames ----
def panel(size=96, radius=26, face=PAPER, rim=INK):
    """A sheet of paper that lies on the night; its lower edge shows its thickness."""
    rect(2, 8, size - 4, size - 10, radius, rim, rim)
    rect(2, 2, size - 4, size - 10, radius, face, rim)
    stroke(f"M{radius + 2},11 H{size - radius - 2}", WHITE, opacity=.8)


def well(size, radius, face, rim=INK, line=LINE):
    rect(line / 2, line / 2, size - line, size - line, radius, face, rim, line)


def pill(width, height, face, rim=INK, line=3):
    rect(line / 2, line / 2, width - line, height - line, (height - line) / 2, face, rim, line)


def button(face, edge, width=80, height=72, radius=22, pressed=False):
    """The lower edge shows how far it can be pushed."""
    if not pressed:
        rect(2, 10, width - 4, height - 12, radius, edge)
    top = 8 if pressed else 2
    rect(2, top, width - 4, height - 11, radius, face)
    stroke(f"M{radius + 2},{top + 10} H{width - radius - 2}", WHITE, 5, .5)


def ribbon(face=CINNABAR):
    rect(2, 2, 92, 70, 35, face)
    stroke("M36,12 H60", WHITE, 4, .35)


def card_head(width=60, height=40, radius=26):
    """The coloured upper end of a card; white, the view gives the colour."""
    path(f"M1,{height} V{radius} A{radius - 1},{radius - 1} 0 0 1 {radius},1 H{width - radius} A{radius - 1},{radius - 1} 0 0 1 "
         f"{width - 1},{radius} V{height} Z", WHITE, None)


def lacquer(width=96, height=72):
    """A lacquered board with a gold rim, as it hangs over a gate; gold letters stand out on it, grey ones too."""
    rect(0, 9, width, height - 9, 22, "#0c1026", None)
    rect(2, 2, width - 4, height - 13, 20, "#262b52")
    rect(11, 11, width - 22, height - 31, 13, None, GOLD)


def halo(radius, fill, rim=INK, line=LINE):
    circle(0, 0, radius, fill, rim, line)


def bubble():
    path("M24,4 H72 C84,4 92,12 92,24 V48 C92,60 84,68 72,68 H56 L48,82 L40,68 H24 C12,68 4,60 4,48 V24 C4,12 12,4 "
         "24,4 Z", PAPER)


def bubble_tail():
    """Hangs below a bubble of any width and opens its outline."""
    path("M-15,-9 L0,11 L15,-9", PAPER)
    rect(-13, -14, 26, 8, 0, PAPER, None)


def tab(face, rim):
    path("M3,61 V25 C3,11 11,3 25,3 H71 C85,3 93,11 93,25 V61", face, rim)


# ---- grades: a colour and, for eyes that don't tell colours apart, a sign in the corner ----
def grade_sign(grade):
    signs = (lambda: circle(0, 0, 4.5, PAPER, line=2.5),
             lambda: polygon(round_points(3, 7), PAPER, line=2.5),
             lambda: polygon(round_points(4, 7, turn=-45), PAPER, line=2.5),
             lambda: polygon(round_points(4, 8), PAPER, line=2.5),
             lambda: polygon(round_points(5, 8.5, 4), PAPER, line=2.5),
             lambda: polygon(round_points(6, 7.5), PAPER, line=2.5),
             lambda: path("M2,-7 C-10,-6 -10,6 2,7 C-3,3 -3,-3 2,-7 Z", PAPER, line=2.5),
             lambda: path("M0,-8 C5,-2 6,1 6,3 C6,9 -6,9 -6,3 C-6,1 -5,-2 0,-8 Z", PAPER, line=2.5),
             lambda: polygon(round_points(4, 9, 3.5), PAPER, line=2.5),
             lambda: path("M0,7 C-12,-1 -6,-9 0,-3 C6,-9 12,-1 0,7 Z", PAPER, line=2.5))
    if grade > 1:
        signs[min(grade, 11) - 2]()


def slot(grade, colour, size=64, radius=12):
    rect(1.5, 1.5, size - 3, size - 3, radius, colour, line=3)
    stroke(f"M{radius + 4},8 H{size - radius - 4}", WHITE, 3, .45)
    at(12, size - 12, grade_sign, grade)


def tag(grade, colour):
    path("M3,3 H93 L83,20 L93,37 H3 Z", colour, line=3)
    at(15, 20, grade_sign, grade)


def plaque(grade, colour):
    path("M18,3 H102 L117,24 L102,45 H18 L3,24 Z", colour)
    stroke("M24,11 H96", WHITE, 3, .5)
    at(19, 24, grade_sign, grade)


# ---- signs; about 40 wide ----
def cross(colour=INK):
    stroke("M-12,-12 L12,12 M12,-12 L-12,12", colour, 8)


def close():
    circle(0, 0, 26, CINNABAR)
    cross(WHITE)


def check(colour=JADE):
    stroke("M-15,1 L-4,12 L16,-11", INK, 14)
    stroke("M-15,1 L-4,12 L16,-11", colour, 7)


def arrow(turn=0, face=PAPER):
    tip = [(18, 0), (-4, -20), (-4, -9), (-18, -9), (-18, 9), (-4, 9), (-4, 20)]
    for _ in range(turn):
        tip = [(y, -x) for x, y in tip]
    polygon(tip, face)


def chevron(turn=0):
    tip = [(-7, -14), (8, 0), (-7, 14)]
    for _ in range(turn):
        tip = [(y, -x) for x, y in tip]
    line = "M" + " L".join(f"{x},{y}" for x, y in tip)
    stroke(line, INK, 14)
    stroke(line, PAPER, 7)


def back():
    stroke("M18,12 C18,-6 6,-9 -8,-9 M1,-20 L-13,-9 L1,2", INK, 13)
    stroke("M18,12 C18,-6 6,-9 -8,-9 M1,-20 L-13,-9 L1,2", PAPER, 6)


def gear():
    polygon([point for x, y in round_points(8, 1) for point in
             ((x * 15 - y * 6, y * 15 + x * 6), (x * 22 - y * 4, y * 22 + x * 4), (x * 22 + y * 4, y * 22 - x * 4),
              (x * 15 + y * 6, y * 15 - x * 6))][::-1], STONE)
    dot(0, 0, 15, STONE)
    circle(0, 0, 7, PAPER)


def hand():
    """Points up and to the left, its fingertip at the picture's upper left corner."""
    path("M-22,-30 C-16,-36 -9,-33 -6,-27 L4,-9 C8,-14 14,-13 16,-8 C21,-11 26,-8 27,-3 C33,-4 36,0 36,5 L37,18 "
         "C37,33 27,41 14,40 "
         "C4,39 -3,33 -9,26 L-23,11 C-26,5 -19,-1 -13,3 L-9,6 L-24,-21 C-26,-25 -25,-28 -22,-30 Z", PAPER)
    stroke("M6,-5 L10,4 M18,-4 L20,5 M28,0 L28,8", INK, 3)


def lock(face=GOLD):
    bow = "M-10,-3 V-10 C-10,-24 10,-24 10,-10 V-3"
    stroke(bow, INK, 12)
    rect(-17, -4, 34, 25, 7, face)
    stroke(bow, STEEL, 5)  # over the edge: on the night it would look open
    stroke("M0,5 V11", line=6)


def plus(face=JADE):
    polygon([(-5, -15), (5, -15), (5, -5), (15, -5), (15, 5), (5, 5), (5, 15), (-5, 15), (-5, 5), (-15, 5), (-15, -5),
             (-5, -5)], face, line=3.5)


def question():
    circle(0, 0, 20, RIVER)
    stroke("M-6,-5 C-6,-13 7,-13 6,-5 C5,0 0,0 0,5", WHITE, 5)
    dot(0, 12, 3, WHITE)


def pen():
    path("M-17,17 L-14,4 L9,-19 L19,-9 L-4,14 Z", GOLD)
    stroke("M3,-13 L13,-3", line=3)
    path("M-17,17 L-14,4 L-4,14 Z", PAPER, line=3)


def note(face=PAPER):
    path("M-8,12 V-14 L14,-19 V7", None, INK, 9)
    stroke("M-8,12 V-14 L14,-19 V7", face, 3)
    ellipse(-13, 13, 7, 6, face)
    ellipse(9, 8, 7, 6, face)


def horn(face=PAPER):
    path("M-18,-7 H-8 L5,-17 V17 L-8,7 H-18 Z", face)
    stroke("M12,-8 C17,-3 17,3 12,8", INK, 4)


def globe():
    circle(0, 0, 19, RIVER)
    stroke("M-18,0 H18 M0,-18 C-12,-8 -12,8 0,18 M0,-18 C12,-8 12,8 0,18", PAPER, 3)


def refresh(colour=PAPER):
    for line, shade in ((12, INK), (5, colour)):
        stroke("M14,-9 C7,-20 -12,-18 -16,-3 M-14,9 C-7,20 12,18 16,3 M15,-19 V-8 H4 M-15,19 V8 H-4", shade, line)


def copy():
    rect(-6, -18, 23, 27, 5, SAND)
    rect(-16, -9, 23, 27, 5, PAPER)
    stroke("M-9,0 H0 M-9,7 H0", line=3)


def mail():
    rect(-20, -14, 40, 28, 5, PAPER)
    stroke("M-18,-11 L0,4 L18,-11", line=3.5)


def film():
    """An advert to watch."""
    rect(-20, -15, 40, 30, 7, RIVER)
    polygon([(-6, -8), (9, 0), (-6, 8)], WHITE, line=3)


def star(fill=GOLD):
    polygon([(x, y + 1) for x, y in round_points(5, 18, 9.5)], fill, line=3)


def spinner():
    for i, (x, y) in enumerate(round_points(8, 24)):
        dot(x, y, 3 + i * .55, GOLD, round(.25 + i * .1, 2))


def power():
    """Combat power: crossed blades."""
    for mirror in (False, True):
        with moved(0, 0, 1, mirror):
            stroke("M-12,14 L13,-15", INK, 10)
            stroke("M-12,14 L13,-15", STEEL, 5)
            stroke("M-16,5 L-4,16", INK, 8)
            stroke("M-16,5 L-4,16", GOLD, 3)


def toggle(on):
    pill(84, 44, JADE if on else SLATE, line=LINE)
    circle(62 if on else 22, 22, 15, PAPER, line=3)
    if on:
        stroke("M56,22 L61,27 L69,17", FOREST, 4)
    else:
        stroke("M17,17 L27,27 M27,17 L17,27", SLATE, 4)


def pip(lit):
    circle(0, 0, 17, GOLD if lit else "#4a5390")
    if lit:
        stroke("M-8,-5 C-6,-9 -2,-10 1,-10", "#fff3c4", 4)


def avatar():
    circle(0, 0, 42, "#9fb4e8")
    path("M-25,33 C-24,10 -12,6 0,6 C12,6 24,10 25,33 C12,43 -12,43 -25,33 Z", PAPER)
    circle(0, -8, 17, PAPER)


def frames():
    common = lambda name, size, shape, *args, border=None, centre=(0, 0): sprite("Common", name, size, shape, *args,
        border=border, centre=centre)
    square = lambda side, more=0: (side, side + more, side, side)
    common("panel", 96, panel, border=square(32, 6))
    common("panel_big", 128, panel, 128, 40, border=square(46, 6))
    common("panel_light", 72, well, 72, 26, "#fff9ec", LANTERN, border=square(30))
    common("panel_sand", 72, well, 72, 26, SAND, STRAW, border=square(30))
    common("well", 56, well, 56, 18, WELL, INK, 3, border=square(22))
    common("well_sand", 56, well, 56, 18, SAND, STRAW, 3, border=square(22))
    common("slot_taken", 64, well, 64, 12, SAND, STRAW, 3, border=square(22))  # covers an item's frame to its corners
    common("pill", (60, 46), pill, 60, 46, WELL, border=(24, 22, 24, 22))
    common("pill_ink", (40, 26), pill, 40, 26, INK, border=(14, 12, 14, 12))
    common("pill_paper", (60, 46), pill, 60, 46, PAPER, border=(24, 22, 24, 22))
    common("ink_pill", (100, 88), pill, 100, 88, INK, "#4a5390", border=(46, 43, 46, 43))
    common("well_ink", 40, well, 40, 15, INK, INK, 2, border=square(17))
    common("plate", 56, well, 56, 22, WHITE, border=square(24))
    common("card_head", (60, 40), card_head, border=(28, 2, 28, 30))
    common("halo", 76, lambda: rect(0, 0, 76, 76, 34, WHITE, None), border=square(36))
    common("plaque", (96, 72), lacquer, border=(30, 35, 30, 30))
    common("stud", 12, lambda: dot(6, 6, 6, GOLD))
    common("milestone_on", 56, well, 56, 22, "#4a5390", GOLD, border=square(24))
    common("milestone_off", 56, well, 56, 22, "#20264d", "#3a4280", 3, border=square(24))
    common("chest_bar", (92, 84), pill, 92, 84, "#343c70", INK, LINE, border=(43, 41, 43, 41))
    common("board_frame", 72, well, 72, 26, BOARD, border=square(30))
    common("board_cursor", 84, well, 84, 16, None, GOLD, 6, border=square(24))
    common("ribbon", (96, 74), ribbon, border=(40, 36, 40, 36))
    common("ribbon_jade", (96, 74), ribbon, JADE, border=(40, 36, 40, 36))
    common("bar_bottom", (16, 140), lambda: (rect(0, 0, 16, 140, 0, NIGHT, None), rect(0, 0, 16, 4, 0, LANTERN, None)),
           border=(4, 8, 4, 8))
    common("shade", 8, lambda: rect(0, 0, 8, 8, 0, "#0c1026", None))
    common("white", 8, lambda: rect(0, 0, 8, 8, 0, WHITE, None))
    common("bubble", (96, 84), bubble, border=(28, 24, 28, 28))
    common("bubble_round", (72, 68), lambda: rect(4, 4, 64, 60, 20, PAPER), border=(26, 26, 26, 26))
    common("bubble_tail", (34, 28), bubble_tail, centre=(17, 14))
    common("tab_on", (96, 64), tab, PAPER, INK, border=(28, 8, 28, 28))
    common("tab_off", (96, 64), tab, WELL, INK, border=(28, 8, 28, 28))
    common("nav_slot", 104, well, 104, 24, WELL, INK, 3, border=square(30))
    common("shadow", (64, 16), lambda: ellipse(0, 0, 32, 8, INK, None, 0, .35), centre=(32, 8))
    common("round_quiet", 68, lambda: circle(34, 34, 32, NIGHT, "#6f78b8", 2.5, .7))
    common("hero_seat", (116, 38), lambda: ellipse(0, 0, 56, 17, SAND), centre=(58, 19))
    common("hero_seat_empty", (116, 38), lambda: ellipse(0, 0, 56, 17, WELL, MIST), centre=(58, 19))
    common("bar_back", (36, 22), pill, 36, 22, SAND, border=(11, 10, 11, 10))
    common("bar_back_night", (36, 22), pill, 36, 22, NIGHT, border=(11, 10, 11, 10))
    for name, colour in (("jade", JADE), ("gold", GOLD), ("lantern", LANTERN), ("cinnabar", CINNABAR),
                         ("river", RIVER), ("white", WHITE)):
        common(f"bar_{name}", (24, 16), pill, 24, 16, colour, None, 0, border=(8, 7, 8, 7))
    common("common_bg_thirdTipbg", (96, 56), pill, 96, 56, INK, GOLD, border=(30, 27, 30, 27))
    common("common_bg_combatLevelUp", (120, 72), pill, 120, 72, INK, LANTERN, border=(40, 34, 40, 34))


def buttons():
    border = (28, 34, 28, 28)
    for name, colours in BUTTONS.items():
        sprite("Common", f"btn_{name}", (80, 72), button, *colours, centre=(0, 0), border=border)
    sprite("Common", "btn_start", (112, 114), button, LANTERN, EMBER, 112, 114, 42, centre=(0, 0),
           border=(48, 56, 48, 48))
    for name, own in BUTTON_NAMES.items():
        for pressed in (0, 1):
            sprite("Common", f"button_{name}_{pressed}", (80, 72), button, *BUTTONS[own], 80, 72, 22, pressed == 1,
                   centre=(0, 0), border=border)
    # Of questions: "green" is advised, in the orange of what should be tapped, "yellow" leaves things as they are, on paper.
    for name, own in (("green", "lantern"), ("yellow", "paper"), ("red", "cinnabar")):
        sprite("Common", f"common_btn_{name}", (80, 72), button, *BUTTONS[own], centre=(0, 0), border=border)
    for name, face in (("paper", PAPER), ("night", WELL), ("lantern", LANTERN), ("jade", JADE),
                       ("cinnabar", CINNABAR)):
        sprite("Common", f"round_{name}", 72, halo, 34, face)


def grades():
    border = (22, 22, 22, 22)
    for grade, colour in enumerate(GRADES, 1):
        sprite("Common", f"common_itemBg_{grade}", 64, slot, grade, colour, centre=(0, 0), border=border)
        sprite("Common", f"common_heroQuality_{grade}", (120, 48), plaque, grade, colour, centre=(0, 0),
               border=(32, 22, 20, 22))
        for size in (55, 60, 75):
            sprite("Common", f"quality_box_{size}_{grade}", size, slot, grade, colour, size, centre=(0, 0),
                   border=border)
    for grade, colour in enumerate(EQUIPMENT_GRADES, 1):
        sprite("Common", f"common_equipBg_{grade}", 64, slot, grade, colour, centre=(0, 0), border=border)
        sprite("Common", f"common_tag_{grade}", (96, 40), tag, grade, colour, centre=(0, 0), border=(26, 18, 14, 18))


def signs():
    for name, shape in (("cross", cross), ("check", check), ("back", back), ("gear", gear), ("lock", lock),
                        ("plus", plus),
                        ("question", question), ("pen", pen), ("music", note), ("sound", horn), ("globe", globe),
                        ("refresh", refresh), ("copy", copy), ("mail", mail), ("common_icon_ad", film),
                        ("star_full", star),
                        ("power", power)):
        icon("Common", name, 48, shape)
    icon("Common", "star_empty", 48, star, SLATE)
    for turn, side in enumerate(("right", "up", "left", "down")):
        icon("Common", f"chevron_{side}", 48, chevron, turn)
    icon("Common", "arrow_right", 48, arrow)
    icon("Common", "arrow_up", 48, arrow, 1)
    icon("Common", "arrow_gain", 48, arrow, 1, JADE)
    icon("Common", "arrow_loss", 48, arrow, 3, CINNABAR)
    sprite("Common", "close", 60, close)
    icon("Common", "hand", 96, hand)
    sprite("Common", "spinner", 64, spinner)
    sprite("Common", "toggle_on", (84, 44), toggle, True, centre=(0, 0))
    sprite("Common", "toggle_off", (84, 44), toggle, False, centre=(0, 0))
    sprite("Common", "slider_knob", 44, lambda: (circle(0, 0, 19, PAPER), circle(0, 0, 8, LANTERN, line=3)))
    sprite("Common", "red_dot", 26, halo, 10, CINNABAR, WHITE, 3)
    sprite("Common", "badge", 40, halo, 17, CINNABAR, WHITE, 3, border=(19, 19, 19, 19))
    sprite("Common", "pip_full", 40, pip, True)
    sprite("Common", "pip_empty", 40, pip, False)
    sprite("Common", "icon_avatar", 92, avatar)


def sheet():
    frames()
    buttons()
    grades()
    signs()
