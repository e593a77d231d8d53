"""One world seen from a hill, of the game's own models: blender -b -P worlds_scene.py -- WORLD OUT.png WIDTH SAMPLES [squad]. Where nothing stands,
the picture stays clear. `worlds.py` runs it."""
import math
import random
import sys
from pathlib import Path

import bpy
import numpy
from mathutils import Vector

numpy.bool, numpy.int, numpy.float = bool, int, float  # Blender's importer is older than numpy
MODELS = Path(__file__).resolve().parents[2] / "assets" / "models"
FOES = ("drifter", "driftergunner", "drifterbrute")

# Sun, sky and ground as light; the air that distance fills with; the plain beyond the map's edge; the camera's place and aim; the squad.
WORLDS = {
    "1": dict(sun=(1, .70, .44), strength=5.0, sky=(.30, .36, .50), ground=(.16, .10, .13), haze=(.72, .47, .33), reach=(11, 26), beyond=(("86745A", "7C6C56"), .005),
              eye=(-5.2, -13.3, 3.1), aim=(-2.45, 0, -1.55), lens=37,
              squad=(("rcr", -4.95, -6.75, .5, 50), ("heavyshielder", -3.1, -6.65, .55, 50), ("rifleman", -3.55, -7.15, .55, 62), ("sworduser", -4.1, -7.35, .55, 70))),
    "2": dict(sun=(1, .92, .66), strength=4.8, sky=(.30, .46, .48), ground=(.08, .14, .16), haze=(.47, .66, .58), reach=(11, 26), beyond=(("24606E", "34787E"), -.26),
              eye=(-5.1, -13.3, 3.5), aim=(-2.45, 0, -2.0), lens=37,
              squad=(("rcr", -4.6, -6.9, .42, 55), ("heavyshielder", -3.55, -6.6, .5, 50), ("rifleman", -3.75, -7.05, .5, 62))),
    "3": dict(sun=(.90, .93, 1), strength=6.2, sky=(.42, .40, .62), ground=(.12, .05, .20), haze=(.075, .04, .19), reach=(10, 34), beyond=None,
              eye=(-4.6, -11.0, 3.4), aim=(-2.45, 0, -1.4), lens=37,
              squad=(("rcr", -2.9, -4.5, .42, 55), ("heavyshielder", -1.7, -4.3, .5, 50), ("rifleman", -1.9, -4.85, .5, 62))),
}


def add(name, at=(0, 0, 0), turn=0, size=1, is_enemy=False):
    before = set(bpy.data.objects)
    bpy.ops.import_scene.gltf(filepath=str(MODELS / f"{name}.glb"))
    for thing in set(bpy.data.objects) - before:
        if thing.parent is None:
            thing.location = at
            thing.rotation_mode = "XYZ"
            thing.rotation_euler.z += math.radians(turn)
            thing.scale = (-size if is_enemy else size, size, size)


def beyond(tones, height, near):
    """More of the same all around the map, or one would see where it ends."""
    corners = [thing.matrix_world @ Vector(corner) for thing in bpy.data.objects if thing.type == "MESH" for corner in thing.bound_box]
    left, right = min(c.x for c in corners) + .2, max(c.x for c in corners) - .2
    far, luck = max(c.y for c in corners) - .5, random.Random(3)
    xs = sorted({left, right, *(x * 1.3 for x in range(-30, 31))})
    ys = sorted({near, far, *(y * 1.1 for y in range(-16, 9) if y * 1.1 < far)})
    mesh = bpy.data.meshes.new("beyond")
    mesh.from_pydata([(x + luck.uniform(-.3, .3) * (x not in (left, right)), y + luck.uniform(-.25, .25) * (y not in (near, far)), height) for y in ys for x in xs], [],
                     [face for j in range(len(ys) - 1) for i in range(len(xs) - 1) if not (left <= xs[i] < right and near <= ys[j] < far)
                      for a in [j * len(xs) + i] for face in ((a, a + 1, a + len(xs)), (a + 1, a + len(xs) + 1, a + len(xs)))])
    colours = mesh.color_attributes.new("Color", "FLOAT_COLOR", "CORNER")
    first, second = ([int(code[i:i + 2], 16) / 255 for i in (0, 2, 4)] for code in tones)
    for face in mesh.polygons:
        share = luck.random()
        for loop in face.loop_indices:
            colours.data[loop].color = (*(a + (b - a) * share for a, b in zip(first, second)), 1)
    bpy.context.scene.collection.objects.link(bpy.data.objects.new("beyond", mesh))


def paint(look):
    """As the game's shader does it: vertex colours are paint, and glow where their alpha is low; sky from above, ground from below."""
    material = bpy.data.materials.new("paint")
    material.use_nodes = True
    nodes, link = material.node_tree.nodes, material.node_tree.links.new
    nodes.clear()

    def node(kind, *inputs, **settings):
        made = nodes.new("ShaderNode" + kind)
        for name, value in settings.items():
            setattr(made, name, value)
        for slot, value in enumerate(inputs):
            if isinstance(value, bpy.types.NodeSocket):
                link(value, made.inputs[slot])
            elif value is not None:
                made.inputs[slot].default_value = value
        return made

    colour = node("VertexColor")
    own = node("Gamma", colour.outputs[0], 2.2).outputs[0]
    normal = node("SeparateXYZ", node("NewGeometry").outputs["Normal"]).outputs[2]
    ambient = node("MixRGB", node("Math", normal, .5, .5, operation="MULTIPLY_ADD").outputs[0], (*look["ground"], 1), (*look["sky"], 1)).outputs[0]
    shaded = node("Emission", node("MixRGB", 1, own, ambient, blend_type="MULTIPLY").outputs[0])
    lit = node("AddShader", node("BsdfDiffuse", own).outputs[0], shaded.outputs[0])
    body = node("MixShader", colour.outputs[1], node("Emission", own, 1.6).outputs[0], lit.outputs[0])
    far = node("MapRange", node("CameraData").outputs["View Distance"], *look["reach"], 0, .93)
    seen = node("MixShader", far.outputs[0], body.outputs[0], node("Emission", (*look["haze"], 1)).outputs[0])
    # What glows lights nothing else, or the picture would be full of grain.
    shown = node("MixShader", node("LightPath").outputs["Is Camera Ray"], node("Emission", None, 0).outputs[0], seen.outputs[0])
    link(shown.outputs[0], node("OutputMaterial").inputs[0])
    return material


def shoot(look, out, width, height, samples, finish=None):
    """Paints all that stands there, lets `finish` add to it, and takes the picture."""
    scene, material = bpy.context.scene, paint(look)
    for thing in bpy.data.objects:
        if thing.type == "MESH":
            thing.data.materials.clear()
            thing.data.materials.append(material)
            thing.data.use_auto_smooth = False
            for face in thing.data.polygons:
                face.use_smooth = False
    if finish:
        finish()

    sun = bpy.data.objects.new("sun", bpy.data.lights.new("sun", "SUN"))
    sun.data.energy, sun.data.color, sun.data.angle = look["strength"], look["sun"], 0
    sun.rotation_euler = [math.radians(turn) for turn in look.get("sunwards", (66, 0, -74))]
    camera = scene.camera = bpy.data.objects.new("camera", bpy.data.cameras.new("camera"))
    camera.location, camera.data.lens = look["eye"], look["lens"]
    camera.rotation_euler = (Vector(look["aim"]) - camera.location).to_track_quat("-Z", "Y").to_euler()
    for thing in (sun, camera):
        scene.collection.objects.link(thing)

    render = scene.render
    render.engine, render.film_transparent = "CYCLES", True
    scene.cycles.samples, scene.cycles.use_denoising, scene.cycles.max_bounces = int(samples), False, 0
    render.resolution_x, render.resolution_y = width, height
    render.filepath, render.image_settings.file_format, render.image_settings.color_mode = out, "PNG", "RGBA"
    scene.view_settings.view_transform = "Standard"
    bpy.ops.render.render(write_still=True)


def main(world, out, width, samples, squad=None):
    look, width = WORLDS[world], int(width)
    bpy.ops.wm.read_factory_settings(use_empty=True)
    scene = bpy.context.scene
    add("worldview_" + world)
    bpy.context.view_layer.update()
    land = bpy.context.evaluated_depsgraph_get()

    def on_land(x, y):
        hit, at, *_ = scene.ray_cast(land, Vector((x, y, 20)), Vector((0, 0, -1)))
        return x, y, at.z if hit else 0

    def is_land(y):
        return all(scene.ray_cast(land, Vector((x, y, 20)), Vector((0, 0, -1)))[0] for x in (-8, -2, 4))

    near = next(y / 50 for y in range(-600, 0) if is_land(y / 50)) + .03

    # The squad looks over the land, from behind; the enemy holds the way to the stronghold.
    places = [(name, on_land(x, y), turn, size, False) for name, x, y, size, turn in look["squad"] if squad]
    for i, (x, y) in enumerate(((-.6, -2.6), (-.1, -2.1), (-1.2, -2.0), (-.3, -3.1), (.2, -1.2), (-1.0, -1.2), (.6, -3.4), (-1.6, -2.9))):
        places.append((FOES[i % 3], on_land(x, y), 0, .5, True))
    places.append(("warmachine", on_land(-.4, .3), 0, .62, True))
    places.append(("watcher", (2.2, -1.6, 1.15), 0, .6, True))
    for place in places:
        add(*place)
    if look["beyond"]:
        beyond(*look["beyond"], near)

    shoot(look, out, width, width * 9 // 16, samples)


if __name__ == "__main__":
    main(*sys.argv[sys.argv.index("--") + 1:])
