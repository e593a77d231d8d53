#!/usr/bin/env python3
"""
Mixes what sounded in a battle, and tells who is heard. The notes come from ./playtest battles --sounds FILE;
then listen.py FILE [FROM TO] [--wav FILE], in seconds.
"""
import argparse
import collections
from pathlib import Path

import numpy as np

from master import programme_loudness, weighted, write
from measure import ASSETS, read
from synth import RATE, samples, stereo

# What the sound library makes of a voice in the middle.
LEVEL = 0.6875
EDGES = np.geomspace(200, 12700, 19)  # thirds of an octave
EAR = np.interp(np.sqrt(EDGES[:-1] * EDGES[1:]), [200, 400, 1000, 3500, 12000], [-10, -4, 0, 2, -8])
FRAME = 2048
STANDS_OUT = 3.0


class Voice:
    def __init__(self, second, file, kind, pitch):
        self.second, self.file, self.kind, self.pitch = second, file, kind, float(pitch)
        self.name = file.split(".")[0]
        self.steps, self.end, self.is_cut = [], None, False

    def mixed(self, recording, until):
        """What is heard of it, and at which sample it begins."""
        end = self.end + 0.06 if self.is_cut or self.kind == "loop" and self.end else until if self.kind == "loop" else self.second + len(recording) / RATE / self.pitch
        at = np.arange(samples(min(end, until) - self.second)) * self.pitch
        at = at.astype(int) % len(recording) if self.kind == "loop" else np.minimum(at, len(recording) - 1).astype(int)
        seconds, levels = zip(*self.steps)
        gain = np.interp(self.second + np.arange(len(at)) / RATE, seconds, levels)
        if self.is_cut and len(gain):
            gain[-samples(0.06):] *= np.linspace(1, 0, len(gain[-samples(0.06):]))
        return recording[at] * (LEVEL * gain)[:, None], samples(self.second)


def noted(path):
    voices = {}
    for line in path.read_text().splitlines():
        second, number, level, *more = line.split()
        if len(more) == 3:
            voices[number] = Voice(float(second), *more)
        voice = voices[number]
        if len(more) == 1:
            voice.end, voice.is_cut = float(second), more == ["stopped"]
        else:
            # Levels hold until the frame in which they change.
            if voice.steps:
                voice.steps.append((float(second) - 0.016, voice.steps[-1][1]))
            voice.steps.append((float(second), float(level)))
    return list(voices.values())


def stems(voices, start, end):
    """A track for each sound; all music is one."""
    recordings, tracks = {}, collections.defaultdict(lambda: np.zeros((samples(end - start), 2), "f4"))
    for voice in voices:
        if voice.second >= end or voice.end is not None and voice.end < start - 5:
            continue
        if voice.file not in recordings:
            recordings[voice.file] = stereo(read(ASSETS / ("music" if voice.kind == "music" else "sounds") / voice.file)).astype("f4")
        sound, at = voice.mixed(recordings[voice.file], end)
        at -= samples(start)
        sound, at = sound[max(0, -at):], max(0, at)
        track = tracks["music" if voice.kind == "music" else voice.name]
        sound = sound[:max(0, len(track) - at)]
        track[at:at + len(sound)] += sound
    return dict(tracks)


def tenths(x):
    """A row for each tenth of a second."""
    step = samples(0.1)
    return x[:len(x) // step * step].reshape(-1, step)


def bands(x, at):
    piece = x[at:at + FRAME]
    power = np.abs(np.fft.rfft(np.pad(piece, (0, FRAME - len(piece))) * np.hanning(FRAME))) ** 2
    places = np.searchsorted(np.fft.rfftfreq(FRAME, 1 / RATE), EDGES)
    return np.add.reduceat(power, places)[:-1] + 1e-9


def stands_out(track, rest, start):
    """How far its best third of an octave rises above all else in its first second, in dB."""
    best = -99.0
    for at in range(start, start + RATE, FRAME):
        own, others = bands(track, at), bands(rest, at)
        level = 10 * np.log10(own) + EAR
        hidden = np.maximum(others, np.convolve(others, [0.1, 1, 0.25], "same"))  # lows hide what lies above them
        best = max(best, (10 * np.log10(own / hidden))[level > level.max() - 15].max())
    return best


def main():
    options = argparse.ArgumentParser(description=__doc__)
    options.add_argument("notes", type=Path)
    options.add_argument("start", type=float, nargs="?", default=0)
    options.add_argument("end", type=float, nargs="?")
    options.add_argument("--wav", type=Path, help="writes the mix, to listen to it")
    wishes = options.parse_args()
    voices = noted(wishes.notes)
    start, end = wishes.start, wishes.end or max(voice.second for voice in voices)
    tracks = stems(voices, start, end)
    mix = sum(tracks.values())
    if wishes.wav:
        write(wishes.wav, mix, quality=6)
    effects = mix - tracks.get("music", 0)
    peaks = tenths(np.abs(mix).max(axis=1)).max(axis=1)
    print(f"{wishes.notes.name}, {start:.0f} to {end:.0f} s: {programme_loudness(mix):.1f} LUFS, effects {programme_loudness(effects):.1f}; "
          f"peak {20 * np.log10(peaks.max()):+.1f} dB, too loud for a device in {100 * (peaks > 1).mean():.1f} % of the time")
    print(f"{'':44} times share% loudest  stands out: 10% 50% of them  by {STANDS_OUT:.0f} dB")
    power = {name: tenths((weighted(track) ** 2).sum(axis=1)).mean(axis=1) for name, track in tracks.items()}
    energy = {name: loud.sum() for name, loud in power.items()}
    for name in sorted(tracks, key=energy.get, reverse=True):
        track, rest = tracks[name].mean(axis=1), (mix - tracks[name]).mean(axis=1)
        began = [voice for voice in voices if voice.name == name and start <= voice.second < end - 0.3 and voice.steps[0][1] > 0]
        over = [stands_out(track, rest, samples(voice.second - start)) for voice in began] if name != "music" else []
        told = f"{np.percentile(over, 10):15.0f} {np.percentile(over, 50):4.0f} {100 * np.mean(np.array(over) >= STANDS_OUT):13.0f} %" if over else ""
        print(f"{name:44}{len(began):6}{100 * energy[name] / sum(energy.values()):7.1f}{10 * np.log10(power[name].max() + 1e-12) - 0.7:8.1f}  {told}")


if __name__ == "__main__":
    main()
