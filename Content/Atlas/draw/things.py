"""Tools, weapons and signs that heroes carry and skills show. Weapons stand upright, the hand holds them at (0, 0)."""
import blocks
from pencils import *


def rod(d, colour=BARK, line=5):
    """A stick with an outline of its own."""
    stroke(d, INK, line + 7)
    stroke(d, colour, line)


# ---- weapons ----
def sword(length=44, width=12, face=STEEL, hilt=GOLD):
    half = width / 2
    path(f"M{-half},-8 V{-length + half} L0,{-length - half} L{half},{-length + half} V-8 Z", face, line=3.5)
    stroke(f"M0,-14 V{-length + 4}", WHITE, 2.5)
    rod("M0,-2 V10", BARK, 4)
    rod(f"M{-half - 5},-7 H{half + 5}", hilt, 4)


def bow(wood=BARK, reach=36, string=INK):
    stroke(f"M-2,{-reach} V{reach}", string, 2.5)
    rod(f"M-2,{-reach} C20,{-reach * .6:.0f} 20,{reach * .6:.0f} -2,{reach}", wood, 5)


def moon_bow():
    stroke("M-4,-38 V38", "#c9d6ff", 2.5)
    path("M-4,-40 C26,-26 26,26 -4,40 C10,20 10,-20 -4,-40 Z", GOLD, line=3.5)


def lantern_stick():
    rod("M0,24 V-30 H14", BARK, 4)
    stroke("M14,-28 V-22", line=3)
    at(14, -10, blocks.lantern, scale=.4)


def roller():
    """The roller of a mill, swung as a hammer."""
    rod("M0,22 V-22", BARK, 6)
    rect(-22, -48, 44, 28, 8, STONE)
    stroke("M-9,-46 V-22 M9,-46 V-22", SLATE, 4)


def brush(size=1):
    with moved(0, 0, size):
        rod("M0,20 V-20", "#c98a4a", 5)
        path("M-8,-20 C-12,-32 -3,-38 0,-48 C3,-38 12,-32 8,-20 Z", PAPER, line=3.5)
        path("M-5,-34 C-3,-38 -1,-42 0,-48 C1,-42 3,-38 5,-34 C2,-31 -2,-31 -5,-34 Z", INK, None)


def clapper():
    rect(-12, -24, 13, 36, 5, WOOD, line=3.5)
    rect(3, -28, 10, 36, 5, "#c9813f", line=3.5)


def knife(face=STEEL):
    path("M-7,-6 V-30 C2,-30 9,-24 9,-6 Z", face, line=3.5)
    rod("M-2,-2 V9", BARK, 4)


def ladle():
    rod("M0,18 V-22", "#d08a4e", 4)
    path("M-12,-34 H12 C12,-18 -12,-18 -12,-34 Z", "#d08a4e", line=3.5)
    stroke("M-10,-34 H10", GOLD, 4)


def candy():
    rod("M0,24 V0", "#f4e3c2", 3)
    circle(0, -12, 15, "#f2a13a")
    stroke("M0,-12 C4,-18 9,-9 1,-5 C-9,-3 -10,-19 0,-21", "#fff0c8", 3)


def oar():
    rod("M0,34 V-30", WOOD, 5)
    path("M-8,-26 L-10,-56 C-6,-62 6,-62 10,-56 L8,-26 Z", "#c9813f", line=3.5)


def candle(height=30):
    rect(-6, -height + 8, 12, height, 3, PAPER, line=3)
    at(0, -height - 2, flame, scale=.4)


def abacus():
    rect(-22, -16, 44, 32, 4, "#5d6785")
    stroke("M-18,-5 H18 M-18,6 H18", STEEL, 2.5)
    for x, y in ((-12, -5), (-4, -5), (12, -5), (-12, 6), (6, 6), (13, 6)):
        circle(x, y, 3.6, GOLD, line=2)


def halberd():
    rod("M0,36 V-42", WOOD, 5)
    path("M2,-46 C24,-46 24,-18 4,-16 L2,-26 Z", STEEL, line=3.5)
    path("M-5,-42 L0,-60 L5,-42 Z", STEEL, line=3.5)
    stroke("M-3,-18 L-9,-10 M0,-16 V-8", CINNABAR, 4)


def blank_scroll():
    rect(-13, -24, 26, 42, 2, WHITE)
    rod("M-17,-25 H17", BARK, 4)
    rod("M-17,19 H17", BARK, 4)


def kite():
    stroke("M0,26 C8,32 -6,38 2,46", CINNABAR, 3.5)
    polygon([(0, -34), (25, -6), (0, 28), (-25, -6)], "#f59abb")
    path("M0,-34 L25,-6 H-25 Z", GOLD)
    stroke("M0,-32 V26", line=3)


def lantern_tower():
    """Four lanterns on one pole."""
    rod("M0,30 V-60", BARK, 4)
    for x, y, scale in ((-15, 0, .42), (15, 0, .42), (-13, -30, .38), (13, -30, .38), (0, -56, .42)):
        at(x, y, blocks.lantern, scale=scale)


def basket():
    path("M-17,-14 H17 L13,16 H-13 Z", "#d9b566", line=3.5)
    stroke("M-14,-4 H14 M-12,6 H12", "#a8813c", 3)
    at(-6, -20, blocks.leaf, scale=.35)
    at(8, -21, blocks.leaf, scale=.35, mirror=True)


def umbrella(face=CINNABAR):
    rod("M0,-20 V34", BARK, 4)
    path("M-36,0 C-32,-38 32,-38 36,0 C28,-7 18,-7 12,0 C5,-7 -5,-7 -12,0 C-18,-7 -28,-7 -36,0 Z", face)
    stroke("M-12,-2 C-11,-16 -5,-24 0,-28 M12,-2 C11,-16 5,-24 0,-28", line=3)


# ---- signs of skills and bonuses ----
def flame(outer=LANTERN, inner=GOLD):
    path("M0,-36 C6,-20 24,-12 22,10 C20,34 -20,34 -22,10 C-23,0 -16,-6 -13,-14 C-8,-10 -6,-8 -5,-4 C0,-12 2,-22 "
         "0,-36 Z", outer)
    path("M1,-4 C4,4 12,8 10,18 C7,27 -9,27 -10,17 C-10,10 -1,8 1,-4 Z", inner, None)


def arrow(face=STEEL, feather=CINNABAR):
    """Flies up and to the right."""
    rod("M-24,24 L16,-16", BARK, 4)
    polygon([(30, -30), (24, -6), (6, -24)], face, line=3.5)
    path("M-30,20 L-20,10 M-20,30 L-10,20", None, INK, 9)
    path("M-30,20 L-20,10 M-20,30 L-10,20", None, feather, 4)


def heart(face=CINNABAR):
    path("M0,28 C-44,2 -30,-34 0,-14 C30,-34 44,2 0,28 Z", face)
    stroke("M-20,-8 C-20,-14 -16,-17 -11,-17", "#ffb9a0", 5)


def shield(face="#4f93dc"):
    path("M-26,-24 C-12,-22 -6,-26 0,-32 C6,-26 12,-22 26,-24 V2 C26,20 10,30 0,34 C-10,30 -26,20 -26,2 Z", face)
    path("M0,-20 V23 C8,19 15,12 15,1 V-13 C9,-13 5,-15 0,-20 Z", WHITE, None, 0, .35)


def wing(face=PAPER):
    path("M-18,16 C-34,8 -32,-10 -34,-24 C-22,-14 -10,-16 4,-10 C16,-4 14,12 4,18 C-4,22 -12,20 -18,16 Z", face,
         line=3.5)
    stroke("M-22,-8 C-14,-4 -8,-4 0,-2 M-20,4 C-14,6 -8,6 -2,6", STRAW, 3)


def winged_shoe():
    at(-14, -8, wing, scale=.8)
    path("M-14,-14 H6 V4 C16,6 30,10 30,22 H-14 Z", CINNABAR)
    stroke("M-15,24 H31", line=7)


def cloud(face="#cfd8ee"):
    path("M-26,20 C-42,18 -38,-4 -24,-4 C-24,-22 -2,-26 6,-14 C16,-22 34,-12 30,2 C42,6 36,22 24,20 Z", face)


def wave(face=RIVER):
    path("M-36,26 C-34,-6 -10,-30 16,-24 C32,-20 34,-4 24,-2 C18,-2 18,-10 12,-10 C2,-10 4,14 36,12 V26 Z", face)
    stroke("M-24,18 C-20,0 -10,-10 2,-14", "#bfe3ff", 4)


def sun(face=GOLD):
    polygon(round_points(10, 36, 25), LANTERN)
    circle(0, 0, 20, face)


def moon(face="#ffe9a8"):
    path("M8,-32 C-40,-30 -40,32 10,32 C-10,18 -10,-18 8,-32 Z", face)


def rings(colour=WHITE, count=3):
    for i in range(count):
        circle(0, 0, 12 + i * 10, None, colour, 4, round(1 - i * .2, 2))


def eye():
    path("M-36,0 C-18,-28 18,-28 36,0 C18,28 -18,28 -36,0 Z", WHITE)
    circle(0, 0, 15, CINNABAR)
    dot(0, 0, 6, INK)
    dot(-5, -6, 4, WHITE)


def splash(colour="#3a4a8c"):
    polygon(round_points(8, 36, 20, turn=-80), colour)
    dot(-8, -7, 5, WHITE, .7)


def puddle(colour="#3a4a8c"):
    path("M-34,4 C-36,-12 -12,-18 2,-14 C20,-20 38,-8 34,6 C36,20 10,22 0,18 C-14,24 -34,18 -34,4 Z", colour)
    stroke("M-20,0 C-14,-6 -6,-8 0,-7", MIST, 4)


def drum():
    rect(-26, -18, 52, 36, 12, CINNABAR)
    ellipse(0, -18, 26, 10, PAPER)
    for x in (-16, 0, 16):
        dot(x, 4, 3.5, GOLD)


def wall():
    rect(-30, -14, 60, 38, 3, "#6d72a6")
    for x in (-30, -8, 14):
        rect(x, -26, 16, 14, 3, "#8a8fc4")
    stroke("M-28,-1 H28 M-28,11 H28 M-12,-12 V-2 M12,-12 V-2 M0,0 V10 M-18,12 V22 M16,12 V22", "#4a4e7c", 3)


def flag():
    rod("M-14,30 V-30", BARK, 4)
    path("M-12,-30 L24,-20 L-12,-6 Z", LANTERN)


def whirl(colour="#7fc4ff"):
    stroke("M0,0 C6,-8 16,2 6,12 C-8,22 -24,6 -16,-10 C-6,-28 26,-24 28,2 C28,24 8,34 -8,32", INK, 12)
    stroke("M0,0 C6,-8 16,2 6,12 C-8,22 -24,6 -16,-10 C-6,-28 26,-24 28,2 C28,24 8,34 -8,32", colour, 5)


def gust():
    line = "M-30,-8 H8 C22,-8 20,-28 6,-24 M-24,6 H22 C36,6 34,26 18,22 M-30,20 H-2"
    stroke(line, INK, 12)
    stroke(line, "#cfe6f5", 5)


def feather(face=WHITE):
    path("M-24,28 C-26,0 0,-30 28,-32 C30,-6 6,22 -16,20 Z", face, line=3.5)
    stroke("M-24,28 C-10,8 4,-8 16,-18", STONE, 3)


def swallow():
    path("M34,-26 C18,-26 10,-18 4,-8 C-8,-20 -22,-22 -34,-18 C-22,-12 -14,-4 -10,6 L-20,32 L0,14 L18,24 L12,4 C22,0 "
         "28,-12 34,-26 Z", "#3b4474")
    dot(24, -19, 3, WHITE)
    path("M4,-8 C10,-4 12,0 12,4 L0,14 C-2,6 0,0 4,-8 Z", PAPER, None)


def bowl():
    stroke("M-10,-20 C-16,-26 -4,-30 -10,-36 M8,-20 C2,-26 14,-30 8,-36", PAPER, 5)
    stroke("M-20,-8 C-14,-16 -8,-4 0,-12 C8,-4 14,-16 20,-8", "#f4d28a", 7)
    path("M-32,-8 H32 C30,20 14,28 0,28 C-14,28 -30,20 -32,-8 Z", CINNABAR)
    stroke("M-24,4 C-12,8 12,8 24,4", GOLD, 4)


def snail():
    path("M-32,24 C-32,14 -20,16 -14,16 H14 C24,16 20,-2 28,-6 C36,-6 36,8 32,14 C28,24 20,24 10,24 Z", "#f0dfbd",
         line=3.5)
    stroke("M28,-8 L25,-18 M32,-6 L36,-16", line=3)
    circle(-4, 0, 19, "#c9813f")
    stroke("M-4,0 C0,-6 8,2 0,8 C-12,12 -16,-6 -4,-11", line=3.5)


def clock_back():
    circle(0, 2, 26, PAPER)
    stroke("M0,-12 V2 L10,8", line=5)
    stroke("M-30,-10 C-24,-30 0,-36 16,-28", INK, 12)
    stroke("M-30,-10 C-24,-30 0,-36 16,-28", JADE, 5)
    polygon([(-38, -18), (-20, -12), (-34, 2)], JADE, line=3)


def thorns():
    polygon(round_points(9, 36, 17), FOREST)
    circle(0, 0, 11, "#b6f0cf", line=3)


def orb(colour=IRIS):
    circle(0, 0, 32, colour)
    stroke("M-20,-6 C-18,-15 -11,-20 -4,-21", WHITE, 6, .7)


def up_sign():
    polygon([(0, -14), (13, 0), (6, 0), (6, 12), (-6, 12), (-6, 0), (-13, 0)], JADE, line=3)


def sugar_dragon():
    line = "M-28,20 C-30,0 -8,2 -8,12 C-6,26 18,24 14,6 C10,-10 -12,-4 -10,-18 C-8,-32 14,-32 22,-22"
    stroke(line, INK, 14)
    stroke(line, "#f2a13a", 7)
    path("M14,-30 L34,-26 L32,-14 L16,-14 Z", "#f2a13a", line=3)
    dot(24, -23, 2.5, INK)


def mat(face=SAND):
    ellipse(0, 10, 34, 13, face)
    ellipse(0, 10, 19, 6, None, CINNABAR, 3)


def ghost(colour="#7c6bd0"):
    path("M-30,34 C-36,-16 -18,-32 0,-32 C18,-32 36,-16 30,34 L18,26 L7,34 L-6,26 L-18,34 Z", colour)
    for x in (-10, 12):
        circle(x, -6, 8, WHITE, line=3)
        dot(x + 1, -4, 3.5, INK)


def angry():
    """The sign of anger over a head."""
    line = "M-8,-26 V-8 H-26 M8,-26 V-8 H26 M-8,26 V8 H-26 M8,26 V8 H26"
    stroke(line, INK, 14)
    stroke(line, CINNABAR, 7)


def dew_cross():
    polygon([(-6, -18), (6, -18), (6, -6), (18, -6), (18, 6), (6, 6), (6, 18), (-6, 18), (-6, 6), (-18, 6), (-18, -6),
             (-6, -6)], WHITE, line=3.5)
