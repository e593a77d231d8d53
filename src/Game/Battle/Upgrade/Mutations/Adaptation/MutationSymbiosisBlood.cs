/*
 * Answers an actor's attack on the troop with a spray of blood around it. The hit event passes its
 * damage through Action to OnAction, and RunSymbiosisBlood starts one Land for each actor in the
 * circle. Land waits out the flight of the drop and only then heals or hurts. With the BloodChain
 * sub-mutation a sprayed actor may spray once more from where it stands.
 */
using InGame.Effect;

namespace InGame;

/// <summary>The blood of a hit sprays on everybody around: it heals allies and hurts enemies.</summary>
[ModuleFor(MutationType.SymbiosisBlood)]
public sealed class MutationSymbiosisBlood(MutationModuleInfo info) : AdaptationMutation(info)
{
    /// <summary>
    /// Limits only the drops that are shown; actors beyond the tenth are still healed or hurt.
    /// </summary>
    private const int MostDrops = 10;
    private const float FlightSeconds = 1f;

    private float Diameter => EffectValues[0] * SubFactor(MutationSubType.LightDrops);

    private float DamageShare => EffectValues[1] / 100f;

    private float RecoveryShare => EffectValues[2] / 100f;

    protected override void OnMyActorEvent(ActorEventParam param, object[] args)
    {
        if (param is ActorEventBeHit { Info: { IsActorAttack: true } hit } && CanAction)
            Action(hit.Damage);
    }

    protected override Task OnAction(object[] args, CancellationToken interrupted)
    {
        RunSymbiosisBlood(Actor, (float)args[0], isChain: false);
        return Task.CompletedTask;
    }

    private static void ShowDrop(IActionActor from, Target to) =>
        Effects.SpawnWithHolder("effect_mutation_symbiosisblood_projectile", from, ViewLocation.Middle, onSpawn: drop =>
        {
            drop.GetFunction<FollowTarget>().Set(new Target(drop.Transform.Position), to, FlightSeconds);
            drop.GetFunction<DestroyByTime>().Set(FlightSeconds);
        });

    private void RunSymbiosisBlood(IActionActor baseActor, float hitDamage, bool isChain)
    {
        ShowOn(baseActor.Self, "effect_mutation_symbiosisblood");
        // Both teams are searched, and the only one left out is the actor that the spray comes
        // from. In a chained spray that is the sprayed one, not the troop.
        var others = Actor.Allies().SetFindAllTeam().SetExceptList([baseActor.Id]);
        foreach (var (index, sprayed) in Physics2D.FindInCircle(baseActor.Position, Diameter / 2f, others).Index())
        {
            // Not awaited, so the drops fly side by side and the chain below starts at once, not
            // after the landing.
            Land(sprayed.Self, hitDamage).Forget();
            if (index < MostDrops)
                ShowDrop(baseActor, sprayed.Self);
            // The isChain flag ends the recursion after the second spray. The chained one passes
            // on the full hitDamage, not the share dealt.
            if (!isChain && Utility.IsPassProbability(SubValue(MutationSubType.BloodChain)))
                RunSymbiosisBlood(sprayed, hitDamage, isChain: true);
        }
    }

    private async Task Land(Target sprayed, float hitDamage)
    {
        // A second passes before the drop lands, so things are checked again: nothing happens if
        // the wait was cut short by the troop's death, or if the target is gone or has no HP left.
        if (await Wait.Seconds(FlightSeconds, Actor.CTSOnDie.Token).Quietly() || sprayed.GetActor() is not { Info.Hp: > 0f } actor)
            return;
        if (!IsFoe(actor))
        {
            actor.Heal(hitDamage * RecoveryShare, Actor.Id);
            return;
        }
        // A hit of 200 with a second effect value of 50 hurts for 200 * 0.5 = 100.
        Hurt(sprayed, hitDamage * DamageShare);
        if (SubValues(MutationSubType.AcidBlood) is [var seconds])
            sprayed.AddBuff(Actor.Id, BuffInfoFactory.Vulnerable(seconds));
    }
}
