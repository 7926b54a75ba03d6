#!/usr/bin/python3
"""The game's sounds, all of them played from a few instruments.

    ./make.py            writes every sound that the sound table names, beside this file
    ./make.py NAME ...   writes the named ones
Needs numpy and oggenc (Debian: python3-numpy, vorbis-tools). The same script always makes the same sounds.
"""
import io
import json
import subprocess
import sys
import wave
from multiprocessing import Pool
from pathlib import Path

HERE = Path(__file__).resolve().parent
sys.path.insert(0, str(HERE / "make"))
sys.dont_write_bytecode = True

import numpy as np

from effects import play_effect
from instruments import RATE
from music import MUSIC, play_music


def as_wav(channels):
    file = io.BytesIO()
    with wave.open(file, "wb") as out:
        out.setnchannels(len(channels))
        out.setsampwidth(2)
        out.setframerate(RATE)
        out.writeframes(np.round(np.stack(channels, 1) * 32767).astype("<i2").tobytes())
    return file.getvalue()


def heard(ogg):
    samples = subprocess.run(["oggdec", "--quiet", "--raw", "--output", "-", "-"], input=ogg, stdout=subprocess.PIPE)
    return np.frombuffer(samples.stdout, "<i2").astype(int)


def sound_alike(ogg, other):
    one, two = heard(ogg), heard(other)
    return one.size == two.size and np.abs(one - two).max() < 32  # of 32767


def write_music(name):
    file = HERE / f"{name}.ogg"
    ogg = subprocess.run(["oggenc", "--quiet", "--quality", "4", "--serial", "1", "--output", "-", "-"],
                         input=as_wav(play_music(name)), stdout=subprocess.PIPE, check=True).stdout
    # Each build of the encoder rounds in its own way: what nobody can hear is no reason for another file.
    if not (file.exists() and sound_alike(file.read_bytes(), ogg)):
        file.write_bytes(ogg)


def write(name):
    if name in MUSIC:
        write_music(name)
    else:
        (HERE / f"{name}.wav").write_bytes(as_wav(play_effect(name)))


if __name__ == "__main__":
    table = HERE.parent / "Tables" / "SoundTableData.json"
    names = sys.argv[1:] or [row["soundName"] for row in json.loads(table.read_text(encoding="utf8"))]
    with Pool() as players:
        players.map(write, names, chunksize=1)
