"""One short fat tube."""
from ..kit.paint import PILOT
from .mount import cradle, tube, turret


def model():
    shape = cradle(PILOT)
    shape.bone("barrels", "gun", (.2, 0, .03))
    tube(shape, .08, .56, 0, .03, .095, brake=1.25)
    shape.mark("Projectile", (.58, 0, .03))
    return turret(shape, "heshelllauncher", [.1], {"barrels_shift": (-.20, 0, 0), "gun": (0, -12, 0), "gun_shift": (-.05, 0, 0)}, 2.3)
