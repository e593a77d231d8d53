/*
 * Each time its actor starts an auto or action skill, sets stamina to a percentage of the maximum
 * and fills the move cool time, unless CoolTime has not yet passed since the last time it worked.
 */
namespace InGame;

/// <summary>Whoever uses a skill gets his breath back and can be moved at once.</summary>
[ModuleFor(SquadModuleType.TacticalPositioning)]
public sealed class TacticalPositioningRunner(SquadModuleInfo info) : BaseSquadModuleRunner(info)
{
    /// <summary>
    /// Negative infinity lets the first skill pass the cool time check, even at time 0.
    /// </summary>
    private double _lastUseTime = double.NegativeInfinity;

    private float CoolTime => EffectValues[0];

    private float StaminaRecoveryPer => EffectValues[1];

    protected override void OnMyActorEvent(ActorEventParam param, object[] args)
    {
        if (param is not ActorEventStartSkill { SkillType: SkillType.AutoSkill or SkillType.ActionSkill }
            || Time.Now - _lastUseTime < CoolTime)
            return;

        _lastUseTime = Time.Now;
        Actor.ActorSystems.StaminaSystem.SetStamina(Actor.Info.MaxStamina * StaminaRecoveryPer / 100f);
        Actor.Info.MoveCoolTime = Actor.Info.MaxMoveCoolTime;
    }
}
