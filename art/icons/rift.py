#!/usr/bin/env python3
"""Shows the stand beside the mining machine before a clear sky, into assets/sprites. Needs Blender."""
import subprocess
import tempfile
from pathlib import Path

from PIL import Image

from territories import ROOT

SIZE, SAMPLES = (960, 1120), 24

if __name__ == "__main__":
    with tempfile.TemporaryDirectory() as folder:
        out = f"{folder}/stand.png"
        subprocess.run(["blender", "-b", "--python-exit-code", "1", "-P", str(Path(__file__).with_name("rift_scene.py")), "--", out,
                        *map(str, SIZE), str(SAMPLES)], check=True, stdout=subprocess.DEVNULL)
        Image.open(out).save(ROOT / "assets" / "sprites" / "img_rift.png", optimize=True)
