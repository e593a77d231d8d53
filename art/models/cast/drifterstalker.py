"""The stalker: what a drifter grows into when it is the one that eats. Two blades, and no patience."""
from mathutils import Vector

from ..kit.biped import Biped
from ..kit.model import Model
from ..kit.motion import Clip, keyed, sound
from ..kit.paint import CLAW, DEEP, INK, PLATE, RED
from ..kit.shape import SIDES, Shape
from .creature import LURK, arm, common, legs, skull, torso

SIZE = 1.16


def model():
    return stalker()


def stalker(body=DEEP, plate=INK, crest=2.0, speed=1.7, adorn=None):
    shape = Shape((SIZE * 1.05, SIZE * 1.05, SIZE))
    torso(shape, hip=.68, bulk=.92, hunch=.25, spine=4, body=body, plate=plate)
    feet = legs(shape, hip=.68, stance=.17, weight=.95, thigh=body, shin=plate, claw=CLAW)
    skull(shape, (.29, 0, .96), scale=1.02, crest=crest, plate=plate, tilt=18)
    for side, name in SIDES:
        hand = Vector((.30, side * .30, .74))
        arm(shape, name, (.19, side * .18, .94), (.04, side * .38, .88), hand, weight=.95, upper=body, guard=plate)
        with shape.at(hand, (side * -12, 34, side * -6)):
            shape.plate([(-.06, -.03), (-.10, .06), (.12, .075), (.40, .05), (.74, -.10), (.42, -.035), (.14, -.045)], .05, PLATE, bevel=.012)
            shape.plate([(.06, -.055), (.10, -.025), (.42, -.02), (.76, -.115), (.42, -.055)], .03, RED, bevel=.006)
    if adorn:
        adorn(shape)
    clips = common(feet, speed, period=.54, lean=20, low=.08, lift=.2, swing=.5) | {"skill_1": rend()}
    return Model(shape, clips, lambda s: Biped(s, (-.7, .7, .4)), height=1.5, radius=.36)


def rend():
    """Both blades at once, crosswise; it is back before the blood is."""
    spread = {"hips_shift": (-.10, 0, -.10), "chest": (0, -14, 0), "head": (0, -4, 0), "hand_L": (-.22, .26, .26), "hand_R": (-.22, -.26, .26),
              "jaw": (0, 20, 0)}
    cross = {"hips_shift": (.20, 0, -.10), "hips": (0, 8, 0), "chest": (0, 12, 0), "hand_L": (.20, -.34, .02), "hand_R": (.24, .30, .10),
             "jaw": (0, 34, 0), "foot_R": (.24, 0, 0), "step_L": (0, 30, 0)}
    return Clip(.6, keyed({0: {}, .13: spread, .2: spread, .25: cross, .35: cross, .6: {}}, LURK),
                events=[(.24, "Attack"), sound(.2, "enemy_attack")], skill="drifter_attack_rend")
