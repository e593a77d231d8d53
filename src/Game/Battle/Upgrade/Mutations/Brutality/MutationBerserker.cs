/*
 * Follows the actor's injury step by comparing it, at each update, with the one remembered. Each
 * step worse runs Action, which adds a stack; each step healed runs Reset, which takes one away.
 * SetStacks is the one place that changes the count and writes the three stats from it, so they
 * can't drift apart. Sub-mutations add a stun around the troop and, at a fatal injury,
 * invincibility with extra stacks.
 */
using InGame.Effect;

namespace InGame;

/// <summary>Each step of injury makes the troop stronger and faster, each step healed takes that back.</summary>
[ModuleFor(MutationType.Berserker)]
public sealed class MutationBerserker(MutationModuleInfo info) : BrutalityMutation(info)
{
    private InjuryStepType _injuryStep;
    private int _stacks;

    /// <summary>Those among the stacks that a fatal injury has added: they go with the first step healed.</summary>
    private int _bonusStacks;
    private AddressableHolder? _rage;

    private float BerserkerStat => EffectValues[0];

    protected override void OnStart()
    {
        // Injuries present at the start give no stacks, since only changes from here on count.
        _injuryStep = Actor.InjuryStep;
        OwnStats.SetValue(ExternalStatType.FastInjuryStep, SubValue(MutationSubType.EarlyMadness));
    }

    protected override void OnUpdate()
    {
        var before = _injuryStep;
        _injuryStep = Actor.InjuryStep;
        // The new step is remembered even when this returns, so a step worse that comes while
        // CanAction is false adds no stack later. Healing doesn't ask for CanAction.
        if (_injuryStep == before || (_injuryStep > before && !CanAction))
            return;
        // An injury may jump several steps in one update; each is acted on separately, so that the
        // fatal one is seen in OnAction.
        for (var step = before + 1; step <= _injuryStep; step++)
            Action(step);
        for (var step = before; step > _injuryStep; step--)
            Reset();

        if (_injuryStep == InjuryStepType.NoInjury)
            TakeOff(ref _rage);
        else
            (_rage ??= Wear("effect_mutation_berserker_idle")).GetResult()?.Get<BerserkerIdle>()?.SetStep((int)_injuryStep - 1);
    }

    protected override Task OnAction(object[] args, CancellationToken interrupted)
    {
        SetStacks(_stacks + 1);
        if (SubValues(MutationSubType.MadnessSpirit) is [var diameter, var stunSeconds])
        {
            foreach (var enemy in FindEnemies(Actor.Position, diameter))
                enemy.AddBuff(Actor.Id, BuffInfoFactory.Stun(stunSeconds));
        }
        if (args[0] is InjuryStepType.FatalInjury && SubValues(MutationSubType.DeathlessMadman) is [var seconds, var bonus])
        {
            AddBuff(BuffInfoFactory.Invincible(seconds));
            _bonusStacks = (int)bonus;
            SetStacks(_stacks + _bonusStacks);
        }
        Show("effect_mutation_berserker_turnon");
        return Task.CompletedTask;
    }

    protected override void OnReset()
    {
        // With 3 stacks and a bonus of 2, the first step healed leaves 5 - 1 - 2 = 2 and the next
        // leaves 1. The lower bound holds when more steps are healed than stacks were gained.
        SetStacks(Math.Max(0, _stacks - 1 - _bonusStacks));
        _bonusStacks = 0;
    }

    protected override void AllClear()
    {
        SetStacks(_bonusStacks = 0);
        TakeOff(ref _rage);
    }

    private void SetStacks(int stacks)
    {
        _stacks = stacks;
        OwnStats.SetValue(ExternalStatType.PerATKDamage, BerserkerStat * stacks);
        OwnStats.SetValue(ExternalStatType.PerATKSpeed, BerserkerStat * stacks);
        OwnStats.SetValue(ExternalStatType.PerMoveSpeed, BerserkerStat * stacks);
    }
}
