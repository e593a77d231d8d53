"""The tear: a hole in the picture itself, so it is flat and faces the camera. Its origin is its middle."""
import math
import random

from ..kit.model import Model
from ..kit.motion import Clip, wave
from ..kit.paint import lamp, paint
from ..kit.shape import Shape

EDGE = ((.02, 1.0), (.15, .66), (.27, .6), (.25, .36), (.42, .2), (.37, .06), (.55, -.12), (.32, -.28), (.33, -.5), (.15, -.62),
        (.06, -.98), (-.13, -.6), (-.29, -.48), (-.27, -.22), (-.47, .02), (-.36, .16), (-.42, .36), (-.2, .52))
# From the outside in: how much of the edge, and its colour. The dark rim keeps it apart from a bright sky.
LAYERS = ((1.04, "#4A1A9C"), (.94, "#8858CC"), (.87, "#D8CCE8"), (.79, "#34126C"), (.72, "#14062C"), (.56, "#06020E"))
STONES, STAR_RINGS, SECONDS = 7, 3, 6.0


def tear():
    shape, luck = Shape(), random.Random(5)
    for i in range(len(EDGE)):
        shape.bone(f"edge{i}", "root", (0, 0, 0))
    for depth, (share, code) in enumerate(LAYERS):
        first, y = len(shape.points), -.03 * depth
        ring = [(x * (share + (share - .8) * .35) * 1.25, z * share) for x, z in EDGE]
        count = len(ring)
        shape.add([*((x, y, z) for x, z in ring), (0, y - .004, 0), (0, y + .004, 0)],
                  [face for i in range(count) for face in ((i, (i + 1) % count, count), ((i + 1) % count, i, count + 1))], lamp(code))
        # Every corner of the edge has a bone of its own, through all layers.
        shape.point_bones[first:] = [*(f"edge{i}" for i in range(count)), "root", "root"]
    for ring in range(STAR_RINGS):
        shape.bone(f"stars{ring}", "root", (0, -.2, 0))
        for _ in range(5):
            shape.ball((luck.uniform(-.22, .22), -.2, luck.uniform(-.42, .42)), luck.uniform(.012, .026), lamp("#F6E9FF"))
    for i in range(STONES):
        # Built apart, or they would shade each other.
        shape.bone(f"stone{i}", "root", (0, 0, 2 + i)).ball((0, 0, 2 + i), luck.uniform(.08, .14), paint("#8878A8"), rough=.25, seed=i)
    return Model(shape, {"idle": Clip(SECONDS, moment, loop=True)}, height=1, turn=0, lean=45, flies=True)


def moment(s):
    pose = {}
    for i in range(len(EDGE)):
        pull = .05 * wave(s, 3) + .07 * wave(s, 1.5, i * .38) + .035 * wave(s, .5, i * .61)
        pose[f"edge{i}_size"] = (pull * 1.5, 0, pull * .6)
    for ring in range(STAR_RINGS):
        pose[f"stars{ring}"] = (0, 14 * wave(s, SECONDS, ring / 3), 0)
        pose[f"stars{ring}_size"] = (-.15 + .15 * wave(s, 3, ring / 3),) * 3
    for i in range(STONES):
        # Drawn in on a spiral, and gone before it comes round again.
        share = (s / SECONDS + i / STONES) % 1
        angle, far = i * 2.4 + share * 2.6, 1.35 - 1.1 * share ** 2
        pose[f"stone{i}_shift"] = (math.cos(angle) * far * .9, -.3, math.sin(angle) * far * .8 - 2 - i)
        pose[f"stone{i}"] = (360 * share, 0, 360 * share)
        pose[f"stone{i}_size"] = (max(0, min(1, share * 6 - .2, (1 - share) * 4 - .15)) - 1,) * 3
    return pose


MODELS = {"tear": tear}
