namespace Quarnel.Engine.World;

/// <summary>A short text that stands in the world and faces the camera.</summary>
public sealed class WorldText : Component
{
    public string Text { get; set; } = "";

    public Color Color { get; set; } = Color.White;

    /// <summary>Height of a line, in world units.</summary>
    public float Size { get; set; } = 0.3f;

    protected override void OnEnable() => VisibleWorld.Current.Texts.Add(this);

    protected override void OnDisable() => VisibleWorld.Current.Texts.Remove(this);
}
