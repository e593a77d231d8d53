namespace Quarnel;

/// <summary>Marks enemies and hunts them with a dog.</summary>
public class FangTracker : Unit
{
    public const string ParasiticBurstShotSkillId = "fangtracker_action_parasiticburstshot";

    private readonly AreaSearch _inBurstRange = new();

    private ISkillStatus BurstShot => ActorSystems.SkillSystem.GetSkillStatusById(ParasiticBurstShotSkillId)
        ?? throw new InvalidOperationException($"{Object} has no burst shot");

    public int GetParasiticBurstShotCount() => (int)BurstShot.EffectValues[0] + (int)this.GetValue(SquadModuleType.HugeShellPackage);

    /// <summary>Enemies within the burst shot's range, so many at most.</summary>
    public List<IActionActor> GetParasiticBurstShotTargets(int count)
    {
        var range = new Physics2D.CircleShape(Position.XZO(), BurstShot.ATKRange);
        return [.. _inBurstRange.Find(range, this, BurstShot.Data.TargetLayers).TakeLast(count)];
    }
}
