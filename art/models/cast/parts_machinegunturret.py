"""Two barrels, which take turns six times and then cool down."""
from ..kit.paint import OLIVE, RIFLEMAN
from .mount import cradle, tube, turret


def model():
    shape = cradle(RIFLEMAN)
    shape.plate([(-.14, -.22), (-.12, -.06), (.06, -.06), (.08, -.20)], .16, OLIVE, bevel=.02)
    shape.bone("barrels", "gun", (.2, 0, .03))
    for y in (-.06, .06):
        tube(shape, .12, .66, y, .03, .033)
    shape.mark("Projectile", (.68, 0, .03))
    return turret(shape, "machinegunturret", [.04, .24, .44, .64, .84, 1.04], {"barrels_shift": (-.10, 0, 0), "gun": (0, -3, 0)}, 2.0)
