namespace Quarnel.Engine;

/// <summary>Makes an element as large as its own content wants, unless a layout group above decides.</summary>
[Element]
public sealed class FitToContent : Component
{
    public bool Width { get; set => field = LayoutPass.Changed(this, value); } = true;

    public bool Height { get; set => field = LayoutPass.Changed(this, value); } = true;

    public float MaxWidth { get; set => field = LayoutPass.Changed(this, value); } = float.MaxValue;

    protected override void OnEnable() => Object.AskForLayout();
}
