using Quarnel.Engine.Animation;

namespace InGame.Actor;

/// <summary>A turret as it is seen on its mount.</summary>
public class MiningMachineTurretParts : PoolableGameObject
{
    private const float Size = 1.45f;
    private const float UnfoldSeconds = 0.45f;

    private ModelView _model = null!;

    public Animator Animator { get; private set; } = null!;

    public AnimationEvent AnimationEvent { get; private set; } = null!;

    /// <summary>Where its shots begin.</summary>
    public Vector3 ProjectileRoot => _model.Anchor("Projectile");

    /// <summary>Where it points on the ground, in degrees from the right towards the lower edge of the screen.</summary>
    public float Heading
    {
        get => _model.Yaw;
        set => _model.Yaw = value;
    }

    public float GetHeading(Vector3 point) =>
        float.RadiansToDegrees(MathF.Atan2(Transform.Position.Z - point.Z, point.X - Transform.Position.X));

    public void Unfold()
    {
        Transform.LocalScale = Vector3.Zero;
        Tween.Scale(Transform, Size, UnfoldSeconds).With(Ease.OutBack);
    }

    public void Retract() => Tween.Scale(Transform, 0f, UnfoldSeconds).With(Ease.InCubic);

    [Template("parts_machinegunturret")]
    [Template("parts_heshelllauncher")]
    [Template("parts_antimaterialround")]
    private static void BuildTurret(GameObject made)
    {
        var parts = made.Add<MiningMachineTurretParts>();
        parts.Animator = made.Add(new Animator { Clips = ClipSet.Load(made.Name) });
        parts.AnimationEvent = made.Add<AnimationEvent>();
        parts._model = made.Add(new ModelView(made.Name) { Light = ModelLight.Squad, Pose = parts.Animator, HasShadow = false });
    }
}
