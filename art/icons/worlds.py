#!/usr/bin/env python3
"""Shows each world as one looks into it from a hill, into assets/sprites: the game's own models, rendered by Blender, under a painted sky.
Once with the squad on the hill, for who arrives, and once without, to stand behind a screen. With numbers, only those."""
import subprocess
import sys
import tempfile
from pathlib import Path

import numpy as np
from PIL import Image

from territories import ROOT, rgb, rough, wanted

SIZE, SAMPLES = (1600, 900), 12
HORIZON = .24

# The haze is the one that the land fades into (`worlds_scene.py`).
SKIES = {
    "1": dict(zenith="4C6C8C", haze="DCB698", cloud="FFE4BC", sun="FFC890", glow=(.13, .16), clouds=((.56, .30), (.66, .4))),
    "2": dict(zenith="4A8C94", haze="B5D4C7", cloud="F2FBE4", sun="FFF6C8", glow=(.16, .12), clouds=((.55, .34), (.66, .4))),
    "3": dict(zenith="0E0A26", haze="4E3A78", cloud="7A4CC8", sun="9A5CF0", glow=(.60, .2), depth="0C0820", clouds=((.54, .30), (.66, .34))),
}


def sky(look, width, height, seed):
    """Flat banks of cloud, each with a clean edge, and the glow of whatever shines there."""
    y, x = np.mgrid[0:height, 0:width]
    share = np.clip(y / (height * HORIZON), 0, 1)[..., None] ** 1.4
    colour = rgb(look["zenith"]) * (1 - share) + rgb(look["haze"]) * share
    for number, (level, tone) in enumerate(look["clouds"]):
        bank = rough(x / width * 5 + number * 3.1, y / height * 24, seed + number, 3)
        colour = np.where((bank > level)[..., None], colour * (1 - tone) + rgb(look["cloud"]) * tone, colour)
    if "depth" in look:
        below = np.clip((y / height - HORIZON) / .3, 0, 1)[..., None] ** .7
        colour = colour * (1 - below) + rgb(look["depth"]) * below
    away = np.hypot(x / width - look["glow"][0], (y / height - look["glow"][1]) * height / width)
    return colour + rgb(look["sun"]) * (.4 * np.exp(-away * 9) + .16 * np.exp(-away * 3))[..., None]


def paint(world, squad, width=SIZE[0], samples=SAMPLES):
    with tempfile.TemporaryDirectory() as folder:
        out = f"{folder}/land.png"
        subprocess.run(["blender", "-b", "--python-exit-code", "1", "-P", str(Path(__file__).with_name("worlds_scene.py")), "--", world, out,
                        str(width), str(samples), *squad], check=True, stdout=subprocess.DEVNULL)
        land = np.asarray(Image.open(out), float) / 255
    colour, cover = land[..., :3] ** 2.2, land[..., 3:]
    picture = sky(SKIES[world], land.shape[1], land.shape[0], int(world) * 11) * (1 - cover) + colour * cover
    # Darker towards the corners, where titles and buttons lie.
    y, x = np.mgrid[0:land.shape[0], 0:land.shape[1]]
    edge = ((x / land.shape[1] - .5) / .8) ** 2 + ((y / land.shape[0] - .46) / .85) ** 2
    picture = picture * (1 - .5 * np.clip(edge, 0, 1))[..., None]
    return Image.fromarray((picture.clip(0, 1) ** (1 / 2.2) * 255).round().astype(np.uint8))


def main(numbers):
    for world in wanted(numbers, SKIES):
        for name, squad in (("img_background_territory", []), ("img_arrival", ["squad"])):
            paint(world, squad).save(ROOT / "assets" / "sprites" / f"{name}{world}.png", optimize=True)
        print(world)


if __name__ == "__main__":
    main(sys.argv[1:])
