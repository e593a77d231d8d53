/*
 * Draws a bar by covering its own rect with a plain block and, on each show, spanning that rect
 * between the two given points.
 */
namespace View.Lobby;

/// <summary>One straight bar of a diagram.</summary>
[Template]
public class LineView : View<LineView.Argument>
{
    public readonly record struct Argument(Vector2 Start, Vector2 End, float Thickness);

    protected override void Build() => Kit.Block(Color.FromHex(0x94A29A)).Cover().AddTo(Object);

    protected override Task OnBeforeShow(Argument arg)
    {
        Rect.Span(arg.Start, arg.End, arg.Thickness);
        return base.OnBeforeShow(arg);
    }
}
