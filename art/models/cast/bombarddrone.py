"""The bombard drone: four rotors and one idea."""
from ..kit.model import Model
from ..kit.motion import Clip, keyed, layered, plus, sound, wave
from ..kit.paint import DEEP, HAZARD, IRON, IRON_LIGHT, RED, RUST
from ..kit.shape import SIDES, Shape
from .drone import ring
from .machine import eye

ARMS = (("FL", .36, .40), ("FR", .36, -.40), ("BL", -.36, .40), ("BR", -.36, -.40))


def model():
    shape = Shape()
    shape.bone("body", "root", (0, 0, .40))
    shape.plate([(-.34, .34, .7), (-.38, .44, .8), (-.16, .55, .75), (.20, .52, .66), (.38, .41, .5), (.28, .32, .66), (.0, .29, .9)], .36, RUST,
                bevel=.045)
    shape.plate([(-.30, .50), (-.40, .62), (-.33, .64), (-.14, .54)], .05, HAZARD, bevel=.012)
    eye(shape, (.32, 0, .43), .07)
    for name, x, y in ARMS:
        shape.on("body").loft((x * .35, y * .3, .43), (x, y, .48), [(0, .045, .06), (1, .03, .04)], IRON_LIGHT, bevel=.008)
        ring(shape, (x, y, .50), radius=.165, thick=.03, high=.07, paint=IRON)
        shape.bone("rotor" + name, "body", (x, y, .50))
        shape.loft((x, y, .47), (x, y, .55), [(0, .04, .04), (1, .025, .025)], DEEP, 6)
        with shape.at((x, y, .515)):
            shape.plate([(-.155, -.018), (-.155, .035), (0, .02), (.155, .018), (.155, -.035), (0, -.02)], .018, IRON_LIGHT, bevel=.004, across='z')
    shape.bone("bomb", "body", (0, 0, .28))
    shape.loft((0, 0, .33), (0, 0, -.04), [(0, .06, .06), (.12, .13, .13), (.18, .19, .19), (.5, .20, .20), (.52, .20, .20), (.66, .19, .19),
                                           (.9, .10, .10), (1, .03, .03)], [IRON, IRON, IRON_LIGHT, RED, HAZARD, IRON, IRON], 8)
    for side, _ in SIDES:
        shape.on("body").plate([(-.05, .34), (-.05, .16), (.05, .16), (.05, .34)], .03, DEEP, middle=side * .21, bevel=.008)
    shape.on("bomb").mark("Projectile", (0, 0, .05))
    clips = {"idle": hover(), "idle_2": hover(2.0, 9), "idle_3": hover(1.2, 6), "idle_attack": hover(1.0, 3), "run": hover(.8, 3, 16), "hit": hit(),
             "stagger": wobble(), "dead": crash(), "depart": climb(1), "landing": climb(-1), "skill_1": drop()}
    return Model(shape, clips, height=.66, radius=.42, flies=True)


def rotors(s, speed=1260):
    return {"rotor" + name: (0, 0, speed * s * (1 if name in ("FL", "BR") else -1)) for name, _, _ in ARMS}


def hover(length=1.6, sway=4, lean=2):
    turns = 180 * round(7 * length)
    return Clip(length, lambda s: plus({"body_shift": (0, .02 * wave(s, length, .3), .05 * wave(s, length)),
                                        "body": (sway * wave(s, length, .05), lean + 2 * wave(s, length, .25), 0)}, rotors(s, turns / length)),
                                        loop=True)


def drop():
    """Dips, lets go, and jumps: it is lighter now. The next bomb slides out of the hull."""
    dip = {"body_shift": (0, 0, -.08), "body": (0, 6, 0)}
    gone = {"bomb_shift": (0, 0, .16), "bomb_size": (-.96, -.96, -.96)}
    keys = {0: {}, .16: dip, .2: dip, .21: plus(dip, gone), .29: plus({"body_shift": (0, 0, .13), "body": (0, -5, 0)}, gone),
            .42: {"bomb_shift": (0, 0, .10), "bomb_size": (-.5, -.5, -.5), "body_shift": (0, 0, .05)}, .6: {}}
    return Clip(.6, layered(keyed(keys), rotors), events=[(.2, "Attack"), sound(.2, "bombarddrone_drop")], skill="bombarddrone_attack")


def hit():
    return Clip(.24, layered(keyed({0: {}, .05: {"body_shift": (-.09, 0, .03), "body": (16, -14, -8)}, .24: {}}), rotors))


def wobble(length=.8):
    return Clip(length, lambda s: plus({"body": (20 * wave(s, length), 12 * wave(s, length, .25), 0),
                                        "body_shift": (.03 * wave(s, length, .1), .03 * wave(s, length, .4), -.06)}, rotors(s, 450)), loop=True)


def crash():
    """The bomb pulls it down nose first."""
    keys = {0: {}, .1: {"body": (20, -14, 10), "body_shift": (-.05, 0, .08)}, .45: {"body": (40, 70, 160), "body_shift": (-.05, 0, -.06)},
            .62: {"body": (24, 96, 260), "body_shift": (0, 0, -.10)}, .70: {"body": (20, 86, 264), "body_shift": (0, 0, -.06)},
            .8: {"body": (24, 97, 266), "body_shift": (0, 0, -.10)}}
    return Clip(.8, layered(keyed(keys), lambda s: rotors(s * (1 - s / 2.2), 900)))


def climb(way):
    pull = {"body": (0, -14 * way, 0), "body_shift": (0, 0, .05 * way)}
    return Clip(.6, layered(keyed({0: {}, .15: {"body_shift": (0, 0, -.05 * way)}, .35: pull, .6: {}}), rotors), events=[(.15, "Start"), (.5, "End")])
