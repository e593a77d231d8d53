/*
 * Picks a single target in one pass over the candidates: a MiningMachineBarrier if there is one,
 * otherwise the unit of the same team with the smallest share of HP left. It is only tried while
 * there is an enemy.
 */
namespace InGame.Actor.System;

/// <summary>Protects the mining machine's barrier, or else the friend who needs it most.</summary>
public class FlyingExplosiveArmorAutoController(Unit actor, ActionSkillStatus actionSkill) : TargetingActionSkillAutoController(actor,
    actionSkill)
{
    protected override bool CanUseSkill() => base.CanUseSkill() && HasEnemy;

    protected override bool TryGetTargets(Candidates targetActors)
    {
        using var candidates = ActorHelper.SkillTargetSearch.GetAll(ActionSkill, Actor, Actor.Position, -1f);
        IActionActor? weakest = null;
        var lowest = float.PositiveInfinity;
        foreach (var candidate in candidates)
        {
            // Ends the search at once, whatever the HP of the units seen so far.
            if (candidate is MiningMachineBarrier)
            {
                targetActors.Add(candidate);
                return true;
            }
            if (candidate is not Unit || candidate.Info.Team != Actor.Info.Team)
                continue;
            // The share counts, not the amount: 50 of 200 HP goes before 40 of 100.
            var share = candidate.Info.Hp / candidate.Info.MaxHp;
            // On equal shares the unit itself takes the place, otherwise the first one found keeps
            // it.
            if (share < lowest || (share == lowest && candidate == Actor))
                (weakest, lowest) = (candidate, share);
        }
        if (weakest == null)
            return false;
        targetActors.Add(weakest);
        return true;
    }
}
