namespace Quarnel;

/// <summary>Spends the chance to avoid; fails without one.</summary>
public sealed class Reaper_CanAvoidNormalAttack : UnitNode_Base<Reaper>
{
    protected override NodeStatus OnUpdate()
    {
        var hadChance = Actor.HasAvoidChance;
        Actor.HasAvoidChance = false;
        return SuccessIf(hadChance);
    }
}
