namespace View;

/// <summary>One of several things to choose from.</summary>
[Element]
public abstract class CellBase : GameSystemComponent
{
    protected CustomButton? _selectButton;
    protected Action<CellBase>? _callback;

    public void InitCallback(Action<CellBase>? callback) => _callback = callback;

    public virtual void OnClickToButton() => _callback?.Invoke(this);

    /// <summary>At once, for whoever reads its size in the next line; the frame's own layout follows every change anyway.</summary>
    public void ResetHorizontalLayoutGroups() => LayoutPass.Rebuild(Object);

    public void RefreshLayout(int frameCount) => GameSystem.Coroutine.DelayFrame(frameCount, ResetHorizontalLayoutGroups);

    protected override void OnCreate() => _selectButton?.SetClickEvent(OnClickToButton);
}
