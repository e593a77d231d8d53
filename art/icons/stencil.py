"""Cuts glyphs as from sheet metal: masks out of the game's own models and of a few plain shapes, laid over each other, traced into paths.

Lengths are those of the glyph's box, 512 wide, y down; a mask has twice as many pixels.
"""
import sys
from functools import lru_cache
from pathlib import Path

import contourpy
import numpy as np
from PIL import Image, ImageDraw
from scipy import ndimage

ROOT = Path(__file__).resolve().parents[2]
sys.path.append(str(ROOT / "art" / "models"))
import picture  # noqa: E402

BOX, SHARP = 512, 2
SIDE = BOX * SHARP
SEAM, GAP = 13, 15
CREASE = np.cos(np.radians(50))
SMALLEST = 220  # a speck of fewer square units is dirt at any size
SHORTEST = 60  # so is an edge


# ---------------------------------------------------------------- plain shapes
def shape(*outlines):
    """Filled outlines; one that lies in another is a hole."""
    mask = np.zeros((SIDE, SIDE), bool)
    for outline in outlines:
        image = Image.new("1", (SIDE, SIDE))
        ImageDraw.Draw(image).polygon([(x * SHARP, y * SHARP) for x, y in outline], fill=1)
        mask ^= np.array(image)
    return mask


def disc(x, y, radius, sides=12, turn=0.5):
    angles = (np.arange(sides) + turn) * 2 * np.pi / sides
    return [(x + radius * np.sin(a), y - radius * np.cos(a)) for a in angles]


def star(x, y, outer, inner, points=8, turn=0.0):
    angles = (np.arange(points * 2) + turn) * np.pi / points
    return [(x + r * np.sin(a), y - r * np.cos(a)) for a, r in zip(angles, (outer, inner) * points)]


def bar(points, width):
    """A line of that width, square at its ends and mitred at its corners."""
    points = np.array(points, float)
    ways = np.diff(points, axis=0)
    ways /= np.linalg.norm(ways, axis=1, keepdims=True)
    sides = ways[:, ::-1] * (-1, 1)
    joints = np.vstack((sides[:1], sides[:-1] + sides[1:], sides[-1:]))
    joints /= np.maximum((joints * np.vstack((sides, sides[-1:]))).sum(1, keepdims=True), 0.35)
    return [tuple(p) for p in np.vstack((points + joints * width / 2, (points - joints * width / 2)[::-1]))]


def arc(x, y, radius, start, end, steps=10):
    """Points for a bar; degrees clockwise from the top."""
    return [(x + radius * np.sin(a), y - radius * np.cos(a)) for a in np.radians(np.linspace(start, end, steps))]


# ---------------------------------------------------------------- what stands in the battle
def _turned(yaw, pitch):
    a, b = np.radians((yaw, pitch))
    return (np.array(((1, 0, 0), (0, np.cos(b), -np.sin(b)), (0, np.sin(b), np.cos(b))))
            @ np.array(((np.cos(a), 0, np.sin(a)), (0, 1, 0), (-np.sin(a), 0, np.cos(a)))))


@lru_cache(None)
def model(name, clip=None, at=0.2, yaw=-25, pitch=12, bones="", seams=True, apart="", lamps=True, depth=0.05):
    """The silhouette of a model, or of some of its bones: edges are cut out (or only those around the bones that lie apart), and so are lamps and eyes."""
    body = picture.Model(ROOT / "assets" / "models" / f"{name}.glb")
    points, _ = body.posed(clip or ("idle" if "idle" in body.clips else None), at)
    faces = body.faces
    names = [body.nodes[bone]["name"] for bone in body.bones]
    if bones:
        faces = faces[np.isin(body.joints[faces[:, 0]], [names.index(bone) for bone in bones.split()])]
    seen = points @ _turned(yaw, pitch).T
    used = seen[np.unique(faces)]
    low, high = used[:, :2].min(0), used[:, :2].max(0)
    size = (high - low).max()
    flat = np.column_stack(((seen[:, :2] - (low + high) / 2) * (1, -1) * (SIDE - 8) / size + SIDE / 2, seen[:, 2]))
    spots, near, numbers = (np.concatenate(part) for part in zip(*picture._fragments(flat[faces], SIDE, SIDE, both=True)))
    order = np.argsort(near, kind="stable")
    face, height = np.full(SIDE * SIDE, -1), np.zeros(SIDE * SIDE)
    face[spots[order]], height[spots[order]] = numbers[order], near[order]
    face, height = face.reshape(SIDE, SIDE), height.reshape(SIDE, SIDE)

    solid = mask = face >= 0
    if seams or apart:
        corners = seen[faces]
        normals = np.cross(corners[:, 1] - corners[:, 0], corners[:, 2] - corners[:, 0])
        normals *= np.where(normals[:, 2:] < 0, -1, 1) / (np.linalg.norm(normals, axis=1, keepdims=True) + 1e-12)
        loose = [names.index(bone) for bone in apart.split()]
        bone = np.where(np.isin(body.joints, loose), body.joints, -1)[faces[:, 0]][face]
        facing, edges = normals[face], np.zeros_like(solid)
        for here, there in ((np.s_[1:], np.s_[:-1]), (np.s_[:, 1:], np.s_[:, :-1])):
            bent = (facing[here] * facing[there]).sum(-1) < CREASE
            parted = bone[here] != bone[there] if apart else bent | (np.abs(height[here] - height[there]) > depth * size)
            edges[here] |= solid[here] & solid[there] & parted
        edges = _without_specks(edges, SHORTEST * SHARP)
        if edges.any():
            mask = mask & (ndimage.distance_transform_edt(~edges) > SEAM * SHARP / 2)
    if lamps:
        lit = solid & (body.colours[faces].mean(1)[face][..., 3] < 0.5)
        mask = mask & ~ndimage.binary_dilation(lit, iterations=2)
    return clean(mask)


def bold(mask, width):
    """Thickens what would be a hair at the size of a card."""
    return ndimage.distance_transform_edt(~mask) <= width * SHARP


def clean(mask):
    """Neither hairs nor specks nor pinholes."""
    mask = ndimage.binary_opening(mask, ndimage.generate_binary_structure(2, 1), iterations=2 * SHARP)
    return ~_without_specks(~_without_specks(mask, SMALLEST * SHARP ** 2), SMALLEST * SHARP ** 2)


def _without_specks(mask, least):
    pieces, count = ndimage.label(mask, np.ones((3, 3)))
    areas = ndimage.sum(mask, pieces, range(1, count + 1))
    return mask & ~np.isin(pieces, 1 + np.flatnonzero(np.asarray(areas) < least))


# ---------------------------------------------------------------- laying them together
def put(mask, x=256, y=256, size=512, turn=0, flip=False):
    """Moves the mask's middle there and makes it that large; degrees clockwise."""
    rows, columns = np.flatnonzero(mask.any(1)), np.flatnonzero(mask.any(0))
    middle = (columns[0] + columns[-1]) / 2, (rows[0] + rows[-1]) / 2
    scale = size * SHARP / max(np.ptp(rows), np.ptp(columns))
    c, s = np.cos(np.radians(turn)) / scale, np.sin(np.radians(turn)) / scale
    side = -1 if flip else 1
    x, y = x * SHARP, y * SHARP
    place = (side * c, side * s, middle[0] - side * (c * x + s * y), -s, c, middle[1] + s * x - c * y)
    return np.array(Image.fromarray(mask.astype(np.uint8) * 255).transform((SIDE, SIDE), Image.AFFINE, place, Image.BILINEAR)) > 127


def over(*masks, gap=GAP):
    """Each lies upon those before it, with a gap around."""
    whole = masks[0]
    for mask in masks[1:]:
        filled = ndimage.binary_fill_holes(ndimage.binary_closing(np.pad(mask, 40), iterations=12))[40:-40, 40:-40]
        whole = clean(whole & (ndimage.distance_transform_edt(~filled) > gap * SHARP)) | mask
    return whole


def cut(mask, *holes):
    """Takes the holes out."""
    for hole in holes:
        mask = mask & ~hole
    return mask


def path(mask):
    """The mask's outlines, as straight lines."""
    soft = ndimage.gaussian_filter(np.pad(mask, 4).astype(float), 1.2)
    lines = contourpy.contour_generator(z=soft, name="serial", line_type="Separate").lines(0.5)
    return "".join(f"M{'L'.join(f'{x:g} {y:g}' for x, y in line)}Z" for line in map(_plain, lines) if len(line) > 2)


def _plain(line):
    line = (line - 4) / SHARP
    half = len(line) // 2
    kept = np.vstack((_thin(line[:half + 1])[:-1], _thin(line[half:])[:-1]))
    return np.round(kept).astype(int)


def _thin(line, error=0.7):
    """Leaves out points that lie as good as on the line between others."""
    way = line[-1] - line[0]
    away = np.abs(np.cross(way, line - line[0])) / (np.linalg.norm(way) + 1e-9)
    if len(line) < 3 or away.max() < error:
        return line[[0, -1]]
    at = away.argmax()
    return np.vstack((_thin(line[:at + 1])[:-1], _thin(line[at:])))
