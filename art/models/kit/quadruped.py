"""A body on four legs. Channels as for a biped, with the feet FL, FR, BL and BR."""
from mathutils import Vector

from .model import direct
from .pose import Pose
from .shape import turned

FEET = ("FL", "FR", "BL", "BR")
OWN = {"root", "root_shift", "hips", "hips_shift", "head", "limp", "settle", *(f"{part}_{foot}" for part in ("foot", "step") for foot in FEET)}


class Quadruped:
    """Bones: hips > chest > head; up, low and paw with the foot's name. Marks: sole with the foot's name. `rise` is how
    far the knees point up: 0 for a dog, more for a spider."""

    def __init__(self, shape, rise=0.0):
        self.shape, self.bones, self.marks, self.rise = shape, shape.bones, shape.marks, rise

    def pose(self, moment):
        pose = Pose(self.bones)
        get = lambda channel: moment.get(channel, (0.0, 0.0, 0.0))
        direct(pose, moment, OWN)
        for bone in ("root", "hips"):
            pose.turn(bone, get(bone))
            pose.shift(bone, get(bone + "_shift"))
        limp = min(1.0, max(0.0, get("limp")[0]))
        body, chest = pose.place("root").to_quaternion(), pose.place("chest").to_quaternion()
        look = turned(get("head")).to_quaternion()
        pose.face("head", (body @ look).slerp(chest @ look, limp).to_matrix())
        for foot in FEET:
            ankle, sole = self.bones["paw" + foot].head, self.marks["sole" + foot][1]
            turn = turned(get("step_" + foot))
            root = pose.place("root")
            target = root @ (sole + turn @ (ankle - sole) + Vector(get("foot_" + foot)))
            bend = Vector((1 if foot[0] == "F" else -1, (.8 if foot[1] == "L" else -.8) * self.rise, self.rise))
            parent = "chest" if foot[0] == "F" else "hips"
            pose.reach("up" + foot, "low" + foot, ankle, target, pose.place(parent).to_quaternion() @ bend)
            pose.face("paw" + foot, body.to_matrix() @ turn)
        settle = min(1.0, max(0.0, get("settle")[0]))
        if settle:
            pose.shift("root", Vector(get("root_shift")) - Vector((0, 0, self.shape.lowest(pose)[0] * settle)))
        return pose
