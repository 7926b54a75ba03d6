"""The heroes' faces. Head, brows, eyes and mouth differ, so that each is known at 60 pixels, under any hat.

All faces look a little to the right: their middle is x = 1. Eyes are a part of their own, which blinks around their middle.
"""
from costumes import GREY, HAIR
from pencils import *

LIP = "#b5443f"
EYES, BROWS, MOUTH = -14, -24, -3                         # heights
LEFT, RIGHT = -9, 11                                      # the eyes' places


# ---- heads: how they end below the eyes, and how far apart the cheeks are ----
HEADS = {"round": ("C28,-5 15,7 0,7 C-15,7 -28,-5 -28,-20", 18),
         "square": ("L28,-12 C28,2 20,8 0,8 C-20,8 -28,2 -28,-12 L-28,-20", 19),
         "long": ("C28,-2 14,11 0,11 C-14,11 -28,-2 -28,-20", 18),
         "heart": ("C28,-9 9,9 0,9 C-9,9 -28,-9 -28,-20", 15)}


# ---- brows ----
def pair(shape, *args):
    """The left one; the right one is its mirror."""
    at(LEFT, BROWS, shape, *args)
    at(RIGHT, BROWS, shape, *args, mirror=True)


def bushy():
    path("M-10,5 C-10,-4 2,-6 7,-1 C7,3 0,2 -3,3 C-6,4 -8,6 -10,5 Z", GREY, line=2.5)


def one_raised():
    stroke(f"M-14,{BROWS + 2} H-4", HAIR, 4)
    stroke(f"M6,{BROWS - 2} C9,{BROWS - 7} 14,{BROWS - 6} 17,{BROWS - 2}", HAIR, 4)


BROW = {"none": lambda: None, "firm": lambda: pair(stroke, "M-6,-1 L5,1", HAIR, 5), "heavy": lambda: pair(stroke, "M-7,0 H6", HAIR, 6.5),
        "fine": lambda: pair(stroke, "M-6,1 C-3,-3 2,-3 5,0", HAIR, 3), "beans": lambda: pair(stroke, "M-2,-1 H1", HAIR, 5.5),
        "sharp": lambda: pair(stroke, "M-8,-4 L5,3", HAIR, 3.5), "sad": lambda: pair(stroke, "M-6,2 L5,-2", HAIR, 3),
        "stern": lambda: pair(stroke, "M-8,-4 L5,3", HAIR, 6.5), "high": lambda: pair(stroke, "M-5,-2 C-2,-6 2,-6 5,-3", HAIR, 4),
        "white": lambda: pair(stroke, "M-7,1 C-3,-3 2,-3 6,0", "#aab4cc", 3.5), "bushy": lambda: pair(bushy), "raised": one_raised}


# ---- eyes, around (0, 0) ----
def round_eye():
    dot(0, 0, 4.4, INK)
    dot(-1.4, -1.6, 1.5, WHITE)


def tall_eye():
    ellipse(0, 0, 4.4, 6.2, INK, None)
    dot(-1.3, -2.4, 1.8, WHITE)


def lashes():
    tall_eye()
    stroke("M-3.5,-4 L-7.5,-6.5", INK, 2.8)


def wide_eye():
    circle(0, 0, 7, WHITE, line=3)
    dot(1, 0, 3, INK)


def lidded(slant=0):
    """Half closed; with a slant it is stern."""
    path(f"M-4,{-1 - slant * .7} L4,{-1 + slant * .7} C4,6 -4,6 -4,{-1 - slant * .7} Z", INK, None)
    stroke(f"M-7,{-1 - slant} L7,{-1 + slant}", INK, 2.8)


def star_eye():
    ellipse(0, 0, 5.6, 6.8, "#2d2f66", None)
    polygon([(x, y) for x, y in round_points(4, 5.2, 1.8)], GOLD, None)


EYE = {"round": round_eye, "tall": tall_eye, "lashes": lashes, "wide": wide_eye, "small": lambda: dot(0, 0, 3, INK), "star": star_eye,
       "happy": lambda: stroke("M-6,3 C-4,-4 4,-4 6,3", INK, 4), "resting": lambda: stroke("M-6,-2 C-3,4 3,4 6,-2", INK, 3.5),
       "sleepy": lidded, "stern": lambda: lidded(2)}


def eyes(kind):
    """The left eye is the right one's mirror."""
    at((LEFT - RIGHT) / 2, 0, EYE[kind])
    at((RIGHT - LEFT) / 2, 0, EYE[kind], mirror=True)


# ---- mouths, around (2, MOUTH) ----
def laugh():
    path("M-8,-3 H8 C7,7 -7,7 -8,-3 Z", LIP, line=3)
    stroke("M-3,3 C-1,1 2,1 3,3", "#ff9a8a", 3)


def grin():
    path("M-9,-3 H9 C8,6 -8,6 -9,-3 Z", WHITE, line=3)


def tongue():
    stroke("M-7,-3 C-4,1 4,1 7,-3", INK, 3)
    path("M0,-1 H6 C7,6 -1,6 0,-1 Z", "#f08a8a", line=2.5)


MOUTHS = {"smile": lambda: stroke("M-5,-2 C-2,2 3,2 6,-2", INK, 3), "laugh": laugh, "grin": grin, "tongue": tongue, "none": lambda: None,
          "flat": lambda: stroke("M-5,0 H5", INK, 3.5), "smirk": lambda: stroke("M-5,1 C0,2 4,0 7,-4", INK, 3.5),
          "small": lambda: stroke("M-2,0 C0,2 2,2 3,0", INK, 3), "oh": lambda: ellipse(0, 0, 3.4, 4, LIP, line=2.5),
          "down": lambda: stroke("M-6,2 C-3,-1 3,-1 6,2", INK, 3.5)}


# ---- what else one remembers ----
def reed():
    stroke("M6,-3 C14,-3 20,-5 26,-10", "#5f8f3a", 3)
    path("M22,-8 C24,-18 32,-22 38,-22 C38,-14 32,-7 22,-8 Z", "#d9b566", line=2.5)


def stubble():
    for x, y in ((-14, 0), (-9, 3), (-3, 5), (4, 5), (10, 3), (15, 0)):
        dot(x, y, 1.5, "#8a6a5c")


def freckles():
    for x, y in ((-18, -8), (-14, -6), (-17, -4), (16, -6), (20, -8), (19, -4)):
        dot(x, y, 1.4, "#c9704f")


def rings():
    stroke("M-14,-6 C-11,-4 -7,-4 -4,-6 M6,-6 C9,-4 13,-4 16,-6", "#b79ac8", 2.5)


def scar():
    stroke("M17,-9 L8,0", "#c9604f", 3.5)


def thin_beard():
    stroke("M-1,-5 C-6,-6 -9,-2 -10,4 M5,-5 C10,-6 13,-2 14,4", HAIR, 3)


def flower():
    path("M1,-31 C4,-27 3,-24 1,-23 C-1,-24 -2,-27 1,-31 Z", CINNABAR, None)


class Face:
    """Head, brows, eyes and mouth by name; extra is a shape over them, and without a colour there are no cheeks."""

    def __init__(self, head, width, brows, eyes, mouth, extra=None, skin=SKIN, cheeks=BLUSH):
        self.head, self.width, self.brows, self.eyes, self.mouth = head, width, brows, eyes, mouth
        self.extra, self.skin, self.cheeks = extra, skin, cheeks


def head(face):
    chin, cheeks = HEADS[face.head]
    with moved(0, 0, face.width, flat=1 / face.width):
        path(f"M-28,-20 C-28,-56 28,-56 28,-20 {chin} Z", face.skin)
        if face.cheeks:
            dot(1 - cheeks, -6, 4.6, face.cheeks)
            dot(1 + cheeks, -6, 4.6, face.cheeks)
    BROW[face.brows]()
    at(2, MOUTH, MOUTHS[face.mouth])
    if face.extra:
        face.extra()
