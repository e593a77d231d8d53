"""The stand beside the mining machine, of the game's own models: blender -b -P rift_scene.py -- OUT.png WIDTH HEIGHT SAMPLES. The sky stays clear:
the game shows the living tear there. `rift.py` runs it."""
import sys
from pathlib import Path

import bmesh
import bpy

sys.path.insert(0, str(Path(__file__).parent))
from worlds_scene import add, shoot  # noqa: E402

LOOK = dict(sun=(1, .84, .80), strength=4.6, sunwards=(60, 0, -52), sky=(.46, .42, .66), ground=(.16, .08, .26), haze=(.22, .10, .46), reach=(10, 22),
            eye=(-2.2, -7.3, 1.5), aim=(.45, 0, 2.0), lens=40)
SQUAD = (("miningmachine", -.35, 1.1, 1.0, 20), ("heavyshielder", 1.95, -.75, 1.1, 15), ("rifleman", .45, -1.75, 1.1, 25), ("fangtracker", -1.75, -1.5, 1.1, 20))
FOES = (("reaper", 4.3, 1.9, 1.35, -20), ("drifter", 3.7, .5, 1.1, -10), ("drifterbrute", 3.3, 2.6, 1.2, -30), ("drifterstalker", 2.2, 3.3, 1.1, -40),
        ("drifter", 1.3, 3.7, 1.1, -50))
INK = (.007, .005, .011, 1)


def ink():
    """Shows only the far side of a hull around a figure, as the game draws its outlines."""
    material = bpy.data.materials.new("ink")
    material.use_nodes = True
    nodes, link = material.node_tree.nodes, material.node_tree.links.new
    nodes.clear()
    line, mix = nodes.new("ShaderNodeEmission"), nodes.new("ShaderNodeMixShader")
    line.inputs[0].default_value = INK
    link(nodes.new("ShaderNodeNewGeometry").outputs["Backfacing"], mix.inputs[0])
    link(line.outputs[0], mix.inputs[1])
    link(nodes.new("ShaderNodeBsdfTransparent").outputs[0], mix.inputs[2])
    link(mix.outputs[0], nodes.new("ShaderNodeOutputMaterial").inputs[0])
    return material


def outline(figure, material, width=.016):
    hull = figure.copy()
    hull.data = figure.data.copy()
    body = bmesh.new()
    body.from_mesh(hull.data)
    bmesh.ops.remove_doubles(body, verts=body.verts, dist=.0005)
    body.normal_update()
    for corner in body.verts:
        corner.co += corner.normal * width
    bmesh.ops.reverse_faces(body, faces=body.faces)
    body.to_mesh(hull.data)
    body.free()
    hull.data.materials.clear()
    hull.data.materials.append(material)
    hull.visible_shadow = hull.visible_diffuse = False
    bpy.context.scene.collection.objects.link(hull)


def main(out, width, height, samples):
    bpy.ops.wm.read_factory_settings(use_empty=True)
    add("map_riftpost")
    ground = set(bpy.data.objects)
    for name, x, y, size, turn in SQUAD:
        add(name, (x, y, 0), turn, size)
    for name, x, y, size, turn in FOES:
        add(name, (x, y, 0), turn, size, is_enemy=True)
    figures = [thing for thing in bpy.data.objects if thing.type == "MESH" and thing not in ground]
    shoot(LOOK, out, int(width), int(height), int(samples), lambda: [outline(figure, ink()) for figure in figures])


main(*sys.argv[sys.argv.index("--") + 1:])
