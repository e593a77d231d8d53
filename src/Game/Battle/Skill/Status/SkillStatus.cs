/*
 * Keeps two clocks for a skill: one counts up from the last use, the other counts down the wait
 * until the next pick. SkillSystem advances both through UpdateElapsedTime while the game plays,
 * and RestartClocks sets them back at the moment of use that the skill's row names. Damage, range
 * and the like come from InGameStatCalculator, so a change of stats shows at the next read.
 */
namespace Quarnel;

/// <summary>One skill of one actor. Its numbers are computed at each look.</summary>
public abstract class SkillStatus<TData>(string key, IActionActor actor, TData data, int level) : ISkillStatus
    where TData : BaseSkillData
{
    // Its clocks run in every frame: what they need lies at hand.
    private readonly StatContainerGroup<ExternalStatType, string> _sources = actor.Info.ExternalStatGroup;
    private readonly SkillType _type = data.SkillType;

    private float _elapsedTimeFromUseSkill = data.StartCoolTime;

    public string Key { get; } = key;

    public IActionActor Actor { get; } = actor;

    public TData Data { get; } = data;

    public int Level { get; set; } = level;

    public int RunCount { get; set; }

    public int SkillUseCount { get; set; }

    public ObjectLock LockCanUse { get; } = new();

    public bool IsLockCoolTime { get; set; }

    public float RemainNextWaitTime { get; set; }

    public SkillState SkillState { get; set; } = SkillState.End;

    public BehaviorTree? BehaviorTree { get; set; }

    public float WaitTime { get; set; } = data.WaitTime;

    public float ElapsedTimeFromUseSkill
    {
        get => _elapsedTimeFromUseSkill;
        set
        {
            // While locked, every write is dropped, not only the ticking: resets, restarts and
            // full charges leave the time as it is too.
            if (!IsLockCoolTime)
                _elapsedTimeFromUseSkill = value;
        }
    }

    public float ATKRange => InGameStatCalculator.GetSkillAttackRange(Actor, Data.Id);

    public List<float> EffectValues => InGameStatCalculator.GetSkillEffectValues(Actor, Data.Id, Level);

    public IReadOnlyList<float> Extent => InGameStatCalculator.GetSkillExtent(Actor, Data.Id);

    public float Damage => InGameStatCalculator.CalcSkillDamage(Actor, Data.Id, Level);

    public float MaxCoolTime => InGameStatCalculator.GetSkillMaxCoolTime(Actor, Data.Id);

    BaseSkillData ISkillStatus.Data => Data;

    public void UpdateElapsedTime(float deltaTime)
    {
        // Cooling is a percentage: at 50, a frame of 0.1 seconds counts as 0.15.
        ElapsedTimeFromUseSkill += (1f + (InGameStatCalculator.CalcSkillCooling(_sources, _type) / 100f)) * deltaTime;
        if (RemainNextWaitTime == 0f)
            return;
        // Stopping at exactly 0 is what lets the test above skip the pace lookup once the wait is
        // over.
        RemainNextWaitTime = MathF.Max(RemainNextWaitTime - (InGameStatCalculator.GetSkillPace(Actor, Data.Id) * deltaTime), 0f);
    }

    public void ResetCoolTime() => ElapsedTimeFromUseSkill = Data.StartCoolTime;

    public void RestartClocks(Table.SkillCoolTimeResetCondition at)
    {
        // Under a cool-down lock the elapsed time stays, but the wait still begins.
        if (Data.CoolTimeResetCondition == at)
            (ElapsedTimeFromUseSkill, RemainNextWaitTime) = (0f, WaitTime);
    }

    /// <summary>
    /// Subclasses can add conditions, as AutoSkillStatus does with its full gauge.
    /// </summary>
    public virtual bool CanUseSkill() => !LockCanUse.IsLock && InGameStatCalculator.IsFullChargeCoolTime(Actor, this);

    public virtual void FullChargeCoolTime() => ElapsedTimeFromUseSkill = Data.CoolTime;

    public virtual void Release() => InGameHelper.BtHelper.DestroyBT(BehaviorTree);
}
