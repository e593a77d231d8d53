/*
 * Turns a sprite recipe into the material that paints it. Make looks up the recipe's subject in a
 * table of makers, and the maker found there reads the options it needs through the small helpers
 * below. Most options have a default when they are absent, but some subjects cannot do without a
 * colour. An unknown subject or a missing colour ends in a FormatException.
 */
using Quarnel.Desktop.Sprites.Materials;
using Quarnel.Engine;
using SkiaSharp;

namespace Quarnel.Desktop.Sprites;

/// <summary>Makes the material that a recipe names.</summary>
internal static class MaterialRecipes
{
    /// <summary>
    /// Keys are compared ordinally, so ":Bar" would not be found. A new material needs an entry
    /// here before a recipe can name it.
    /// </summary>
    private static readonly Dictionary<string, Func<SpriteRecipe, Material>> Makers = new(StringComparer.Ordinal)
    {
        [":banner"] = _ => new Banner(),
        [":bar"] = recipe => new Bar(ColorOf(recipe)),
        [":button"] = recipe => new ButtonFace(EnumOf<ButtonHue>(recipe, "hue"), EnumOf<ButtonState>(recipe, "state")),
        [":cell"] = recipe => new GaugeCell(FindColor(recipe, "color")),
        [":cover"] = recipe => new Cover(CutOf(recipe), FindColor(recipe, "color") ?? new SKColor(0x9E060A09)),
        [":danger"] = _ => new DangerPlate(),
        [":dial"] = _ => new Dial(),
        [":diamond"] = recipe => new Diamond(ColorOf(recipe)),
        [":rays"] = _ => new Rays(),
        [":cone"] = _ => new LightCone(),
        [":dot"] = _ => new NewsDot(),
        [":emptyslot"] = _ => new EmptySlot(),
        [":face"] = recipe => new GradeFace(GradeOf(recipe)),
        [":fade"] = recipe => new Fade(ColorOf(recipe)),
        [":gauge"] = recipe => new GaugeFill(ColorOf(recipe)),
        [":glass"] = _ => new Glass(),
        [":glow"] = recipe => new Glow(ColorOf(recipe)),
        [":headbar"] = recipe => new HeadBar(recipe.Has("ours")),
        [":key"] = _ => new KeyCap(),
        [":learned"] = recipe => new Learned(GradeOf(recipe)),
        [":light"] = recipe => new CornerLight(recipe.Has("grade") ? GradeOf(recipe).Color : FindColor(recipe, "color")),
        [":lightline"] = recipe => new LightLine(ColorOf(recipe)),
        [":node"] = recipe => new Node((int)recipe.Number("points", 6f), FindColor(recipe, "color")),
        [":pedestal"] = _ => new Pedestal(),
        [":plate"] = recipe => new Plate(recipe.Number("cut", 26f), ToneOf(recipe), FindColor(recipe, "light")),
        [":ribbon"] = _ => new Ribbon(),
        [":ring"] = MakeRing,
        [":row"] = _ => new RowPlate(),
        [":slot"] = recipe => new GradeFrame(GradeOf(recipe), !recipe.Has("nosquares")),
        [":squares"] = recipe => new GradeSquares(GradeOf(recipe)),
        [":tab"] = recipe => new TabPlate(ToneOf(recipe)),
        [":tag"] = recipe => new Tag(recipe.Number("cut", 14f), recipe.Number("lip", 4f), recipe.Has("hole")),
        [":toast"] = recipe => new Toast(ColorOf(recipe)),
        [":tooltip"] = _ => new Tooltip(),
        [":tooltiptip"] = _ => new TooltipTip(),
        [":vignette"] = _ => new Vignette(),
        [":visor"] = _ => new Visor(),
        [":wash"] = recipe => new Wash(FindColor(recipe, "top") ?? default, ColorOf(recipe), recipe.Number("cut", 0f)),
        [":wear"] = _ => new Wear(),
        [":well"] = recipe => new Well(recipe.Number("cut", 12f)),
    };

    public static Material Make(SpriteRecipe recipe) =>
        Makers.TryGetValue(recipe.Subject, out var make)
            ? make(recipe)
            : throw new FormatException($"There is no material '{recipe.Subject}'");

    /// <summary>
    /// Null means that the option is absent. Text that is present but is no hexadecimal colour
    /// makes Parse throw, so a typing error does not pass for a missing colour.
    /// </summary>
    public static SKColor? FindColor(SpriteRecipe recipe, string option) =>
        recipe.Text(option) is { } text ? SKColor.Parse(text) : null;

    private static SKColor ColorOf(SpriteRecipe recipe) => FindColor(recipe, "color")
        ?? throw new FormatException($"A {recipe.Subject} needs a colour");

    /// <summary>
    /// A colour in the recipe wins over a grade number. Such a grade is never a half grade and has
    /// no squares unless "squares" says so. Without a colour the number is cut to a whole one and
    /// clamped by Grade.Of: 9 gives the sixth grade, and no number the first.
    /// </summary>
    private static Grade GradeOf(SpriteRecipe recipe) => FindColor(recipe, "color") is { } color
        ? new Grade(color, (int)recipe.Number("squares", 0f), false)
        : Grade.Of((int)recipe.Number("grade", 1f));

    /// <summary>"slot" means: as large as that of an item's slot of the same size.</summary>
    private static float? CutOf(SpriteRecipe recipe) => recipe.Has("slot") ? null : recipe.Number("cut", 0f);

    /// <summary>
    /// Only the exact text "lit" gives the lit tone; anything else, "Lit" included, falls back to
    /// steel.
    /// </summary>
    private static PlateTone ToneOf(SpriteRecipe recipe) => recipe.Text("tone") == "lit" ? PlateTone.Lit : PlateTone.Steel;

    /// <summary>
    /// An absent option gives the member with the value zero, such as Green for a hue. An unknown
    /// name throws.
    /// </summary>
    private static T EnumOf<T>(SpriteRecipe recipe, string option) where T : struct, Enum =>
        recipe.Text(option) is { } text ? Enum.Parse<T>(text, ignoreCase: true) : default;

    /// <summary>
    /// The options are tested in a fixed order and the first match wins: with both "focus" and
    /// "selected" the ring is one of focus. "ready" is looked at twice, as it also picks between
    /// the two button rings.
    /// </summary>
    private static Ring MakeRing(SpriteRecipe recipe)
    {
        var cut = CutOf(recipe);
        if (recipe.Has("button"))
            return recipe.Has("ready") ? Ring.ButtonReady(54f) : Ring.ButtonFocus(54f);
        if (recipe.Has("focus"))
            return Ring.Focus(cut);
        if (recipe.Has("selected"))
            return Ring.Selected(cut);
        // Only the plain line needs a colour, so ColorOf must not be called any earlier. It also
        // takes no null cut: with "slot" it gets 0.
        return recipe.Has("ready") ? Ring.Ready(cut) : Ring.Line(ColorOf(recipe), cut ?? 0f);
    }
}
