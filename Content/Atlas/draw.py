#!/usr/bin/python3
"""Draws the game's art: ./draw.py writes every picture, border and figure anew, the same on every machine.

Who the heroes and monsters are is read from the tables: write those first.
"""
import json
import sys
from pathlib import Path

HERE = Path(__file__).resolve().parent
sys.path.insert(0, str(HERE / "draw"))
sys.dont_write_bytecode = True

import battlefield
import blocks
import cards
import effects
import fighters
import goods
import heroes
import interface
import logo
import monsters
import motion
import offers
import pencils
import scenery
import skills
import streets
import widgets

PARTS = (blocks, goods, interface, heroes, monsters, skills, cards, effects, widgets, scenery, battlefield, streets,
         offers, logo)


def write_atlases():
    borders = {}
    for (atlas, name), picture in pencils.pictures.items():
        write(HERE / atlas / f"{name}.svg", picture.svg())
        if picture.border:
            borders.setdefault(atlas, {})[name] = picture.border
    for atlas, entries in borders.items():
        lines = ",\n".join(f"  {json.dumps(name)}: {json.dumps(border)}" for name, border in entries.items())
        write(HERE / atlas / "borders.json", f"{{\n{lines}\n}}\n")


def write_figures():
    for name, figure in motion.figures.items():
        write(HERE.parent / "Skeletons" / f"{name}.json", motion.as_text(figure))


def write_fighters():
    for old in (*fighters.FOLDER.glob("HeroCombat_*.json"), *fighters.FOLDER.glob("MapMonster_*.json")):
        old.unlink()
    for name, template in fighters.templates.items():
        write(fighters.FOLDER / f"{name}.json", template)


def write(file, text):
    file.parent.mkdir(exist_ok=True)
    file.write_text(text, encoding="utf8")


if __name__ == "__main__":
    for part in PARTS:
        part.sheet()
    for old in (*HERE.glob("*/*.svg"), *HERE.glob("../Skeletons/*.json")):
        old.unlink()
    write_atlases()
    write_figures()
    write_fighters()
