"""Plays notes and mixes them. Sampled instruments come from the MuseScore General sound font through fluidsynth."""
import struct
import subprocess
import tempfile
from functools import cache
from pathlib import Path

import numpy as np
from scipy import signal
from scipy.ndimage import uniform_filter1d

from master import programme_loudness
from synth import *

FONT = "/usr/share/sounds/sf3/default-GM.sf3"
TICKS = 480

# Name: (bank, program). Wind and bow, in banks with a 7 or 1 at the end, follow a swell.
INSTRUMENTS = {
    "piano": (8, 0), "electric piano": (0, 4), "celesta": (0, 8), "music box": (0, 10), "vibraphone": (0, 11), "marimba": (0, 12),
    "bells": (0, 14), "dulcimer": (0, 15), "reed organ": (0, 20), "accordion": (0, 21), "harmonica": (17, 22), "nylon guitar": (0, 24), "steel guitar": (0, 25),
    "jazz guitar": (0, 26), "clean guitar": (0, 27), "muted guitar": (0, 28), "overdriven guitar": (0, 29), "double bass": (0, 32), "fingered bass": (0, 33),
    "picked bass": (0, 34), "fretless bass": (0, 35), "violin": (17, 40), "viola": (17, 41), "cello": (17, 42), "tremolo": (0, 44), "pizzicato": (0, 45), "harp": (0, 46),
    "timpani": (0, 47), "strings": (17, 49), "low strings": (41, 49), "high strings": (21, 49),
    "choir": (17, 52), "voices": (17, 53), "muted trumpet": (17, 59), "trumpet": (17, 56), "trombone": (17, 57), "tuba": (17, 58), "horns": (17, 60),
    "oboe": (17, 68), "bassoon": (17, 70), "clarinet": (17, 71), "flute": (17, 73), "shakuhachi": (17, 77), "whistle": (17, 78), "kalimba": (0, 108),
    "taiko": (0, 116), "toms": (0, 117), "big drum": (8, 116), "woodblock": (0, 115), "mandolin": (16, 25), "12 strings": (8, 25), "bowed glass": (17, 92),
    "drums": (128, 0), "room drums": (128, 8), "power drums": (128, 16), "electronic drums": (128, 24), "808": (128, 25), "brushes": (128, 40), "orchestra drums": (128, 48), "snares": (128, 56),
}


# Seconds that a player needs until a note stands; who starts so much earlier is in time.
SLOW = {"cello": 0.12, "violin": 0.1, "strings": 0.1, "high strings": 0.1, "low strings": 0.12, "choir": 0.08, "whistle": 0.12, "bowed glass": 0.15}


def midi(notes, bpm, bank, program, swell, jitter, seed):
    """One track as a MIDI file; the swell, a list of (beat, 0 to 1), drives what the player's breath or bow does."""
    random = dice(seed)
    channel = 9 if bank == 128 else 0
    events = [(0, 0, bytes([0xB0 | channel, 0, bank if bank < 128 else 0])), (0, 1, bytes([0xC0 | channel, program]))]
    if bank in (17, 21, 41, 51):
        places, values = zip(*(swell or breath(notes)))
        for at in np.arange(0, places[-1] + 0.1, 0.125):
            events.append((at * TICKS, 2, bytes([0xB0 | channel, 2, int(np.clip(np.interp(at, places, values), 0, 1) * 127)])))
    for at, length, note, loud in notes:
        # Nobody plays like a machine, least of all on the first beat of a piece that must not begin before it.
        shift = abs(random.normal(0, jitter)) * bpm / 60
        strike = int(np.clip(127 * loud * (1 + random.normal(0, 0.05)), 1, 127))
        start = (at + shift) * TICKS
        events.append((start, 4, bytes([0x90 | channel, int(note), strike])))
        events.append((start + max(0.03, length) * TICKS, 3, bytes([0x80 | channel, int(note), 0])))
    events.sort(key=lambda e: (e[0], e[1]))
    out, before = [b"\x00\xff\x51\x03" + struct.pack(">I", round(60_000_000 / bpm))[1:]], 0
    for at, _, data in events:
        out.append(variable(round(at) - before) + data)
        before = round(at)
    # Time for the last notes to die away.
    out.append(variable(round(6 * bpm / 60 * TICKS)) + b"\xff\x2f\x00")
    track = b"".join(out)
    return b"MThd" + struct.pack(">IHHH", 6, 0, 1, TICKS) + b"MTrk" + struct.pack(">I", len(track)) + track


def breath(notes):
    """Long notes bloom and sink again, as a player shapes them without being told."""
    out, until = [], -1.0
    for at, length, _, loud in sorted(notes):
        if at < until:
            continue
        until, top = at + length, 0.55 + 0.45 * loud
        if length < 1:
            out += [(at, top)]
        else:
            out += [(at, top * 0.84), (at + min(length * 0.4, 1.5), top), (until - 0.05, top * 0.8)]
    return out


def variable(value):
    out = [value & 127]
    while value := value >> 7:
        out.append(value & 127 | 128)
    return bytes(reversed(out))


def played(notes, bpm, instrument, swell=None, jitter=0.006, seed=1):
    bank, program = INSTRUMENTS[instrument]
    early = SLOW.get(instrument, 0) * bpm / 60
    notes = [(max(0, at - early), length, note, loud) for at, length, note, loud in notes]
    with tempfile.TemporaryDirectory() as folder:
        score, sound = Path(folder) / "part.mid", Path(folder) / "part.raw"
        score.write_bytes(midi(notes, bpm, bank, program, swell, jitter, seed))
        subprocess.run(
            ["fluidsynth", "-q", "-n", "-i", "-R", "0", "-C", "0", "-g", "0.4", "-r", str(RATE), "-o", "synth.dynamic-sample-loading=1",
             "-o", "synth.polyphony=512", "-T", "raw", "-O", "float", "-F", str(sound), FONT, str(score)],
            check=True, stdout=subprocess.DEVNULL, stderr=subprocess.DEVNULL)
        return np.fromfile(sound, "<f4").reshape(-1, 2).astype(float)


def synthesised(notes, bpm, voice):
    """Notes through a voice of our own: (pitch, seconds, loudness) to a sound."""
    made, end = {}, max(at + length for at, length, _, _ in notes) * 60 / bpm + 6
    out = np.zeros((samples(end), 2))
    for at, length, note, loud in notes:
        key = (note, round(length, 3), round(loud, 2))
        if key not in made:
            made[key] = stereo(voice(note, length * 60 / bpm, loud))
        start = samples(at * 60 / bpm)
        out[start:start + len(made[key])] += made[key][:len(out) - start]
    return out


# ---------------------------------------------------------------- voices of our own
def warm_pad(note, seconds, loud):
    """Three slow saws behind a low filter, out of tune by a hair."""
    total = seconds + 1.8
    t = times(total)
    sides = []
    for side in (0, 1):
        drift = 1 + 0.0012 * np.sin(2 * np.pi * (0.19 + 0.05 * side) * t + note + 2 * side)
        sides.append(sum(wave(hertz(note) * d * drift, shape="saw", phase=0.37 * i + 0.21 * side) for i, d in enumerate([0.9965, 1.0, 1.0038])) / 3)
    edge = 500 + 900 * loud + 250 * np.sin(2 * np.pi * 0.11 * t + note)
    shape = curve(total, (0, 0), (min(0.9, seconds * 0.4), 1), (seconds, 0.85), (total, 0)) ** 1.3
    return sweep_low(np.stack(sides, 1), edge) * shape[:, None] * loud


def pulse_bass(note, seconds, loud):
    """A short electric pulse with a round bottom."""
    total = max(0.12, seconds)
    body = wave(hertz(note), total, "saw") * 0.6 + wave(hertz(note), total) * 0.9
    edge = 160 + (500 + 1900 * loud ** 2) * 0.5 ** (times(total) / 0.07)
    return drive(sweep_low(body, edge, 0.6) * decay(total, 0.3, 0.004), 1.5) * loud


def glass(note, seconds, loud):
    """A soft plucked tone, half bell, half string."""
    total = max(1.2, seconds)
    tone = fm(hertz(note), 2.0, 1.4 * loud * decay(total, 0.08), total) + 0.3 * fm(hertz(note) * 1.003, 5.0, 0.9 * decay(total, 0.05), total)
    tone += 0.15 * band(noise(total, int(note)), 2500, 7000) * decay(total, 0.006)
    return tone * decay(total, 0.28, 0.004) * loud


@cache
def bowed(note):
    """A section in the middle of a long stroke."""
    return played([(0, 3, note, 0.8)], 60, "low strings", [(0, 0.9), (3, 0.9)])[samples(0.5):samples(1.9)]


def short_bows(note, seconds, loud):
    """The bow bounces: no sampled stroke begins fast enough for this."""
    total = 0.34
    sound = bowed(note)[:samples(total)]
    bite = band(noise(total, note), 900, 4500) * decay(total, 0.008, 0.002)
    return layers((sound, 1), (stereo(bite), 0.1)) * decay(total, 0.05 + 0.12 * min(seconds, 0.4), 0.012)[:, None] * loud


def wind(note, seconds, loud):
    """Air over the plain, in two gusts."""
    total = seconds + 2
    edge = 700 + 500 * np.sin(np.linspace(0, 3 * np.pi, samples(total))) ** 2
    gust = sweep_low(np.stack([noise(total, int(note) + side, 0.6) for side in (0, 1)], 1), edge * 2.5, 1.5)
    return high(gust, 350) * swell(total, 0.45, 1.2)[:, None] * loud


def deep_hit(note, seconds, loud):
    """A drum as large as a gate."""
    body = wave(glide(hertz(note) * 2.6, hertz(note), 1.1, 14)) * decay(1.1, 0.16, 0.002)
    skin = low(noise(1.1, int(note)), 900) * decay(1.1, 0.03)
    return layers((body, 1), (skin, 0.4)) * loud


def iron(note, seconds, loud):
    """Sheet metal somewhere in the hall."""
    f = hertz(note)
    strike = noise(0.9, int(note) + 3) * decay(0.9, 0.0018)
    return sum(ring(strike, f * r, h) * g for r, h, g in [(1, 0.09, 1), (1.83, 0.07, 0.8), (2.71, 0.05, 0.6), (4.13, 0.03, 0.35)]) * 20 * loud


VOICES = {"short bows": short_bows, "warm pad": warm_pad, "pulse bass": pulse_bass, "glass": glass, "wind": wind, "deep hit": deep_hit, "iron": iron}


# ---------------------------------------------------------------- the desk
LONGEST_END = 9.0


class Piece:
    """
    Parts are set by how loud they are heard, not by their faders: a level is in LUFS of what the part plays. Behind the
    counted bars there is time for a last chord to ring out: the next piece begins when this one has ended.
    """

    def __init__(self, bpm, bars, bar=4, hall=2.2, dark=3200):
        self.bpm, self.hall, self.dark = bpm, hall, dark
        self.dry = np.zeros((samples(bars * bar * 60 / bpm + LONGEST_END), 2))
        self.sent = np.zeros_like(self.dry)

    def add(self, instrument, notes, level, place=0.0, wet=0.25, swell=None, cut=None, top=None, jitter=0.006, fader=None, late=None):
        """Wet goes to the hall; cut and top take lows and highs away; late adds echoes (beats, share); the fader is a list of (beat, gain)."""
        if not notes:
            return
        sound = (synthesised(notes, self.bpm, VOICES[instrument]) if instrument in VOICES
                 else played(notes, self.bpm, instrument, swell, jitter, seed=len(notes) + round(10 * place)))
        sound = high(sound, cut or 35)
        if top:
            sound = low_pass(sound, top)
        if late:
            sound = echo(sound, late[0] * 60 / self.bpm, 0.5, late[1], 2600, 4)
        sound *= 10 ** ((level - programme_loudness(sound)) / 20)
        if place:
            left, right = np.sqrt(1 - place), np.sqrt(1 + place)
            sound = sound * [left, right]
        if fader:
            at, gain = zip(*fader)
            sound = sound * np.interp(np.arange(len(sound)) / RATE * self.bpm / 60, at, gain)[:, None]
        sound = sound[:len(self.dry)]
        self.dry[:len(sound)] += sound
        self.sent[:len(sound)] += wet * sound

    def duck(self, beats_of_drum, depth=0.25, back=0.35):
        """Everything so far makes way for a drum."""
        gain = np.ones(len(self.dry))
        dip = 1 - depth * 0.5 ** (times(back * 2) / (back / 3))
        for at in beats_of_drum:
            start = samples(at * 60 / self.bpm)
            piece = dip[:len(gain) - start]
            gain[start:start + len(piece)] = np.minimum(gain[start:start + len(piece)], piece)
        self.dry *= gain[:, None]

    def mixed(self):
        n = samples(self.hall)
        random = dice(11)
        tail = random.standard_normal((n, 2)) * 0.001 ** (np.arange(n) / n)[:, None]
        tail[:samples(0.018)] = 0
        tail = 0.55 * signal.sosfilt(signal.butter(1, self.dark, "low", fs=RATE, output="sos"), tail, axis=0) + 0.45 * signal.sosfilt(signal.butter(2, self.dark / 3, "low", fs=RATE, output="sos"), tail, axis=0)
        tail /= np.sqrt((tail ** 2).sum(axis=0))
        answer = signal.fftconvolve(high(self.sent, 180), tail, axes=0)[:len(self.dry)]
        out = balanced(self.dry + answer)
        # A soft bend instead of single peaks.
        out /= np.percentile(np.abs(out), 99.9)
        return rung_out(np.tanh(out * 0.8))


def rung_out(x, floor=-46.0, fade=1.5):
    """Ends where a last chord is about to be forgotten, so that nobody waits for the next piece."""
    power = uniform_filter1d((x ** 2).sum(axis=1), samples(0.3))
    end = np.flatnonzero(power > power.mean() * 10 ** (floor / 10))[-1]
    n = samples(fade)
    x = x[:end].copy()
    x[-n:] *= np.cos(np.linspace(0, np.pi / 2, n))[:, None]
    return x


def balanced(x, reach=(5, 5, 5, 5, 5, 5, 6, 12, 12)):
    """Leans a mix towards the balance of lows and highs that ears like for hours: by a few decibels, and by more where soft instruments have no air."""
    octaves = 40 * 2.0 ** np.arange(10)
    wanted = np.array([-5, -1, 0, -1, -4, -9, -15, -20, -27])
    spectrum = np.fft.rfft(x, axis=0)
    frequency = np.fft.rfftfreq(len(x), 1 / RATE)
    power = (np.abs(spectrum) ** 2).sum(axis=1)
    found = np.array([10 * np.log10(power[(frequency >= a) & (frequency < b)].sum() + 1e-9) for a, b in zip(octaves, octaves[1:])])
    lean = wanted - found
    lean = np.clip(lean - np.median(lean), -np.array(reach), reach)
    gain = np.interp(np.log2(np.maximum(frequency, 1)), np.log2(octaves[:-1] * 2 ** 0.5), lean)
    return np.fft.irfft(spectrum * 10 ** (gain / 20)[:, None], len(x), axis=0)


def low_pass(x, frequency):
    return signal.sosfilt(signal.butter(1, frequency, "low", fs=RATE, output="sos"), x, axis=0)
