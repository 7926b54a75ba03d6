"""Palette and pencils: every picture of the game is a few shapes with an ink outline, drawn around (0, 0), y down.

The game's renderer knows plain shapes, strokes and gradients; text, clips, masks and filters it would drop silently,
so there is no pencil for them. A picture that its drawing would run out of is refused.
"""
import math
import re
from contextlib import contextmanager

INK, PAPER, SAND, STRAW = "#1d2238", "#fbf1dc", "#f0dfbd", "#cdb98f"  # outlines; panels; wells in panels; their rim
LANTERN, EMBER = "#f58b34", "#d9622b"                     # what one should tap; its lower edge
JADE, FOREST = "#3fa97c", "#2b7d5a"                       # gain, consent; its lower edge
CINNABAR, WINE = "#d9483b", "#a82f2c"                     # warning, badge; its lower edge
GOLD, AMBER = "#f6c453", "#c98a1f"                        # reward; its shade
RIVER, DEEP = "#3f8fe0", "#2a66ab"                        # water, calm choice; its lower edge
IRIS, PLUM = "#a76be0", "#7b45b0"
NIGHT, DUSK, WELL, BOARD = "#1a1f42", "#39407a", "#2f3768", "#2a315f"  # bars; sky; wells on the night; the board
MIST, STONE, SLATE = "#8e96cf", "#9aa3b5", "#6f7891"      # quiet text on the night; what can't be tapped; its edge
WOOD, BARK, STEEL, WHITE = "#a8672f", "#8a5a33", "#e8edf7", "#ffffff"
SKIN, BLUSH = "#ffe0bf", "#f7a58c"
LINE = 4                                                  # width of an outline

pictures = {}                                             # (atlas, sprite) -> Picture, in the order drawn


class Picture:
    """One sprite: its size, its marks and, when it may be stretched, the border (left, bottom, right, top)."""

    def __init__(self, width, height, border=None):
        self.width, self.height, self.border = width, height, border
        self.marks, self.definitions = [], []
        self.reach = [math.inf, math.inf, -math.inf, -math.inf]

    def svg(self):
        definitions = f'<defs>{"".join(self.definitions)}</defs>\n' if self.definitions else ""
        return (f'<svg xmlns="http://www.w3.org/2000/svg" width="{self.width}" height="{self.height}" '
                f'viewBox="0 0 {self.width} {self.height}">\n{definitions}'
                f'<g fill="none" stroke="{INK}" stroke-width="{LINE}" stroke-linejoin="round" stroke-linecap="round">\n'
                + "\n".join(self.marks) + "\n</g>\n</svg>\n")


_paper = Picture(0, 0)
_places = [(0, 0, 1, 1)]                                  # x, y and scales of the groups that are open
_thinner = 0                                              # how much thinner outlines are
_air = None                                               # colour and strength of the air between things and the viewer


# ---- pictures ----
def sprite(atlas, name, size, shape, *args, scale=1, centre=None, border=None, bleed=False):
    """Draws a shape into a new picture; (0, 0) of the shape is the picture's centre unless told otherwise."""
    global _paper
    width, height = size if isinstance(size, tuple) else (size, size)
    x, y = centre or (width / 2, height / 2)
    _paper = Picture(width, height, border)
    with moved(x, y, scale):
        shape(*args)
    left, top, right, bottom = _paper.reach
    if not bleed and (left < -1 or top < -1 or right > width + 1 or bottom > height + 1):
        raise ValueError(f"{atlas}/{name} runs out of its {width} x {height}: {[round(v, 1) for v in _paper.reach]}")
    if (atlas, name) in pictures:
        raise ValueError(f"{atlas}/{name} is drawn twice")
    pictures[atlas, name] = _paper


def icon(atlas, name, size, shape, *args, largest=2):
    """Draws a shape in the middle of a picture, as large as fits."""
    width, height = size if isinstance(size, tuple) else (size, size)
    left, top, right, bottom = extent(shape, *args)
    scale = round(min((width - 2) / (right - left), (height - 2) / (bottom - top), largest), 3)
    centre = width / 2 - (left + right) / 2 * scale, height / 2 - (top + bottom) / 2 * scale
    sprite(atlas, name, (width, height), shape, *args, scale=scale, centre=centre)


def cut_out(atlas, name, shape, *args, scale=1):
    """Draws a shape into a picture cut to fit it; gives its size and where the shape's (0, 0) lies in it."""
    left, top, right, bottom = (value * scale for value in extent(shape, *args))
    size = math.ceil(right - left) + 2, math.ceil(bottom - top) + 2
    centre = round(1 - left, 1), round(1 - top, 1)
    sprite(atlas, name, size, shape, *args, scale=scale, centre=centre)
    return size, centre


def extent(shape, *args):
    """How far a shape reaches: left, top, right, bottom."""
    global _paper
    paper, _paper = _paper, Picture(0, 0)
    _places.append((0, 0, 1, 1))
    shape(*args)
    _places.pop()
    reach, _paper = _paper.reach, paper
    return reach


@contextmanager
def moved(x, y, scale=1, mirror=False, flat=1):
    """Draws what is inside elsewhere, larger, smaller, flatter or turned to the other side."""
    across, scale = -scale if mirror else scale, scale * flat
    outer_x, outer_y, outer_across, outer_scale = _places[-1]
    _places.append((outer_x + x * outer_across, outer_y + y * outer_scale, outer_across * across, outer_scale * scale))
    size = "" if across == scale == 1 else f" scale({number(across)} {number(scale)})"
    _paper.marks.append(f'<g transform="translate({number(x)} {number(y)}){size}">')
    yield
    _paper.marks.append("</g>")
    _places.pop()


def at(x, y, shape, *args, scale=1, mirror=False):
    with moved(x, y, scale, mirror):
        shape(*args)


@contextmanager
def fine_outlines():
    """For pictures that are shown large, where outlines of the usual width look heavy."""
    global _thinner
    _thinner = 1.3
    yield
    _thinner = 0


@contextmanager
def air(colour, strength):
    """What is inside lies further back: its colours come closer to that of the air, its outlines too."""
    global _air
    _air = colour, strength
    yield
    _air = None


def mix(colour, other, share):
    """The colour with a share of another."""
    pairs = ((int(colour[i:i + 2], 16), int(other[i:i + 2], 16)) for i in (1, 3, 5))
    return "#" + "".join(f"{round(a + (b - a) * share):02x}" for a, b in pairs)


def gradient(name, *stops):
    """A fill that runs from the top of a shape to its bottom: (percent, colour[, opacity]) after the other."""
    return _shading(f'linearGradient id="{name}" x1="0%" y1="0%" x2="0%" y2="100%"', name, stops)


def halo_fill(name, *stops):
    """A fill that runs from the middle of a shape to its rim."""
    return _shading(f'radialGradient id="{name}" cx="50%" cy="50%" r="50%"', name, stops)


def _shading(tag, name, stops):
    steps = "".join(f'<stop offset="{percent}%" stop-color="{colour}"' + (f' stop-opacity="{more[0]}"' if more else "") + "/>"
                    for percent, colour, *more in stops)
    _paper.definitions.append(f"<{tag}>{steps}</{tag.split()[0]}>")
    return f"url(#{name})"


# ---- pencils ----
def rect(x, y, width, height, radius, fill, stroke=INK, line=LINE, opacity=1):
    _mark("rect", {"x": x, "y": y, "width": width, "height": height, "rx": radius}, fill, stroke, line, opacity)
    _reach([(x, y), (x + width, y + height)], stroke, line)


def circle(x, y, radius, fill, stroke=INK, line=LINE, opacity=1):
    _mark("circle", {"cx": x, "cy": y, "r": radius}, fill, stroke, line, opacity)
    _reach([(x - radius, y - radius), (x + radius, y + radius)], stroke, line)


def ellipse(x, y, across, down, fill, stroke=INK, line=LINE, opacity=1):
    _mark("ellipse", {"cx": x, "cy": y, "rx": across, "ry": down}, fill, stroke, line, opacity)
    _reach([(x - across, y - down), (x + across, y + down)], stroke, line)


def dot(x, y, radius, fill, opacity=1):
    """A circle without outline."""
    circle(x, y, radius, fill, None, 0, opacity)


def path(d, fill=None, stroke=INK, line=LINE, opacity=1):
    """A free outline; absolute commands M, L, H, V, C, Q, A, Z."""
    _mark("path", {"d": d}, fill, stroke, line, opacity)
    _reach(_points(d), stroke, line)


def stroke(d, colour=INK, line=LINE, opacity=1):
    path(d, None, colour, line, opacity)


def polygon(points, fill, stroke=INK, line=LINE, opacity=1):
    path("M" + " L".join(f"{number(x)},{number(y)}" for x, y in points) + " Z", fill, stroke, line, opacity)


def round_points(count, *radii, turn=-90):
    """Points on circles around (0, 0), the first at the top; with two radii they take turns, as in a star."""
    for i in range(count * len(radii)):
        angle = math.radians(turn + i * 360 / (count * len(radii)))
        radius = radii[i % len(radii)]
        yield radius * math.cos(angle), radius * math.sin(angle)


def number(value):
    return f"{round(value, 2):g}"


# ---- how the marks get onto the paper ----
def _mark(tag, shape, fill, stroke, line, opacity):
    attributes = {key: value if isinstance(value, str) else number(value) for key, value in shape.items()}
    line = _line_width(stroke, line)
    if _air:
        fill, stroke = (colour and mix(colour, *_air) for colour in (fill, stroke))
    if fill:
        attributes["fill"] = fill
    if not stroke:
        attributes["stroke"] = "none"
    elif stroke != INK:
        attributes["stroke"] = stroke
    if stroke and line != LINE:
        attributes["stroke-width"] = number(line)
    if opacity != 1:
        attributes["opacity"] = number(opacity)
    _paper.marks.append(f"<{tag} " + " ".join(f'{key}="{value}"' for key, value in attributes.items()) + "/>")


def _line_width(stroke, line):
    return max(line - _thinner, 1.5) if stroke == INK and _thinner else line


def _reach(points, stroke, line):
    x, y, across, scale = _places[-1]
    half = line / 2 * scale if stroke else 0
    reach = _paper.reach
    for px, py in points:
        px, py = x + px * across, y + py * scale
        reach[:] = min(reach[0], px - half), min(reach[1], py - half), max(reach[2], px + half), max(reach[3],
            py + half)


def _points(d):
    """Points along a path, close enough together to know how far it reaches."""
    x = y = 0
    for command, numbers in re.findall(r"([A-Z])([^A-Z]*)", d):
        n = [float(value) for value in re.findall(r"-?[\d.]+", numbers)]
        take = {"M": 2, "L": 2, "H": 1, "V": 1, "C": 6, "Q": 4, "A": 7, "Z": 0}[command]
        for i in range(0, len(n), take or 1):
            step = n[i:i + take]
            if command == "C":
                yield from _curve([(x, y), (step[0], step[1]), (step[2], step[3]), (step[4], step[5])])
            elif command == "Q":
                yield from _curve([(x, y), (step[0], step[1]), (step[2], step[3])])
            x = step[0] if command == "H" else x if command == "V" else step[-2]
            y = y if command == "H" else step[-1]
            yield x, y


def _curve(corners):
    for i in range(1, 12):
        points, t = corners, i / 12
        while len(points) > 1:
            points = [((1 - t) * ax + t * bx, (1 - t) * ay + t * by) for (ax, ay), (bx, by) in zip(points, points[1:])]
        yield points[0]
