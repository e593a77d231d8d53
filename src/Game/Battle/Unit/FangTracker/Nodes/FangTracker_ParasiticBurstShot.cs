/*
 * Turns the order's target list into bullets, each on its own short random delay, and succeeds
 * without waiting for them. What is left of the shot count goes to large enemies if the upgrade
 * and such an enemy are there, and otherwise into the cool-down.
 */
namespace Quarnel;

/// <summary>A parasite for each enemy that the order names. Those left over give back up to half of the cool-down.</summary>
public sealed class FangTracker_ParasiticBurstShot : UnitNode_Base<FangTracker>
{
    private const float LongestDelay = 0.5f;
    private const float MostRefund = 0.5f;

    public required SharedUserSkillCommandData CommandData { get; init; }

    protected override NodeStatus OnUpdate()
    {
        if (CommandData.Value.Targets?.FindAll(static target => !target.IsDie) is not { Count: > 0 } targets)
            return NodeStatus.Success;

        var shots = Actor.GetParasiticBurstShotCount();
        foreach (var target in targets.Take(shots))
            FireSoon(target).Forget();

        // Negative when the order names more targets than there are shots; then neither branch
        // below does anything.
        var left = shots - targets.Count;
        var large = targets.GetAll<IActionActor>().Where(static enemy => enemy.Info.Size == Size.L).ToList();
        if (Actor.Has(SquadModuleType.GiantKiller) && large.Count > 0)
        {
            // The remainder deals the shots out in turn: 3 shots on 2 large enemies go to the
            // first, the second, the first.
            for (var i = 0; i < left; i++)
                Actor.SpawnParasiticBurstBullet(large[i % large.Count]);
        }
        else if (left > 0)
        {
            // With 5 shots and 3 targets 2 are left, so the cool-down starts at 0.5 * 2 / 5, a
            // fifth of the way.
            Skill.ElapsedTimeFromUseSkill = Skill.MaxCoolTime * MostRefund * left / shots;
        }
        return NodeStatus.Success;
    }

    private async Task FireSoon(Target target)
    {
        // Target and skill are looked at again after the wait, since either may be gone by then.
        if (!await Wait.Seconds(Dice.Range(0f, LongestDelay), Actor.CTSOnDie.Token).Quietly()
            && target.GetActor() is { } enemy && Actor.FindSkill(FangTracker.ParasiticBurstShotSkillId) != null)
            Actor.SpawnParasiticBurstBullet(enemy);
    }
}
