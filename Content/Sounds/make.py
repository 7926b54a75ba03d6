#!/usr/bin/env python3
"""The game's sounds: a lantern-lit river town at night.

Plays every sound from a few instruments: plucked string, bell, bamboo flute, wood, drum, and noise for wind,
water, fire and paper.
    ./make.py            writes all sounds beside this file
    ./make.py NAME ...   writes the named ones
Effects become WAV files; the music loops become Ogg Vorbis and need `oggenc` (Debian: vorbis-tools).
The same script always makes the same sounds. A file's name is the name that the game plays it by.
"""
import array
import functools
import io
import math
import pathlib
import random
import subprocess
import sys
import wave

RATE = 22050                                                 # mono; half of 44100: the mixer doubles it exactly
LOOP_SECONDS = 30
LOOP_LEVEL = -19                                             # dB, the average of a whole loop
PEAK = .89                                                   # nothing is ever louder than this
DEGREES = {'1': 0, '2': 2, '3': 4, '5': 7, '6': 9}           # the five notes of the scale, in semitones
D3, F3, G3, D4, D5 = 146.83, 174.61, 196.0, 293.66, 587.33


def pitch_of(note, tonic):
    """Numbered notation: 1 2 3 5 6, each ' an octave up, each , an octave down."""
    return tonic * 2 ** (DEGREES[note[0]] / 12 + note.count("'") - note.count(','))


# ---- instruments: each gives a list of samples, about 1 at its loudest ----
def ring(pitch, seconds, partials):
    """A struck body: partials (ratio to the pitch, level, share of the time it rings), each a dying sine."""
    samples = [0.0] * int(seconds * RATE)
    for ratio, level, share in partials:
        turn = 2 * math.pi * pitch * ratio / RATE
        if turn > 2.8:                                       # too high to be heard at this rate
            continue
        decay = 10 ** (-3 / (seconds * share * RATE))
        keep, lose = 2 * decay * math.cos(turn), decay * decay
        before, now = 0.0, level * math.sin(turn)
        for i in range(1, min(len(samples), int(len(samples) * share * 1.2))):
            samples[i] += now
            before, now = now, keep * now - lose * before
    return samples


def bell(pitch, seconds=1.6):
    return ring(pitch, seconds, [(1, .6, 1), (2.01, .22, .6), (2.76, .16, .4), (5.4, .07, .15)])


def gong(pitch, seconds=2.5):
    return ring(pitch, seconds, [(1, .4, 1), (1.48, .25, .9), (2.09, .2, .7), (2.56, .15, .6), (3.4, .1, .4),
                                 (4.7, .06, .3)])


def coin(pitch, seconds=.3):
    return ring(pitch, seconds, [(1, .4, 1), (1.34, .3, .8), (1.83, .25, .6), (2.4, .15, .4)])


def ice(pitch, seconds=.4):
    return ring(pitch, seconds, [(1, .5, 1), (1.007, .3, 1), (2.32, .25, .5), (4.25, .12, .2)])


def wood(pitch, seconds=.12):
    return ring(pitch, seconds, [(1, .7, 1), (2.57, .3, .4), (4.9, .12, .2)])


@functools.lru_cache(maxsize=None)
def pluck(pitch, seconds=2.5, softness=.65):
    """A string: a burst of noise runs round a line as long as one wave and loses its edge at every turn."""
    chance = random.Random(round(pitch))
    size = int(RATE / pitch - .7)
    rest = RATE / pitch - .5 - size                          # the part of a sample that keeps the string in tune
    tune = (1 - rest) / (1 + rest)
    burst, last = [], 0.0
    for _ in range(size):
        last += (chance.uniform(-1, 1) - last) * (1 - softness)
        burst.append(last)
    burst = [a - .8 * burst[i - size // 5] for i, a in enumerate(burst)]    # plucked at a fifth of its length
    middle, top = sum(burst) / size, max(map(abs, burst))
    line = [(a - middle) / top for a in burst]
    decay = 10 ** (-3 / (seconds * pitch)) * .5
    samples, last, mean_before, tuned = [], 0.0, 0.0, 0.0
    for i in range(int(seconds * RATE)):
        at = i % size
        now = line[at]
        mean = decay * (now + last)
        tuned = tune * (mean - tuned) + mean_before
        line[at], last, mean_before = tuned, now, mean
        samples.append(now * min(1, i / 60))                 # a fingertip, not a plectrum
    return samples


def flute(pitch, seconds):
    """Slides up into the note, begins to tremble when held, and has some breath in it."""
    chance, phase, breath = random.Random(round(pitch)), 0.0, 0.0
    length, attack, release = int((seconds + .1) * RATE), .07, .16
    turn, samples = 2 * math.pi * pitch / RATE, []
    for i in range(length):
        t = i / RATE
        if i % 32 == 0:
            tremble = min(t, .8) * math.sin(2 * math.pi * 4.8 * t)
            step = turn * (1 + .006 * tremble - .03 * math.exp(-t / .035))
            swell = min(1, t / attack, (length - i) / RATE / release) * (.85 + .12 * tremble)
        phase += step
        breath += (chance.uniform(-1, 1) - breath) * .35
        s = math.sin(phase)
        samples.append(swell * (s * (.75 + .5 * math.cos(phase)) + .12 * s * (3 - 4 * s * s) + .05 * breath))
    return samples


def glide(start, end, seconds, rough=0.0):
    """A tone on its way from one pitch to another, dying; roughness makes a voice of it."""
    phase, samples, length = 0.0, [], int(seconds * RATE)
    for i in range(length):
        t = i / length
        phase += 2 * math.pi * start * (end / start) ** t / RATE
        growl = 1 - rough * (.5 + .5 * math.sin(phase * .23))
        tone = math.sin(phase + 2.5 * rough * math.sin(phase))
        samples.append(tone * growl * min(1, i / 55) * (1 - t) ** 1.5)
    return samples


def drum(pitch, seconds=.5):
    skin = glide(pitch * 1.7, pitch, seconds * .25)
    return mix([(0, .5, skin), (0, .8, ring(pitch, seconds, [(1, .8, 1), (1.59, .25, .5), (2.3, .1, .3)])),
                (0, .25, breeze(.03, 900, 500, peak=.05))])


def breeze(seconds, start, end, width=.7, peak=.3, flutter=0.0):
    """Noise around a moving pitch, loudest at `peak` of its time: paper, wind, water, fire; flutter is in Hz."""
    chance, low, band, samples = random.Random(f'{seconds}{start}{end}'), 0.0, 0.0, []
    length = int(seconds * RATE)
    for i in range(length):
        if i % 32 == 0:
            t = i / length
            wave_now = math.sin(2 * math.pi * flutter * i / RATE)
            centre = min(4000, start * (end / start) ** t * (1 + .3 * wave_now))
            reach = 2 * math.sin(math.pi * centre / RATE)
            swell = (t / peak if t < peak else ((1 - t) / (1 - peak)) ** 1.7) * (1 + .4 * wave_now)
        low += reach * band
        band += reach * (chance.uniform(-1, 1) - low - width * band)
        samples.append(band * swell)
    return samples


# ---- putting sounds together: a layer is (start in seconds, loudness, samples) ----
def mix(layers):
    total = [0.0] * max(int(start * RATE) + len(samples) for start, _, samples in layers)
    for start, loudness, samples in layers:
        first = int(start * RATE)
        last = first + len(samples)
        total[first:last] = [a + loudness * b for a, b in zip(total[first:last], samples)]
    return total


def run(instrument, notes, gap, tonic=D5, seconds=.8, start=0.0, loudness=.6):
    """Notes one after another, each left to ring."""
    return [(start + i * gap, loudness, instrument(pitch_of(note, tonic), seconds))
            for i, note in enumerate(notes.split())]


def scatter(count, seconds, make, loudness=.5, start=0.0):
    """Many small sounds at uneven moments; `make` gets a random number from 0 to 1 for each."""
    chance = random.Random(count)
    return [(start + seconds * (i + chance.random()) / count, loudness * chance.uniform(.4, 1), make(chance.random()))
            for i in range(count)]


def bubbles(count, seconds, start=0.0):
    return scatter(count, seconds, lambda x: glide(350 + 500 * x, 800 + 900 * x, .05 + .05 * x), .5, start)


def crackle(count, seconds, start=0.0):
    return scatter(count, seconds, lambda x: breeze(.012 + .02 * x, 1500 + 3000 * x, 900, peak=.05), .9, start)


def creak(seconds, start=0.0):
    """An old hinge: it sticks and slips, faster and faster."""
    layers, t = [], 0.0
    while t < seconds:
        layers.append((start + t, .3 + .3 * t / seconds, wood(430 + 260 * t / seconds, .05)))
        t += .034 - .022 * t / seconds
    return layers


def room(samples, share=.2, rounds=1):
    """The walls of a narrow lane. With two rounds the end of a loop echoes on in its beginning."""
    wet = [0.0] * len(samples)
    for delay, back in ((821, .8), (911, .78), (1009, .76), (1103, .74)):
        line, soft = [0.0] * delay, 0.0
        for _ in range(rounds):
            echo = []
            for start in range(0, len(samples), delay):
                part = samples[start:start + delay]
                for i, sample in enumerate(part):
                    now = line[i]
                    soft += (now - soft) * .75
                    line[i] = sample + back * soft
                    echo.append(now)
                line = line[len(part):] + line[:len(part)]
        wet = [a + b for a, b in zip(wet, echo)]
    return [a + share * b for a, b in zip(samples, wet)]


# ---- effects: length in seconds, loudness in dB at the loudest moment, layers ----
EFFECTS = {
    # screens
    'sfx_ui_button': (.09, -19, lambda: [(0, 1, wood(620, .09)), (.004, .3, wood(1240, .04))]),
    'sfx_ui_open': (.32, -22, lambda: [(0, .8, breeze(.3, 900, 4000, .5, .6, 23)), *crackle(7, .2)]),
    'sfx_ui_close': (.24, -22, lambda: [(0, .8, breeze(.17, 3000, 500, .5, .2, 19)), (.13, .8, wood(240, .1))]),
    'sfx_ui_get_resource': (.42, -20, lambda: [(0, .5, coin(2350)), (.06, .6, coin(2900)), (.13, .7, coin(3500, .28))]),
    'sfx_ui_get_item': (.8, -18, lambda: [*run(pluck, "5, 1 3", .09, seconds=.7), (.18, .35, bell(D5 * 4, .6))]),
    'sfx_ui_level_up': (1.2, -16, lambda: [*run(pluck, "1, 5, 1 3 5 1'", .05, D4, 1.3),
                                           *run(bell, "1 3 5", .02, D5, 1, .3, .3), (.25, .3, flute(D5, .7))]),
    'sfx_ui_lottery_start': (.14, -21, lambda: [(0, .7, wood(980, .09)), (0, .4, bell(D5 * 2, .14))]),
    'sfx_ui_lottery_reward': (1.2, -17, lambda: [*run(bell, "1 2 3 5 6 1' 3'", .065, D5, .8, loudness=.45),
                                                 (.45, .5, gong(D4, .9))]),
    'sfx_ui_eliminate': (.5, -21, lambda: run(bell, "3 5 1'", .07, D5 * 2, .4)),
    'sfx_ui_open_box': (.95, -18, lambda: [*creak(.36), (.4, .8, drum(130, .25)),
                                           *run(ice, "1 5 3' 6'", .06, D5 * 2, .4, .45, .3)]),
    'sfx_ui_teleport': (.85, -19, lambda: [(0, .8, breeze(.8, 400, 4200, .25, .7, 9)), (.05, .25, glide(300, 1500, .6)),
                                           (.55, .4, bell(D5 * 2, .3))]),
    # fights
    'sfx_battle_move': (.56, -25, lambda: [(.02, .8, breeze(.09, 900, 400, 1, .15)), (.02, .5, drum(95, .09)),
                                           (.3, .7, breeze(.09, 1100, 450, 1, .15)), (.3, .5, drum(105, .09))]),
    'sfx_battle_die_1': (.6, -19, lambda: [(0, .6, glide(620, 170, .4, .2)), (.34, .9, breeze(.25, 700, 250, 1, .1))]),
    'sfx_battle_die_2': (.85, -18, lambda: [(0, .8, glide(210, 62, .65, .8)), (.5, .9, drum(70, .3))]),
    'sfx_skill_melee_attack_1': (.26, -18, lambda: [(0, .8, breeze(.14, 900, 3800, .5, .7)), (.11, 1, drum(170, .14))]),
    'sfx_skill_melee_attack_2': (.42, -18, lambda: [(0, .8, breeze(.18, 3200, 700, .4, .6)), (.12, .5, coin(1450, .3)),
                                                    (.12, .7, drum(120, .15))]),
    'sfx_skill_arrow': (.36, -19, lambda: [(0, .9, pluck(155, .25, .2)), (.02, .8, breeze(.3, 3800, 1300, .3, .15))]),
    'sfx_skill_arrow_hit': (.22, -18, lambda: [(0, 1, wood(330, .1)), (0, .5, drum(190, .08)),
                                               *[(.03 + .022 * i, .35 - .05 * i, wood(760, .04)) for i in range(6)]]),
    'sfx_skill_monster_attack': (.5, -18, lambda: [(0, .9, glide(110, 190, .34, .9)), (.24, 1, drum(85, .24))]),
    'sfx_skill_add_buff': (.8, -19, lambda: [(0, .4, flute(D5, .2)), (.17, .5, flute(D5 * 1.5, .45)),
                                             *run(ice, "5 1' 2' 5'", .07, D5, .5, .2, .25)]),
    # a heavy blow, and the hush after it
    'sfx_skill_cmzj': (.9, -17, lambda: [(0, 1, drum(75, .5)), (0, .6, gong(185, .8)),
                                         (.3, .4, breeze(.55, 2400, 200, .4, .2))]),
    'sfx_skill_explosion': (1.1, -15, lambda: [(0, 1, drum(52, .8)), (0, 1.6, breeze(1.05, 1400, 110, 1, .03)),
                                               *crackle(14, .6, .15)]),
    # fire: a storm, a pillar, a burst, a falling sun
    'sfx_skill_hyfb': (1.2, -17, lambda: [(0, 1, breeze(1.2, 500, 900, .8, .5, 6)), *crackle(40, 1)]),
    'sfx_skill_hz': (.75, -17, lambda: [(0, 1, breeze(.7, 180, 2200, .6, .35, 14)), *crackle(12, .4, .2),
                                        (0, .5, drum(90, .3))]),
    'sfx_skill_lycj': (.6, -16, lambda: [(0, .8, breeze(.25, 600, 3000, .5, .85)), (.2, 1, drum(100, .35)),
                                         (.2, 1, breeze(.38, 1900, 300, .9, .04)), *crackle(8, .25, .25)]),
    'sfx_skill_tyhz': (1.2, -16, lambda: [(0, .5, glide(1250, 330, .45)), (.4, .7, gong(D4, .8)),
                                          (.4, .9, drum(65, .5)), (.4, .9, breeze(.8, 2600, 350, .8, .05, 11))]),
    # water: frost, a deep whirl, a stream, a waterspout
    'sfx_skill_nj': (.7, -19, lambda: [*scatter(13, .34, lambda x: ice(1700 + 2600 * x, .3), .5),
                                       (.05, .3, breeze(.4, 4000, 2500, .5, .2))]),
    'sfx_skill_shxw': (1.2, -17, lambda: [(0, 1, breeze(1.2, 260, 420, .3, .5, 3.5)), (0, .5, glide(95, 60, 1.1, .2)),
                                          *bubbles(9, 1)]),
    'sfx_skill_sl': (.8, -19, lambda: [(0, .4, breeze(.75, 1800, 2600, .6, .3, 17)), *bubbles(18, .65)]),
    'sfx_skill_slj': (1.1, -17, lambda: [(0, 1, breeze(1.05, 300, 3600, .3, .75, 7.5)), *bubbles(14, .6, .35)]),
    # a healing wind
    'sfx_skill_zyzf': (1.2, -19, lambda: [(0, .5, breeze(1.2, 700, 1500, .3, .4, 2.2)),
                                          (.05, .45, flute(D5 * 1.25, .25)), (.3, .45, flute(D5 * 1.5, .25)),
                                          (.55, .5, flute(D5 * 2, .45))]),
}

# ---- music: eight steps to a bar; - holds the note, 0 is silence. Every loop fills the same half minute, so the
# number of its bars sets its pace. A voice is (instrument, tonic, loudness, notes). ----
MUSIC = {
    # lanterns on still water: a string asks, a flute answers
    'sfx_bgm_login': [
        (pluck, D4, .55, """
            5, - 1 2 3 - 5 -  | 6 - 5 3 2 - - -   | 3 - 5 6 1' - 6 -  | 5 - 3 2 5 - - -
            1' - 6 5 6 - 3 -  | 5 - 3 2 1 - 6, -  | 5, - 6, 1 2 - 3 - | 1 - - - 0 0 0 0"""),
        (flute, D4, .14, """
            0 0 0 0 0 0 0 0   | 0 0 0 0 5 - 6 -   | 1' - - - - - 0 0  | 0 0 0 0 2' - 3' -
            3' - - - 2' - 1' - | 6 - - - - - 0 0  | 0 0 0 0 5 - 6 -   | 5 - - - - - 0 0"""),
        (pluck, D3, .5, """
            1 - 5 - 1' - 5 -  | 2 - 6 - 2' - 6 -  | 6, - 3 - 6 - 3 -  | 5, - 2 - 5 - 2 -
            6, - 3 - 6 - 3 -  | 1 - 5 - 1' - 5 -  | 5, - 2 - 5 - 2 -  | 1 - 5 - 1' - 3' -"""),
        (bell, D5, .1, """
            0 0 0 0 0 0 0 0   | 0 0 0 0 0 0 6 -   | 0 0 0 0 0 0 0 0   | 0 0 0 0 0 0 5 -
            1' - - - 0 0 0 0  | 0 0 0 0 0 0 3 -   | 0 0 0 0 0 0 0 0   | 0 0 5 - 1' - - -"""),
    ],
    # an evening walk past the market stalls
    'sfx_bgm_main': [
        (pluck, 2 * G3, .5, """
            3 - 5 - 6 5 3 -   | 2 - 3 5 2 - - -   | 3 - 5 - 6 1' 6 -  | 5 - - 3 5 - - -
            0 0 0 0 5 - 3 -   | 0 0 0 0 2 3 5 -   | 0 0 0 0 3 - 6, -  | 2 - 3 2 5, - - -
            3 - 5 6 1' - 6 5  | 3 - 2 3 5 - - -   | 6 - 5 3 2 3 6, -  | 1 - - - - - 0 0"""),
        (flute, 2 * G3, .14, """
            0 0 0 0 0 0 0 0   | 0 0 0 0 0 0 0 0   | 0 0 0 0 0 0 0 0   | 0 0 0 0 0 0 5 6
            1' - - 6 5 - - -  | 3 - 5 - 2 - - -   | 1 - 2 3 6 - 5 -   | 5 - - - - - 0 0
            0 0 0 0 0 0 0 0   | 0 0 0 0 1' - 2' - | 1' - - - 6 - - -  | 5 - - - 0 0 0 0"""),
        (pluck, G3, .45, """
            1 - 5 - 1' - 5 -  | 5, - 2 - 5 - 2 -  | 6, - 3 - 6 - 3 -  | 5, - 2 - 5 - 2 -
            1 - 5 - 1' - 5 -  | 5, - 2 - 5 - 2 -  | 6, - 3 - 6 - 3 -  | 5, - 2 - 5 - 6 -
            6, - 3 - 6 - 3 -  | 1 - 5 - 1' - 5 -  | 2 - 6 - 5, - 2 -  | 1 - 5 - 1' - 5 -"""),
        (bell, 4 * G3, .07, """
            0 0 0 0 0 0 0 0   | 0 0 0 0 0 0 5 -   | 0 0 0 0 0 0 0 0   | 0 0 0 0 0 0 0 0
            3 - - - 0 0 0 0   | 0 0 0 0 0 0 0 0   | 6 - - - 0 0 0 0   | 0 0 0 0 2 - - -
            0 0 0 0 0 0 0 0   | 0 0 0 0 5 - - -   | 0 0 0 0 0 0 0 0   | 0 0 0 0 5 - 1' -"""),
        (wood, 4 * G3, .1, """
            0 0 0 0 1 0 0 0   | 0 0 0 0 1 0 1 0   | 0 0 0 0 1 0 0 0   | 0 0 0 0 1 0 3 1
            0 0 1 0 0 0 1 0   | 0 0 1 0 0 0 1 0   | 0 0 1 0 0 0 1 0   | 0 0 1 0 3 0 1 0
            0 0 0 0 1 0 0 0   | 0 0 0 0 1 0 1 0   | 0 0 0 0 1 0 0 0   | 0 0 0 0 0 0 0 0"""),
    ],
    # dragon boats: drums, quick strings, and a tune to row by
    'sfx_bgm_battle': [
        (pluck, F3, .4, """
            6, 3 6 3 5 3 6 3    | 6, 3 6 3 5 3 2 3    | 6, 3 6 3 5 3 6 3    | 5, 2 5 2 3 2 5 2
            1 5 1' 5 6 5 1' 5   | 5, 2 5 2 3 2 5 2    | 2 6 2' 6 1' 6 2' 6  | 6, 3 6 3 5 3 6 3
            6, 0 0 3 0 0 6 0    | 5, 0 0 2 0 0 5 0    | 1 0 0 5 0 0 1' 0    | 2 0 0 6 0 0 2' 0
            1 5 1' 5 6 5 1' 5   | 5, 2 5 2 3 2 5 2    | 2 6 2' 6 5, 2 5 2   | 6, 3 6 3 5 3 6 3"""),
        (pluck, 2 * F3, .5, """
            6 - - 5 6 - 1' -    | 6 - 5 3 5 - - -     | 6 - - 5 6 - 1' -    | 2' - 1' 6 5 - - -
            3' - - 2' 1' - 6 -  | 5 - 6 1' 2' - - -   | 2' - 1' 6 5 - 3 5   | 6 - - - - - 0 0
            6 6 5 6 3 - - -     | 5 5 3 5 2 - - -     | 3 3 2 3 5 - 6 -     | 1' - 6 1' 2' - - -
            3' - - 2' 1' - 6 -  | 5 - 6 1' 2' - - -   | 2' - 1' 6 5 - 3 5   | 6 - - - - - 0 0"""),
        (flute, 2 * F3, .14, """
            0 0 0 0 0 0 0 0     | 0 0 0 0 0 0 0 0     | 0 0 0 0 0 0 0 0     | 0 0 0 0 0 0 5 6
            1' - - - - - 6 -    | 5 - - - 2 - - -     | 6 - - - 5 - 3 -     | 3 - - - - - 0 0
            0 0 0 0 6 - 1' -    | 0 0 0 0 5 - 6 -     | 1' - - - - - 3' -   | 2' - - - - - 0 0
            1' - - - 3' - - -   | 2' - - - 5 - - -    | 6 - - - 5 - - -     | 6 - - - - - 0 0"""),
        (drum, F3 / 2, .6, """
            1, 0 0 1 0 0 1, 0   | 1, 0 0 1 0 0 1 0    | 1, 0 0 1 0 0 1, 0   | 1, 0 0 1 0 1 1 3
            1, 0 0 1 1, 0 1 0   | 1, 0 0 1 1, 0 1 0   | 1, 0 0 1 1, 0 1 0   | 1, 0 1 0 1, 1 3 5
            1, 0 0 0 0 0 0 0    | 1, 0 0 0 0 0 3 1    | 1, 0 0 0 1, 0 0 0   | 1, 0 1, 0 1 1 3 5
            1, 0 0 1 1, 0 1 0   | 1, 0 0 1 1, 0 1 0   | 1, 0 0 1 1, 0 1 0   | 1, 0 0 1 0 1 3 1"""),
        (wood, 4 * F3, .12, """
            0 0 1 0 0 0 1 0     | 0 0 1 0 0 0 1 1     | 0 0 1 0 0 0 1 0     | 0 0 1 0 0 0 1 1
            0 0 1 0 0 0 1 0     | 0 0 1 0 0 0 1 1     | 0 0 1 0 0 0 1 0     | 0 0 1 0 0 0 0 0
            3 0 1 1 3 0 1 0     | 3 0 1 1 3 0 1 0     | 3 0 1 1 3 0 1 0     | 3 0 1 1 3 0 0 0
            0 0 1 0 0 0 1 0     | 0 0 1 0 0 0 1 1     | 0 0 1 0 0 0 1 0     | 0 0 1 0 0 0 1 1"""),
    ],
}
HELD = (flute,)                                              # the other instruments ring out by themselves


def read_notes(text):
    """Gives (step, note, steps held) for each note, and the number of steps."""
    steps = text.replace('|', ' ').split()
    notes = []
    for i, step in enumerate(steps):
        if step[0] in DEGREES:
            held = 1
            while i + held < len(steps) and steps[i + held] == '-':
                held += 1
            notes.append((i, step, held))
    return notes, len(steps)


def play_music(voices):
    """Plays the voices on a circle, so that what rings at the end rings on in the beginning."""
    length, chance = LOOP_SECONDS * RATE, random.Random(8)
    layers = []
    for instrument, tonic, loudness, text in voices:
        notes, steps = read_notes(text)
        pace = LOOP_SECONDS / steps
        for step, note, held in notes:
            pitch = pitch_of(note, tonic)
            samples = instrument(pitch, held * pace) if instrument in HELD else instrument(pitch)
            accent = (1 if step % 4 == 0 else .85) * chance.uniform(.88, 1)
            layers.append((.06 + step * pace + chance.uniform(0, .008), loudness * accent, samples))
    line = mix(layers + [(0, 0, [0.0] * length)])
    for i, sample in enumerate(line[length:]):
        line[i % length] += sample
    line = room(line[:length], .06, rounds=2)
    return level(line, LOOP_LEVEL, length)


def play_effect(seconds, loudness, layers):
    length = int(seconds * RATE)
    samples = room((mix(layers) + [0.0] * length)[:length], .05)
    samples = level(samples, loudness, RATE // 20)
    rise, fall = RATE // 1000, length // 5
    return [a * min(1, i / rise, (length - 1 - i) / fall) for i, a in enumerate(samples)]


def level(samples, loudness, window):
    """Centres the samples on zero and brings their loudest window to `loudness` dB, rounding off what peaks."""
    middle = sum(samples) / len(samples)
    samples = [a - middle for a in samples]
    heard, slow = [], 0.0
    for sample in samples:                                   # small speakers and ears miss most of the low end
        slow += (sample - slow) * .06
        heard.append(sample - slow)
    loudest = max(sum(a * a for a in heard[i:i + window]) for i in range(0, len(heard), window)) / window
    gain = 10 ** (loudness / 20) / math.sqrt(loudest)
    return [PEAK * math.tanh(a * gain / PEAK) for a in samples]


# ---- files ----
def as_wav(samples):
    data = array.array('h', (round(a * 32767) for a in samples))
    if sys.byteorder == 'big':
        data.byteswap()
    file = io.BytesIO()
    with wave.open(file, 'wb') as out:
        out.setnchannels(1)
        out.setsampwidth(2)
        out.setframerate(RATE)
        out.writeframes(data.tobytes())
    return file.getvalue()


def write(name, folder):
    if name in MUSIC:
        ogg = folder / f'{name}.ogg'
        subprocess.run(['oggenc', '--quiet', '--quality', '6', '--serial', '1', '--output', ogg, '-'],
                       input=as_wav(play_music(MUSIC[name])), check=True)
        return
    seconds, loudness, layers = EFFECTS[name]
    (folder / f'{name}.wav').write_bytes(as_wav(play_effect(seconds, loudness, layers())))


if __name__ == '__main__':
    for wanted in sys.argv[1:] or [*MUSIC, *EFFECTS]:
        write(wanted, pathlib.Path(__file__).parent)
