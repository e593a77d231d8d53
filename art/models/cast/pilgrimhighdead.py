"""The pilgrim after its second death: crowned, quicker, and no longer polite."""
import math

from mathutils import Vector

from ..kit.paint import CLAW, DEEP, FLESH, RED, paint
from ..kit.shape import SIDES
from .pilgrim import awake, pilgrim, slam

OLD_GOLD = paint("#C08A3C")


def model():
    return pilgrim({"skill_1": awake(1.2), "skill_2": slam()}, speed=1.1, halo=0, robe=DEEP, folds=FLESH, wood=CLAW, size=1.55, height=2.6,
                   adorn=regalia)


def regalia(shape):
    """What was its halo has sunk onto its head, and grown out of its shoulders."""
    middle = Vector((.04, 0, 1.35))
    shape.on("head").loft(middle, middle + Vector((0, 0, .07)), [(0, .155, .135), (1, .175, .155)], OLD_GOLD, 8)
    for i in range(8):
        out = Vector((math.cos(i * math.pi / 4), math.sin(i * math.pi / 4) * .9, 0))
        shape.spike(middle + out * .14 + Vector((0, 0, .05)), middle + out * .23 + Vector((0, 0, .24 if i % 2 else .38)), .045, OLD_GOLD)
    shape.ball(middle + Vector((.165, 0, .04)), .042, RED)
    shape.on("chest")
    for side, _ in SIDES:
        shape.ball((.03, side * .23, 1.09), (.13, .14, .075), FLESH)
        for k in range(4):
            root = Vector((-.1, side * .14, 1.06 - k * .05))
            angle = math.radians(62 - k * 24)
            shape.spike(root, root + Vector((-.3, side * math.cos(angle), math.sin(angle))) * (.72 - k * .07), .06, (FLESH, DEEP)[k % 2], bend=.04)
