namespace Quarnel.Engine.World;

/// <summary>
/// The scenery of a place. It never moves, so it is drawn once and shown as a picture behind everything; units throw
/// their shadows on it.
/// </summary>
public sealed class GroundView(string model) : Component
{
    /// <summary>A bare floor with squares of one world unit.</summary>
    public const string Plain = "plain";

    public string Model { get; } = model;

    public WorldLight Light { get; set; } = WorldLight.Of(model);

    /// <summary>Tells of a model that will be shown soon: it is read meanwhile, or its first frame would stall.</summary>
    public static void Expect(string model) => VisibleWorld.Current.ComingGrounds.Add(model.ToLowerInvariant());

    protected override void OnEnable() => VisibleWorld.Current.Grounds.Add(this);

    protected override void OnDisable() => VisibleWorld.Current.Grounds.Remove(this);
}
