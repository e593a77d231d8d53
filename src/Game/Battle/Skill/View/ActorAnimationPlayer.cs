using Quarnel.Engine.Animation;

namespace Quarnel;

/// <summary>Shows an actor in one of its states. Whoever must keep a state on screen holds <see cref="AnimStateLock"/>.</summary>
public class ActorAnimationPlayer : Component
{
    private static readonly Dictionary<AnimationState, string> _animationStateNameMap = Enum.GetValues<AnimationState>()
        .Where(static state => state != AnimationState.None)
        .ToDictionary(static state => state, static state => state == AnimationState.IdleAttack ? "idle_attack" : state.ToString().ToLowerInvariant());

    private IActionActor? _actor;

    /// <summary>The state that was last asked for.</summary>
    public AnimationState AnimationState { get; set; } = AnimationState.None;

    /// <summary>While it is held, only forced changes happen.</summary>
    public ObjectLock AnimStateLock { get; } = new();

    public Animator Animator => Object.Get<Animator>()!;

    public void Initialize(IActionActor actor)
    {
        _actor = actor;
        AnimStateLock.Reset();
        AnimationState = AnimationState.Idle;
        Animator.Play(_animationStateNameMap[AnimationState.Idle]);
        SetAnimationSpeed(1f);
    }

    /// <param name="forceRun">at once and from the beginning, whoever holds the lock</param>
    /// <param name="transitionTime">share of the new state's length</param>
    public void SetAnimationState(AnimationState state, float speed, bool forceRun = false, float transitionTime = 0.1f)
    {
        if (AnimStateLock.IsLock && !forceRun)
            return;
        var name = _animationStateNameMap[state];
        if (!Animator.HasState(name))
        {
            Log.Error($"Not found anim key {state}");
            name = _animationStateNameMap[AnimationState.Idle];
        }
        SetAnimationSpeed(speed);
        if (!forceRun && state == AnimationState && IsLasting(state))
            return;

        if (forceRun)
            Animator.Play(name);
        else
            Animator.CrossFade(name, transitionTime);
        AnimationState = state;
        _actor?.OnSetAnimationState(state);
    }

    public void SetAnimationSpeed(float speed) => Animator.Speed = speed;

    public float GetAnimationSpeed() => Animator.Speed;

    /// <summary>One that goes on until the next needs no second beginning.</summary>
    private static bool IsLasting(AnimationState state) =>
        state is AnimationState.Idle or AnimationState.Idle_2 or AnimationState.Idle_3 or AnimationState.Run or AnimationState.Dead or AnimationState.Stagger;
}
