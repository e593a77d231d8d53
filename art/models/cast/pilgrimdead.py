"""The pilgrim after its first death: the halo broke, the walk goes on."""
from ..kit.paint import DEEP, PLATE, darker, mixed, paint
from .pilgrim import awake, call, pilgrim, slam

ASH = paint("#4A3A52")


def model():
    return pilgrim({"skill_1": awake(), "skill_2": slam(), "skill_3": call()}, speed=.5, halo=.5, robe=ASH, folds=mixed(ASH, DEEP, .5),
                   wood=darker(PLATE))
