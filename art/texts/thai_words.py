#!/usr/bin/env python3
"""Writes all Thai words that the game's texts use, so that their lines break between words.

Thai has no blanks between words; ICU (apt: libicu72 or newer) knows where they end. What it doesn't know, names and
foreign words, stands in thai-own-words.txt. Run it after writing Thai texts: python3 art/texts/thai_words.py
"""
import csv
import ctypes
import ctypes.util
import re
from pathlib import Path

ROOT = Path(__file__).resolve().parents[2]
TABLES = ROOT / "assets" / "DataTable"
OWN_WORDS = Path(__file__).with_name("thai-own-words.txt")
WORDS = ROOT / "assets" / "texts" / "thai-words.txt"

WORD_BREAKS = 1  # UBRK_WORD
THAI = re.compile("[\u0e00-\u0e7f]+")


def find_icu():
    name = ctypes.util.find_library("icuuc") or "libicuuc.so.72"
    version = re.search(r"\.so\.(\d+)", name).group(1)
    library = ctypes.CDLL(name)
    return lambda function: getattr(library, f"{function}_{version}")


def split(icu, text):
    """The words of a text without blanks."""
    letters = (ctypes.c_uint16 * len(text))(*map(ord, text))
    status = ctypes.c_int(0)
    icu("ubrk_open").restype = ctypes.c_void_p
    breaks = ctypes.c_void_p(icu("ubrk_open")(WORD_BREAKS, b"th", letters, len(text), ctypes.byref(status)))
    start = 0
    while (end := icu("ubrk_next")(breaks)) >= 0:
        yield text[start:end]
        start = end
    icu("ubrk_close")(breaks)


def thai_texts():
    for table in sorted(TABLES.glob("*.csv")):
        with table.open(encoding="utf-8-sig", newline="") as file:
            for row in csv.reader(file):
                for cell in row:
                    yield from THAI.findall(cell)


def main():
    icu = find_icu()
    own = OWN_WORDS.read_text(encoding="utf-8").split()
    between = re.compile("|".join(sorted(own, key=len, reverse=True)))
    rest = {part for text in set(thai_texts()) for part in between.split(text) if part}
    words = set(own) | {word for part in rest for word in split(icu, part) if len(word) > 1}
    WORDS.parent.mkdir(exist_ok=True)
    WORDS.write_text("\n".join(sorted(words)) + "\n", encoding="utf-8")
    print(f"{len(words)} words")


if __name__ == "__main__":
    main()
