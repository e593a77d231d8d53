namespace Quarnel;

/// <summary>
/// Announces a heavy blow: shows its area, and draws the clip out up to its mark until a troop can have been dragged away.
/// As any skill it is faster with the actor's attack speed, and its waits go on as if the clip hadn't been drawn out.
/// </summary>
public sealed class UnitNode_WindUp(Func<Physics2D.IShape> area) : UnitNode_Base
{
    /// <summary>The end of the clip before its mark, which keeps its speed: only the reaching back is slow.</summary>
    private const float SwingSeconds = 0.16f;

    private AddressableHolder? _zone;
    private float _mark;

    /// <summary>At normal attack speed.</summary>
    private float _secondsLeft;
    private float _pace;

    public required AnimationState AnimationState { get; init; }

    public string TimingKey { get; init; } = SkillSteps.AttackKey;

    /// <summary>Seconds from the mark to the blow: a leap, the fall of a bomb.</summary>
    public float Delay { get; init; }

    /// <summary>The area stays dangerous until <see cref="EndDanger"/>, at the latest until the skill is over.</summary>
    public bool Stays { get; init; }

    private ActorAnimationPlayer Player => Actor.View.ActorAnimationPlayer!;

    /// <summary>The step after the last blow: what follows is only rest.</summary>
    public Node EndDanger() => new UnitNode_Do<IActionActor>(_ =>
    {
        if (Stays)
            _zone?.Destroy();
    });

    public override void CheckNames(TreeCheck check) => check.Timing(AnimationState, TimingKey);

    protected override void OnStart()
    {
        base.OnStart();
        var shape = area();
        _pace = InGameStatCalculator.GetSkillPace(Actor, SkillId.Value);
        _mark = Player.GetTimings(AnimationState, TimingKey) is [var timing, ..] ? timing.Time : 0f;
        _secondsLeft = MathF.Max(_mark, DangerZone.GetSecondsToEscape(shape) - Delay);
        _zone = DangerZone.Announce(shape, (_secondsLeft / _pace) + Delay, Stays ? float.PositiveInfinity : 0f);
        var speed = MathF.Max(_mark - SwingSeconds, 0f) / MathF.Max(_secondsLeft - SwingSeconds, SwingSeconds);
        Player.SetAnimationState(AnimationState, speed * _pace, forceRun: true);
    }

    protected override NodeStatus OnUpdate()
    {
        _secondsLeft -= Time.Delta * _pace;
        if (_secondsLeft <= SwingSeconds)
            Player.SetAnimationSpeed(_pace);
        if (_secondsLeft > 0f)
            return NodeStatus.Running;

        Tree.Variables.AnimationSpeed.Value = Tree.Variables.SpeedBuff.Value = _pace;
        Actor.TimeStamp.SetTimeStamp(SkillId.Value!, (float)Time.Now - (_mark / _pace));
        return NodeStatus.Success;
    }

    protected override void OnBehaviorCompleteAfterStart()
    {
        if (_secondsLeft > 0f || Stays)
            _zone?.Destroy();
    }
}
