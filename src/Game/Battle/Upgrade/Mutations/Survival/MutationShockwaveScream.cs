/*
 * Stuns enemies and cleanses allies around a troop that was hit, and can pass the scream on
 * through those allies. OnMyActorEvent triggers Action, and OnAction runs the first scream around
 * the bearer. With the Resonance branch, each other ally reached starts an Echo, which runs the
 * same method around that ally after a delay. Echoes pass canResonance as false, so the chain ends
 * after one generation.
 */
namespace InGame;

/// <summary>Hit, the troop screams: enemies are stunned, allies cleansed.</summary>
[ModuleFor(MutationType.ShockwaveScream)]
public sealed class MutationShockwaveScream(MutationModuleInfo info) : SurvivalMutation(info)
{
    private const float DrawnDiameter = 5f;
    private const float CleanseSeconds = 0.1f;

    private float Diameter => EffectValues[0];

    private float StunSeconds => EffectValues[1];

    protected override void OnMyActorEvent(ActorEventParam param, object[] args)
    {
        if (param is ActorEventBeHit && CanAction)
            Action();
    }

    protected override Task OnAction(object[] args, CancellationToken interrupted)
    {
        RunShockWaveScream(Actor.Id, canResonance: true);
        return Task.CompletedTask;
    }

    /// <param name="canResonance">false for an echo, which has none of the branches</param>
    private void RunShockWaveScream(int ownerId, bool canResonance)
    {
        // An echo's ally may have died or vanished during the delay, so the screamer is looked up
        // afresh by its id.
        if (ActionActorContainer.Get(ownerId) is not { IsDie: false } screamer)
            return;
        var diameter = Diameter * (canResonance ? SubFactor(MutationSubType.WideVibration) : 1f);
        var circle = new Physics2D.CircleShape(screamer.Position.XZO(), diameter / 2f);
        // One search covers both sides; the alliance check below sorts them.
        foreach (var hearer in Physics2D.FindTargets(circle, screamer.Allies().SetFindAllTeam()))
        {
            var isAlly = GameSystem.Instance.Alliance.IsAlliance(screamer.Info.Team, hearer.Team);
            hearer.AddBuff(ownerId, isAlly ? BuffInfoFactory.Cleanse(CleanseSeconds) : BuffInfoFactory.Stun(StunSeconds));
            // The screamer gets its own cleanse above, but must not echo itself.
            if (!canResonance || hearer.Id == ownerId)
                continue;
            if (isAlly && SubValues(MutationSubType.Resonance) is [var delay])
                Echo(hearer.Id, delay).Forget();
            else if (!isAlly && SubValues(MutationSubType.SonicationScream) is [var percent])
                Hurt(hearer, Actor.Info.Damage * percent / 100f);
        }
        ShowSized("effect_mutation_shockwave_scream", screamer.MiddlePosition, diameter, DrawnDiameter);
        ShowSized("effect_mutation_shockwave_groundmark", screamer.Position, diameter, DrawnDiameter);
    }

    private async Task Echo(int allyId, float delay)
    {
        // Quietly gives true if KillToken ended the wait, and then the echo stays silent.
        if (!await Wait.Seconds(delay, KillToken).Quietly())
            RunShockWaveScream(allyId, canResonance: false);
    }
}
