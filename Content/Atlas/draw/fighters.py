"""Who fights has a template of its own for battles: its figure, and how high above its head life and title stand."""
import json
import re
from pathlib import Path

import tables
from motion import draw_parts
from pencils import extent

FOLDER = Path(__file__).resolve().parents[2] / "Views" / "Battle"
GROUND = -.68                                             # below a unit's place
# By rank: what its template is called, the room above a head, and from there to the title.
RANKS = {1: ("", .3, 0), 2: ("Elite", .33, .43), 3: ("Boss", .37, .7)}
RANK_OF = {number: row["objectSubType"] for number, row in tables.rows("Monster").items()}

templates = {}                                            # name -> what its file holds


def hero(number):
    _add(f"HeroCombat_{number}", "HeroCombat", number)


def monster(number, parts, feet, size, kind=""):
    """The parts' own scale is 1; feet = the ground under them."""
    rank, room, title = RANKS[RANK_OF[number]]
    template = f"MapMonster{kind}{rank}"
    head = GROUND + (feet - extent(draw_parts, parts)[1]) * size * _scale(f"MapMonster{rank}") / 100
    places = {"hpBar": {"position": [0, round(head + room, 2)]}}
    if title:
        places["title"] = {"position": [0, round(head + room + title, 2)]}
    _add(f"MapMonster_{number}", template, number, places)


def _scale(template):
    """How large a template shows its figure."""
    text = (FOLDER / f"{template}.json").read_text(encoding="utf8")
    return float(re.search(r'"skeleton".*?"scale": \[-([\d.]+)', text)[1])


def _add(name, template, number, places={}):
    figure = {"skeleton": {"SkeletonView": {"data": f"{number}_SkeletonData"}}}
    templates[name] = json.dumps({"template": template, "set": figure | places}) + "\n"
