"""Figures of several parts, and how they move.

A part is a shape and the place where it sits in the whole figure (y down, like all shapes). Its joint is the point of
the figure that it turns around; from there come the pivot and the position that the game reads (y up, from the
parent's joint).
"""
import json

from pencils import *

figures = {}                                              # name -> what its file holds
_cut = {}                                                 # (atlas, sprite, scale) -> (name, size, centre): figures share parts


class Part:
    def __init__(self, name, sprite, shape, joint, parent="", order=0, args=(), place=(0, 0)):
        self.name, self.sprite, self.shape, self.joint = name, sprite, shape, joint
        self.parent, self.order, self.args, self.place = parent, order, args, place


def draw_parts(parts):
    """The figure at rest, as one picture."""
    for part in sorted(parts, key=lambda part: part.order):
        at(*part.place, part.shape, *part.args)


def figure(name, parts, animations, feet=0, scale=1, atlas="Figures"):
    """Cuts the parts out into sprites and writes down how they hang together; feet = the ground under the figure."""
    joints = {part.name: part.joint for part in parts} | {"": (0, feet)}
    rows = []
    for part in sorted(parts, key=lambda part: _depth(part, parts)):
        sprite, (width, height), (x, y) = _sprite_of(part, scale, atlas)
        (joint_x, joint_y), (from_x, from_y) = part.joint, joints[part.parent]
        pivot_x, pivot_y = x + (joint_x - part.place[0]) * scale, y + (joint_y - part.place[1]) * scale
        rows.append({"name": part.name, "parent": part.parent, "sprite": sprite,
                     "x": round((joint_x - from_x) * scale, 1), "y": round((from_y - joint_y) * scale, 1),
                     "pivot": [round(pivot_x / width, 3), round(1 - pivot_y / height, 3)], "order": part.order})
    names = set(joints)
    figures[name] = {"atlas": atlas, "parts": rows, "animations": {
        title: animation.written(names, scale) for title, animation in animations.items()}}


def _depth(part, parts):
    """How many parents a part has: they are written before it."""
    return 1 + _depth(next(other for other in parts if other.name == part.parent), parts) if part.parent else 0


def _sprite_of(part, scale, atlas):
    """Smaller and larger figures get shared parts in their own size, named by the percentage."""
    key = atlas, part.sprite, scale
    if key not in _cut:
        known = any(other[:2] == key[:2] for other in _cut)
        name = f"{part.sprite}_{scale * 100:.0f}" if known else part.sprite
        _cut[key] = name, *cut_out(atlas, name, part.shape, *part.args, scale=scale)
    return _cut[key]


class Animation:
    """Tracks are written part_channel=[(time, value), ...]; the channel "scale" stands for scaleX and scaleY.

    Tracks of parts that a figure lacks are passed over, so that many figures share an animation.
    """

    def __init__(self, duration, loop=True, events=(), **tracks):
        self.duration, self.loop, self.events, self.tracks = duration, loop, events, tracks

    def written(self, names, scale):
        parts = {}
        for track, keys in self.tracks.items():
            part, channel = track.rsplit("_", 1)
            if part in names:
                factor = scale if channel in "xy" else 1
                written = [[round(time, 3), round(value * factor, 3)] for time, value in dict(keys).items()]
                for name in ("scaleX", "scaleY") if channel == "scale" else (channel,):
                    parts.setdefault(part, {})[name] = written
        return {"duration": self.duration, "loop": self.loop,
                "events": [{"time": time, "name": name} for time, name in self.events], "parts": parts}


def sway(duration, low, high, start=0):
    """From low to high and back, once in the duration; start moves the beginning along."""
    if not start:
        return [(0, low), (duration / 2, high), (duration, low)]
    middle = low + (high - low) * start
    return [(0, middle), (duration * (1 - start) / 2, high), (duration * (2 - start) / 2, low), (duration, middle)]


def as_text(data):
    """One line for each part and track, so that a change reads well."""
    parts = ",\n".join("  " + json.dumps(part) for part in data["parts"])
    animations = []
    for name, animation in data["animations"].items():
        tracks = ",\n".join(f"    {json.dumps(part)}: {json.dumps(channels)}" for part,
                            channels in animation["parts"].items())
        head = json.dumps({key: animation[key] for key in ("duration", "loop", "events")})[:-1]
        animations.append(f'  {json.dumps(name)}: {head}, "parts": {{\n{tracks}}}}}')
    animations = ",\n".join(animations)
    return f'{{"atlas": {json.dumps(data["atlas"])},\n"parts": [\n{parts}],\n"animations": {{\n{animations}}}}}\n'
