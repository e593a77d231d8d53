namespace Quarnel;

/// <summary>Gives everything written below an element one colour for a while: ink on a selected row, grey on a disabled button.</summary>
internal sealed class InkedLook(GameObject content)
{
    private readonly List<(Graphic Graphic, Color Color, bool HasShadow)> _usual = [];

    /// <param name="spared">what is written in it stays as it is</param>
    public void Turn(Color? color, Color? spared = null)
    {
        TurnBack();
        if (color is not { } ink)
            return;
        var graphics = new List<Graphic>();
        content.CollectInChildren(graphics, includeInactive: true);
        foreach (var graphic in graphics)
        {
            var label = graphic as Label;
            if (label == null ? graphic is not Image { Sprite.Name: ['i', 'c', 'o', 'n', ..] } : graphic.Color == spared)
                continue;
            _usual.Add((graphic, graphic.Color, label?.HasShadow ?? false));
            graphic.Color = ink.WithAlpha(graphic.Color.A);
            if (label != null)
                label.HasShadow = false;
        }
    }

    private void TurnBack()
    {
        foreach (var (graphic, color, hasShadow) in _usual)
        {
            graphic.Color = color;
            if (graphic is Label label)
                label.HasShadow = hasShadow;
        }
        _usual.Clear();
    }
}
