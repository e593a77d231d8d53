/*
 * Covers an actor's life: death, pooling and revival, and the state that hangs on it, such as HP,
 * injuries, action locks and touches. Each test case gets a fresh battle with one enemy, which the
 * test changes directly and then reads back. Several tests rest on the pool: a dead actor's object
 * is handed out again at the next spawn, so what belonged to the old life must not reach the new
 * one.
 */
using Quarnel.Gallery;

namespace Quarnel.Game.Tests;

public class LifeTests : IDisposable
{
    private const string Pool = "Drifter";

    private readonly TestBattle _battle = TestBattle.Start();
    private readonly Unit _actor;

    public LifeTests() => _actor = _battle.Spawn(5001, InGameModeBase.EnemyTeam);

    public void Dispose() => _battle.Dispose();

    [Fact]
    public void ATargetOutlivesItsActorAndNeverTakesTheNextLifeForIt()
    {
        // A position away from the spawn point proves that the target keeps the place of death,
        // and not that of the reused object.
        _actor.Transform.Position = new Vector3(2f, 0f, 1f);
        var target = new Target(_actor);
        var id = _actor.Id;

        _actor.ForceKill();
        var next = _battle.Spawn(5001, InGameModeBase.EnemyTeam);

        // The rest of the test means something only if the pool really returned the same object.
        Assert.Same(_actor, next);
        Assert.Equal((id, true, false, 0f), (target.Id, target.IsDie, target.HasActor, target.Hp));
        Assert.Equal(new Vector3(2f, 0f, 1f), target.Position);
        Assert.Equal((next.Info.MaxHp, true), (next.Info.Hp, next.CanAct));
    }

    [Fact]
    public void OneThatStaysCanBeRevived()
    {
        // With this flag the dead actor stays in the container, where Revive can still reach it.
        // Invincibility outlasts death because its holder hasn't let go, whereas buffs are
        // dropped.
        _actor.IsSelfDestroy = true;
        _actor.SetInvincible(true, this);
        _actor.ActorSystems.BuffSystem.AddBuff(-1, BuffInfoFactory.ATKDamageUp(10f, 60f), 0);

        _actor.ForceKill();
        Assert.True(_actor is { IsDie: true, CanBeTarget: false } && _battle.System.ActionActorContainer.IsValid(_actor.Id));
        _actor.Revive(0.5f);

        Assert.Equal((false, _actor.Info.MaxHp / 2f, true), (_actor.IsDie, _actor.Info.Hp, _actor.IsInvincible));
        Assert.Empty(_actor.ActorSystems.BuffSystem.GetBuffTypes());
    }

    [Fact]
    public void OneDiesOnlyOnce()
    {
        var deaths = 0;
        _battle.System.ActorEvent.AddListener((param, _) => deaths += param is ActorEventDie ? 1 : 0);

        _actor.ForceKill();
        _actor.ForceKill();
        _actor.Destroy();

        // Neither the second kill nor Destroy may announce another death or put the object into
        // the pool twice; otherwise two later spawns would share one body.
        Assert.Equal((1, 1), (deaths, PoolService.GetRemainPoolCount(Pool)));
    }

    [Fact]
    public void ADestroyedObjectDoesNotGoToThePool()
    {
        // Destroying the object skips the usual death, yet the container must still forget the
        // actor, and the pool must not keep an object that is gone.
        _actor.Object.DestroyNow();

        Assert.Equal((0, 0), (_battle.System.ActionActorContainer.Count, PoolService.GetRemainPoolCount(Pool)));
    }

    /// <summary>
    /// The limits 0.1, 0.4 and 0.7 belong to the worse step, as 0.7 against 0.71 shows. A share of
    /// 0.2 would be a serious injury, but FastInjuryStep of 100 makes it fatal.
    /// </summary>
    [Theory]
    [InlineData(0.1f, 0f, InjuryStepType.FatalInjury)]
    [InlineData(0.4f, 0f, InjuryStepType.SeriousInjury)]
    [InlineData(0.7f, 0f, InjuryStepType.MinorInjury)]
    [InlineData(0.71f, 0f, InjuryStepType.NoInjury)]
    [InlineData(0.2f, 100f, InjuryStepType.FatalInjury)]
    public void InjuriesGoByTheShareOfHpThatIsLeft(float share, float earlier, InjuryStepType expected)
    {
        _actor.Gain(ExternalStatType.FastInjuryStep, earlier);
        _actor.Info.Hp = _actor.Info.MaxHp * share;

        Assert.Equal(expected, _actor.InjuryStep);
    }

    [Fact]
    public void HpGrowWithTheirMaximum()
    {
        _actor.Info.Hp = 100f; // of 200
        // The share is kept when the maximum rises: 100 of 200 becomes 200 of 400. When it falls
        // back to 200, HP aren't halved but merely have to fit, so 200 remain.
        _actor.Gain(ExternalStatType.PerMaxHp, 100f);
        Assert.Equal(200f, _actor.Info.Hp);
        _actor.Gain(ExternalStatType.PerMaxHp, -100f);
        Assert.Equal(200f, _actor.Info.Hp);

        _actor.Gain(ExternalStatType.PerMaxHp, -100f); // nothing left: 0 of 0
        // At a maximum of 0 the share would be 0 / 0. The result has to be 0 and not NaN, which
        // would spoil each later calculation.
        _actor.Gain(ExternalStatType.PerMaxHp, 100f);
        Assert.Equal(0f, _actor.Info.Hp);
    }

    [Fact]
    public void ALockOpensWhenNobodyHoldsItAnyMore()
    {
        var heard = new List<bool>();
        _battle.System.ActorEvent.AddListener((param, _) => heard.AddRange(param is ActorEventSetCanAct change ? [change.CanAct] : []));

        // Each key is a separate holder, so releasing "a" leaves the lock of "b" in force.
        // Listeners hear the first lock and the last release, but not the changes in between.
        _actor.SetCanAct(false, "a", immediateCancelBt: false);
        _actor.SetCanAct(false, "b", immediateCancelBt: true);
        _actor.SetCanAct(true, "a", immediateCancelBt: false);
        Assert.False(_actor.CanAct);
        _actor.SetCanAct(true, "b", immediateCancelBt: false);

        Assert.Equal([false, true], heard);
    }

    [Fact]
    public void ATouchEndsWithEitherBody()
    {
        var other = _battle.Spawn(5001, Skirmish.SquadTeam, x: 0.2f);
        _battle.Run(0.1f);
        var info = Assert.IsType<ActionActorTriggerInfo>(Assert.Single(_actor.TriggerMap.Values));
        Assert.Same(other, info.ActionActor);

        // With time stopped, physics can't report the end of the touch, so the death itself has to
        // clear the map and cancel the token.
        Time.Scale = 0f; // no fixed step will come
        other.ForceKill();
        _battle.Run(0.1f);

        Assert.Empty(_actor.TriggerMap);
        Assert.True(info.EndTriggerTokenSource.IsCancellationRequested);
    }
}
