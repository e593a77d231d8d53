"""A barrel as long as a soldier is tall."""
from ..kit.paint import DARK, SHIELDER, STEEL
from .mount import cradle, tube, turret


def model():
    shape = cradle(SHIELDER)
    shape.loft((-.06, 0, .20), (.20, 0, .20), [(0, .045, .045), (.3, .035, .035), (1, .05, .05)], DARK, 8)
    shape.bone("barrels", "gun", (.2, 0, .03))
    tube(shape, .12, 1.18, 0, .03, .045, brake=2.0)
    shape.plate([(.30, .06), (.34, .11), (.70, .10), (.74, .06)], .07, STEEL, bevel=.012)
    shape.mark("Projectile", (1.2, 0, .03))
    return turret(shape, "antimaterialround", [.12], {"barrels_shift": (-.30, 0, 0), "gun": (0, -7, 0), "gun_shift": (-.08, 0, 0)}, 2.9)
