namespace Quarnel.Engine;

public enum LayoutAlign
{
    /// <summary>As the group says.</summary>
    Inherit,

    /// <summary>Left or top.</summary>
    Start,
    Middle,

    /// <summary>Right or bottom.</summary>
    End,

    /// <summary>Fills the group's breadth.</summary>
    Stretch,
}

/// <summary>What an element asks of the layout group that it stands in.</summary>
[Element]
public sealed class LayoutItem : Component
{
    /// <summary>A set width in place of the one its content wants.</summary>
    public float? Width { get; set => field = LayoutPass.Changed(this, value); }

    public float? Height { get; set => field = LayoutPass.Changed(this, value); }

    public float MinWidth { get; set => field = LayoutPass.Changed(this, value); }

    public float MinHeight { get; set => field = LayoutPass.Changed(this, value); }

    /// <summary>Its part of the room that is left over along the group's axis.</summary>
    public float Grow { get; set => field = LayoutPass.Changed(this, value); }

    /// <summary>Text that may be squeezed (and then wraps or shrinks) when a row is too narrow.</summary>
    public bool CanShrink { get; set => field = LayoutPass.Changed(this, value); }

    public LayoutAlign Align { get; set => field = LayoutPass.Changed(this, value); }

    /// <summary>Takes no part and keeps its own place, as a red dot on a corner does.</summary>
    public bool IsFree { get; set => field = LayoutPass.Changed(this, value); }
}
