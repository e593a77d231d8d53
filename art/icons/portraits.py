#!/usr/bin/env python3
"""Draws the faces of all who fight, from their models, into assets/sprites, and the whole figures of the troops. With names, only those.

All are lit alike and seen: from a little above, half turned to the player, cut at the chest or shown whole if they have none.
"""
import csv
import json
import sys
from pathlib import Path

import numpy as np
from PIL import Image

ROOT = Path(__file__).resolve().parents[2]
sys.path[:0] = [str(ROOT / "art"), str(ROOT / "art" / "models")]
import picture  # noqa: E402
from wanted import wanted  # noqa: E402

SIZE, FIGURE_SIZE = 384, 760
PITCH, TURN = np.radians(8), 38
# Middle (across, up) and width of what is shown, as shares of the larger side of the whole body, which looks to the right.
WHOLE = (0.5, 0.5, 1.08)
CUTS = {
    "rifleman": (0.38, 0.78, 0.54),
    "heavyshielder": (0.43, 0.77, 0.56),
    "dronepilot": (0.53, 0.78, 0.56),
    "fangtracker": (0.46, 0.78, 0.52),
    "sworduser": (0.52, 0.7, 0.52),
    "assaultjumper": (0.56, 0.74, 0.64),
    "attackdog": (0.66, 0.62, 0.7),
    "drifter": (0.57, 0.74, 0.56),
    "drifterbrute": (0.56, 0.66, 0.76),
    "driftergunner": (0.62, 0.68, 0.72),
    "drifterspitter": (0.58, 0.75, 0.6),
    "driftermauler": (0.57, 0.73, 0.6),
    "drifterstalker": (0.57, 0.73, 0.6),
    "conductor": (0.6, 0.74, 0.62),
    "weigher": (0.56, 0.66, 0.76),
    "pilgrim": (0.52, 0.72, 0.56),
    "pilgrimdead": (0.52, 0.74, 0.54),
    "pilgrimhighdead": (0.5, 0.74, 0.54),
    "bellringer": (0.5, 0.74, 0.6),
    "reaper": (0.54, 0.7, 0.64),
    "warmachine": (0.5, 0.72, 0.66),
    "sentrymachine": (0.5, 0.68, 0.76),
    "workingmachine": (0.52, 0.56, 0.86),
    "quartermaster": (0.5, 0.79, 0.56),
    "fieldmedic": (0.54, 0.79, 0.52),
    "smuggler": (0.55, 0.79, 0.52),
    "straggler": (0.6, 0.62, 0.45),
    "peddler": (0.5, 0.68, 0.76),
    "postgun": (0.48, 0.63, 0.86),
}
KIN = json.loads((ROOT / "assets" / "models" / "kin.json").read_text())  # who wears the model of another
# A clip, and degrees towards the player. Troops stand side by side on their cards, so each has its own.
USUAL_POSE = ("idle", TURN)
POSES = {
    "rifleman": ("idle_attack", 24),
    "heavyshielder": ("idle", 30),
    "dronepilot": ("idle", 66),
    "sworduser": ("idle", 76),
    "assaultjumper": ("run", 48),
    "pilgrim": ("idle", 58),
    "pilgrimdead": ("idle", 58),
    "pilgrimhighdead": ("idle", 66),
    "bellringer": ("idle", 66),
}


class Portrait(picture.Picture):
    """Seen from the front, on nothing."""

    def __init__(self, size=SIZE, sharp=4):
        super().__init__(1, 1, size, sharp=sharp)
        self.centre, self.wide = np.zeros(2), 1.0

    def frame(self, across, up, wide):
        """Looks at that part of the body."""
        points = self._seen(self.parts[0][0])
        low, high = points[:, :2].min(0), points[:, :2].max(0)
        side = (high - low).max()
        self.centre = (low + high) / 2 + np.array((across - 0.5, up - 0.5)) * side
        self.wide = wide * side

    def put(self, model, clip, light, face, outline, turn=TURN):
        points, normals = model.posed(clip, 0.2 if clip else 0)
        turn = np.radians(-turn)
        place = np.diag((face, 1, 1)) @ np.array(((np.cos(turn), 0, np.sin(turn)), (0, 1, 0), (-np.sin(turn), 0, np.cos(turn))))
        faces = model.faces if face > 0 else model.faces[:, ::-1]
        body = points @ place.T
        self.parts = [(body, faces, self._lit(body, faces, model.colours, light)),
                      ((points + normals * outline) @ place.T, faces[:, ::-1], np.broadcast_to(picture.OUTLINE, (len(faces), 3)))]

    def image(self):
        width, height = self.size
        colours = np.zeros((height * width, 4))
        triangles = np.concatenate([self._flat(points)[faces] for points, faces, _ in self.parts])
        paint = np.concatenate([colour for _, _, colour in self.parts])
        found = [np.concatenate(part) for part in zip(*picture._fragments(triangles, width, height))]
        order = np.argsort(found[1], kind="stable")
        colours[found[0][order], :3] = paint[found[2][order]]
        colours[found[0][order], 3] = 1
        colours = colours.reshape(height // self.sharp, self.sharp, width // self.sharp, self.sharp, 4).mean((1, 3))
        colours[..., :3] /= np.maximum(colours[..., 3:], 1e-6)
        return Image.fromarray((colours.clip(0, 1) * 255).round().astype(np.uint8), "RGBA")

    def _seen(self, points):
        up = points[:, 1] * np.cos(PITCH) - points[:, 2] * np.sin(PITCH)
        return np.stack((points[:, 0], up, points[:, 1] * np.sin(PITCH) + points[:, 2] * np.cos(PITCH)), 1)

    def _flat(self, points):
        seen = self._seen(points)
        scale = self.size[0] / self.wide
        return np.stack(((seen[:, 0] - self.centre[0]) * scale + self.size[0] / 2, self.size[1] / 2 - (seen[:, 1] - self.centre[1]) * scale, seen[:, 2]), 1)


def draw(name, ours, whole=False):
    kin = KIN.get(name)
    name = kin["model"] if kin else name
    model = picture.Model(ROOT / "assets" / "models" / f"{name}.glb")
    if kin:
        painted = model.colours[:, 3:] * np.array(kin["dye"]) + 1 - model.colours[:, 3:]  # eyes and lamps stay as they are
        model.colours[:, :3] *= painted
    about = ROOT / "assets" / "models" / f"{name}.clips.json"
    clips = json.loads(about.read_text())["clips"] if about.exists() else {}
    portrait = Portrait(FIGURE_SIZE, 2) if whole else Portrait()
    pose, turn = USUAL_POSE if whole else POSES.get(name, USUAL_POSE)
    clip = next((c for c in (pose, *clips) if c in clips), None)
    across, up, wide = WHOLE if whole else CUTS.get(name, WHOLE)
    portrait.put(model, clip, "squad" if ours else "enemy", 1 if ours else -1, 0.012 * (1 if whole else max(0.6, wide * 1.6)), turn)
    portrait.frame(across if ours else 1 - across, up, wide)
    return portrait.image()


def actors():
    """Everyone whom the tables know and who has a model, whether he is one of ours, and his illustration."""
    for table in ("Troops", "Monsters", "Objects", "RCR"):
        with open(ROOT / "assets" / "DataTable" / f"{table}.csv", encoding="utf-8-sig") as file:
            _, head, _, *rows = csv.reader(file)
        for row in rows:
            name = row[head.index("NameKey")].lower()
            if name in KIN or (ROOT / "assets" / "models" / f"{name}.glb").exists():
                yield name, table != "Monsters", dict(zip(head, row)).get("IllustrationImage", "")


def main(names):
    picture.EYE = np.array((0, np.sin(PITCH), np.cos(PITCH)))
    found = {name: (ours, illustration) for name, ours, illustration in actors()}
    for name in wanted(names, found):
        ours, illustration = found[name]
        draw(name, ours).save(ROOT / "assets" / "sprites" / f"icon_port_{name}.png", optimize=True)
        if illustration.startswith("img_figure_"):
            draw(name, ours, whole=True).save(ROOT / "assets" / "sprites" / f"{illustration}.png", optimize=True)
        print(name)


if __name__ == "__main__":
    main(sys.argv[1:])
