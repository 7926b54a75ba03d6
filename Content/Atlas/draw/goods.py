"""What the player collects: money, materials, tickets, and the twelve pieces of equipment in seven materials."""
import blocks
from pencils import *


# ---- money and materials; about 40 wide ----
def coin():
    circle(0, 0, 18, GOLD)
    stroke("M-11,-5 C-9,-9 -6,-11 -2,-12", "#fff3c4", 3)
    rect(-6, -6, 12, 12, 1, AMBER, line=3)


def gem(face="#58c7e8", facets=INK):
    path("M-18,-6 L-9,-17 H9 L18,-6 L0,18 Z", face)
    path("M-18,-6 H18 M-7,-6 L0,18 L7,-6 L0,-17 Z", None, facets, 2.5)


def bolt():
    path("M4,-19 L-13,4 H-1 L-5,19 L13,-5 H1 Z", JADE)


def parcel():
    """One move on the board."""
    rect(-17, -12, 34, 28, 5, "#e9c48c")
    stroke("M0,-12 V16 M-17,2 H17", CINNABAR, 4)
    path("M0,-12 C-14,-25 -17,-10 0,-12 C14,-25 17,-10 0,-12 Z", CINNABAR, line=3)


def bun():
    path("M-18,9 C-20,-7 -8,-16 0,-16 C8,-16 20,-7 18,9 C10,15 -10,15 -18,9 Z", "#fff6e4")
    stroke("M0,-15 C-2,-10 -1,-7 1,-5 M-8,-10 C-8,-6 -6,-4 -4,-3 M8,-10 C8,-6 6,-4 4,-3", STRAW, 2.5)


def log():
    rect(-17, -9, 30, 19, 8, WOOD)
    ellipse(12, 0.5, 7, 9.5, "#e6b878")
    stroke("M12,-3 V3", BARK, 3)


def rock():
    path("M-18,12 L-14,-5 L-3,-14 L10,-10 L18,3 L15,13 Z", STONE)
    stroke("M-3,-13 L1,-3 L-8,4 M1,-3 L12,3", SLATE, 3)


def slip(face, knot):
    """A bamboo slip with a lesson on it."""
    path("M-10,-18 H8 L12,-14 V18 H-10 Z", face)
    stroke("M-4,-9 V10 M3,-9 V4", INK, 3)
    circle(1, -18, 3.5, knot, line=2.5)


def ticket():
    path("M-19,-12 H19 V-4 C13,-4 13,4 19,4 V12 H-19 V4 C-13,4 -13,-4 -19,-4 Z", CINNABAR)
    polygon([(x, y) for x, y in round_points(5, 8, 4)], GOLD, None)


def medal(face, ribbon, sign):
    path("M-10,-19 H10 L5,-2 H-5 Z", ribbon, line=3)
    circle(0, 6, 13, face)
    polygon([(x, y + 6) for x, y in sign], PAPER, line=2)


def flower_token():
    circle(0, 0, 18, SAND)
    at(0, 0, blocks.blossom, "#e86f9b", "#f59abb", scale=.42)


def token():
    polygon(round_points(8, 19, turn=-67.5), "#b9c6f2")
    polygon(round_points(4, 9), RIVER, line=3)


def little_star():
    polygon([(x, y + 1) for x, y in round_points(5, 19, 10)], GOLD)
    stroke("M-5,-4 L0,-10", "#fff3c4", 3)


def falling_star():
    stroke("M-16,-17 L-6,-5 M-4,-19 L2,-8 M-19,-4 L-10,1", "#fff3c4", 4)
    at(5, 5, little_star, scale=.72)


def scroll_piece(colour):
    """A piece of a hero's portrait."""
    rect(-13, -15, 26, 30, 2, colour)
    stroke("M-17,-15 H17 M-17,15 H17", BARK, 6)
    circle(0, -4, 5, PAPER, line=2.5)
    path("M-8,9 C-7,2 7,2 8,9 Z", PAPER, line=2.5)


def chest():
    """The wooden chest; about 74 wide."""
    rect(-34, -8, 68, 38, 8, WOOD)
    path("M-36,-8 C-36,-38 36,-38 36,-8 Z", "#c9813f")
    stroke("M-20,-24 V30 M20,-24 V30", "#7d4a20", 5)
    stroke("M-36,-8 H36", line=5)
    rect(-9, -16, 18, 20, 5, GOLD, line=3.5)


def clock():
    circle(0, 0, 19, PAPER)
    stroke("M0,-10 V0 L8,4", CINNABAR, 4)


def crown():
    path("M-18,12 L-19,-10 L-8,-1 L0,-15 L8,-1 L19,-10 L18,12 Z", GOLD)
    dot(0, 5, 3.5, CINNABAR)


def swords():
    stroke("M-12,14 L13,-15 M12,14 L-13,-15", INK, 10)
    stroke("M-12,14 L13,-15 M12,14 L-13,-15", STEEL, 5)
    stroke("M-17,5 L-5,16 M17,5 L5,16", GOLD, 4)


def map_sheet():
    path("M-19,-12 L-7,-16 L7,-11 L19,-15 V12 L7,16 L-7,11 L-19,15 Z", PAPER)
    stroke("M-7,-16 V11 M7,-11 V16", STRAW, 2.5)
    stroke("M-13,5 L-2,0 L4,5 L13,-5", CINNABAR, 3)


SUPPLIES = {
    100: parcel, 101: coin, 102: little_star, 103: gem, 104: bun, 105: log, 106: rock,
    107: lambda: slip("#7cc79a", JADE), 108: lambda: slip(GOLD, CINNABAR), 110: ticket, 111: bolt,
    116: lambda: medal(JADE, FOREST, round_points(4, 7)), 117: lambda: medal(CINNABAR, WINE, round_points(3, 7)),
    118: lambda: medal(IRIS, PLUM, round_points(5, 8, 4)), 119: flower_token, 120: token,
    200: crown, 201: crown, 202: bolt, 203: bolt, 204: clock, 205: swords, 206: ticket, 207: map_sheet,
    502: lambda: scroll_piece("#63b98c"), 503: lambda: scroll_piece("#4f93dc"),
    504: lambda: scroll_piece("#a76be0"), 505: lambda: scroll_piece("#f2a13a")}


# ---- equipment: twelve pieces; the material gives the colours and the mark that is set into the piece ----
class Material:
    def __init__(self, face, shade, trim, mark=None, rim=INK):
        self.face, self.shade, self.trim, self.mark, self.rim = face, shade, trim, mark, rim

    def set_mark(self, x, y, scale=1):
        if self.mark:
            at(x, y, self.mark, scale=scale)


MATERIALS = [
    Material("#c9cfdd", "#9aa3b5", "#8a5a33"),
    Material("#d9b566", "#a8813c", "#6f9a4a", lambda: stroke("M-6,-4 H6 M-6,4 H6", "#7a5a24", 3)),
    Material("#d08a4e", "#9c5d2c", "#4c9a86", lambda: circle(0, 0, 5, "#ffd9a0", line=2.5)),
    Material("#8f9cbb", "#616d8e", "#b8463c", lambda: polygon(round_points(4, 6, turn=-45), STEEL, line=2.5)),
    Material("#f6c453", "#c98a1f", "#d9483b", lambda: polygon(round_points(4, 8), "#ff8a70", line=2.5)),
    Material("#3f8f78", "#23604f", "#f6c453", lambda: path("M-7,6 C-8,-4 0,-8 8,-7 C8,2 2,8 -7,6 Z", "#b6f0cf",
                                                           line=2.5)),
    Material("#5b6fe0", "#3a48a8", "#ffe9a8", lambda: polygon(round_points(5, 9, 4), "#fff3c4", line=2.5))]
EMPTY = Material("#e6d5b2", "#e6d5b2", "#e6d5b2", rim="#b9a57c")


def blade(m):
    path("M-13,9 L18,-27 L29,-29 L27,-18 L-9,13 Z", m.face, m.rim)
    stroke("M-6,6 L21,-22", WHITE, 4, .6)
    stroke("M-22,0 L0,22", m.rim, 13)
    stroke("M-22,0 L0,22", m.trim, 6)
    stroke("M-15,15 L-26,26", m.rim, 13)
    stroke("M-15,15 L-26,26", m.shade, 6)
    m.set_mark(-11, 11, .8)


def necklace(m):
    stroke("M-24,-26 C-24,2 -12,8 0,10 C12,8 24,2 24,-26", m.rim, 11)
    stroke("M-24,-26 C-24,2 -12,8 0,10 C12,8 24,2 24,-26", m.shade, 4)
    path("M0,4 C12,8 14,30 0,32 C-14,30 -12,8 0,4 Z", m.face, m.rim)
    m.set_mark(0, 19)


def finger_ring(m):
    circle(0, 9, 20, None, m.rim, 15)
    circle(0, 9, 20, None, m.face, 7)
    polygon([(-13, -21), (-7, -30), (7, -30), (13, -21), (0, -6)], m.trim, m.rim)
    m.set_mark(0, -19, .7)


def gloves(m):
    path("M-13,30 V10 C-24,6 -27,-6 -21,-10 C-16,-12 -12,-7 -11,-4 V-22 C-10,-29 -3,-29 -2,-23 C0,-31 8,-30 9,-22 "
         "C14,-28 20,-24 20,-16 V8 L16,30 Z", m.face, m.rim)
    stroke("M-1,-20 V-6 M9,-18 V-6", m.shade, 3.5)
    rect(-17, 18, 36, 13, 5, m.trim, m.rim)
    m.set_mark(4, 6, .9)


def cape(m):
    path("M-14,-26 C-30,-4 -32,18 -28,29 C-18,24 -12,31 -4,27 C4,24 10,32 18,27 C22,24 26,27 30,28 C32,14 28,-6 "
         "14,-26 Z", m.face, m.rim)
    stroke("M-9,-10 C-14,4 -14,14 -13,22 M9,-10 C14,4 13,14 14,20", m.shade, 4)
    path("M-17,-25 C-10,-34 10,-34 17,-25 C10,-15 -10,-15 -17,-25 Z", m.trim, m.rim)
    m.set_mark(0, 4)


def charm(m):
    stroke("M0,-34 V-24 M0,22 V34", m.rim, 4)
    stroke("M-8,24 V31 M8,24 V31", m.trim, 4)
    ellipse(0, -1, 25, 22, m.face, m.rim)
    stroke("M-10,-20 C-17,-8 -17,8 -10,18 M10,-20 C17,-8 17,8 10,18", m.shade, 3.5)
    rect(-11, -28, 22, 9, 3, m.trim, m.rim, 3.5)
    rect(-11, 17, 22, 9, 3, m.trim, m.rim, 3.5)
    m.set_mark(0, -1)


def helmet(m):
    path("M0,-22 C-4,-34 6,-38 14,-32", None, m.rim, 10)
    path("M0,-22 C-4,-34 6,-38 14,-32", None, m.trim, 4)
    path("M-27,24 V-2 C-27,-28 27,-28 27,-2 V24 H12 V6 H-12 V24 Z", m.face, m.rim)
    stroke("M-18,-5 C-17,-13 -11,-16 -5,-17", WHITE, 4, .6)
    stroke("M-27,3 H27", m.shade, 4)
    m.set_mark(0, -5, .9)


def shoulders(m):
    stroke("M-12,-10 C-8,2 8,2 12,-10", m.rim, 12)
    stroke("M-12,-10 C-8,2 8,2 12,-10", m.trim, 5)
    for mirror in (False, True):
        with moved(0, 0, 1, mirror):
            path("M13,14 C16,24 28,27 36,20 L33,4 Z", m.shade, m.rim)
            path("M8,6 C6,-14 18,-26 28,-18 C36,-12 38,0 36,10 C28,16 16,16 8,6 Z", m.face, m.rim)
            m.set_mark(22, -3, .75)


def breastplate(m):
    path("M-25,-24 L-11,-28 C-7,-18 7,-18 11,-28 L25,-24 C19,-10 21,-4 25,2 L20,28 C8,33 -8,33 -20,28 L-25,2 C-21,-4 "
         "-19,-10 -25,-24 Z", m.face, m.rim)
    stroke("M0,10 V28 M-20,9 C-8,14 8,14 20,9", m.shade, 4)
    stroke("M-17,-17 L-13,-4", WHITE, 4, .5)
    m.set_mark(0, -4)


def belt(m):
    path("M-34,-10 C-14,-3 14,-3 34,-10 V8 C14,16 -14,16 -34,8 Z", m.trim, m.rim)
    stroke("M-26,0 L-22,1 M22,1 L26,0", m.rim, 4)
    rect(-14, -14, 28, 30, 7, m.face, m.rim)
    m.set_mark(0, 1)


def wrist_guard(m):
    path("M-18,-26 H18 L23,25 C10,31 -10,31 -23,25 Z", m.face, m.rim)
    path("M-20,-29 H20 V-18 H-20 Z", m.trim, m.rim)
    stroke("M-20,17 C-8,22 8,22 20,17", m.shade, 4)
    m.set_mark(0, 0)


def boots(m):
    path("M-18,-28 H8 V2 C18,6 29,10 29,24 H-18 Z", m.face, m.rim)
    rect(-21, -31, 32, 13, 5, m.trim, m.rim)
    stroke("M-19,25 H30", m.rim, 9)
    stroke("M-9,-8 H2", m.shade, 4)
    m.set_mark(-3, 6, .85)


EQUIPMENT = {801: blade, 802: necklace, 803: finger_ring, 804: gloves, 805: cape, 806: charm, 807: helmet,
             808: shoulders,
             809: breastplate, 810: belt, 811: wrist_guard, 812: boots}


# ---- goods of the shops ----
def gem_heap(count):
    places = [(0, 12), (-20, 16), (20, 16), (-10, -4), (12, -4), (-32, 20), (32, 20), (0, -20)][:count]
    for x, y in sorted(places, key=lambda place: place[1]):
        at(x, y, gem, scale=.95)


def gift_box(face, ribbon, content):
    at(0, -16, content, scale=.9)
    rect(-28, 0, 56, 30, 6, face)
    rect(-32, -4, 64, 13, 5, face)
    stroke("M0,-2 V28", ribbon, 7)


def hourglass():
    path("M-14,-20 H14 C14,-6 4,-4 4,0 C4,4 14,6 14,20 H-14 C-14,6 -4,4 -4,0 C-4,-4 -14,-6 -14,-20 Z", "#cfe6f5")
    path("M-9,17 C-7,9 7,9 9,17 Z", GOLD, None)
    stroke("M-18,-21 H18 M-18,21 H18", BARK, 7)


def month_card():
    rect(-30, -20, 60, 40, 8, IRIS)
    stroke("M-30,-8 H30", line=3)
    at(-12, 6, little_star, scale=.55)
    stroke("M4,3 H20 M4,11 H14", PAPER, 4)


def buns_and_coins():
    at(-12, 2, bun, scale=1.05)
    at(14, 9, coin, scale=.8)


GIFTS = [lambda: gift_box(JADE, GOLD, little_star), lambda: at(0, 0, scroll_piece, IRIS, scale=1.6), buns_and_coins,
         lambda: gift_box(RIVER, PAPER, gem), hourglass, month_card]


def sheet():
    for number, shape in SUPPLIES.items():
        icon("Supplies", f"supplies_{number}", 48, shape)
    icon("Supplies", "supplies_102_drop", 48, falling_star)
    icon("Supplies", "supplies_equip5", 48, chest)
    for slot, shape in EQUIPMENT.items():
        icon("Equip", f"equip_default_{slot}", 84, shape, EMPTY)
        icon("Equip", str(slot), 84, shape, MATERIALS[0])
        for number, material in enumerate(MATERIALS[1:], 1):
            icon("Equip", f"{slot}{number:02}", 84, shape, material)
    icon("Equip", "Equip", 84, chest)
    for count in range(1, 9):
        icon("PayMall", f"PayMall_Diamond_{count}", 120, gem_heap, count, largest=1.15 + count * .05)
    for kind, shape in enumerate(GIFTS, 1):
        icon("RecommendGift", f"RecommendGift_Icon_{kind}", 84, shape)
