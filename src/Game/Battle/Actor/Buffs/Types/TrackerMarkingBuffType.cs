/*
 * Limits the marks on a bearer and turns them into two bonuses. While they last, OnUpdate rebuilds
 * the bearer's extra damage taken from the squad modules of the casters. SharpenCaster works on
 * the other side: it raises a caster's critical chance when a mark is added and takes the same
 * share back when it is removed.
 */
namespace InGame.Actor;

/// <summary>Marks for the hunter. What the marks are worth depends on what those who set them have learned.</summary>
public class TrackerMarkingBuffType(BuffTypeModuleInfo info) : BuffTypeModule(info), IRemoveBuffType
{
    private const string CasterSource = "Weapon_" + nameof(TrackerMarkingBuffType);
    private const float DamagePerValue = 10f;

    public static int MaxStackCount => 5;

    private StatContainer<ExternalStatType> OwnSource =>
        Actor.Info.ExternalStatGroup.GetOrCreateStatContainer(nameof(TrackerMarkingBuffType));

    public bool CheckAddBuff(BuffInfo buffInfo, int casterId, int targetId)
    {
        if (buffInfo.BuffTypeId != GlobalNames.BuffTypeNames.TrackerMarking)
            return true;
        // Marks are grouped, so the groups are summed: 3 and 2 make 5, and the next mark is turned
        // down.
        var marks = 0;
        foreach (var (_, buffs) in Info.BuffType.BuffInfosGroup)
            marks += buffs.Count;
        return marks < MaxStackCount;
    }

    public override void OnAddBuff(Buff buff) => SharpenCaster(buff, 1f);

    public override void OnRemoveBuff(Buff buff) => SharpenCaster(buff, -1f);

    protected override void OnUpdate()
    {
        // Counted anew from zero, so a mark whose caster is gone or lacks the module adds nothing.
        // Two marks with an effect value of 2 give 40.
        var damageTaken = 0f;
        foreach (var (_, buffs) in Info.BuffType.BuffInfosGroup)
        {
            foreach (var buff in buffs)
            {
                var modules = FindCaster(buff)?.SquadModuleSystem?.EquippedSquadModuleInfos;
                if (modules != null && modules.TryGetValue(SquadModuleType.MarkingDataCollector, out var collector))
                    damageTaken += collector.EffectValues[0] * DamagePerValue;
            }
        }
        OwnSource.SetValue(ExternalStatType.DamageTaken, damageTaken);
    }

    protected override void OnKill() => OwnSource.SetValue(ExternalStatType.DamageTaken, 0f);

    private static IActionActor? FindCaster(Buff buff) => GameSystem.Instance.ActionActorContainer.Get(buff.CasterId);

    private static void SharpenCaster(Buff buff, float sign)
    {
        // Adds instead of setting, because one caster's marks share this container.
        if (FindCaster(buff) is { } caster
            && caster.WeaponSystem.ModuleContainer.TryGet(WeaponModuleType.WhistleRifleCriticalChanceUp, out var module))
            caster.Info.ExternalStatGroup.GetOrCreateStatContainer(CasterSource)
                .AddValue(ExternalStatType.CriticalChance, sign * module.EffectValues[0]);
    }
}
