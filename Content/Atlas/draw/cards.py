"""Frames and signs that belong to one screen: hero cards, handbook, shops, the home scene's buttons."""
import blocks
import goods
import heroes
import interface
import skills
import things
from motion import draw_parts
from pencils import *


def hero_card(colour, sign):
    """Behind a hero's portrait: a sheet in the colour of the class, with its sign."""
    rect(2, 2, 156, 156, 32, colour)
    rect(12, 12, 136, 136, 23, None, WHITE, 3, .5)
    at(46, 46, skills.tile, PAPER, sign, True, scale=.64)


def recruit_card(colour, edge):
    rect(2, 8, 92, 86, 18, edge)
    rect(2, 2, 92, 86, 18, colour)
    rect(11, 11, 74, 68, 11, None, WHITE, 3, .55)


def night_sheet(colour, rim=INK):
    rect(2, 2, 92, 92, 20, colour, rim)


def level_sign(bright):
    polygon([(x, y) for x, y in round_points(6, 36)], GOLD if bright else SLATE)
    polygon([(x, y) for x, y in round_points(6, 25)], "#ffe9a8" if bright else STONE, None)


def digit(line):
    stroke(line, INK, 46)
    stroke(line, GOLD, 28)


def rank(face, sign):
    """Over an elite's or a boss's head."""
    path("M-40,-12 L-28,-20 H28 L40,-12 L28,16 H-28 Z", face)
    for x in (-46, 46):
        dot(x, -2, 4, face)
    at(0, -3, sign, scale=.7)


def tower():
    path("M-20,34 V-10 L0,-34 L20,-10 V34 Z", "#9fb4e8")
    stroke("M-24,-9 L0,-37 L24,-9", CINNABAR, 6)
    rect(-7, 12, 14, 22, 6, INK)
    rect(-5, -8, 10, 12, 4, GOLD, line=3)


def market():
    rect(-26, -4, 52, 32, 4, "#c9813f")
    path("M-32,-22 H32 L36,0 C30,8 22,8 18,0 C12,8 4,8 0,0 C-4,8 -12,8 -18,0 C-22,8 -30,8 -36,0 Z", PAPER)
    path("M-18,-22 L-18,0 C-22,8 -30,8 -36,0 L-32,-22 Z M0,-22 V0 C4,8 12,8 18,0 L14,-22 Z", CINNABAR)
    at(0, 16, goods.coin, scale=.5)


def calendar():
    rect(-24, -20, 48, 46, 7, PAPER)
    path("M-24,-6 V-13 C-24,-18 -22,-20 -17,-20 H17 C22,-20 24,-18 24,-13 V-6 Z", CINNABAR)
    stroke("M-12,-26 V-15 M12,-26 V-15", line=5)
    at(0, 10, interface.check, scale=.6)


def battle_button():
    circle(0, 5, 66, EMBER)
    circle(0, -3, 66, LANTERN)
    stroke("M-34,-46 C-22,-55 -8,-58 6,-58", WHITE, 5, .5)
    at(0, -20, goods.swords, scale=1.5)


def hero_head(number):
    parts = heroes.parts_of(number, heroes.HEROES[number])
    draw_parts([part for part in parts if part.name in ("head", "eyes", "hat")])


def player_head(hero, colour):
    circle(0, 0, 43, colour)
    skills.filled(66, lambda: hero_head(hero))


def anvil():
    path("M-34,-14 H22 C34,-14 34,-2 24,0 C14,2 10,6 10,12 H18 V22 H-18 V12 H-10 C-10,2 -24,2 -34,-14 Z", STONE)
    polygon([(x + 4, y - 27) for x, y in round_points(4, 12, 4)], GOLD, line=3)


def stone_weights():
    """Lifted every morning by who wants to be strong."""
    for colour, line in ((INK, 15), ("#c9813f", 7)):
        stroke("M-29,10 H29", colour, line)
    for side in (-1, 1):
        rect(side * 25 - 4, -4, 8, 28, 4, STONE)
        rect(side * 16 - 6, -12, 12, 44, 5, "#cfd8ee")
    at(0, -17, things.up_sign, scale=1.2)


def wheel():
    circle(0, 0, 32, GOLD)
    for i, (x, y) in enumerate(round_points(8, 30)):
        stroke(f"M0,0 L{number(x)},{number(y)}", INK, 3)
    circle(0, 0, 8, CINNABAR)
    polygon([(-7, -40), (7, -40), (0, -24)], CINNABAR, line=3)


def book():
    path("M0,-18 C-10,-26 -26,-26 -34,-22 V20 C-26,16 -10,16 0,24 C10,16 26,16 34,20 V-22 C26,-26 10,-26 0,-18 Z",
         PAPER)
    stroke("M0,-18 V24 M-25,-10 C-20,-12 -14,-11 -9,-8 M-25,1 C-20,-1 -14,0 -9,3 M9,-8 C14,-11 20,-12 25,-10", line=3)


def top_up():
    goods.gem()
    at(15, 12, interface.plus, scale=.9)


def level_gifts():
    level_sign(True)
    at(0, 0, things.up_sign, scale=1.3)


HOME = {"nav_hero": (hero_head, 5017), "nav_recruit": (goods.scroll_piece, IRIS), "nav_tower": (tower,),
        "nav_market": (market,), "nav_talent": (book,), "nav_gem": (goods.gem,), "nav_task": (goods.map_sheet,),
        "nav_equip": (goods.helmet, goods.MATERIALS[4]), "side_activity": (blocks.star,), "side_signIn": (calendar,),
        "side_gift": (goods.gift_box, CINNABAR, GOLD, goods.little_star), "side_firstCharge": (top_up,),
        "side_firstGift": (goods.gift_box, JADE, PAPER, blocks.lantern), "side_monthCard": (goods.month_card,),
        "side_online": (goods.clock,), "side_pass": (goods.ticket,), "side_levelPass": (level_gifts,),
        "side_recommend": (things.heart,), "side_strong": (stone_weights,), "side_forgeGet": (goods.chest,), "side_forge": (anvil,),
        "side_lottery": (wheel,), "side_fund": (goods.coin,), "side_vip": (goods.crown,)}
PLAYER_HEADS = {5001: "#9fb4e8", 5003: "#f5c58a", 5005: "#a9dcc0", 5008: "#d9c3f2", 5010: "#f7bcd0", 5002: "#a9dcc0",
                5004: "#f7bcd0", 5009: "#f5c58a", 5012: "#9fb4e8", 5015: "#d9c3f2", 5017: "#a9dcc0", 5020: "#f5c58a"}

COUNT = {1: "M-14,-34 L6,-50 V50", 2: "M-28,-28 C-24,-58 28,-58 26,-22 C24,4 -22,22 -28,50 H30",
         3: "M-26,-42 C-8,-60 28,-50 24,-24 C22,-8 8,-4 -4,-4 C14,-4 30,6 28,26 C24,54 -16,56 -30,38"}


def sheet():
    border = (26, 30, 26, 26)
    for number, sign in skills.CLASSES.items():
        sprite("HeroChoose", f"HeroChoose_bg_heroInfo{number}", 160, hero_card, skills.CLASS_COLOURS[number], sign,
               centre=(0, 0), border=(78, 40, 40, 78))
    for name, colour in (("levelBlue", RIVER), ("levelGreen", JADE)):
        sprite("HeroChoose", f"HeroChoose_bg_{name}", (60, 30), interface.pill, 60, 30, colour, centre=(0, 0),
               border=(16, 14, 16, 14))
    for number, colour in ((1, JADE), (2, RIVER)):
        sprite("HeroChoose", f"HeroInfo_slider_front{number}", (24, 16), interface.pill, 24, 16, colour, None, 0,
               centre=(0, 0), border=(8, 7, 8, 7))
    icon("HeroChoose", "HeroChoose_icon_starGray", 36, interface.star, SLATE)
    icon("HeroChoose", "HeroChoose_icon_starYellow.png", 36, interface.star)
    for name, colours in {"green": ("#63b98c", FOREST), "blue": ("#4f93dc", DEEP), "purple": (IRIS, PLUM),
                          "yellow": ("#f2a13a", EMBER)}.items():
        sprite("HeroRecruitment", f"HeroRecruitment_bg_{name}", 96, recruit_card, *colours, centre=(0, 0),
               border=border)
    for grade, colour in enumerate(interface.GRADES, 1):
        sprite("TransmitTrial", f"handbook_quality_{grade}", 96, recruit_card, colour, INK, centre=(0, 0),
               border=border)
        sprite("TransmitTrial", f"handbook_textBg_{grade}", (60, 30), interface.pill, 60, 30, colour, centre=(0, 0),
               border=(16, 14, 16, 14))
    icon("TransmitTrial", "MapMonster_elite", (96, 44), rank, IRIS, goods.little_star)
    icon("TransmitTrial", "MapMonster_boss", (96, 44), rank, CINNABAR, goods.crown)
    for number, line in COUNT.items():
        icon("TransmitTrial", f"Challenge_icon_countDown{number}", 160, digit, line)
    for name, shine in (("lvLight", True), ("lvDark", False)):
        icon("Activity", f"activity_level_{name}", 72, level_sign, shine)
    for name, colours in {"level_bgLight": ("#fff9ec", LANTERN), "level_bgDark": (SAND, STRAW),
                          "grow_bgLight": ("#fff9ec", LANTERN), "grow_bgDark": (SAND, STRAW),
                          "level_select": (LANTERN, INK), "level_unselect": (SAND, INK)}.items():
        sprite("Activity", f"activity_{name}", 96, night_sheet, *colours, centre=(0, 0), border=(26, 26, 26, 26))
    for name, colours in (("areaSelect", (LANTERN, INK)), ("areaUnSelect", (PAPER, INK))):
        sprite("Login", f"Login_{name}", 96, night_sheet, *colours, centre=(0, 0), border=(26, 26, 26, 26))
    icon("BaseCampUITexture", "icon_map_tip", 56, interface.question)
    icon("BaseCampUITexture", "icon_map_tip_mail", 56, interface.mail)
    for name, (shape, *args) in HOME.items():
        icon("MainUI", name, 72, shape, *args)
    sprite("MainUI", "nav_battle", 144, battle_button)
    for number, (hero, colour) in enumerate(PLAYER_HEADS.items(), 1):
        sprite("Head", f"player_head{number}", 92, player_head, hero, colour)
