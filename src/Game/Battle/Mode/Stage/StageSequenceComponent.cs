namespace InGame;

/// <summary>
/// The short scenes that frame the stages. A cancelled token shortens their waits to nothing; all else still happens, as
/// long as there is a battle for it to happen in.
/// </summary>
public abstract class StageSequenceComponent : GameSystemComponent
{
    /// <summary>How far from walkable ground a unit may be put.</summary>
    private const float SampleDistance = 1f;

    protected InGameModeBase _mode = null!;
    protected IInGameScene _scene = null!;

    public enum SequenceState { None, ReadyStageTutorialHeavyShielder, ReadyStage, StartStage, NextStage, GameOver, GameEnd, End }

    /// <summary>The battle's scene has been left: its actors may be gone.</summary>
    protected bool IsGone => _scene.CTSOnExit is { IsCancellationRequested: true } || IsDestroyed;

    public virtual void Initialize(IInGameScene scene) => (_scene, _mode) = (scene, scene.Mode);

    public async Task<bool> OnSequence(SequenceState state, CancellationToken ended)
    {
        await (state switch
        {
            SequenceState.ReadyStageTutorialHeavyShielder => OnReadyStageTutorialHeavyShielder(ended),
            SequenceState.ReadyStage => OnReadyStage(ended),
            SequenceState.StartStage => OnStartStage(ended),
            SequenceState.NextStage => OnNextStage(ended),
            SequenceState.GameOver => OnGameOver(ended),
            SequenceState.GameEnd => OnGameEnd(ended),
            _ => Task.CompletedTask,
        });
        return true;
    }

    protected abstract Task OnReadyStage(CancellationToken ended);

    protected abstract Task OnStartStage(CancellationToken ended);

    protected abstract Task OnReadyStageTutorialHeavyShielder(CancellationToken ended);

    protected abstract Task OnNextStage(CancellationToken ended);

    protected abstract Task OnGameOver(CancellationToken ended);

    protected abstract Task OnGameEnd(CancellationToken ended);

    protected static async Task DelaySecondsTask(float seconds, bool isIgnoreTimeScale, CancellationToken ended) =>
        await (isIgnoreTimeScale ? Wait.RealSeconds(seconds, ended) : Wait.Seconds(seconds, ended)).Quietly();

    /// <summary>To black.</summary>
    protected Task FadeIn(float duration, CancellationToken ended) => Fade(0f, 1f, duration, ended);

    /// <summary>From black.</summary>
    protected Task FadeOut(float duration, CancellationToken ended) => Fade(1f, 0f, duration, ended);

    /// <summary>Puts it there at once, with all that belongs to it.</summary>
    protected static void DirectMoveUnit(Unit unit, Vector3 position)
    {
        if (FrameLoop.Current.Navigation.TrySample(position, SampleDistance, out var walkable))
            position = walkable;
        else
            Log.Error($"Navigation sampling failed: there is no ground to walk on at {position}");
        foreach (var member in WithFamily(unit).OfType<Unit>())
            member.ActorSystems.PhysicsSystem.Warp(position);
    }

    /// <summary>Lets it walk there; nobody waits for that.</summary>
    protected static void MoveUnits(IActionActor actor, Vector3 position) =>
        actor.ActorSystems.CommandSystem.ReserveCommand(new MoveCommand(position, useStamina: false));

    /// <summary>Lets it walk off to the right, with all that belongs to it.</summary>
    protected static void MoveUnitLastGround(IActionActor actor)
    {
        foreach (var member in WithFamily(actor))
            member.ForceMoveDirection = Vector3.UnitX;
    }

    protected static void MoveStopMoveUnit(IActionActor actor)
    {
        // Its family too: a pet that outlasts the stage would walk off for ever.
        foreach (var member in WithFamily(actor))
            member.ForceMoveDirection = null;
        actor.ActorSystems.CommandSystem.ReserveCommand(new CancelAllBts());
    }

    protected static Vector3 GetPos(Vector3 position, float x) => position with { X = x };

    private static IEnumerable<IActionActor> WithFamily(IActionActor actor) => [actor, .. actor.ActorSystems.FamilySystem.GetChildren()];

    private Task Fade(float from, float to, float duration, CancellationToken ended)
    {
        if (!IsGone)
            _scene.OnFade(from, to, duration);
        return DelaySecondsTask(duration, isIgnoreTimeScale: true, ended);
    }
}
