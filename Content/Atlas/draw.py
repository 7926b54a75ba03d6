#!/usr/bin/env python3
"""Draws the game's art: ./draw.py writes every picture, border and skeleton anew, the same on every machine."""
import json
import sys
from pathlib import Path

HERE = Path(__file__).resolve().parent
sys.path.insert(0, str(HERE / 'draw'))
sys.dont_write_bytecode = True

import blocks
import goods
import interface
import pencils


def write_atlases():
    for old in HERE.glob('*/*.svg'):
        old.unlink()
    borders = {}
    for (atlas, name), picture in pencils.pictures.items():
        folder = HERE / atlas
        folder.mkdir(exist_ok=True)
        (folder / f'{name}.svg').write_text(picture.svg(), encoding='utf8')
        if picture.border:
            borders.setdefault(atlas, {})[name] = picture.border
    for atlas, entries in borders.items():
        lines = ',\n'.join(f'  {json.dumps(name)}: {json.dumps(border)}' for name, border in entries.items())
        (HERE / atlas / 'borders.json').write_text(f'{{\n{lines}\n}}\n', encoding='utf8')


if __name__ == '__main__':
    for part in (blocks, goods, interface):
        part.sheet()
    write_atlases()
