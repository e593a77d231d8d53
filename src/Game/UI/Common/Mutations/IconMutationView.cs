using static Quarnel.Kit;

namespace View;

/// <summary>The icon of a mutation, or of one of its nodes, in its frame.</summary>
[Template]
public class IconMutationView : View<IconMutationView.Argument>
{
    private readonly ViewSprites _unloadList = new();
    private Image _iconImage = null!;
    private Image _frameImage = null!;
    private GameObject _redDotRoot = null!;

    public readonly record struct Argument(string IconName, string FrameName);

    /// <summary>One of another size for a layout.</summary>
    public static Piece Make(float size) => Empty().Object.Add<IconMutationView>().Build(size);

    public void RefreshRedDot(bool isOn) => _redDotRoot.SetActive(isOn);

    /// <summary>For what isn't grown yet; until it is shown again.</summary>
    public void SetDull(bool isDull) => _iconImage.Alpha = isDull ? 0.4f : 1f;

    protected override void Build() => Build(92f);

    protected override async Task OnBeforeShow(Argument arg)
    {
        await base.OnBeforeShow(arg);
        _unloadList.Release();
        _unloadList.Load(_iconImage, arg.IconName);
        _unloadList.Load(_frameImage, arg.FrameName);
        RefreshRedDot(false);
    }

    private Piece Build(float size)
    {
        Layers(
            Icon(size).As(out _frameImage),
            Icon(MathF.Round(size * 0.6f)).As(out _iconImage).On(Pin.Middle),
            RedDot().As(out _redDotRoot).On(Pin.TopRight, -8f, -8f)).Size(size).AsRoot(Object);
        return Object;
    }
}
