namespace Quarnel;

/// <summary>Marks enemies and hunts them with a dog.</summary>
public class FangTracker : Unit
{
    public const string MarkingBuffId = "fangtracker_attack_markingshot";
    public const string ParasiticBurstShotSkillId = "fangtracker_action_parasiticburstshot";

    private readonly AreaSearch _inBurstRange = new();

    private ISkillStatus BurstShot => ActorSystems.SkillSystem.GetSkillStatusById(ParasiticBurstShotSkillId)
        ?? throw new InvalidOperationException($"{Object} has no burst shot");

    public static BuffInfo GetMarkingBuffInfo() => new()
    {
        ID = MarkingBuffId,
        BuffTypeId = GlobalNames.BuffTypeNames.TrackerMarking,
        EndConditionType = BuffEndConditionType.CasterDie,
        EffectName = "effect_markingshot_marked",
    };

    public static int CountMarks(IActionActor? victim) =>
        victim?.ActorSystems.BuffSystem.GetBuffs(MarkingBuffId, GlobalNames.BuffTypeNames.TrackerMarking)?.Count ?? 0;

    /// <summary>As many as the victim still has room for.</summary>
    public void AddMarkingBuff(int targetId, int count)
    {
        if (!GameSystem.ActionActorContainer.TryGet(targetId, out var victim))
            return;
        for (var left = Math.Min(count, TrackerMarkingBuffType.MaxStackCount - CountMarks(victim)); left > 0; left--)
            victim.ActorSystems.BuffSystem.AddBuff(Id, GetMarkingBuffInfo(), 0);
    }

    public int GetParasiticBurstShotCount() => (int)BurstShot.EffectValues[0] + (int)this.GetValue(SquadModuleType.HugeShellPackage);

    /// <summary>Enemies within the burst shot's range, so many at most.</summary>
    public List<IActionActor> GetParasiticBurstShotTargets(int count)
    {
        var range = new Physics2D.CircleShape(Position.XZO(), BurstShot.ATKRange);
        return [.. _inBurstRange.Find(range, this, BurstShot.Data.TargetLayers).TakeLast(count)];
    }
}
