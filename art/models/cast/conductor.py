"""The conductor: he still walks through the train, and nobody has a ticket."""
from mathutils import Vector

from ..kit.paint import DEEP, IRON, RED, darker, paint
from .drifterstalker import stalker

COAT, CLOTH, BRASS = paint("#24365E"), paint("#1A2542"), paint("#C4983C")


def model():
    return stalker(CLOTH, COAT, crest=.5, speed=1.6, adorn=uniform)


def uniform(shape):
    cap = Vector((.31, 0, 1.12))
    with shape.on("head").at(cap, (0, 14, 0)):
        shape.loft((0, 0, -.02), (0, 0, .07), [(0, .125, .115), (1, .125, .115)], BRASS, 10)
        shape.loft((0, 0, .06), (-.01, 0, .17), [(0, .12, .11), (.35, .17, .16), (1, .155, .145)], COAT, 10)
        shape.plate([(.07, -.02, 1), (.10, .01, 1), (.25, -.03, .7), (.24, -.05, .7)], .2, DEEP, bevel=.008)
        shape.ball((.13, 0, .09), (.03, .045, .045), RED)
    shape.on("chest")
    for i in range(4):
        shape.ball((.13 + i * .035, -.05, .82 + i * .045), .024, BRASS)
        shape.ball((.13 + i * .035, .05, .82 + i * .045), .024, BRASS)
    lamp(shape, Vector((.02, -.30, .60)))
    for side in (-1, 1):  # the tails of his coat
        shape.on("hips").plate([(-.10, .72, 1), (-.02, .70, 1), (-.16, .28, .7), (-.30, .24, .5)], .13, (CLOTH, COAT)[side > 0], middle=side * .08, bevel=.01)


def lamp(shape, at):
    """Red: nobody gets off."""
    shape.on("chest").loft(at + Vector((0, 0, .16)), at + Vector((0, .12, .36)), [(0, .012, .012), (1, .012, .012)], IRON, 4)
    shape.loft(at - Vector((0, 0, .12)), at + Vector((0, 0, .14)), [(0, .075, .075), (.14, .085, .085), (.16, .06, .06), (.74, .06, .06), (.76, .085, .085), (1, .03, .03)],
               [IRON, IRON, RED, IRON, darker(IRON, .2)], 8)
