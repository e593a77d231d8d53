namespace InGame.Actor;

/// <summary>Stays behind its kin and burns a line across the whole field, to whoever stands farthest back.</summary>
public sealed class SentryMachine : Unit
{
    public const string AttackSkillId = "sentrymachine_attack";

    /// <summary>The sight on its barrel. It points ahead, unless its follower is switched off.</summary>
    public Transform HeadRoot { get; private set; } = null!;

    [Template("SentryMachine")]
    [Template("PostGun")]
    private static void Build(GameObject body)
    {
        var sentry = body.Add(new SentryMachine());
        sentry.BuildBody(body.Name.ToLowerInvariant(), ModelLight.Enemy);
        sentry.HeadRoot = sentry.View.AddPoint(nameof(ViewLocation.Projectile2));
        sentry.HeadRoot.Object.Add(new FollowTransform(sentry.View.AirRoot) { FollowRotation = true });
        sentry.HeadRoot.Object.Add(new SpriteView(Figure.Beam) { Size = new(0.6f, 0.2f), Color = Color.FromHex(0xFF2A3A), IsLight = true });
    }
}
