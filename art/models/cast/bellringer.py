"""The bell ringer: he went down with his bells and came up with them. The largest he wears."""
from mathutils import Vector

from ..kit.motion import event, sound
from ..kit.paint import DEEP, IRON, darker, paint
from ..kit.shape import SIDES
from .pilgrim import awake, pilgrim, slam

BRONZE, ROBE, WEED = paint("#A8843E"), paint("#2C5A50"), paint("#1F3F3C")
# Rings from the lip up to the crown, as shares of the height
PROFILE = ((0, .62), (.07, .62), (.22, .45), (.5, .35), (.76, .30), (.92, .22), (1, .08))


def model():
    return pilgrim({"skill_1": ringing(awake(1.2), .5), "skill_2": ringing(slam(), .68)}, speed=1.25, halo=0, robe=ROBE, folds=WEED, wood=IRON, size=1.55,
                   height=2.6, adorn=belfry)


def ringing(clip, seconds):
    clip.events.append(event(sound(seconds, "bell_toll")))
    return clip


def belfry(shape):
    """On his head, across his shoulders, and one on the staff that hits hardest."""
    bell(shape.on("head"), (.05, 0, 1.24), .40)
    shape.on("chest").loft((-.03, -.52, 1.10), (-.03, .52, 1.10), [(0, .035, .035), (1, .035, .035)], DEEP, 5)
    for side, _ in SIDES:
        for far, size in ((.30, .2), (.48, .27)):
            top = Vector((-.03, side * far, 1.08))
            shape.loft(top, top - Vector((0, 0, .07)), [(0, .012, .012), (1, .012, .012)], IRON, 4)
            bell(shape, top - Vector((0, 0, .07 + size)), size)
    bell(shape.on("gun"), (.33, -.27, 1.16), .34)


def bell(shape, at, size):
    at = Vector(at)
    shape.loft(at, at + Vector((0, 0, size)), [(share, wide * size, wide * size) for share, wide in PROFILE],
               [darker(BRONZE, .4), BRONZE, BRONZE, darker(BRONZE, .25), BRONZE, BRONZE], 9)
