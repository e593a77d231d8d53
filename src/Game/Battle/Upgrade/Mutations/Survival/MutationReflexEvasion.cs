/*
 * Answers a hit from a close attacker with a knock-back, two buffs and a short leap backwards.
 * OnMyActorEvent filters the hits and calls Action. OnAction then waits for a state that can be
 * broken off, throws enemies back, adds the buffs and, for a Unit, awaits Dash. GetWayBack fixes
 * the leap's direction and length before it begins, and Dash covers it frame by frame while the
 * unit can't act.
 */
using InGame.Effect;

namespace InGame;

/// <summary>Hit from nearby, the troop throws everybody back and leaps away.</summary>
[ModuleFor(MutationType.ReflexEvasion)]
public sealed class MutationReflexEvasion(MutationModuleInfo info) : SurvivalMutation(info)
{
    private const float DashSeconds = 0.3f;
    private const float SecondsPerAfterImage = 0.05f;

    /// <summary>How far from the field's edge it lands, in its own radii.</summary>
    private const float EdgePadding = 2.5f;

    private float Diameter => EffectValues[0];

    private float KnockBackForce => EffectValues[1];

    private float DashDistance => EffectValues[2];

    private float UnstoppableSeconds => EffectValues[3];

    private float HealingFactor => EffectValues[4];

    private float TriggerDistance => EffectValues[5];

    protected override void OnMyActorEvent(ActorEventParam param, object[] args)
    {
        // Poison and fire come from nowhere, so from no distance.
        if (param is ActorEventBeHit { Info.Attacker: { HasActor: true } attacker } && CanAction && IsStanding
            && attacker.Id != Actor.Id && Actor.Position.GroundDistance(attacker.Position) <= TriggerDistance)
        {
            Action();
        }
    }

    protected override async Task OnAction(object[] args, CancellationToken interrupted)
    {
        // The hit may land in the middle of some other state, so the reaction waits for idle, move
        // or skill. Quietly gives true when the wait was interrupted, and then nothing of the
        // reaction happens.
        while (Actor.State.CurrentState is not (ActorStateType.Idle or ActorStateType.Move or ActorStateType.Skill))
        {
            if (await Wait.NextFrame(interrupted).Quietly())
                return;
        }
        Actor.RequestCancelBt();
        ThrowBack();
        AddBuff(BuffInfoFactory.Unstoppable(UnstoppableSeconds));
        AddBuff(BuffInfoFactory.HealingFactor(HealingFactor));
        BattleSound.Play("mutation_dash");
        if (Actor is Unit unit)
            await Dash(unit, interrupted);
    }

    private void ThrowBack()
    {
        // With nobody in the circle only the knock-back is left out; the buffs and the leap still
        // follow.
        if (FindEnemies(Actor.Position, Diameter) is not [_, ..] enemies)
            return;
        var blast = new KnockBackInfo(new Physics2D.CircleShape(Actor.Position.XZO(), Diameter / 2f), Actor.Position, KnockBackForce);
        // Enemies that aren't units count for the check above, but aren't thrown.
        ActorHelper.Behaviour.KnockBack(blast, Actor.Id, sendEvent: true, [.. enemies.GetAll<Unit>()]);
    }

    private async Task Dash(Unit unit, CancellationToken interrupted)
    {
        // Fetched before the first await, because the unit can be gone by the end of the leap;
        // self is what tells.
        var (self, physics, pose) = (unit.Self, unit.ActorSystems.PhysicsSystem, unit.View.ActorAnimationPlayer?.AnimStateLock);
        var velocity = GetWayBack() / DashSeconds;
        unit.SetCanAct(false, this, immediateCancelBt: false);
        physics.Stop();
        pose?.Lock(this);

        // Infinity lets the very first step leave an after-image, if there is a bone to copy.
        var sinceAfterImage = float.PositiveInfinity;
        for (var left = DashSeconds; left > 0f;)
        {
            // The last step is cut to the time left, so the length doesn't depend on the frame
            // rate: frames of 0.08 s give 0.08, 0.08, 0.08 and 0.06, together 0.3.
            var step = MathF.Min(Time.Delta, left);
            physics.Move(velocity * step);
            left -= step;
            if ((sinceAfterImage += step) > SecondsPerAfterImage && unit.View.Bone is { } bone)
            {
                sinceAfterImage = 0f;
                PoolService.SpawnGameObject<BoneAfterImage>("bone_after_image")?.Initialize(bone);
            }
            // An interruption breaks instead of returning, since the pose lock and the ban on
            // acting must still be lifted below.
            if (await Wait.NextFrame(interrupted).Quietly())
                break;
        }

        pose?.Unlock(this);
        if (!self.HasActor)
            return;
        unit.SetCanAct(true, this, immediateCancelBt: false);
        physics.Stop();
    }

    private Vector3 GetWayBack()
    {
        var (back, padding) = (ActorHelper.GetInfo.GetActorDirection(Actor, ActorDirection.Back), EdgePadding * Actor.SizeRadius);
        var map = GameSystem.Instance.InGameModeBase!.Map!;
        // The landing point is pulled into the field first, and only its part along the way back
        // counts. With a DashDistance of 4 and an edge that allows 2.5, the leap is 2.5 long; if
        // clamping would push the troop forwards, the product is negative and it stays where it
        // is.
        var landing = map.ClampPositionToFightArea(Actor.Position + (back * DashDistance), padding);
        return back * MathF.Max(0f, Vector3.Dot(landing - Actor.Position, back));
    }
}
