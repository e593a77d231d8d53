namespace InGame;

/// <summary>
/// A mutation at work on its troop. Its class, marked with <see cref="ModuleForAttribute"/>, says when it acts (test
/// <see cref="CanAction"/>, call <see cref="Action"/>) and what it does (<see cref="OnAction"/>). The cool time begins
/// to run when the action is over.
/// </summary>
public abstract partial class MutationModule : ActorModule<MutationModuleInfo>
{
    private const float CoolTimeShareAfterPause = 0.5f;

    private Task _actionTask = Task.CompletedTask;

    protected MutationModule(MutationModuleInfo info) : base(info)
    {
        SetEffectValues(info.Mutation.Level);
        SubTypeEffectValuesMap = info.Mutation.SubTypes.Distinct().ToDictionary(static subType => subType, GetSubTypeValues);
    }

    public IReadOnlyList<float> EffectValues { get; private set; } = [];

    /// <summary>For developers' views.</summary>
    public IReadOnlyList<float> CheatViewEffectValues => EffectValues;

    /// <summary>Only the branches that the player has chosen. Their values don't grow with the level.</summary>
    public IReadOnlyDictionary<MutationSubType, IReadOnlyList<float>> SubTypeEffectValuesMap { get; }

    public float RemainCoolTime { get; private set; }

    /// <summary>However it ended.</summary>
    public bool IsCompleteAction => _actionTask.IsCompleted;

    public bool IsFullCoolTime => RemainCoolTime <= 0f;

    public bool CanAction => IsFullCoolTime && IsCompleteAction;

    /// <summary>Ends the running action, at a pause and for good.</summary>
    protected CancellationTokenSource Cts { get; private set; } = new();

    /// <summary>Where it keeps, under the name of its class, what an interrupted battle must not forget.</summary>
    protected SaveValueContainer SaveValueContainer =>
        GameSystem.Instance.InGameModeBase!.GetPlayerState(Actor.OwnerPlayerId)!.SaveValueContainer;

    protected static ActionActorContainer ActionActorContainer => GameSystem.Instance.ActionActorContainer;

    public void SetEffectValues(int level) => EffectValues = UpgradeCalculator.CalcUpgradeValues(Info.TableData.UpgradeValueSets, level);

    public void SetRemainCoolTime(float remainCoolTime) => RemainCoolTime = remainCoolTime;

    public virtual float GetCoolTime() => Info.TableData.CoolTime;

    /// <param name="args">for <see cref="OnAction"/></param>
    public virtual void Action(params object[] args) => ActionAsync(args).Forget();

    /// <inheritdoc cref="Action"/>
    public virtual async Task ActionAsync(params object[] args)
    {
        RemainCoolTime = GetCoolTime();

        // Running from here on: what the action does at once may set off its own trigger.
        var running = new TaskCompletionSource();
        _actionTask = running.Task;
        try
        {
            await OnAction(args, Cts.Token);
        }
        finally
        {
            running.SetResult();
        }
    }

    public override void Update()
    {
        if (IsCompleteAction)
            RemainCoolTime -= Time.Delta;
        base.Update();
    }

    public override void Pause(bool isPause)
    {
        if (isPause)
        {
            RemainCoolTime = GetCoolTime() * CoolTimeShareAfterPause;
            Cts.Cancel();
        }
        else
        {
            Cts = Utility.CancelAndRefresh(Cts);
        }
        base.Pause(isPause);
    }

    public override void Kill()
    {
        Cts = Utility.CancelAndRefresh(Cts);
        base.Kill();
    }

    /// <summary>Drops what lasts neither through a death nor into the next stage.</summary>
    protected virtual void AllClear() { }

    protected override void OnPause(bool isPause)
    {
        if (isPause)
            AllClear();
    }

    protected override void OnKill()
    {
        AllClear();
        OwnStats.Reset();
    }

    protected virtual Task OnAction(object[] args, CancellationToken interrupted) => Task.CompletedTask;

    private IReadOnlyList<float> GetSubTypeValues(MutationSubType subType)
    {
        if (Info.TableData.SubTypeEffectValuesMap.TryGetValue(subType, out var values))
            return values;
        Log.Error($"MutationModule {Info.Mutation.Type} : {subType} is not exist in SubTypeEffectValuesMap");
        return [];
    }
}
