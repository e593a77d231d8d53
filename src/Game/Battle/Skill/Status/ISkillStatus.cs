namespace Quarnel;

public enum SkillState
{
    Start,

    /// <summary>Takes effect.</summary>
    Run,
    End,
}

/// <summary>A skill that an actor has, with its clocks.</summary>
public interface ISkillStatus
{
    /// <summary>How often it took effect.</summary>
    int SkillUseCount { get; set; }

    /// <summary>It can't be used while anybody holds this.</summary>
    ObjectLock LockCanUse { get; }

    /// <summary>Keeps the cool-down where it is.</summary>
    bool IsLockCoolTime { get; set; }

    int Level { get; set; }

    /// <summary>How often it was begun.</summary>
    int RunCount { get; set; }

    BaseSkillData Data { get; }

    /// <summary>Seconds since the last use, faster with cooling.</summary>
    float ElapsedTimeFromUseSkill { get; set; }

    /// <summary>Seconds until it may be picked again.</summary>
    float RemainNextWaitTime { get; set; }

    SkillState SkillState { get; set; }

    /// <summary>Some skills have none.</summary>
    BehaviorTree? BehaviorTree { get; set; }

    /// <summary>The wait that each use brings.</summary>
    float WaitTime { get; set; }

    float ATKRange { get; }

    List<float> EffectValues { get; }

    /// <summary>Diameters and lengths of what it covers.</summary>
    IReadOnlyList<float> Extent { get; }

    float Damage { get; }

    float MaxCoolTime { get; }

    /// <summary>Its name within the actor, mostly the skill's id.</summary>
    string Key { get; }

    void UpdateElapsedTime(float deltaTime);

    void ResetCoolTime();

    /// <summary>Begins the cool-down and the wait that a use brings, if its row wants that at this moment of the use.</summary>
    void RestartClocks(Table.SkillCoolTimeResetCondition at);

    bool CanUseSkill();

    void FullChargeCoolTime();

    /// <summary>Destroys its tree.</summary>
    void Release();
}
