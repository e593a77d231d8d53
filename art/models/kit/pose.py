"""Where the bones of a model are at one moment."""
from mathutils import Matrix, Vector

from .shape import turned


class Pose:
    """Turns and shifts of bones on top of the rest pose. Set parents before their children."""

    def __init__(self, bones):
        self.bones = bones
        self.turns = {}
        self.shifts = {}
        self.sizes = {}
        self.misses = {}

    def turn(self, name, turn):
        """Turns a bone within its parent: degrees about x, y, z, or a matrix."""
        self.turns[name] = turn if isinstance(turn, Matrix) else turned(turn)

    def shift(self, name, shift):
        self.shifts[name] = Vector(shift)

    def size(self, name, size):
        self.sizes[name] = size if isinstance(size, tuple) else (size,) * 3

    def place(self, name):
        """Takes a point of the rest pose to where this bone carries it."""
        bone = self.bones[name]
        outer = self.place(bone.parent) if bone.parent else Matrix()
        head = Matrix.Translation(bone.head)
        inner = self.turns.get(name, Matrix.Identity(3)).to_4x4() @ Matrix.Diagonal((*self.sizes.get(name, (1, 1, 1)), 1))
        return outer @ Matrix.Translation(self.shifts.get(name, (0, 0, 0))) @ head @ inner @ head.inverted()

    def face(self, name, turn):
        """Turns a bone so that it stands like this in the model, whatever its parents do."""
        wanted = turn if isinstance(turn, Matrix) else turned(turn)
        parent = self.bones[name].parent
        self.turns[name] = _rotation(self.place(parent)).inverted() @ wanted if parent else wanted

    def reach(self, upper, lower, tip, target, bend):
        """Bends a limb of two bones until the point `tip` of its lower bone touches `target`. The joint between them
        points towards `bend`."""
        start_at_rest, joint_at_rest, tip = self.bones[upper].head, self.bones[lower].head, Vector(tip)
        first, second = (joint_at_rest - start_at_rest).length, (tip - joint_at_rest).length
        start = self.place(self.bones[upper].parent) @ (start_at_rest + self.shifts.get(upper, Vector()))
        line = Vector(target) - start
        distance = min(max(line.length, abs(first - second) + .005), (first + second) * .9995)
        missing = abs(line.length - distance)
        if missing > .01:
            self.misses[upper] = missing
        ahead = line.normalized()
        bend = Vector(bend)
        side = (bend - ahead * bend.dot(ahead)).normalized()
        along = (first ** 2 - second ** 2 + distance ** 2) / (2 * distance)
        joint = start + ahead * along + side * max(0, first ** 2 - along ** 2) ** .5
        end = start + ahead * distance

        hinge = side.cross(ahead)
        line_at_rest = (tip - start_at_rest).normalized()
        out = joint_at_rest - start_at_rest
        hinge_at_rest = (out - line_at_rest * out.dot(line_at_rest)).normalized().cross(line_at_rest)
        self.face(upper, _frame(joint - start, hinge) @ _frame(out, hinge_at_rest).transposed())
        self.face(lower, _frame(end - joint, hinge) @ _frame(tip - joint_at_rest, hinge_at_rest).transposed())


def _rotation(matrix):
    return matrix.to_quaternion().to_matrix()


def _frame(along, hinge):
    along = along.normalized()
    hinge = (hinge - along * hinge.dot(along)).normalized()
    return Matrix((along, hinge, along.cross(hinge))).transposed()
