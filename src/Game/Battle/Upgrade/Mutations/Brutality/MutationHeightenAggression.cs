/*
 * Counts the troop's normal attacks as stacks that raise attack speed, and damage with a
 * sub-mutation. The start of a normal skill sets the idle clock to 0 and runs Action for one more
 * stack; OnUpdate moves the clock on and resets everything when it reaches ResetTime. At full
 * stacks, attack events go to Emit, which lets the killed hurt their neighbours.
 */
using InGame.Effect;

namespace InGame;

/// <summary>Each normal attack makes the next one come sooner, until the troop has had nobody to fight for a while.</summary>
[ModuleFor(MutationType.HeightenAggression)]
public sealed class MutationHeightenAggression(MutationModuleInfo info) : BrutalityMutation(info)
{
    /// <summary>
    /// Marks the damage that Emit deals. Without the check of its id, that damage could set off
    /// Emit again.
    /// </summary>
    private static readonly ActorHelper.EmptyDamageFrom Emission = new(nameof(MutationHeightenAggression));

    private float _elapsedTimeNoAttack;
    private int _stackCount;
    private AddressableHolder? _aura;

    private float MaxOverlapCount => EffectValues[0];

    private float ResetTime => EffectValues[1] + SubValue(MutationSubType.PersistentAggression);

    private float AttackSpeedPercent => EffectValues[2];

    private bool IsMaxStack => _stackCount >= MaxOverlapCount;

    protected override void OnMyActorEvent(ActorEventParam param, object[] args)
    {
        if (param is ActorEventStartSkill { SkillType: SkillType.NormalSkill })
        {
            _elapsedTimeNoAttack = 0f;
            Action();
        }
        else if (param is ActorEventAttack attack && IsMaxStack && attack.DamageFrom.Id != Emission.Id)
        {
            Emit(attack.Infos);
        }
    }

    protected override Task OnAction(object[] args, CancellationToken interrupted)
    {
        if (IsMaxStack)
            return Task.CompletedTask;
        _stackCount++;
        // Written as a product of the count, not added: the third stack at 5 percent sets 15.
        OwnStats.SetValue(ExternalStatType.PerATKSpeed, AttackSpeedPercent * _stackCount);
        OwnStats.SetValue(ExternalStatType.PerATKDamage, SubValue(MutationSubType.HeightenCruelty) * _stackCount);
        (_aura ??= Wear("effect_mutation_heightenaggression")).GetResult()?.Get<HeightenAggressionIdleEffect>()?.SetStack(_stackCount);
        // Reached only by the stack that fills the count, as later calls return at the top; so the
        // growl sounds once until the next reset.
        if (IsMaxStack)
            BattleSound.Play("mutation_growl");
        return Task.CompletedTask;
    }

    protected override void OnUpdate()
    {
        _elapsedTimeNoAttack += Time.Delta;
        // Without the check for stacks, an idle troop would show the reset effect again after each
        // further ResetTime.
        if (_stackCount > 0 && _elapsedTimeNoAttack >= ResetTime)
            Reset();
    }

    protected override void OnReset()
    {
        AllClear();
        Show("effect_mutation_heightenaggression_reset");
    }

    protected override void AllClear()
    {
        (_elapsedTimeNoAttack, _stackCount) = (0f, 0);
        OwnStats.Reset();
        TakeOff(ref _aura);
    }

    /// <summary>From one of the killed to the next, until one of them has nobody beside him.</summary>
    private void Emit(IReadOnlyList<HitInfo> hits)
    {
        if (SubValues(MutationSubType.AgrressionEmission) is not [var percent, var diameter])
            return;
        for (var i = 0; i < hits.Count; i++)
        {
            if (!hits[i].IsDie)
                continue;
            // Survivors are skipped, but a victim whose actor is gone ends the whole walk, as does
            // one without neighbours below.
            if (hits[i].Victim.GetActor() is not { } victim)
                return;
            var circle = new Physics2D.CircleShape(victim.Position.XZO(), diameter / 2f);
            // The pattern asks for at least one neighbour; the victim itself is left out of the
            // search.
            if (Physics2D.FindTargets(circle, Actor.Enemies().SetExceptList([victim.Id])) is not [_, ..] neighbours)
                return;
            // Measured by the victim's maximum HP, not by the hit: 1000 HP at 10 percent deals 100
            // to each neighbour.
            var damage = victim.Info.MaxHp * percent / 100f;
            foreach (var neighbour in neighbours)
                Hurt(neighbour, damage, Emission);
            ShowOn(hits[i].Victim, "effect_mutation_aggressionemission");
        }
    }
}
