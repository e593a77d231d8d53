"""Contact sheets of built models: python3 art/models/sheet.py WHAT FILE [NAME ...]

clips NAME   six moments of every clip, with the seconds
units        one figure each, larger than in the game
crowd        as a battle shows them, at the game's scale, and as black silhouettes
"""
import json
import os
import random
import sys

import numpy as np
from PIL import Image, ImageDraw

from picture import Model, Picture

FOLDER = os.environ.get("MODELS") or os.path.join(os.path.dirname(os.path.abspath(__file__)), "..", "..", "assets", "models")
ENEMIES = ("drifter", "martyr", "watcher", "pilgrim", "reaper", "sentry", "working", "war", "bombard", "enemy")
MOMENTS = 7


class Unit:
    def __init__(self, name):
        self.name, self.model = name, Model(f"{FOLDER}/{name}.glb")
        path = f"{FOLDER}/{name}.clips.json"
        self.about = json.load(open(path, encoding="utf-8")) if os.path.exists(path) else {}
        self.clips = self.about.get("clips", {})
        self.squad = not name.startswith(ENEMIES)

    def put(self, picture, x, z, clip=None, seconds=0.0, **how):
        clip = next((c for c in (clip, "idle", *self.clips) if c in self.clips), None)
        how = {"face": 1 if self.squad else -1, "light": "squad" if self.squad else "enemy", **how}
        picture.add(self.model, x, z, clip=clip, seconds=seconds, high=.9 if self.about.get("flies") else 0,
                    turn=self.about.get("turn", 22), lean=self.about.get("lean", 16), **how)


def clips(path, name, *chosen):
    unit = Unit(name)
    names = [c for c in unit.clips if not chosen or c in chosen]
    moments = 12 if chosen else MOMENTS
    size = max(1.0, unit.model.points[:, 1].max(), unit.model.points[:, 0].max() * 1.25)
    wide, high = 1.65 * size, 1.75 * size
    scale = min(100, 1900 / (wide * moments)) if len(names) > 6 or moments > 7 else 150
    if chosen:
        scale = 1900 / (wide * 6)
    columns = 6 if chosen else moments
    rows = -(-len(names) * moments // columns)
    picture = Picture(columns * wide, rows * high * .5 ** .5, scale)
    marks = []
    for k in range(len(names) * moments):
        clip, i = names[k // moments], k % moments
        x = (k % columns + (.42 if unit.squad else .58) - columns / 2) * wide
        z = (rows / 2 - k // columns - .78) * high
        loop = unit.clips[clip]["loop"]
        seconds = unit.clips[clip]["length"] * i / (moments if loop else moments - 1)
        unit.put(picture, x, z, clip, seconds)
        marks.append((x, z - .12 * size, f"{clip} {seconds:.2f}"))
    _save(picture, marks, path)


def units(path, *names):
    found = [Unit(n) for n in names or _all()]
    columns = min(5, len(found))
    rows = -(-len(found) // columns)
    wide = max(2.2, max(np.ptp(u.model.points[:, 0]) + .4 for u in found))
    high = max(2.2, max(u.model.points[:, 1].max() * 1.3 + 1 for u in found))
    picture = Picture(columns * wide, rows * high * .5 ** .5, min(170, 1500 / (columns * wide)))
    marks = []
    for i, unit in enumerate(found):
        x, z = (i % columns + .5 - columns / 2) * wide, (rows / 2 - i // columns - 1) * high + .35
        unit.put(picture, x, z, "idle_attack")
        marks.append((x, z - .15, unit.name))
    _save(picture, marks, path)


def crowd(path, *names):
    luck = random.Random(4)
    found = [Unit(n) for n in names or _all()]
    pictures = []
    for black in (False, True):
        picture = Picture(17.8, 6.5, 72)
        if black:
            picture.ground[:] = 1
        luck.seed(4)
        spots = [(x + luck.uniform(-.3, .3), z + luck.uniform(-.25, .25)) for z in (3.0, 1.6, .2, -1.2, -2.6,
            -4.0) for x in [-7.8 + 1.3 * k for k in range(13)]]
        for i, (x, z) in enumerate(spots):
            ours = [u for u in found if u.squad == (x < 0)] or found
            unit = ours[i % len(ours)]
            clip = luck.choice(["idle_attack", "run", "skill_1", "idle"])
            unit.put(picture, x, z, clip, luck.uniform(0, .6), shadow=not black)
        if black:
            picture.colours = [c * 0 for c in picture.colours]
        pictures.append(picture.save())
    sheet = Image.new("RGB", (pictures[0].width, pictures[0].height * 2))
    for i, p in enumerate(pictures):
        sheet.paste(p, (0, i * p.height))
    sheet.save(path)


def _all():
    return sorted(f[:-4] for f in os.listdir(FOLDER) if f.endswith(".glb") and not f.startswith("map_"))


def _save(picture, marks, path):
    image = picture.save()
    pen = ImageDraw.Draw(image)
    for x, z, text in marks:
        a, b = picture.pixel(x, z)
        pen.text((a - 3 * len(text), b), text, fill="white")
    image.save(path)


if __name__ == "__main__":
    {"clips": clips, "units": units, "crowd": crowd}[sys.argv[1]](sys.argv[2], *sys.argv[3:])
