#!/usr/bin/env python3
"""Collects the glyphs that assets/icons/sprites.txt names into assets/icons/glyphs.txt. Only new ones of game-icons.net need the package."""
import json
import re
import sys
from pathlib import Path

from fontTools.pens.svgPathPen import SVGPathPen
from fontTools.pens.transformPen import TransformPen
from fontTools.ttLib import TTFont

ICONS = Path(__file__).resolve().parents[2] / "assets" / "icons"
HIGHEST_NUMBER = 40
OURS = [Path(__file__).with_name(f"{kind}-glyphs.txt") for kind in ("own", "drawn")]


def names_used():
    names = set()
    for line in (ICONS / "sprites.txt").read_text().splitlines():
        words = line.split()
        if not words or words[0].startswith("#"):
            continue
        if not words[0].startswith("[") and words[1][0] not in ":@":
            names.add(words[1])
        names.update(word[6:] for word in words if word.startswith("badge="))
    return names


def short(path):
    """One decimal is all that a 512 unit box can show."""

    def cut(number):
        whole, first, rest = number[1], int(number[2]), number[3]
        # No carrying over: the digits before the point may hold an arc's flags.
        if rest[:1] >= "5" and first < 9:
            first += 1
        # A point is all that parts "1.0.5" or ".9.1" into two numbers.
        parts = not whole or path[number.end():number.end() + 1] == "."
        return f"{whole}.{first}" if first or parts else whole

    return re.sub(r"(\d*)\.(\d)(\d*)", cut, path)


def numbers(font_file):
    """Levels that stand in a picture. Numbers lean, as everywhere in the interface."""
    font = TTFont(font_file)
    glyphs, letters = font.getGlyphSet(), font.getBestCmap()
    for number in range(HIGHEST_NUMBER + 1):
        pen, x = SVGPathPen(glyphs), 70
        for digit in str(number):
            glyph = glyphs[letters[ord(digit)]]
            # Fonts count upwards from the base line, pictures downwards from the top.
            glyph.draw(TransformPen(pen, (0.7, 0, 0, -0.7, x, 506)))
            x += round(0.7 * glyph.width)
        yield f"number-{number}", short(pen.getCommands())


def read(*files):
    return dict(line.split(" ", 1) for file in files for line in file.read_text().splitlines() if line)


def main(package=None, font_file=None):
    icons = json.loads((Path(package) / "icons.json").read_text())["icons"] if package else {}
    own, known = read(*OURS), read(ICONS / "glyphs.txt")
    lines, missing = {name: path for name, path in known.items() if name.startswith("number-")}, []
    for name in sorted(names_used()):
        if name in own:
            lines[name] = own[name]
        elif name in icons:
            lines[name] = short(re.search(r' d="([^"]+)"', icons[name]["body"])[1])
        elif name in known:
            lines[name] = known[name]
        elif name != "number-*":
            missing.append(name)
    if font_file:
        lines.update(numbers(font_file))
    (ICONS / "glyphs.txt").write_text("".join(f"{name} {path}\n" for name, path in sorted(lines.items())))
    print(f"{len(lines)} glyphs")
    if missing:
        sys.exit("No such glyph: " + ", ".join(missing))


if __name__ == "__main__":
    main(*sys.argv[1:])
