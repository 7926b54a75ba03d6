"""The lane that leads from the far town to the wall, and what it is paved with. It widens, and so do its stones."""
from pencils import *

HORIZON, WALL = 300, 1488                                  # pixels of a screen 1624 high
END = WALL + 8                                            # the lane goes on a little behind the battlements


def nearness(y):
    """0 at the horizon, 1 at the wall."""
    return (y - HORIZON) / (WALL - HORIZON)


def spot(across, y):
    """A point on the lane: -1 is its left edge, 1 the right one."""
    return 375 + across * (113 + 232 * nearness(y) ** 1.27), y


def strip(left, right, top=HORIZON, bottom=END, joint=0, steps=1):
    """The outline of a piece of the lane; the joints around it are wider towards the viewer."""
    heights = [top + (bottom - top) * i / steps for i in range(steps + 1)]
    inset = lambda y: joint * (.5 + nearness(y))
    return ([(spot(left, y)[0] + inset(y), y) for y in heights] + [(spot(right, y)[0] - inset(y), y) for y in reversed(heights)])


def band(half, top=HORIZON):
    """The middle of the lane, up to this share of it on both sides."""
    return strip(-half, half, top, steps=27)


def lane(stone, kerb, pieces, chance):
    """Laid of pieces in three shades; each shade is one path."""
    polygon(band(1.07), kerb, None)
    polygon(band(1), mix(stone, INK, .2), None)
    shades = {}
    for piece in pieces:
        outline = "M" + " L".join(f"{x:.0f},{y:.0f}" for x, y in piece) + " Z"
        shades.setdefault(chance.choice((0, 0, 0, .04, -.04)), []).append(outline)
    for shade, together in sorted(shades.items()):
        path(" ".join(together), mix(stone, WHITE if shade > 0 else INK, abs(shade)), None)


def rows(first, growth=1.075):
    """Upper and lower edges of rows that become higher and higher."""
    top, height = HORIZON, first
    while top < WALL:
        yield top, min(top + height, END)
        top, height = top + height, height * growth


# ---- kinds of paving: each yields its pieces ----
def stones(count, first=24):
    """So many in a row; each row is shifted by half a stone."""
    def laid(chance):
        for i, (top, bottom) in enumerate(rows(first)):
            inner = [2 * (j + i % 2 / 2) / count - 1 for j in range(1 - i % 2, count)]
            for left, right in zip([-1, *inner], [*inner, 1]):
                yield strip(left, right, top + 2, bottom, .9)
    return laid


def planks(chance):
    """Boards across the lane, many of two pieces."""
    for top, bottom in rows(18, 1.06):
        inner = chance.choice(([-.45], [0], [.4], []))
        for left, right in zip([-1, *inner], [*inner, 1]):
            yield strip(left, right, top + 2, bottom, .9)


def boards(chance, count=9):
    """Long boards towards the wall."""
    for i in range(count):
        joints = range(HORIZON + (150 if i % 2 else 300), WALL - 100, 300)
        for top, bottom in zip([HORIZON, *joints], [*joints, END]):
            yield strip(2 * i / count - 1, 2 * (i + 1) / count - 1, top + 2, bottom, 1.6, 5)


def carpet(face, trim):
    """Along the middle."""
    polygon(band(.5), trim, None)
    polygon(band(.46), face, None)
    for side in (-.38, .38):
        polygon(strip(side - .008, side + .008, steps=27), trim, None, opacity=.5)
