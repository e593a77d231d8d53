"""Draws the tutorials' mouse pointer and ring. Needs Pillow."""
from pathlib import Path

from PIL import Image, ImageDraw, ImageFilter

OUT = Path(__file__).resolve().parents[2] / "assets" / "sprites"
SIDE, FINE = 336, 4
BONE, DARK = (242, 238, 223, 255), (6, 9, 8, 255)
ARROW = [(0, 0), (0, 118), (28, 93), (48, 138), (70, 128), (50, 85), (87, 85)]


def canvas(color):
    return Image.new("RGBA", (SIDE * FINE, SIDE * FINE), (*color[:3], 0))


def save(image, name):
    image.resize((SIDE, SIDE), Image.LANCZOS).save(OUT / f"img_tutorial_{name}.png", optimize=True)


def pointer():
    """Its tip is the middle of the picture."""
    def corners(right=0, down=0):
        return [((SIDE / 2 + x + right) * FINE, (SIDE / 2 + y + down) * FINE) for x, y in ARROW]

    image = canvas(DARK)
    ImageDraw.Draw(image).polygon(corners(8, 12), fill=(*DARK[:3], 170))
    image = image.filter(ImageFilter.GaussianBlur(6 * FINE))
    pen = ImageDraw.Draw(image)
    pen.line(corners() + corners()[:2], fill=DARK, width=14 * FINE, joint="curve")
    pen.polygon(corners(), fill=BONE)
    save(image, "pointer")


def ring():
    white = (255, 255, 255, 255)
    box = [24 * FINE, 24 * FINE, (SIDE - 24) * FINE, (SIDE - 24) * FINE]
    image = canvas(white)
    ImageDraw.Draw(image).ellipse(box, outline=white, width=14 * FINE)
    image = image.filter(ImageFilter.GaussianBlur(9 * FINE))
    ImageDraw.Draw(image).ellipse(box, outline=white, width=12 * FINE)
    save(image, "ring")


pointer()
ring()
