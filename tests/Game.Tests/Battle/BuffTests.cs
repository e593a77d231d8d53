/*
 * Tests of buffs on one enemy unit in a running battle: how their values combine, when they hurt,
 * when they end and who is told. xUnit builds a new instance for each case, so the constructor
 * starts a fresh battle and spawns the carrier, and Dispose ends that battle. Tests add buffs
 * through the carrier's BuffSystem, move time with Run, and read the outcome from health, team,
 * effects or events. Buffs added without a Run afterwards show what happens at once.
 */
using Names = Quarnel.GlobalNames.BuffTypeNames;

namespace Quarnel.Game.Tests;

public class BuffTests : IDisposable
{
    private readonly TestBattle _battle = TestBattle.Start();
    private readonly Unit _carrier;

    public BuffTests() => _carrier = _battle.Spawn(4001, InGameModeBase.EnemyTeam);

    private BuffSystem Buffs => _carrier.ActorSystems.BuffSystem;

    public void Dispose() => _battle.Dispose();

    /// <summary>
    /// Two slows of different kinds share one mark. Shown repeats an effect's name for each live
    /// instance, so a second slow mark would make the list longer. After three seconds the
    /// one-second buffs are over, and the nine-second slow must still hold the mark although the
    /// other slow has ended.
    /// </summary>
    [Fact]
    public void EachStateWearsItsOwnMarkWhileItLasts()
    {
        Buffs.AddBuff(-1, BuffInfoFactory.Fear(1f), 0);
        Buffs.AddBuff(-1, BuffInfoFactory.Slow(20f, 1f, BuffInfoFactory.SpecialDebuff, "spit"), 0);
        Buffs.AddBuff(-1, BuffInfoFactory.Slow(20f, 9f), 0);
        Assert.Equal(["effect_state_fear", "effect_state_slow"], Shown());

        _battle.Run(3f);
        Assert.Equal(["effect_state_slow"], Shown());

        string[] Shown() =>
            [.. _battle.System.EffectService.SpawnedEffects.SelectMany(static kind => kind.Value.Select(_ => kind.Key)).Order()];
    }

    /// <summary>
    /// Without overlap the highest gain and the deepest loss each count once. So 10 and 5 give 10,
    /// 10 and -4 give 6, and -4 and -6 give -6. With overlap the values are simply summed, and 10
    /// and 5 give 15.
    /// </summary>
    [Theory]
    [InlineData(15f, true, 10f, 5f)]
    [InlineData(10f, false, 10f, 5f)]
    [InlineData(6f, false, 10f, -4f)]
    [InlineData(-6f, false, -4f, -6f)]
    public void OnlyBuffsThatOverlapAddUp(float expected, bool canOverlap, float first, float second)
    {
        foreach (var value in new[] { first, second })
            Buffs.AddBuff(-1, BuffInfoFactory.ATKDamageUp(value, 5f) with { CanOverlapStatValue = canOverlap }, 0);

        Assert.Equal(expected, _carrier.Info.ExternalStatGroup.GetAllValue(ExternalStatType.PerATKDamage));
    }

    public static TheoryData<BuffInfo, float, float> Hurts => new()
    {
        { BuffInfoFactory.Burning(12f, 4f), 5f, 96f }, // eight half seconds
        { BuffInfoFactory.Bleeding(12f, 3.5f), 5f, 36f }, // whole seconds only
        { BuffInfoFactory.Bleeding(12f, 5f), 6f, 60f }, // the fifth comes just before the end
        { BuffInfoFactory.Poisoning(120f), 13f, 144f },
    };

    /// <summary>
    /// The old wound is removed and the new one added with no time between, so a late ending of the
    /// first could take the second along. The new one must deal its three ticks of 12, which is 36.
    /// A tick left over from the old wound would add 1 to that.
    /// </summary>
    [Fact]
    public void AFreshWoundDoesntCloseWithTheOldOne()
    {
        Buffs.AddBuff(-1, BuffInfoFactory.Bleeding(1f, 9f), 0);
        Buffs.RemoveBuff(Assert.Single(Buffs.GetAllBuffs()));
        Buffs.AddBuff(-1, BuffInfoFactory.Bleeding(12f, 3.5f), 0);
        _battle.Run(5f);

        Assert.Equal(36f, _carrier.Info.MaxHp - _carrier.Info.Hp, 3);
    }

    /// <summary>
    /// Each case runs longer than its buff lasts, so the damage is a final total and the type must
    /// be gone as well. Bleeding of 12 for 3.5 seconds ticks at 1, 2 and 3 seconds and gives 36.
    /// </summary>
    [Theory]
    [MemberData(nameof(Hurts))]
    public void WhatHurtsEndsAfterItsTicks(BuffInfo hurt, float seconds, float expected)
    {
        Buffs.AddBuff(-1, hurt, 0);
        _battle.Run(seconds);

        Assert.Equal(expected, _carrier.Info.MaxHp - _carrier.Info.Hp, 3);
        Assert.False(Buffs.HasBuffType(hurt.BuffTypeId));
    }

    /// <summary>
    /// The first fire would deal eight ticks of 10, which is 80. The second replaces it and makes
    /// half of that, 40, fall due immediately. No time runs here, so no tick of either fire is in
    /// the sum.
    /// </summary>
    [Fact]
    public void ANewFireUsesUpHalfOfTheOld()
    {
        Buffs.AddBuff(-1, BuffInfoFactory.Burning(10f, 4f), 0);
        Buffs.AddBuff(-1, BuffInfoFactory.Burning(20f, 4f), 0);

        Assert.Equal(40f, _carrier.Info.MaxHp - _carrier.Info.Hp, 3);
        Assert.Single(Buffs.GetAllBuffs(), static buff => buff.Info.BuffTypeId == Names.Burning);
    }

    /// <summary>
    /// The checks come at 0.9 and 1.1 seconds, on either side of the stun's one second.
    /// </summary>
    [Fact]
    public void AStunnedOneStandsUntilItIsOver()
    {
        Buffs.AddBuff(-1, BuffInfoFactory.Stun(1f), 0);

        _battle.Run(0.9f);
        Assert.False(_carrier.CanAct);
        _battle.Run(0.2f);
        Assert.True(_carrier.CanAct);
    }

    /// <summary>
    /// Madness works one way: the carrier finds his old friend among his enemies, while the
    /// friend's team doesn't find him among theirs. Both the team and the side of the NavMeshAgent
    /// have to change, and both have to return when the second is over.
    /// </summary>
    [Fact]
    public void AMadOneIsATeamOfItsOwn()
    {
        var friend = _battle.Spawn(5001, InGameModeBase.EnemyTeam);
        var actors = _battle.System.ActionActorContainer;
        Buffs.AddBuff(-1, BuffInfoFactory.Madness(1f), 0);

        Assert.Contains(friend, actors.GetAllEnemies(_carrier.Info.Team));
        Assert.DoesNotContain(_carrier, actors.GetAllEnemies(friend.Info.Team));
        Assert.NotEqual(friend.NavMeshAgent.Side, _carrier.NavMeshAgent.Side);
        _battle.Run(1.1f);
        // Sorted by id, because leaving the team and coming back may change the order in which the
        // container lists them.
        Assert.Equal([_carrier, friend], actors.GetAllByTeam(InGameModeBase.EnemyTeam).OrderBy(actor => actor.Id));
        Assert.Equal(friend.NavMeshAgent.Side, _carrier.NavMeshAgent.Side);
    }

    /// <summary>
    /// The reduction is a percentage taken off when the buff is added: 30 leaves 0.7 of the
    /// duration. At 150 the share stops at 0 and doesn't turn negative, and a buff is still
    /// returned.
    /// </summary>
    [Theory]
    [InlineData(30f, 0.7f)]
    [InlineData(150f, 0f)] // several chips together
    public void DefinitionsOfTheTableNeverChange(float reduction, float share)
    {
        var row = Table.BuffInfo.BuffInfosMap.First(
            static it => it.Value.BuffTypeTableData.IsDebuff && it.Value.EffectLocation == ViewLocation.Middle);
        _carrier.Gain(ExternalStatType.DebuffDurationDown, reduction);

        // Both the shorter time and the other location belong to this buff alone. Writing them
        // into the table row would change each later buff made from it, which the last assertion
        // guards against.
        var buff = Buffs.AddBuff(-1, row.Key, 0, ViewLocation.HP)!;

        Assert.Equal((row.Value.Duration * share, ViewLocation.HP), (buff.RemainTime, buff.Info.EffectLocation));
        Assert.Equal(ViewLocation.Middle, row.Value.EffectLocation);
    }

    /// <summary>
    /// Of three attempts, one under invincibility, one free and one under lock, just one may lead
    /// to the give and get events. The expected list is exact, so an additional event or another
    /// order fails too.
    /// </summary>
    [Fact]
    public void ARefusedBuffIsOnlyTold()
    {
        _carrier.SetInvincible(true, this);
        var heard = new List<string>();
        _battle.System.ActorEvent.AddListener((param, _) => heard.Add(param.GetType().Name));

        Buffs.AddBuff(-1, BuffInfoFactory.Slow(20f, 1f), 0);
        _carrier.SetInvincible(false, this);
        Buffs.AddBuff(-1, BuffInfoFactory.Slow(20f, 1f), 0);
        Buffs.IsLock = true;
        Assert.Null(Buffs.AddBuff(-1, BuffInfoFactory.Slow(20f, 1f), 0));
        Buffs.IsLock = false; // it stays with the pooled object

        Assert.Equal(
            [
                nameof(ActorEventTryGetBuff), nameof(ActorEventGiveBuffType), nameof(ActorEventGetBuffType), nameof(ActorEventGiveBuff),
                nameof(ActorEventGetBuff), nameof(ActorEventTryGetBuff),
            ],
            heard);
    }

    /// <summary>
    /// The listener changes the set of buffs while RemoveDebuff is still working through it, either
    /// by removing another type or by killing the carrier. The removal has to cope with entries
    /// that vanish under it and still leave nothing behind.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoeverHearsOfAnEndMayEndTheRest(bool kills)
    {
        Buffs.AddBuff(-1, BuffInfoFactory.Slow(20f, 1f), 0);
        Buffs.AddBuff(-1, BuffInfoFactory.Vulnerable(1f), 0);
        Buffs.AddBuff(-1, BuffInfoFactory.Exposed(1f), 0);
        _battle.System.ActorEvent.AddListener((param, _) =>
        {
            // Removing Vulnerable raises the same kind of event again, so the listener answers to
            // Slow alone.
            if (param is not ActorEventRemoveBuffType { BuffTypeName: Names.Slow })
                return;
            if (kills)
                _carrier.ForceKill();
            else
                Buffs.RemoveBuffType(Names.Vulnerable);
        });

        Buffs.RemoveDebuff();

        Assert.Empty(Buffs.GetBuffTypes());
    }

    /// <summary>
    /// Both buffs would last a minute, so it is the death that ends them. Each effect must be back
    /// in its pool at once and just one time.
    /// </summary>
    [Fact]
    public void ADeathEndsEachEffectOnce()
    {
        Buffs.AddBuff(-1, BuffInfoFactory.Burning(1f, 60f), 0);
        Buffs.AddBuff(-1, BuffInfoFactory.Bleeding(1f, 60f), 0);

        _carrier.ForceKill();

        // One that showed again for a moment would still be fading.
        Assert.Equal((1, 1),
            (PoolService.GetRemainPoolCount("effect_debuff_burning"), PoolService.GetRemainPoolCount("effect_debuff_bleeding")));
    }

    /// <summary>
    /// Units are pooled, so the next spawn hands out the same object. If the immunity given to the
    /// dead unit stayed on it, the bleeding would be refused.
    /// </summary>
    [Fact]
    public void ABuffForTheDeadIsNotForTheNextLife()
    {
        _carrier.ForceKill();
        Buffs.AddBuff(-1, BuffInfoFactory.Immune(60f), 0);

        // This secures the premise: with a different object the test would prove nothing.
        Assert.Same(_carrier, _battle.Spawn(4001, InGameModeBase.EnemyTeam));
        Buffs.AddBuff(-1, BuffInfoFactory.Bleeding(1f, 60f), 0);

        Assert.True(Buffs.HasBuffType(Names.Bleeding));
    }

    /// <summary>
    /// The killer is added first, so the actor dies while the module after it still waits for its
    /// turn in the same update. The carrier is the only actor here, hence the count of 0.
    /// </summary>
    [Fact]
    public void AModuleMayKillItsOwnActor()
    {
        var modules = _carrier.ActorSystems.ModuleSystem;
        modules.AddModule(new Suicide(), isReconnect: false);
        modules.AddModule(new CounterModule(), isReconnect: false);

        _battle.Run(0.1f); // an index error would fail the test at its end

        Assert.Equal(0, _battle.System.ActionActorContainer.Count);
    }

    private sealed class Suicide : SpecialAbilityModule
    {
        protected override void OnUpdate() => Actor.ForceKill();
    }
}
