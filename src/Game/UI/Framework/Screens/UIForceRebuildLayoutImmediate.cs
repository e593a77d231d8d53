namespace Quarnel;

/// <summary>Lays its object out before its first frame, for whoever reads sizes in it.</summary>
[Element]
public sealed class UIForceRebuildLayoutImmediate : Component
{
    protected override void OnStart() => LayoutPass.Rebuild(Object);
}
