/*
 * Explodes whenever the cool time runs out, and lets OnUpdate show and sound the last five seconds
 * before. OnAction takes the countdown off, hurts the troop by a share of its max HP, and then
 * scorches and knocks back the units around. With the ChainExplosion branch, a separate task goes
 * on to set lesser blasts one after another in a ring about the troop.
 */
namespace InGame;

/// <summary>The troop explodes from time to time, after a countdown, and not without harm to itself.</summary>
[ModuleFor(MutationType.ExplosionDisorder)]
public sealed class MutationExplosionDisorder(MutationModuleInfo info) : RevelationMutation(info)
{
    private const float CountDownSeconds = 5f;
    private const float DrawnDiameter = 5f;
    private const float DrawnChainDiameter = 3f;
    private const float SecondsPerChainLink = 0.3f;

    /// <summary>From the troop's body to the lesser explosions.</summary>
    private const float ChainDistance = 1f;

    private AddressableHolder? _countDown;
    /// <summary>
    /// The whole second last seen, so that the sound plays only when it changes.
    /// </summary>
    private int _countPerSec;

    private float Diameter => EffectValues[0] * SubFactor(MutationSubType.BiggerExplosion);

    private float MaxHpShare => EffectValues[1] / 100f;

    private float KnockBackForce => EffectValues[2];

    private float SelfDamageShare => EffectValues[3] / 100f;

    protected override void OnUpdate()
    {
        // Action sets the cool time anew at once, so the countdown below works with the new value,
        // not with the one that has run out.
        if (CanAction)
            Action();
        if (RemainCoolTime > CountDownSeconds)
            return;
        // The cast cuts off the fraction: falling from 3.01 to 2.99 turns 3 into 2 and sounds
        // once.
        if (_countPerSec != (int)RemainCoolTime)
            BattleSound.Play("explosiondisorder_count");
        _countPerSec = (int)RemainCoolTime;
        _countDown ??= Wear("effect_periodic_explosion_disorder_count", ViewLocation.Top);
    }

    protected override Task OnAction(object[] args, CancellationToken interrupted)
    {
        AllClear();
        Hurt(Actor.Self, Actor.Info.MaxHp * SelfDamageShare);

        var damage = Actor.Info.MaxHp * MaxHpShare;
        var victims = FindUnits(Actor.Position, Diameter);
        foreach (var victim in victims)
            Scorch(victim, damage, MutationSubType.BurningTissue);
        var blast = new KnockBackInfo(new Physics2D.CircleShape(Actor.Position.XZO(), Diameter / 2f), Actor.Position, KnockBackForce);
        ActorHelper.Behaviour.KnockBack(blast, Actor.Id, sendEvent: true, [.. victims.GetAll<Unit>()]);

        // With lessDamage at 40, a blast of 200 leaves 120 for each link. The chain hangs on the
        // troop's death and not on the interrupted token, and the action doesn't wait for it.
        if (SubValues(MutationSubType.ChainExplosion) is [var lessDamage, var lessSize, var count])
            ChainExplosion(damage * (1f - (lessDamage / 100f)), Diameter * (1f - (lessSize / 100f)), (int)count, Actor.CTSOnDie.Token)
                .Forget();
        ShowSized("effect_periodic_explosion_disorder", Actor.Position, Diameter, DrawnDiameter);
        return Task.CompletedTask;
    }

    protected override void AllClear()
    {
        _countDown?.Destroy();
        // Null again, so that the next countdown puts on a fresh effect.
        _countDown = null;
    }

    private Target[] FindUnits(Vector3 center, float diameter) =>
        Array.FindAll(FindEnemies(center, diameter), static enemy => enemy.GetActor() is Unit);

    private async Task ChainExplosion(float damage, float diameter, int count, CancellationToken fallen)
    {
        for (var i = 0; i < count; i++)
        {
            // Waits before each link, so the first follows the main blast by 0.3 seconds.
            if (await Wait.Seconds(SecondsPerChainLink, fallen).Quietly())
                return;
            // Four links stand at 0, 90, 180 and 270 degrees. The position is read for each one,
            // so the ring moves with the troop.
            var place = Actor.Position + (Vector3.UnitX * (Actor.SizeRadius + ChainDistance)).TurnedOnGround(360f * i / count);
            foreach (var victim in FindUnits(place, diameter))
                Hurt(victim, damage);
            ShowSized("effect_explosion_chainexplosion", place, diameter, DrawnChainDiameter);
        }
    }
}
