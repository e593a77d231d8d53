/*
 * Puts marks on enemies as stacked buffs and turns them into damage and bleeding. AddMarkingBuff
 * fills the room a victim has left and calls ExplosionBlood once there is none; that picks the
 * victims and leaves each marked one to Burst. The marks live in the victim's buff system, while
 * the tracker himself holds the time of his next mass burst.
 */
namespace Quarnel;

/// <summary>His marks, and how they burst.</summary>
public partial class FangTracker
{
    public const string MarkingBuffId = MarkingShotSkillId;

    private double _nextMassBleedingTime;

    public static BuffInfo GetMarkingBuffInfo() => new()
    {
        ID = MarkingBuffId,
        BuffTypeId = GlobalNames.BuffTypeNames.TrackerMarking,
        EndConditionType = BuffEndConditionType.CasterDie,
        EffectName = "effect_markingshot_marked",
    };

    /// <summary>The oldest first.</summary>
    public static IReadOnlyList<Buff> GetMarks(IActionActor? victim) =>
        victim?.ActorSystems.BuffSystem.GetBuffs(MarkingBuffId, GlobalNames.BuffTypeNames.TrackerMarking) ?? (IReadOnlyList<Buff>)[];

    public static int CountMarks(IActionActor? victim) => GetMarks(victim).Count;

    /// <summary>As many as the victim still has room for. One who has none left bursts.</summary>
    public void AddMarkingBuff(int targetId, int count)
    {
        if (!ActionActorContainer.TryGet(targetId, out var victim))
            return;
        // With room for 2, a count of 5 adds 2 and drops the other 3 without a burst; the burst
        // comes with the next call, which finds no room.
        var fitting = Math.Min(count, TrackerMarkingBuffType.MaxStackCount - CountMarks(victim));
        if (fitting == 0)
            ExplosionBlood(targetId);
        for (; fitting > 0; fitting--)
            victim.ActorSystems.BuffSystem.AddBuff(Id, GetMarkingBuffInfo(), 0);
    }

    /// <summary>The victim's marks burst, and with a module now and then those of all enemies.</summary>
    public void ExplosionBlood(int targetId)
    {
        if (!ActionActorContainer.TryGet(targetId, out var victim))
            return;
        Target[] victims = [victim.Self];
        // Without the module the pattern fails and the burst stays with its one victim. With a
        // coolTime of 10, a mass burst at 50 leaves those before 60 single.
        if (this.FindValues(SquadModuleType.MassBleeding) is [var coolTime, ..] && Time.Now >= _nextMassBleedingTime)
        {
            victims = ActionActorContainer.GetAllEnemies(Info.Team).ToTargets();
            _nextMassBleedingTime = Time.Now + coolTime;
        }
        foreach (var marked in victims.GetAll<IActionActor>().Where(static actor => CountMarks(actor) > 0))
            Burst(marked);
    }

    private void Burst(IActionActor victim)
    {
        var values = MarkingShot.EffectValues;
        // values[2] is left out here: OnReload reads it as the dogs' healing percentage.
        var (damagePercent, marksUsed, bleedingSeconds, bleedingPercent) = (values[0], (int)values[1], values[3], values[4]);
        var buffs = victim.ActorSystems.BuffSystem;
        // The marks are copied to a list before the first removal, so that removing can't upset
        // the enumeration. With fewer than marksUsed, all of them go.
        foreach (var mark in GetMarks(victim).Take(marksUsed).ToList())
            buffs.RemoveBuff(mark);

        GameSystem.EffectService.SpawnWithHolder("effect_markboom", victim.MiddlePosition);
        ActorHelper.Behaviour.DoDamage(MarkingShot.Damage * damagePercent / 100f, Self, Info.Team, null, victim.Self);
        buffs.AddBuff(Id, BuffInfoFactory.Bleeding(Info.Damage * bleedingPercent / 100f, bleedingSeconds));
    }
}
