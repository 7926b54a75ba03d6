#!/usr/bin/python3
"""Writes all config tables and their texts into the folder above. Run it after changing any of the files beside it."""

from pathlib import Path

import battle
import equipment
import guidance
import heroes
import offers
import player
import rows
import settings
import skills
import society

for part in (settings, player, skills, heroes, equipment, battle, offers, guidance, society):
    part.build()
rows.write_all(Path(__file__).parent.parent)
