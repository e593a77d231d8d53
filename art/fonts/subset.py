#!/usr/bin/env python3
"""Cuts the Noto fonts down to the letters of the game's six languages and writes them to assets/fonts.

    apt-get install fonts-noto-core fonts-noto-extra fonts-noto-cjk python3-fonttools
    python3 art/fonts/subset.py
"""
import pathlib
import subprocess
import sys

from fontTools.pens.ttGlyphPen import TTGlyphPen
from fontTools.ttLib import TTFont

NOTO = pathlib.Path("/usr/share/fonts")
ASSETS = pathlib.Path(__file__).parents[2] / "assets"
OUT = ASSETS / "fonts"


def common(codec, first, last):
    """The characters in daily use: the first part of a country's standard. Rare ones are borrowed from the other fonts."""
    found = set()
    for lead in range(first[0], last[0] + 1):
        for trail in range(0x40, 0xFF):
            if first <= (lead, trail) <= last:
                try:
                    found.update(map(ord, bytes([lead, trail]).decode(codec)))
                except UnicodeDecodeError:
                    pass
    return found


# Signs that texts of all languages share; the CJK fonts bring those that Noto Sans lacks (arrows, squares, stars).
SIGNS = set(range(0x2010, 0x2070)) | set(range(0x20A0, 0x20C0)) | set(range(0x2100, 0x2200)) | {0x2212, 0x221E, 0x2260, 0x2264, 0x2265}
LATIN = set(range(0x20, 0x250)) | set(range(0x300, 0x370)) | set(range(0x1E00, 0x1F00)) | SIGNS
SHAPES = set(range(0x2190, 0x2200)) | set(range(0x2460, 0x2474)) | set(range(0x25A0, 0x2670))
FULL_WIDTH = set(range(0x3000, 0x3040)) | set(range(0xFF00, 0xFFF0)) | SHAPES
HANGUL = set(range(0xAC00, 0xD7A4)) | set(range(0x3131, 0x3190)) | FULL_WIDTH
JAPANESE = common("euc_jp", (0xB0, 0xA1), (0xCF, 0xD3)) | set(range(0x3040, 0x3100)) | FULL_WIDTH
CHINESE = common("big5", (0xA4, 0x40), (0xC6, 0x7E)) | set(range(0x3100, 0x3130)) | FULL_WIDTH
THAI = set(range(0x0E00, 0x0E60)) | {0x25CC, 0x200B, 0x200C, 0x200D}

# Rare ones that the game's own texts use all the same, as in the fang tracker's name.
TEXTS = "".join(table.read_text(encoding="utf-8") for table in ASSETS.glob("DataTable/String*.csv"))
CHINESE |= {ord(letter) for letter in TEXTS if letter >= " "} - LATIN - HANGUL - JAPANESE - THAI


def cut(source, target, letters, face=None):
    command = [sys.executable, "-m", "fontTools.subset", str(source), f"--output-file={OUT / target}", "--unicodes=" + ",".join(f"{code:X}" for code in sorted(letters)),
               "--layout-features=kern,mark,mkmk,ccmp,locl,liga,calt,palt,halt", "--no-hinting", "--name-IDs=1,2,13,14"]
    if face is not None:
        command.append(f"--font-number={face}")
    subprocess.run(command, check=True)
    print(f"{target}: {(OUT / target).stat().st_size // 1024} KB")


def add_arrow(target):
    """For 412 ▶ 438: the CJK fonts' triangle is larger than the numbers. Ours is the interface's small double one."""
    font, pen = TTFont(OUT / target), TTGlyphPen(None)
    for left in (70, 400):
        pen.moveTo((left, 150))
        pen.lineTo((left, 560))
        pen.lineTo((left + 310, 355))
        pen.closePath()
    font["glyf"]["uni25B6"], font["hmtx"]["uni25B6"] = pen.glyph(), (740, 70)
    font.setGlyphOrder(font["glyf"].glyphOrder)
    for table in font["cmap"].tables:
        table.cmap[0x25B6] = "uni25B6"
    font.save(OUT / target)


OUT.mkdir(parents=True, exist_ok=True)
for weight in ("Regular", "Bold", "BoldItalic"):
    cut(NOTO / f"truetype/noto/NotoSans-{weight}.ttf", f"latin-{weight.lower()}.ttf", LATIN)
    add_arrow(f"latin-{weight.lower()}.ttf")
for weight in ("Regular", "Bold"):
    cut(NOTO / f"truetype/noto/NotoSansThai-{weight}.ttf", f"thai-{weight.lower()}.ttf", THAI)
    cjk = NOTO / f"opentype/noto/NotoSansCJK-{weight}.ttc"
    for face, name, letters in ((0, "japanese", JAPANESE), (1, "korean", HANGUL), (3, "chinese", CHINESE)):
        cut(cjk, f"{name}-{weight.lower()}.otf", letters, face)
