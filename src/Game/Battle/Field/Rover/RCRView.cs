using Quarnel.Engine.Animation;

namespace InGame.RCR;

/// <summary>The rover's model with the weapons that it carries, in battle and in the depot.</summary>
public class RCRView : ActorView
{
    /// <summary>From this level on covers fall from orbit, and the launcher looks the part.</summary>
    private const int OrbitalCoverLevel = 14;

    private const float AccelShare = 0.2f;

    private static readonly Curve _accelCurve = new((0f, 0f), (0.35f, 0.04f), (0.7f, 0.4f), (1f, 1f));

    private Transform _rootParts = null!;
    private Tween? _walkSeq;
    private Tween? _driveSeq;

    public RCRParts TurretParts { get; private set; } = null!;

    /// <summary>Switched off until its weapon shows it.</summary>
    public RcrShieldFieldParts ShieldingFieldParts { get; private set; } = null!;

    /// <summary>Where collected things fly to.</summary>
    public Transform RootItemSuction { get; private set; } = null!;

    /// <summary>Of the tactical weapon.</summary>
    public RCRParts? CurrentParts { get; private set; }

    public Animator Animator => ActorAnimationPlayer!.Animator;

    /// <summary>Builds the vehicle on its object.</summary>
    public RCRView Assemble()
    {
        Wear("rcr", ModelLight.Squad);
        _rootParts = AddAnchor("Parts");
        RootItemSuction = AddAnchor("Suction");
        TurretParts = AddAnchor("Turret").Object.Add<RCRParts>().Wear("parts_kineticcannon");
        ShieldingFieldParts = AddAnchor("Shield").Object.Add<RcrShieldFieldParts>().Assemble();
        ShieldingFieldParts.Object.SetActive(false);
        return this;
    }

    /// <summary>A new point of the view, at one of the model's own.</summary>
    public Transform AddAnchor(string name)
    {
        var anchor = new GameObject(name, ViewRoot.Object).Transform;
        anchor.Position = Model!.Anchor(name);
        return anchor;
    }

    /// <param name="layerName">that of the view unless given</param>
    public void EquipParts(RcrTacticalWeapon tableId, int level, string? layerName = null)
    {
        var name = tableId == RcrTacticalWeapon.DropCover && level >= OrbitalCoverLevel
            ? "parts_coverdrop_orbital"
            : Table.TacticalWeapons.ItemMap[tableId].PartsName;
        UnEquipParts();
        CurrentParts = PoolService.SpawnGameObject<RCRParts>(name, parent: _rootParts.Object)
            ?? throw new InvalidOperationException($"The template '{name}' is no part of the rover");
        CurrentParts.Object.Name = name;
        Utility.ResetLocalTransform(CurrentParts.Transform);
        Utility.SetLayerName(CurrentParts.Object, layerName ?? ViewRoot.Object.Layer, everyDescendant: true);
    }

    public void UnEquipParts()
    {
        PoolService.PushToPool(CurrentParts);
        CurrentParts = null;
    }

    /// <param name="transition">share of the new state's length</param>
    public void PlayAnimation(string stateName, float transition) => Animator.CrossFade(stateName, transition);

    /// <summary>Ends early and quietly when it is cancelled.</summary>
    public async Task PlayAndWaitAnimation(string stateName, float transition, CancellationToken ended)
    {
        PlayAnimation(stateName, transition);
        await Wait.Seconds(GetAnimationLength(stateName), ended).Quietly();
    }

    public float GetAnimationLength(string animationName) => Animator.Clips!.Clips[animationName].Length;

    public float GetTimingEventTime(string animationName, string timingKey) =>
        Animator.Clips!.Clips[animationName].Events.Single(it => it.Function == "SetTimingKey" && it.Text == timingKey).Time;

    /// <summary>Rolls there, slower and slower. The wheels keep pace with the ground by themselves.</summary>
    public void Walk(Vector3 destination, float duration)
    {
        _walkSeq?.Kill();
        _walkSeq = Tween.Move(Transform, destination, duration)
            .OnStart(() => PlayAnimation("walk", 0.2f))
            .OnComplete(() => PlayAnimation("idle", 0.5f));
    }

    /// <summary>Gathers speed, then races there.</summary>
    public void Drive(Vector3 destination, float duration)
    {
        _driveSeq?.Kill();
        var direction = (destination - Transform.Position).Normalized();
        var (accel, cruise) = direction.X < 0f ? ("drive_back_1", "drive_back_2") : ("drive_front_1", "drive_front_2");
        var accelAnimTime = GetAnimationLength(accel);
        if (duration < accelAnimTime)
            Log.Warning($"duration < accelAnimTime. {duration} < {accelAnimTime}");

        var atSpeed = Transform.Position + (direction * destination.Length() * AccelShare);
        _driveSeq = Tween.InTurn(
                Tween.Move(Transform, atSpeed, accelAnimTime).With(_accelCurve.Evaluate).OnStart(() => PlayAnimation(accel, 0f)),
                Tween.Move(Transform, destination, duration < accelAnimTime ? 1f : duration - accelAnimTime)
                    .With(Ease.Linear).OnStart(() => PlayAnimation(cruise, 0f)))
            .OnComplete(() => PlayAnimation("idle", 0.2f));
    }

    /// <summary>Ends a drive where it is. A walk goes on.</summary>
    public void MoveStop()
    {
        _driveSeq?.Kill();
        PlayAnimation("idle", 0.2f);
    }

    public void ShowWreck() => PlayAnimation("dead", 0.1f);
}
