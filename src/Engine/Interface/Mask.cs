namespace Quarnel.Engine;

/// <summary>Cuts off what its children show, and where the pointer reaches them, at its rectangle.</summary>
[Element]
public sealed class Mask : Component
{
    private float _fade;

    /// <summary>Canvas units over which the cut fades at the top and bottom, so that a list shows there is more.</summary>
    public float Fade
    {
        get => _fade;
        set
        {
            _fade = value;
            InterfaceSystem.StructureChanges++;
        }
    }

    /// <summary>How far beyond the rectangle it still shows: shadows and rings of what stands at the edge.</summary>
    public float Bleed
    {
        get;
        set
        {
            field = value;
            InterfaceSystem.StructureChanges++;
        }
    }

    protected override void OnEnable() => InterfaceSystem.StructureChanges++;

    protected override void OnDisable() => InterfaceSystem.StructureChanges++;
}
