"""What can be picked up: small, so it is simple, bright and a little too big."""
from ..kit.model import Model
from ..kit.motion import Clip, wave
from ..kit.paint import ARMOUR, BOOTS, DARK, LIME, OLIVE, PILOT, STEEL, VOID, paint
from ..kit.shape import SIDES, Shape

BONE = paint("#D8CDB0")


def pickup(shape, height=.45):
    """Bobs and turns, or it would vanish at this size."""
    return Model(shape, {"idle": Clip(2.4, lambda s: {"body": (0, 0, 360 * s / 2.4), "body_shift": (0, 0, .10 + .05 * wave(s, 1.2))}, loop=True)},
                 height=height, radius=.2, turn=22, lean=10, flies=True)


def body():
    return Shape((1.15, 1.15, 1.15)).bone("body", "root", (0, 0, 0))


def metal():
    shape = body()
    with shape.at((0, 0, .16), (10, 30, 0)):
        shape.loft((0, -.06, 0), (0, .06, 0), [(0, .17, .17), (.2, .19, .19), (.8, .19, .19), (1, .17, .17)], STEEL, 8)
        shape.loft((0, -.075, 0), (0, .075, 0), [(0, .08, .08), (1, .08, .08)], DARK, 6)
        for i in range(8):
            with shape.at((0, 0, 0), (0, 45 * i, 0)):
                shape.plate([(-.035, .17), (-.025, .235), (.025, .235), (.035, .17)], .10, BOOTS if i % 2 else STEEL, bevel=.008)
    return pickup(shape)


def voidfactor():
    shape = body()
    shape.loft((0, 0, .02), (0, 0, .42), [(0, .012, .012), (.35, .125, .125), (.6, .115, .115), (1, .01, .01)], [VOID[1], VOID[2], VOID[2]], 6)
    for i in range(3):
        with shape.at((0, 0, .2), (18, 0, 120 * i)):
            shape.loft((.19, 0, -.09), (.20, 0, .10), [(0, .01, .01), (.45, .04, .04), (1, .008, .008)], VOID[2], 5)
    return pickup(shape, .5)


def healingkit():
    shape = body()
    shape.plate([(-.17, .03), (-.18, .27), (.18, .27), (.17, .03)], .24, ARMOUR, bevel=.035)
    shape.plate([(-.07, .26), (-.06, .34), (.06, .34), (.07, .26)], .05, DARK, bevel=.012)
    for side, _ in SIDES:
        for a, b in ((.09, .032), (.032, .09)):
            shape.plate([(-a, .15 - b), (-a, .15 + b), (a, .15 + b), (a, .15 - b)], .012, LIME, middle=side * .122, bevel=.003)
    return pickup(shape)


def skull():
    shape = body()
    shape.plate([(-.13, .16, .8), (-.16, .27, .95), (-.07, .39, .8), (.08, .37, .8), (.16, .25, .8), (.14, .14, .7), (.0, .12, .8)], .28, BONE,
                bevel=.05)
    shape.plate([(.02, .04, 1), (.0, .14, 1), (.15, .15, .9), (.14, .05, .8)], .17, BONE, bevel=.02)
    for side, _ in SIDES:
        shape.ball((.135, side * .062, .225), (.04, .045, .042), DARK)
    return pickup(shape)


def magazine():
    shape = body()
    with shape.at((0, 0, .2), (0, 12, 0)):
        shape.plate([(-.09, -.19), (-.11, .0), (-.07, .17), (.09, .15), (.05, .0), (.07, -.20)], .13, OLIVE, bevel=.02)
        shape.plate([(-.115, -.05), (-.115, .03), (.06, .02), (.055, -.06)], .15, LIME, bevel=.008)
        for side, _ in SIDES:
            shape.loft((-.03, side * .03, .15), (.06, side * .03, .23), [(0, .032, .032), (.6, .032, .032), (1, .006, .006)], PILOT, 6)
    return pickup(shape)


MODELS = {"metal": metal, "voidfactor": voidfactor, "healingkit": healingkit, "skull": skull, "magazine": magazine}
