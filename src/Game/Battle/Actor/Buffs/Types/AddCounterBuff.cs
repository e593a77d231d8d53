/*
 * Adds its buff's stat value to the bearer's DRChance at the start and takes the same amount off
 * at the end.
 */
namespace InGame.Actor;

/// <summary>Its bearer counters more often.</summary>
public class AddCounterBuff(BuffModuleInfo info) : BuffModule(info)
{
    private float _chance;

    protected override void OnStart()
    {
        // Remembered, so that the end takes off exactly what was added even if the buff's value
        // changes meanwhile.
        _chance = Info.Buff.StatValue;
        AddChance(_chance);
    }

    protected override void OnKill() => AddChance(-_chance);

    private void AddChance(float value) =>
        Actor.Info.ExternalStatGroup.GetOrCreateStatContainer(nameof(AddCounterBuff)).AddValue(ExternalStatType.DRChance, value);
}
