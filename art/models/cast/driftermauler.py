"""The mauler: too much shell to stand upright, so it leans on its fists."""
from mathutils import Vector

from ..kit.biped import Biped
from ..kit.model import Model
from ..kit.motion import Clip, keyed, shake, sound
from ..kit.paint import CLAW, DEEP, FLESH, INK, PLATE, RED, darker
from ..kit.shape import SIDES, Shape
from .creature import arm, common, legs, skull, torso

SIZE = 1.42
HEAVY = {"hips_shift": (.0, 0, -.05), "chest": (0, 4, 0), "head": (0, 0, 10)}


def model():
    return mauler()


def mauler(speed=.8, adorn=None):
    shape = Shape((SIZE * 1.06, SIZE * 1.06, SIZE))
    torso(shape, hip=.46, bulk=1.26, hunch=.22, spine=0)
    feet = legs(shape, hip=.46, spread=.15, stance=.09, weight=1.5)
    skull(shape, (.36, 0, .70), scale=.74, crest=.3, tilt=20)
    carapace(shape)
    for side, name in SIDES:
        arm(shape, name, (.18, side * .30, .80), (.14, side * .50, .54), (.38, side * .42, .30), weight=1.6)
        fist(shape, Vector((.43, side * .42, .20)), side)
    if adorn:
        adorn(shape)
    clips = common(feet, speed, period=1.06, low=.04, lean=8, lift=.11, sway=10, heavy=2.0, swing=.8) | {"skill_1": slam()}
    return Model(shape, clips, lambda s: Biped(s, (-.4, .9, .2)), height=1.5, radius=.55)


def carapace(shape):
    shape.on("chest")
    for i, (x, z, wide) in enumerate(((-.16, .66, .50), (-.06, .84, .66), (.10, .95, .60))):
        shape.plate([(x - .14, z - .08, .8), (x - .16, z + .08, .9), (x + .02, z + .17, 1), (x + .20, z + .10, .9), (x + .12, z - .02, 1)], wide,
                    (PLATE, INK, PLATE)[i], bevel=.045)
        for side, _ in SIDES:
            shape.spike((x - .02, side * wide * .32, z + .12), (x - .20, side * wide * .50, z + .34), .058, CLAW, bend=.02)
    shape.ball((-.02, 0, .99), (.10, .08, .06), RED)


def fist(shape, at, side):
    shape.ball(at, (.18, .16, .17), FLESH, rough=.08, seed=3)
    shape.plate([(at.x - .12, at.z + .02, 1), (at.x - .06, at.z + .20, .8), (at.x + .12, at.z + .18, .8), (at.x + .22, at.z, 1),
                 (at.x + .14, at.z - .10, .9)], .30, DEEP, middle=at.y, bevel=.04)
    for k in (-1, 0, 1):
        shape.spike(at + Vector((.14, k * .08, .02)), at + Vector((.32, k * .11, -.04)), .045, darker(CLAW, .1))


def slam():
    """Rears up until there is only belly, and falls on whoever was looking."""
    rear = {"hips_shift": (-.16, 0, .05), "hips": (0, -18, 0), "chest": (0, -40, 0), "head": (0, -16, 0), "hand_L": (.10, -.06, .86),
            "hand_R": (.10, .06, .86), "elbow_L": (.4, 0, .8), "elbow_R": (.4, 0, .8), "jaw": (0, 34, 0)}
    hang = {**rear, "hand_L": (.04, -.08, .92), "hand_R": (.04, .08, .92), "hips_shift": (-.18, 0, .07)}
    down = {"hips_shift": (.20, 0, -.10), "hips": (0, 8, 0), "chest": (0, 12, 0), "head": (0, 4, 0), "hand_L": (.26, -.12, -.04),
            "hand_R": (.26, .12, -.04), "jaw": (0, 8, 0), "step_L": (0, 16, 0), "step_R": (0, 16, 0)}
    bounce = {**down, "hips_shift": (.19, 0, -.04), "chest": (0, 6, 0)}
    return Clip(1.4, keyed({0: {}, .36: rear, .56: hang, .65: down, .72: bounce, .82: down, 1.02: down, 1.4: {}}, HEAVY),
                events=[(.65, "Attack"), sound(.63, "drifter_club"), shake(.65, 0)], skill="drifter_attack_slam")
