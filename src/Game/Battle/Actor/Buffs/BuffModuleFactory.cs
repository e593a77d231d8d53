/*
 * Turns the module type in a buff type's table row into a new module object, with the numbers some
 * modules need passed in here. There are two separate choices: one module for a whole kind, which
 * BuffType asks for in its constructor and registers with the actor's modules, and one for a
 * single buff. Neither method starts or registers what it makes.
 */
using static Quarnel.Generated.Table;

namespace InGame.Actor;

/// <summary>Makes the modules that the rows of the buff types name.</summary>
public static class BuffModuleFactory
{
    /// <summary>
    /// Handed to both the burning kind and the healing factor buff, so a change here reaches both.
    /// </summary>
    private const float TickSeconds = 0.5f;

    /// <summary>
    /// Null is an ordinary answer: such a kind only adds up its stat and shows its effect. A new
    /// module type needs its own case here, or it falls silently into that group.
    /// </summary>
    public static BuffTypeModule? CreateBuffTypeModule(BuffTypeModuleInfo info) => info.BuffType.TableData.BuffTypeModule switch
    {
        BuffTypeModuleType.ImmunedBuffType => new ImmunedBuffType(info),
        BuffTypeModuleType.UnstoppableBuffType => new UnstoppableBuffType(info),
        BuffTypeModuleType.CleanseBuffType => new CleanseBuffType(info),
        BuffTypeModuleType.StunBuffType => new StunBuffType(info),
        BuffTypeModuleType.StaggerBuffType => new StaggerBuffType(info),
        BuffTypeModuleType.BleedingBuffType => new BleedingBuffType(info),
        BuffTypeModuleType.BoundBuffType => new BoundBuffType(info),
        BuffTypeModuleType.ShieldBuffType => new ShieldBuffType(info),
        BuffTypeModuleType.TrackerMarkingBuffType => new TrackerMarkingBuffType(info),
        BuffTypeModuleType.ThornsByMaxHpBuffType => new ThornsByMaxHpBuffType(info),
        BuffTypeModuleType.BurningBuffType =>
            new BurningBuffType(info, TickSeconds, replaceDamagePercent: 0.5f, fearChance: 5f, fearDuration: 3f),
        BuffTypeModuleType.VulnerableBuffType => new VulnerableBuffType(info),
        BuffTypeModuleType.ExposedBuffType => new ExposedBuffType(info),
        BuffTypeModuleType.InvincibleBuffType => new InvincibleBuffType(info),
        BuffTypeModuleType.HideBuffType => new HideBuffType(info),
        BuffTypeModuleType.OverdriveBuffType => new OverdriveBuffType(info, statValue: 10f),
        BuffTypeModuleType.FearBuffType => new FearBuffType(info),
        BuffTypeModuleType.MadnessBuffType => new MadnessBuffType(info),
        _ => null,
    };

    /// <summary>
    /// Chosen by another column of the same row, so a kind can have both sorts of module.
    /// </summary>
    public static BuffModule? CreateBuffModule(BuffModuleInfo info) => info.Buff.Info.BuffTypeTableData.BuffModule switch
    {
        BuffModuleType.AddCounterBuff => new AddCounterBuff(info),
        BuffModuleType.HealingFactorBuff => new HealingFactorBuff(info, TickSeconds),
        BuffModuleType.PoisoningBuff => new PoisoningBuff(info),
        _ => null,
    };
}
