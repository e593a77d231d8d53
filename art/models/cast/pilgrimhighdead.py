"""The pilgrim after its second death: lighter, quicker, and no longer polite."""
from ..kit.paint import CLAW, DEEP, FLESH
from .pilgrim import awake, pilgrim, slam


def model():
    return pilgrim({"skill_1": awake(1.2), "skill_2": slam()}, speed=1.1, halo=0, robe=DEEP, folds=FLESH, wood=CLAW, size=1.3, height=1.9)
