"""What can be picked up: small, so it is simple, bright and a little too big."""
from ..kit.model import Model
from ..kit.motion import Clip, wave
from ..kit.paint import ARMOUR, DARK, LIME, OLIVE, PILOT, STEEL, VOID, paint
from ..kit.shape import SIDES, Shape

BONE, INGOT = paint("#E8DEC4"), paint("#C9D6DC", .85)


def pickup(shape, height=.45):
    """Bobs and turns, or it would vanish at this size."""
    return Model(shape, {"idle": Clip(2.4, lambda s: {"body": (0, 0, 360 * s / 2.4), "body_shift": (0, 0, .10 + .05 * wave(s, 1.2))}, loop=True)},
                 height=height, radius=.2, turn=22, lean=10, flies=True)


def body():
    return Shape((1.15, 1.15, 1.15)).bone("body", "root", (0, 0, 0))


def metal():
    """Ingots, as on its icon."""
    shape = body()
    for y, z, turn in ((-.095, .04, 0), (.095, .04, 0), (0, .16, 24)):
        with shape.at((0, y, z), (0, 0, turn)):
            shape.plate([(-.22, 0), (-.17, .12, .66), (.17, .12, .66), (.22, 0)], .17, INGOT if turn else STEEL, bevel=.014)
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
    """Keeps its face to the viewer: from behind it is a pebble."""
    shape = body()
    shape.ball((0, 0, .28), (.16, .185, .16), BONE, detail=2)
    shape.plate([(-.16, .2), (-.15, .14), (-.09, .1), (.09, .1), (.15, .14), (.16, .2)], .2, BONE, middle=.05, bevel=.014, across='x')
    shape.plate([(-.09, .02), (-.09, .12), (.09, .12), (.09, .02)], .1, DARK, middle=.07, bevel=0, across='x')
    for y in (-.068, 0, .068):
        shape.plate([(y - .024, .01), (y - .026, .12), (y + .026, .12), (y + .024, .01)], .06, BONE, middle=.115, bevel=0, across='x')
    for side, _ in SIDES:
        shape.ball((.135, side * .078, .25), (.04, .06, .062), DARK)
    shape.plate([(-.028, .135), (0, .195), (.028, .135)], .03, DARK, middle=.145, bevel=0, across='x')
    nod = Clip(2.4, lambda s: {"body": (8 * wave(s, 2.4, .25), 0, 18 * wave(s, 2.4)), "body_shift": (0, 0, .10 + .05 * wave(s, 1.2))}, loop=True)
    return Model(shape, {"idle": nod}, height=.5, radius=.2, turn=80, lean=34, flies=True)


def magazine():
    shape = body()
    with shape.at((0, 0, .2), (0, 12, 0)):
        shape.plate([(-.09, -.19), (-.11, .0), (-.07, .17), (.09, .15), (.05, .0), (.07, -.20)], .13, OLIVE, bevel=.02)
        shape.plate([(-.115, -.05), (-.115, .03), (.06, .02), (.055, -.06)], .15, LIME, bevel=.008)
        for side, _ in SIDES:
            shape.loft((-.03, side * .03, .15), (.06, side * .03, .23), [(0, .032, .032), (.6, .032, .032), (1, .006, .006)], PILOT, 6)
    return pickup(shape)


MODELS = {"metal": metal, "voidfactor": voidfactor, "healingkit": healingkit, "skull": skull, "magazine": magazine}
