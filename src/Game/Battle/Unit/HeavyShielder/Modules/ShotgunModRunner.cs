/*
 * Swaps the clip of his first skill and shortens its range while the module runs, and undoes both
 * in OnKill.
 */
namespace InGame;

/// <summary>His pistol becomes a shotgun: it reaches less far, and he holds it differently.</summary>
[ModuleFor(SquadModuleType.ShotgunMod)]
public sealed class ShotgunModRunner(SquadModuleInfo info) : BaseSquadModuleRunner(info)
{
    private string _originAttackClip = "";

    private float RangeLossPercent => EffectValues[0];

    private ActorAnimationPlayer Animation => Actor.View.ActorAnimationPlayer!;

    protected override void OnStart()
    {
        ShortenRange();
        // Has to be read before the swap, or OnKill would put the shotgun clip back.
        _originAttackClip = Animation.AnimationStateClipNameMap[AnimationState.Skill_1];
        Animation.SetAnimationClip(AnimationState.Skill_1, HeavyShielder.ShotgunModAttackClip);
    }

    protected override void OnChangeLevel(int level) => ShortenRange();

    protected override void OnKill()
    {
        Animation.SetAnimationClip(AnimationState.Skill_1, _originAttackClip);
        OwnStats.Reset();
    }

    /// <summary>
    /// Taken from the table's range, so a new level doesn't shorten it twice: 8 at 25 percent gives
    /// -2.
    /// </summary>
    private void ShortenRange() => OwnStats.SetValue(
        ExternalStatType.NormalSkillATKRange,
        -Table.UnitSkills.ItemMap[HeavyShielder.PistolShotSkillId].AttackRange * RangeLossPercent / 100f);
}
