namespace Quarnel;

public static partial class Kit
{
    /// <summary>The picture on a <see cref="ChoiceCard"/>.</summary>
    public const float CardIcon = 156f;

    private const float FaceHeight = 196f;
    private static readonly float[] CardTextSizes = [29f, 26f, 23f, 21f];

    /// <summary>One of several things to choose from: its picture on the colour of its grade, its name on a tag below.</summary>
    public static Piece GradeCard(int grade, string sprite, string key = "")
    {
        var face = Layers(Picture($"kit_face_grade_{grade}"), Icon(sprite, 60f).On(Pin.Middle)).Height(78f);
        return Surface("kit_plate_20", new VerticalGroup { Padding = new Padding(5f, 5f, 5f, 0f) }, [face])
            .Light(Ink.OfGrade(grade))
            .Pinned(
                Picture($"kit_squares_grade_{grade}").At(Pin.TopLeft, 16f, -14f),
                Tag(Centred(Heading(key)).Grow()).Cover(-4f, 82f, -4f, 8f))
            .Size(196f, 134f);
    }

    /// <summary>One of three to choose from, with all that speaks for it below its name: rows, notes.</summary>
    /// <param name="grades">What shows the grade: each sprite's name says "grade_" and its number.</param>
    public static Piece ChoiceCard(Piece icon, Piece name, out Image[] grades, params ReadOnlySpan<Piece> pieces)
    {
        var face = Picture("kit_face_grade_2");
        var squares = Picture("kit_squares_grade_2").At(Pin.TopLeft, 18f, -18f);
        var light = Picture("kit_light_grade_2").Size(44f).At(Pin.TopRight);
        grades = [face.Object.Get<Image>()!, squares.Object.Get<Image>()!, light.Object.Get<Image>()!];

        var content = Column(pieces).Gap(6f).Padding(14f, 10f, 14f, 6f).Grow();
        return Pressable(
            "kit_plate_44",
            "",
            "kit_focus_44",
            Column(Layers(face, icon.On(Pin.Middle, 0f, -4f)).Height(FaceHeight), Empty().Height(54f), content).Gap(0f).Padding(8f, 8f, 8f, 16f),
            squares,
            light,
            Picture("kit_ready_44").Cover().Named("Pointed").Hidden(),
            Picture("kit_ready_44").Cover().Named("Selected").Hidden(),
            Tag(name.Centred().Grow()).Cover(-8f, FaceHeight + 6f, -8f, 286f)).Size(410f, FaceHeight + 348f);
    }

    /// <summary>A few words are written large: they are read at a glance, and the card doesn't look empty.</summary>
    public static void FitCardText(Vector2 room, params Label[] lines)
    {
        foreach (var size in CardTextSizes)
        {
            foreach (var line in lines)
                line.FontSize = size;
            if (lines.Where(static line => line.Object.ActiveSelf).Sum(line => line.Measure(room.X).Y + 4f) <= room.Y)
                return;
        }
    }
}
