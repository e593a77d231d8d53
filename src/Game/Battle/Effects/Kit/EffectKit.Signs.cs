namespace Quarnel;

/// <summary>What the player must read and not only see: solid, and with a dark edge.</summary>
internal static partial class EffectKit
{
    /// <summary>Three pixels at 1080 lines.</summary>
    public const float EdgeWidth = 0.028f;

    /// <summary>With an edge, and never hidden by its bearer.</summary>
    public static Emitter AsSign(this Emitter emitter) => emitter with { Edge = EdgeWidth, IsInFront = true };

    /// <summary>The mark of a state. Each state has a place of its own on the body, so that several can be read at once.</summary>
    public static Emitter Badge(Figure figure, uint color, float right, float up, float size = 0.36f) =>
        Lasting(figure, color, size).AsSign() with
        {
            Offset = (ScreenPlane.Right * right) + (ScreenPlane.Up * up),
            FadeIn = 0f,
            Growth = Stamping,
        };

    /// <summary>As large on a boss as on a drifter: grown with him, it would hide him.</summary>
    public static void ShowBadge(GameObject effect, params Emitter[] emitters) => Show(effect, emitters).UseActorSize = false;

    /// <summary>An enemy's shot along x. Light would take on the ground's colour; this is the same red on all.</summary>
    public static void ShowHostileShot(GameObject effect, float length, float thickness)
    {
        effect.GetOrAdd<InGame.Effect.Effect>();
        effect.Add(
            new SpriteView(Figure.Needle) { Size = new Vector2(length, thickness), Color = Color.FromHex(Danger), Edge = EdgeWidth });
        effect.Add(new SpriteView(Figure.Needle) { Size = new Vector2(length * 0.6f, thickness * 0.3f), Color = Color.FromHex(0xFFD0D0) });
    }

    public static TrailView HostileTrail() =>
        new() { Colors = [Danger, 0x571A33], Width = 0.24f, Life = 0.25f, IsLight = false };
}
