/*
 * Adds a fixed amount to three of the bearer's stats for each buff stored and takes it off for
 * each removed, in a stat container of its own.
 */
namespace InGame.Actor;

/// <summary>Makes its bearer faster and stronger with every one it gets.</summary>
public class OverdriveBuffType(BuffTypeModuleInfo info, float statValue) : BuffTypeModule(info)
{
    private readonly float _statValue = statValue;

    /// <summary>
    /// Set in OnStart, which must have run before the first buff is added.
    /// </summary>
    private StatContainer<ExternalStatType> _statContainer = null!;

    public override void OnAddBuff(Buff buff) => Speed(_statValue);

    public override void OnRemoveBuff(Buff buff) => Speed(-_statValue);

    protected override void OnStart() =>
        _statContainer = Actor.Info.ExternalStatGroup.GetOrCreateStatContainer(nameof(OverdriveBuffType));

    protected override void OnKill() => _statContainer.Reset();

    /// <summary>
    /// The buff's own value plays no part: with the factory's 10, three buffs make 30 on each stat.
    /// </summary>
    private void Speed(float value)
    {
        _statContainer.AddValue(ExternalStatType.PerATKSpeed, value);
        _statContainer.AddValue(ExternalStatType.PerMoveSpeed, value);
        _statContainer.AddValue(ExternalStatType.PerATKDamage, value);
    }
}
