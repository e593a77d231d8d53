using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>Joins two nodes of a mutation tree; it shines once both are grown.</summary>
public class LineMutation : View<bool>
{
    private GameObject _onLineGo = null!;
    private GameObject _offLineGo = null!;

    /// <summary>Both ends are measured from the middle of what it lies on.</summary>
    public static Piece Make(Vector2 start, Vector2 end)
    {
        var line = new LineMutation();
        var piece = Layers(
            Picture("kit_bar").Color(Color.FromHex(0x55605B)).As(out line._offLineGo),
            Layers(Picture("kit_glow").Color(Ink.Rift.WithAlpha(0.7f)).Cover(-20f), Picture("line_lab_connected")).As(out line._onLineGo))
            .Size(Vector2.Distance(start, end), 8f).On(Pin.Middle).With(line);
        piece.Object.Rect.Span(start, end, 8f);
        return piece;
    }

    protected override Task OnBeforeShow(bool isOn)
    {
        _onLineGo.SetActive(isOn);
        _offLineGo.SetActive(!isOn);
        return base.OnBeforeShow(isOn);
    }
}
