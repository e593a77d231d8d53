"""Builds models into assets/models. Run it through art/build-models."""
import csv
import importlib
import os
import sys
import time

HERE = os.path.dirname(os.path.abspath(__file__))
sys.path.insert(0, os.path.dirname(HERE))
from wanted import wanted  # noqa: E402

FOLDERS = ("cast", "props", "grounds")
ASSETS = os.path.join(HERE, "..", "..", "assets")


def column(name, key, table):
    """One column of a game table, by lower-case key."""
    with open(os.path.join(ASSETS, "DataTable", table + ".csv"), encoding="utf-8-sig") as file:
        rows = list(csv.reader(file))
    key, value = rows[1].index(key), rows[1].index(name)
    return {row[key].lower(): float(row[value]) for row in rows[3:] if row[value]}


def mistimed(name, clips, lengths, speeds, sounds):
    """Where the tables and the clips disagree: the game would then stretch a clip, stay silent, or feet would slide."""
    for clip_name, clip in clips.items():
        for _, function, text in clip.events:
            if function == "PlaySound" and text not in sounds:
                yield f"{clip_name}: there is no sound {text}"
        wanted = lengths.get(clip.skill)
        if wanted and abs(wanted - clip.length) > .001:
            yield f"{clip_name}: {clip.skill} lasts {wanted} s, the clip {clip.length} s"
    if "run" in clips and name in speeds and clips["run"].speed not in (None, speeds[name]):
        yield f"run: {name} moves at {speeds[name]}, its feet at {clips['run'].speed}"


def sources():
    """Every model's name and what builds it: a file of the cast describes one, a file of props several."""
    found = {}
    for folder in FOLDERS:
        for file in sorted(os.listdir(os.path.join(HERE, folder))):
            if not file.endswith(".py"):
                continue
            module = importlib.import_module(f"models.{folder}.{file[:-3]}")
            found |= getattr(module, "MODELS", {})
            if "def model(" in open(module.__file__, encoding="utf-8").read():
                found[file[:-3]] = module.model
    return found


def main(names):
    folder = os.environ.get("MODELS") or os.path.join(ASSETS, "models")
    os.makedirs(folder, exist_ok=True)
    found = sources()
    lengths = column("ActionLength", "Id", "UnitSkills")
    speeds = column("MoveSpeed", "NameKey", "Troops") | column("MoveSpeed", "NameKey", "Monsters") | column("MoveSpeed", "NameKey", "RCR")
    with open(os.path.join(ASSETS, "DataTable", "Sounds.csv"), encoding="utf-8-sig") as file:
        sounds = {row[0] for row in csv.reader(file)}
    for name in wanted(names, found):
        start = time.time()
        model = found[name]()
        size, faults = model.write(folder, name)
        print(f"MODEL {name:18} {size / 1024:6.0f} KB {len(model.shape.faces):5} triangles {len(model.shape.bones):3} bones"
              f" {len(model.clips):3} clips {time.time() - start:5.1f} s")
        for fault in [*faults, *mistimed(name, model.clips, lengths, speeds, sounds)]:
            print("  ", fault)


main(sys.argv[sys.argv.index("--") + 1:] if "--" in sys.argv else [])
