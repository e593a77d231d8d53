"""A body on two legs: feet that stay where they stand, hands that keep their grip, a head that keeps its aim.

Bones: hips > chest > head; thigh, shin and foot, arm and fore with L or R at their end. What the hands hold hangs on
"root": the body carries it, and the hands follow it.
Marks: heel, toe (soles) and hand (fingers) with L or R; grip with L or R where a hand holds a thing. Without marks for hands there are no arms.

Channels (shifts in units, turns in degrees: roll, pitch, yaw)
  root_shift root  the whole body
  hips_shift hips  the pelvis; the feet stay
  chest            the trunk on the hips
  head             the head as seen from outside, however the trunk turns
  gun_shift gun    a held thing, by its bone's name: place within the chest, turn as seen from outside; with a gun in
                   each hand (gunL, gunR) it moves both
  gun_drop_shift gun_drop   where it lies when let go
  loose            x from 0 to 1: held things lie where they were dropped
  settle           x from 0 to 1: the whole body is raised or lowered until it lies on the ground
  limp             x from 0 to 1: head and held things go with the chest instead of keeping their aim
  foot_L step_L    foot on the ground: shift, and turn about toe (pitch > 0, heel up) or heel (pitch < 0)
  hand_L free_L    free hand: shift from its rest, and how free it is of its grip (x from 0 to 1)
  knee_L elbow_L   where the joint points, on top of its usual way
Anything else turns the bone of that name.
"""
from mathutils import Vector

from .model import direct
from .motion import plus
from .pose import Pose
from .shape import SIDES, turned

ZERO = (0.0, 0.0, 0.0)
PAIR = ("gun", "gun_shift")
# Empty hands may go through the motions of armed ones.
OWN = {*PAIR, "hips_shift", "hips", "chest", "head", "limp", "loose", "settle", "root", "root_shift",
       *(f"{name}_{side}" for name in ("foot", "step", "hand", "free", "knee", "elbow") for side in "LR")}


class Biped:
    def __init__(self, shape, elbows=(-.3, .7, -.75), knees=(1, .12, 0)):
        self.shape, self.bones, self.marks = shape, shape.bones, shape.marks
        self.elbows, self.knees = elbows, knees
        self.held = sorted({bone for name, (bone, _) in self.marks.items() if name.startswith("grip")})
        self.parts = {thing: [b for b in self.bones if self._hangs(b, thing)] for thing in self.held}
        self.flesh = [b for b in self.bones if not any(b in parts for parts in self.parts.values())]
        self.own = OWN | {bone + part for bone in self.held for part in ("", "_shift", "_drop", "_drop_shift")}

    def pose(self, moment):
        pose = Pose(self.bones)
        if "gunL" in self.bones:
            moment = plus({c: v for c, v in moment.items() if c not in PAIR},
                          {f"gun{side}{c[3:]}": v for c, v in moment.items() if c in PAIR for side in "LR"})
        get = lambda channel: moment.get(channel, ZERO)
        direct(pose, moment, self.own)
        for bone in ("root", "hips"):
            pose.turn(bone, get(bone))
            pose.shift(bone, get(bone + "_shift"))
        pose.turn("chest", get("chest"))
        limp = _share(get("limp"))
        body, chest = _turn(pose.place("root")), _turn(pose.place("chest"))

        def seen(channel):
            turn = turned(get(channel)).to_quaternion()
            return (body @ turn).slerp(chest @ turn, limp).to_matrix()

        if "head" in self.bones:
            pose.face("head", seen("head"))
        for thing in self.held:
            self._carry(pose, get, thing, chest, seen(thing))
        for side, name in SIDES:
            self._stand(pose, get, side, name)
            if "hand" + name in self.marks:
                self._grip(pose, get, side, name, chest)
        settle = _share(get("settle"))
        if settle:
            lift = Vector((0, 0, -self.shape.lowest(pose, self.flesh)[0] * settle))
            pose.shift("root", Vector(get("root_shift")) + lift)
            for thing in self.held:
                pose.shift(thing, pose.shifts[thing] - body.inverted() @ lift * _share(get("loose")))
        return pose

    def _hangs(self, bone, on):
        while bone and bone != on:
            bone = self.bones[bone].parent
        return bool(bone)

    def _carry(self, pose, get, thing, chest, turn):
        head = self.bones[thing].head
        place = pose.place("chest") @ head + chest @ Vector(get(thing + "_shift"))
        loose = _share(get("loose"))
        if loose:
            place = place.lerp(head + Vector(get(thing + "_drop_shift")), loose)
            turn = turn.to_quaternion().slerp(turned(get(thing + "_drop")).to_quaternion(), loose).to_matrix()
        body = pose.place("root")
        pose.shift(thing, body.inverted() @ place - head)
        pose.face(thing, turn)
        # Tall shields and long barrels come to rest on the ground instead of sinking into it.
        low = self.shape.lowest(pose, self.parts[thing])[0]
        if low < 0:
            pose.shift(thing, pose.shifts[thing] + Vector((0, 0, -low)))

    def _stand(self, pose, get, side, name):
        """Puts a foot on its heel or toe, then bends the leg between hip and ankle."""
        ankle = self.bones["foot" + name].head
        turn = turned(get("step_" + name))
        pivot = self.marks[("toe" if get("step_" + name)[1] > 0 else "heel") + name][1]
        body = pose.place("root")
        target = body @ (pivot + turn @ (ankle - pivot) + Vector(get("foot_" + name)))
        x, y, z = self.knees
        knee = Vector((x, side * y, z)) + Vector(get("knee_" + name))
        pose.reach("thigh" + name, "shin" + name, ankle, target, _turn(pose.place("hips")) @ knee)
        pose.face("foot" + name, _turn(body).to_matrix() @ turn)

    def _grip(self, pose, get, side, name, chest):
        bone, hand = self.marks["hand" + name]
        target = pose.place("chest") @ (hand + Vector(get("hand_" + name)))
        if "grip" + name in self.marks:
            thing, grip = self.marks["grip" + name]
            target = (pose.place(thing) @ grip).lerp(target, _share(get("free_" + name)))
        x, y, z = self.elbows
        elbow = chest @ (Vector((x, side * y, z)) + Vector(get("elbow_" + name)))
        pose.reach("arm" + name, bone, hand, target, elbow)
        if "grip" + name not in self.marks and not _share(get("settle")):
            # Long claws rest on the ground instead of sinking into it.
            low = self.shape.lowest(pose, [bone])[0]
            if low < 0:
                pose.reach("arm" + name, bone, hand, target - Vector((0, 0, low * 1.15)), elbow)


def _share(value):
    return min(1.0, max(0.0, value[0]))


def _turn(place):
    return place.to_quaternion()
