"""The brute: one arm has outgrown the rest of it."""
from mathutils import Vector

from ..kit.biped import Biped
from ..kit.model import Model
from ..kit.motion import Clip, keyed, sound
from ..kit.paint import CLAW, FLESH, darker
from ..kit.shape import Shape
from .creature import arm, claws, common, legs, skull, torso

SCALE = 1.22
HEAVY = {"hips_shift": (.0, 0, -.05), "chest": (0, 5, 0), "head": (0, 0, 10)}


def model():
    shape = Shape((SCALE * 1.05, SCALE * 1.05, SCALE))
    torso(shape, hip=.52, bulk=1.22, hunch=.20, spine=3)
    feet = legs(shape, hip=.52, spread=.13, stance=.11, weight=1.3)
    skull(shape, (.31, 0, .80), scale=.84, crest=.7)
    arm(shape, "L", (.16, .25, .84), (.12, .40, .58), (.34, .34, .42), weight=1.15)
    claws(shape, (.35, .34, .41), (1, 0, -.5), length=.18, thick=.034)
    arm(shape, "R", (.15, -.27, .84), (.06, -.46, .56), (.32, -.42, .36), weight=1.5)
    club(shape, Vector((.38, -.42, .29)))
    clips = common(feet, .8, period=.98, low=.05, lean=12, lift=.13, sway=12, heavy=2.0, swing=.6) | {"skill_1": smash()}
    return Model(shape, clips, lambda s: Biped(s, (-.5, .9, .1)), height=1.32, radius=.42)


def club(shape, at):
    shape.ball(at, (.19, .17, .20), FLESH, rough=.10, seed=5)
    for way in ((.9, -.2, .2), (.5, -.75, -.1), (.45, .7, .1), (.2, -.35, .9), (.95, .25, -.35), (-.2, -.8, .45), (.1, .1, -.95)):
        way = Vector(way).normalized()
        shape.spike(at + way * .13, at + way * .29, .05, CLAW if way.x > .4 else darker(FLESH))


def smash():
    """The arm has to be talked into going up. Coming down it needs no help."""
    heave = {"hips_shift": (-.10, .02, -.05), "hips": (0, -4, -10), "chest": (8, -24, -26), "head": (0, -6, 10), "hand_R": (-.20, .02, .86),
             "hand_L": (.12, .06, .10), "elbow_R": (.3, -.4, .6), "jaw": (0, 24, 0), "step_R": (0, 10, 0)}
    hang = {**heave, "hand_R": (-.26, .06, .90), "hips_shift": (-.12, .02, -.03)}
    down = {"hips_shift": (.18, 0, -.10), "hips": (0, 6, 12), "chest": (0, 8, 22), "head": (0, 0, 0), "hand_R": (.30, .10, -.16),
            "hand_L": (-.20, .14, .30), "jaw": (0, 34, 0), "foot_L": (.20, 0, 0), "step_R": (0, 26, 0)}
    bounce = {**down, "hand_R": (.30, .10, -.05), "hips_shift": (.17, 0, -.07)}
    return Clip(1.2, keyed({0: {}, .3: heave, .44: hang, .52: down, .58: bounce, .66: down, .82: down, 1.2: {}}, HEAVY),
                events=[(.52, "Attack"), sound(.5, "drifter_club")], skill="drifter_attack_club")
