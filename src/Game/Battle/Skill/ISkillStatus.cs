namespace Quarnel;

/// <summary>A skill that an actor has, with its clocks.</summary>
public partial interface ISkillStatus
{
    BaseSkillData Data { get; }

    /// <summary>Seconds since the last use, faster with cooling.</summary>
    float ElapsedTimeFromUseSkill { get; set; }
}
