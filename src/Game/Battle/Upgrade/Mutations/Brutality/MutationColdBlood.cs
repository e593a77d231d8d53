/*
 * Gathers stacks of damage and weak point chance, one each time CanAction allows it, up to a
 * limit. A worse injury step clears them, a better one doesn't. OnUpdate drives both, and AllClear
 * sets count and stats back together.
 */
namespace InGame;

/// <summary>Grows deadlier with time, until its injury gets worse.</summary>
[ModuleFor(MutationType.ColdBlood)]
public sealed class MutationColdBlood(MutationModuleInfo info) : BrutalityMutation(info)
{
    private InjuryStepType _injuryStep;
    private int _overlapCount;

    private float DamagePerStack => EffectValues[0];

    private float WeakPointChancePerStack => EffectValues[1];

    private bool IsMaxOverlapCount => _overlapCount >= EffectValues[2];

    protected override void OnStart() => _injuryStep = Actor.InjuryStep;

    protected override void OnUpdate()
    {
        var before = _injuryStep;
        _injuryStep = Actor.InjuryStep;
        if (CanAction)
            Action();
        // Checked after Action, so a stack gained in the same update is lost with the others.
        if (_injuryStep > before)
            Reset();
    }

    protected override Task OnAction(object[] args, CancellationToken interrupted)
    {
        if (IsMaxOverlapCount)
            return Task.CompletedTask;
        _overlapCount++;
        // Adds to what is there, so the stat equals the count times the value only as long as both
        // are cleared together.
        OwnStats.AddValue(ExternalStatType.PerATKDamage, DamagePerStack);
        OwnStats.AddValue(ExternalStatType.WPAChance, WeakPointChancePerStack);
        Log.Info($"{nameof(MutationColdBlood)} Action : {_overlapCount}");
        Show("effect_mutation_coldblood");
        return Task.CompletedTask;
    }

    protected override void OnReset()
    {
        AllClear();
        Log.Info("MutationColdBlood Reset");
    }

    protected override void AllClear()
    {
        (_injuryStep, _overlapCount) = (Actor.InjuryStep, 0);
        OwnStats.Reset();
    }
}
