#!/usr/bin/python3
"""Writes all config tables and their texts into the folder above, and the names of texts and sounds as headers.

Run it after changing any of the files beside it.
"""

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
import soundnames
import tasks
import textnames

for part in (settings, player, skills, heroes, equipment, battle, offers, tasks, guidance, society):
    part.build()
tables = Path(__file__).resolve().parent.parent
textnames.write(tables.parent.parent, rows.written_texts)
soundnames.write(tables.parent.parent, [name for name, _ in settings.SOUNDS])
rows.write_all(tables)
