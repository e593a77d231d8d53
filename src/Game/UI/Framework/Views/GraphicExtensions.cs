namespace View;

public static class GraphicExtensions
{
    /// <summary>Without a sprite an image would show as a white box, so it vanishes.</summary>
    public static void SetSprite(this Image image, string name)
    {
        image.Sprite = PoolService.Load<Sprite>(name);
        image.Alpha = image.Sprite == null ? 0f : 1f;
    }

    /// <summary>Says whose icon or number it is when the pointer rests on it.</summary>
    public static void Explain(this Graphic graphic, string words)
    {
        graphic.IsPointerTarget = true;
        graphic.Object.GetOrAdd<Hint>().Words = words;
    }

    /// <summary>A label without a text gives up its room.</summary>
    public static void SetTextOrHide(this Label label, string? text)
    {
        label.Text = text ?? "";
        label.Object.SetActive(!string.IsNullOrEmpty(text));
    }

    /// <summary>One line for each label; lines that are too many are dropped.</summary>
    public static void SetLines(this Label[] labels, string? text, string bullet = "")
    {
        var lines = text?.Split('\n') ?? [];
        for (var i = 0; i < labels.Length; i++)
            labels[i].SetTextOrHide(i < lines.Length ? bullet + lines[i] : null);
    }

    public static void SetColors(this Label label, Config.ITmpColor? colors)
    {
        label.Color = colors is Config.TmpColor plain ? plain.Color : Color.White;
        label.Gradient = colors is Config.FourCornersTmpGradient four
            ? new CornerColors(four.TopLeft, four.TopRight, four.BottomLeft, four.BottomRight)
            : null;
    }
}
