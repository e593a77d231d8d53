/*
 * Drives the SwordUser through his normal attacks, his counters and his dash, and compares the
 * damage on dummies with multiples of his attack. A test enlists him first, then places dummies at
 * distances from his start. UseOnce and Order return when the skill has ended, and the recorded
 * hits are read after that.
 */
using static Quarnel.SquadModuleType;

namespace Quarnel.Game.Tests;

/// <summary>His attack is 92.</summary>
public sealed class SwordUserTests() : TroopDrill<SwordUser>(4007)
{
    /// <summary>
    /// The heavy cut is 92 × 2.3 = 211.6 and reaches both dummies, at 1 and 3.8; the normal form
    /// hits the near one twice and the far one not at all.
    /// </summary>
    [Theory]
    [InlineData(SwordUser.OriginNormalAttackId, new[] { 92f, 92f }, 0f, 2)]
    [InlineData(SwordUser.HeavySwordNormalAttackId, new[] { 211.6f }, 211.6f, 1, HeavySlashStance)]
    public void EachFormCutsAsFarAsItsCardSays(string form, float[] toTarget, float toFar, int cutsLeft, params SquadModuleType[] modules)
    {
        Enlist(modules);
        Battle.Run(0.1f);
        var (target, far) = (Dummy(1f), Dummy(3.8f));

        UseOnce(form);

        Assert.Equal(toTarget, HitsOn(target));
        Assert.Equal((toFar, cutsLeft), (DamageTo(far), Troop.Info.ATKCount));
    }

    [Fact]
    public void InHisStanceHeCountersAndOnceInAWhileAWholeAttackFollows()
    {
        Enlist(PrecisionPrediction, PerfectionStance);
        Troop.Gain(ExternalStatType.DRChance, 20f); // with the stance's 60 and the module's 20 he never fails
        var enemy = Dummy(1f);
        UseOnce(SwordUser.CounterTechniqueId);

        for (var i = 0; i < 20; i++)
            enemy.Attack(10f, ActorHelper.EmptyDamageFrom.Nameless, Troop.Self);
        Battle.Run(1f);

        Assert.Equal((Troop.Info.MaxHp, 200f + 184f), (Troop.Info.Hp, DamageTo(enemy)));
    }

    [Theory]
    [InlineData(7f, 7f)] // one for the walk, six for the dash
    [InlineData(1.5f, 3.5f)] // never shorter than 2.5
    public void TheDashUsesUpHisStaminaAndThoseOnItsRoadStandStillUntilTheCut(float stamina, float distance)
    {
        Enlist();
        HoldFire();
        var (onRoad, aside) = (Dummy(2.5f), Dummy(2.5f, 2.5f));
        Troop.Info.Stamina = stamina;

        // The destination 1 away makes the walk. From 1.5 stamina 0.5 is then left, which is
        // raised to the least dash of 2.5, so he ends 3.5 from his start.
        Order(SwordUser.RoadOfSlashId, distance: 1f);

        Assert.Equal(Left + distance, Troop.Position.X, 0.6f);
        Assert.True(Troop is { Info.Stamina: < 1f, IsInvincible: false } && !onRoad.CanAct && DamageTo(onRoad) == 0f);
        Battle.Run(1.5f);
        Assert.Equal((294.4f, 0f, true), (DamageTo(onRoad), DamageTo(aside), onRoad.CanAct));
    }

    /// <summary>Which is 12 ahead of his place.</summary>
    [Fact]
    public void TheDashEndsAtTheFieldsEdge()
    {
        Enlist();
        HoldFire();
        Troop.Info.Stamina = 30f;

        Order(SwordUser.RoadOfSlashId);

        Assert.Equal(Left + 11.5f, Troop.Position.X, 0.1f);
    }

    [Fact]
    public void OnlyTheNextCutProfitsFromTheFireThatACutSets()
    {
        Enlist(BurningPoint, BurningPoint, BurningPoint, FlameCutter);
        HoldFire();
        var (burning, cold) = (Dummy(3f), Dummy(7f));
        burning.ActorSystems.BuffSystem.AddBuff(-1, BuffInfoFactory.Burning(1f, 10f));

        Order(SwordUser.RoadOfSlashId);
        Battle.Run(1.5f);

        // 441.6 is 294.4 × 1.5 for the dummy already alight. The cold one burns afterwards, yet
        // took the plain number, so a cut's own fire comes too late for it.
        Assert.Equal((441.6f, 294.4f), (HitsOn(burning).Max(), HitsOn(cold).Max()));
        Assert.True(cold.ActorSystems.BuffSystem.HasBuffType(GlobalNames.BuffTypeNames.Burning));
    }
}
