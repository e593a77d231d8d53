namespace View;

/// <summary>The card that explains something the player clicked, with a tip that points at it.</summary>
public partial class ToolTipView : View<ToolTipView.Param>
{
    /// <summary>Both texts are shown as they are.</summary>
    public record Param(string Title, string Description, ElementRect TargetRect);

    protected override Task OnBeforeShow(Param arg)
    {
        (_txtTitle.Text, _txtDescription.Text) = (arg.Title, arg.Description);
        return base.OnBeforeShow(arg);
    }

    protected override Task OnAfterShow(Param param)
    {
        CardPlace.PointAt(Rect, param.TargetRect);
        return base.OnAfterShow(param);
    }
}
