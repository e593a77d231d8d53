#!/usr/bin/env python3
"""Tells how the sounds come out of the game: their loudness with the table's volume, and where their energy lies. With names, only those."""
import csv
import subprocess
import sys
from pathlib import Path

import numpy as np

from master import loudness, shares
from synth import RATE

ASSETS = Path(__file__).resolve().parents[2] / "assets"
BANDS = (0, 150, 300, 2000, 6000, RATE)


def read(path):
    raw = subprocess.run(["ffmpeg", "-v", "error", "-i", str(path), "-f", "f32le", "-ar", str(RATE), "-"], check=True, capture_output=True)
    channels = path.read_bytes()[39]  # in the first header of a Vorbis stream
    sound = np.frombuffer(raw.stdout, "<f4").astype(float)
    return sound.reshape(-1, 2) if channels == 2 else sound


def main(wanted):
    print(f"{'':46} LUFS  peak  % from " + "".join(f"{edge:<6}" for edge in BANDS[:-1]))
    for name, asset, _, volume in list(csv.reader((ASSETS / "DataTable/Sounds.csv").open()))[3:]:
        if name in wanted or not wanted and asset.startswith("sounds/"):
            sound = read(ASSETS / f"{asset}.ogg") * float(volume or 1)
            parts = "".join(f"{100 * share:6.1f}" for share in shares(sound, BANDS))
            print(f"{name:46}{loudness(sound):5.1f} {20 * np.log10(np.abs(sound).max()):5.1f}     {parts}")


if __name__ == "__main__":
    main(sys.argv[1:])
