"""Things that are only ever seen as pictures: built from a few solids, then cut out or stood into a land.

Axes: x right, y up, z towards the viewer.
"""
import numpy as np
from PIL import Image, ImageFilter

from territories import ROOT, rgb
import picture

SHARP = 3


def _turn(yaw=0, pitch=0, roll=0):
    a, b, c = np.radians((yaw, pitch, roll))
    return (np.array(((np.cos(c), -np.sin(c), 0), (np.sin(c), np.cos(c), 0), (0, 0, 1)))
            @ np.array(((1, 0, 0), (0, np.cos(b), -np.sin(b)), (0, np.sin(b), np.cos(b))))
            @ np.array(((np.cos(a), 0, np.sin(a)), (0, 1, 0), (-np.sin(a), 0, np.cos(a)))))


class Body:
    """A paint is a colour's code; with a "!" behind it glows."""

    def __init__(self):
        self.triangles, self.paints = np.zeros((0, 3, 3)), np.zeros((0, 4))

    @staticmethod
    def of_model(name):
        model, body = picture.Model(ROOT / "assets" / "models" / f"{name}.glb"), Body()
        paint = model.colours[model.faces].mean(1)
        body.triangles = model.posed("idle" if "idle" in model.clips else None, 0.2)[0][model.faces]
        body.paints = np.column_stack((paint[:, :3] ** 2.2, 1 - paint[:, 3]))
        return body

    def put(self, other, at=(0, 0, 0), size=1.0, **turn):
        self.triangles = np.concatenate((self.triangles, (other.triangles * size) @ _turn(**turn).T + at))
        self.paints = np.concatenate((self.paints, other.paints))
        return self

    def face(self, corners, paint):
        fan = [(corners[0], corners[i], corners[i + 1]) for i in range(1, len(corners) - 1)]
        self.triangles = np.concatenate((self.triangles, np.array(fan, float)))
        self.paints = np.concatenate((self.paints, [(*rgb(paint[:6]), paint.endswith("!"))] * len(fan)))
        return self

    def skin(self, rings, paint):
        """One paint, one for each band, or a function of band and side."""
        pick = paint if callable(paint) else (lambda band, _: paint) if isinstance(paint, str) else (lambda band, _: paint[band])
        sides = len(rings[0])
        for band, (low, high) in enumerate(zip(rings, rings[1:])):
            for i in range(sides):
                self.face([low[i], low[(i + 1) % sides], high[(i + 1) % sides], high[i]], pick(band, i))
        return self.face(list(rings[0]), pick(0, 0)).face(list(rings[-1]), pick(len(rings) - 2, 0))

    def lathe(self, outline, paint, at=(0, 0, 0), sides=8):
        """Radius and height of each ring."""
        turn = (np.arange(sides) + 0.5) * 2 * np.pi / sides
        return self.skin([np.stack((np.cos(turn) * r, np.full(sides, y), np.sin(turn) * r), 1) + at for r, y in outline], paint)

    def box(self, at, size, paint, bevel=0.04):
        """It stands on that point."""
        def ring(inset, y):
            x, z, b = size[0] / 2 - inset, size[2] / 2 - inset, bevel
            corners = ((x, z - b), (x - b, z), (b - x, z), (-x, z - b), (-x, b - z), (b - x, -z), (x - b, -z), (x, b - z))
            return np.array([(p, y, q) for p, q in corners]) + at
        bevel = min(bevel, min(size) / 4)
        return self.skin([ring(bevel, 0), ring(0, bevel), ring(0, size[1] - bevel), ring(bevel, size[1])], paint)

    def limb(self, points, radii, paint, sides=6):
        """A pipe, rope or leg through these points."""
        points = np.array(points, float)
        turn = np.arange(sides) * 2 * np.pi / sides
        rings = []
        for point, along, radius in zip(points, np.gradient(points, axis=0), np.broadcast_to(radii, len(points))):
            u = np.cross(along, (0.01, 0.02, 1))
            v = np.cross(along, u)
            rings.append(point + radius * (np.outer(np.cos(turn), u / np.linalg.norm(u)) + np.outer(np.sin(turn), v / np.linalg.norm(v))))
        return self.skin(rings, paint)

    def stand_in(self, land, x, z, size=1.0, y=0.1, shadow=0.0, **turn):
        placed = Body().put(self, size=size, **turn)
        if shadow:
            placed.lathe([(shadow * size, 0), (shadow * size, 0.02)], "3E444A", (0.15 * size, 0, 0), 12)
        corners = placed.triangles.reshape(-1, 3) * (1, 1, -1) + (x, y, z)
        land.add(corners, np.arange(len(corners)).reshape(-1, 3), placed.paints[:, :3], placed.paints[:, 3])

    def cut_out(self, width, height, line=4, frame=None, **turn):
        """On nothing, in the battle's light and with its outline. The frame (middle, width) is as tight as can be unless given."""
        seen = self.triangles @ _turn(**turn).T
        normal = np.cross(seen[:, 1] - seen[:, 0], seen[:, 2] - seen[:, 0])
        normal *= np.where(normal[:, 2:] < 0, -1, 1) / (np.linalg.norm(normal, axis=1, keepdims=True) + 1e-12)
        sky, ground, rim, _ = picture.LIGHTS["squad"]
        up, glow = normal[:, 1:2] * 0.5 + 0.5, self.paints[:, 3:]
        sun = np.maximum(normal @ np.array((-0.48, 0.62, 0.62)), 0)[:, None]
        lit = self.paints[:, :3] * (ground * (1 - up) + sky * up + picture.SUNLIGHT * sun) + rim * 0.12 * (1 - normal[:, 2:]) ** 3
        paint = (lit * (1 - glow) + self.paints[:, :3] * 1.2 * glow).clip(0, 1) ** (1 / 2.2)

        size = np.array((width, height)) * SHARP
        low, high = seen[..., :2].min((0, 1)), seen[..., :2].max((0, 1))
        middle, scale = (frame[0], size[0] / frame[1]) if frame else ((low + high) / 2, ((size - 3 * line * SHARP) / (high - low)).min())
        seen[..., :2] = (seen[..., :2] - middle) * (scale, -scale) + size / 2
        spots, nearness, numbers = (np.concatenate(part) for part in zip(*picture._fragments(seen, *size, both=True)))
        order = np.argsort(nearness, kind="stable")
        pixels = np.zeros((size[0] * size[1], 4), np.uint8)
        pixels[spots[order]] = np.column_stack((paint * 255, np.full(len(paint), 255)))[numbers[order]]
        body = Image.fromarray(pixels.reshape(size[1], size[0], 4), "RGBA")
        whole = Image.new("RGBA", body.size, "#120D18")
        whole.putalpha(body.getchannel("A").filter(ImageFilter.GaussianBlur(line * SHARP * 0.55)).point(lambda a: min(255, max(0, a - 8) * 24)))
        whole.alpha_composite(body)
        return whole.resize((width, height), Image.LANCZOS)
