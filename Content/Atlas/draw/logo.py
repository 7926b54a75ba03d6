"""The game's name, written with a broad brush in both languages. Its dots are lanterns, and they burn."""
import blocks
from pencils import *

BRUSH, RIM = 10.5, 11                                       # width of a stroke, and of the ink around all of them

# Letters are strokes in a box 100 wide and high; lanterns are (x, y, size).
DENG = ("M27,8 V40 C27,64 19,82 5,94 M28,56 C32,70 38,81 48,89 "
        "M60,24 H99 M80,24 V80 C80,91 72,92 63,87", [(6, 45, .3), (46, 38, .3)])
CHENG = ("M2,37 H32 M17,12 V78 M2,86 L33,76 M45,30 H98 M45,30 V58 C45,76 41,87 32,96 M46,54 H62 C62,70 61,79 53,79 "
         "M73,6 C74,46 82,77 98,94 V80 M93,49 C90,61 84,71 74,82", [(94, 10, .29)])
SHOU = ("M9,43 V26 H91 V43 M9,57 H91 M64,42 V82 C64,95 54,95 42,90", [(50, 5, .35), (33, 77, .3)])
YE = ("M4,24 H96 M31,32 C27,47 17,59 4,67 M21,56 V96 "
      "M59,33 C55,49 47,62 37,71 M57,47 H86 C82,70 64,88 38,96 M58,66 C68,79 81,90 98,96", [(50, 3, .35)])

# The same for Latin letters: capitals are 100 high, small ones 58. The bowl of an a is a lantern.
LATIN = {"L": (46, "M6,4 V96 H44", []), "a": (58, "M52,44 V96 M52,70 C52,36 6,36 6,70 C6,104 52,104 52,70", [(28.5, 70, .43)]),
         "n": (50, "M6,44 V96 M6,66 C8,38 44,36 44,66 V96", []),
         "t": (36, "M14,18 V80 C14,96 24,98 34,94 M2,46 H32", []), "e": (52, "M7,70 H45 C45,34 7,36 7,70 C7,102 34,102 45,88", []),
         "r": (36, "M6,44 V96 M6,68 C8,50 18,44 32,46", []), "W": (104, "M4,4 L27,96 L52,30 L77,96 L100,4", []),
         "c": (50, "M44,54 C32,38 7,42 7,70 C7,100 34,102 45,86", []), "h": (50, "M6,4 V96 M6,66 C8,38 44,36 44,66 V96", [])}


# From below: how much lower a layer lies, its colour, and how much broader than the brush it is.
LAYERS = (7, "#0c1026", 2 * RIM), (0, INK, 2 * RIM), (0, AMBER, 4), (-2.5, "#fff3d6", 0)


def written(letters, brush=BRUSH):
    """Letters are (x, y, size, strokes, lanterns). They may touch: each layer is that of all."""
    for down, colour, more in LAYERS:
        for x, y, size, strokes, _ in letters:
            with moved(x, y + down, size):
                stroke(strokes, colour, brush + more)
    for x, y, size, _, lanterns in letters:
        for across, down, large in lanterns:
            at(x + across * size, y + down * size, burning_lantern, f"{x:.0f}_{across}", scale=large * size)


def burning_lantern(name):
    circle(0, 0, 74, halo_fill(f"lit{name}", (0, "#ffb45e", .85), (55, "#ffb45e", .3), (100, "#ffb45e", 0)), None)
    circle(0, 0, 42, INK, None)
    blocks.lantern("#ef5a3c", WINE, "#ffe0a0")


def chinese():
    written([(x, y, 1.62, *letter) for x, y, letter in ((0, 14, DENG), (180, -6, CHENG), (356, -6, SHOU), (530, 14, YE))])


def latin(word, x, y, size, gap=15):
    for letter in word:
        width, strokes, lanterns = LATIN[letter]
        yield x, y, size, strokes, lanterns
        x += (width + gap) * size


def english():
    written([*latin("Lantern", 0, 0, 1.5), *latin("Watch", 66, 160, 1.5)], 12.5)


def sheet():
    for language, name, largest in (("zh", chinese, 1), ("en", english, .92)):  # of one size: the text table names the picture
        icon("Login", f"logo_{language}", (700, 390), name, largest=largest)
