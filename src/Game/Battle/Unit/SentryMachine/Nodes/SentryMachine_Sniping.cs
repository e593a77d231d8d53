/*
 * Runs a sniping attack in three phases that OnUpdate picks by the clock: aim, hold, fire. OnStart
 * derives the times from marks in the Skill_2 animation. When aiming ends, FixLineOfFire freezes
 * origin and direction, so a target can still step off the line before the shots. Attack then
 * casts along that line once per interval until the count is used up. OnEnd clears the effects and
 * returns the head to its usual control.
 */
using InGame.Effect;
using Quarnel.Engine.Space;

namespace Quarnel;

/// <summary>Follows the target with its aim, holds still while the line of fire is shown, then burns whoever stands first on it.</summary>
public sealed class SentryMachine_Sniping : UnitNode_Base<SentryMachine>
{
    private const string FinishAim = nameof(FinishAim);
    private const string StartAttack = nameof(StartAttack);
    private const string EndAttack = nameof(EndAttack);
    private const float LongestRay = 100f;
    private const float RayIntoTheSky = 10f;
    /// <summary>
    /// Counts whatever the ray meets, including allies and objects that are skipped, not just
    /// enemies.
    /// </summary>
    private const int MostHits = 5;
    private const float LaneWidth = 0.5f;

    private readonly List<RayHit> _hits = [];
    private double _aimEndTime;
    private double _waitEndTime;
    /// <summary>
    /// Shots still to fire; counts down to 0, which ends the node.
    /// </summary>
    private int _atkCnt;
    private float _atkInterval;
    private float _atkElapsedTime;
    private Vector3 _origin;
    private Vector3 _aimDest;
    private Vector3 _dir;
    /// <summary>
    /// Where the latest shot struck; null if it struck nobody, and the beam is then drawn to
    /// _aimDest.
    /// </summary>
    private Vector3? _hitPoint;
    private AddressableHolder? _aimEffect;
    private AddressableHolder? _lane;
    private AddressableHolder? _laserEffect;
    private AddressableHolder? _hitEffect;

    /// <summary>
    /// Divides the animation times, so it must hold a value other than zero before OnStart.
    /// </summary>
    public required SharedFloat AppliedAnimationSpeed { get; init; }

    private Vector3 Muzzle => Actor.View.GetRoot(ViewLocation.Projectile2).Position;

    public override void CheckNames(TreeCheck check)
    {
        // SecondsTo takes the first timing of a mark without a fallback, so the three names must
        // exist in the animation.
        check.Timing(AnimationState.Skill_2, FinishAim);
        check.Timing(AnimationState.Skill_2, StartAttack);
        check.Timing(AnimationState.Skill_2, EndAttack);
    }

    protected override void OnStart()
    {
        base.OnStart();
        _atkCnt = (int)Skill.EffectValues[0];
        (_aimEndTime, _waitEndTime) = (Time.Now + SecondsTo(FinishAim), Time.Now + SecondsTo(StartAttack));
        // Spreads the shots over the stretch between the two marks: 1 second and 4 shots give
        // 0.25. Max keeps a count of 0 from dividing by zero.
        _atkInterval = (SecondsTo(EndAttack) - SecondsTo(StartAttack)) / Math.Max(_atkCnt, 1);
        (_atkElapsedTime, _hitPoint) = (0f, null);
        SetHeadFollows(false);
        _aimEffect = System.EffectService.SpawnWithHolder("effect_sentrymachine_aim", Muzzle);
    }

    protected override NodeStatus OnUpdate()
    {
        if (Time.Now <= _aimEndTime)
        {
            Aim();
            return NodeStatus.Running;
        }
        // The lane doubles as the sign that the line is fixed, so this happens once per run.
        if (_lane == null)
            FixLineOfFire();
        if (Time.Now <= _waitEndTime)
            return NodeStatus.Running;
        // Checked before firing, so the node succeeds on the update after the last shot. A count
        // of 0 ends here without a shot.
        if (_atkCnt < 1)
            return NodeStatus.Success;
        _atkElapsedTime += Time.Delta;
        Attack();
        return NodeStatus.Running;
    }

    protected override void OnEnd()
    {
        _aimEffect?.SmoothKill();
        _laserEffect?.SmoothKill();
        _hitEffect?.SmoothKill();
        _lane?.Destroy();
        // FixLineOfFire depends on this: a lane left over would make the next run skip it and fire
        // along the old line.
        _aimEffect = _laserEffect = _hitEffect = _lane = null;
        SetHeadFollows(true);
    }

    private static void SetLaserScaleAndPosition(AddressableHolder? laser, Vector3 start, Vector3 end)
    {
        if (laser?.GetResult() is { } line)
            LinkedLineEffect.Stretch(line.Transform, start, end);
    }

    /// <summary>
    /// A mark at 1.2 seconds with speed 1.5 is reached after 0.8.
    /// </summary>
    private float SecondsTo(string mark) =>
        Actor.View.ActorAnimationPlayer!.GetTimings(AnimationState.Skill_2, mark)[0].Time / AppliedAnimationSpeed.Value;

    /// <summary>
    /// Switched off while Aim turns the head by hand, and on again in OnEnd.
    /// </summary>
    private void SetHeadFollows(bool follows) => Actor.HeadRoot.Object.Get<FollowTransform>()!.Enabled = follows;

    private void Aim()
    {
        ActorHelper.Action.LookTarget(Actor);
        _aimDest = Actor.Target.MiddlePosition;
        SetLaserScaleAndPosition(_aimEffect, Muzzle, _aimDest);
        var head = Actor.HeadRoot;
        // A negative X scale mirrors the head, so it needs half a turn more to face the same
        // point.
        head.Rotation = Rotations.AboutZ(EffectService.GetAngle(head.Position, _aimDest) + (head.WorldScale.X < 0f ? 180f : 0f));
    }

    private void FixLineOfFire()
    {
        _aimEffect?.SmoothKill();
        _aimEffect = null;
        _origin = Muzzle;
        _dir = (_aimDest - _origin).Normalized();
        var ground = new Ray(_origin, _dir).OnGround();
        // A falling ray that meets the ground within LongestRay ends there; a level, rising or
        // very shallow one ends RayIntoTheSky units out. This bounds the lane and the drawn beam,
        // not the cast.
        _aimDest = _dir.Y < 0f && Vector3.Distance(_origin, ground) <= LongestRay ? ground : _origin + (_dir * RayIntoTheSky);
        // Elapsed time starts counting after the hold, so the first shot comes one interval later:
        // 0.4 left plus 0.25 announces 0.65.
        var untilFirstShot = (float)(_waitEndTime - Time.Now) + _atkInterval;
        _lane = DangerZone.Announce(Physics2D.BoxShape.Between(_origin, _aimDest, LaneWidth), untilFirstShot, float.PositiveInfinity);
    }

    /// <summary>
    /// Called on each firing update: shots keep to the interval, while the beam is redrawn every
    /// time to follow the muzzle.
    /// </summary>
    private void Attack()
    {
        if (_atkElapsedTime >= _atkInterval)
        {
            if (_laserEffect == null)
            {
                _laserEffect = System.EffectService.SpawnWithHolder("effect_sentrymachine_sniping", Muzzle);
                _hitEffect = System.EffectService.SpawnWithHolder("effect_sentrymachine_sniping_hit", _aimDest);
                BattleSound.Play("sentrymachine_sniping");
            }
            // Subtracting keeps the surplus: 0.27 at an interval of 0.25 leaves 0.02, so shots
            // don't drift late.
            _atkElapsedTime -= _atkInterval;
            _atkCnt--;
            _hitPoint = null;
            if (TryCastTarget(_origin, _dir, out var found))
            {
                _hitPoint = found.Hit.Point;
                Actor.Attack(SkillId.Value!, found.Actor.Self);
            }
        }
        var end = _hitPoint ?? _aimDest;
        SetLaserScaleAndPosition(_laserEffect, Muzzle, end);
        _hitEffect?.GetResult()?.Transform.Position = end - new Vector3(0f, 0f, 0.05f);
    }

    /// <summary>Its own side, whoever can't be aimed at and whatever is no actor let the ray through.</summary>
    private bool TryCastTarget(Vector3 origin, Vector3 direction, out (RayHit Hit, IActionActor Actor) result)
    {
        result = default;
        // Off the ground layer the shot hits nobody, though the beam still shows.
        if (Actor.Info.Layer != Layer.Ground)
            return false;
        new Ray(origin, direction).CastAll("Default", LongestRay, _hits);
        // Takes the first match in the order CastAll filled the list.
        foreach (var hit in _hits.Take(MostHits))
        {
            if (hit.Collider.Object.Get<IActionActor>() is not { CanBeTarget: true } actor || actor.Info.Team == Actor.Info.Team)
                continue;
            result = (hit, actor);
            return true;
        }
        return false;
    }
}
