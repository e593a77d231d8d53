/*
 * Checks the arithmetic of stats from the bottom up: single formulas, then containers that store,
 * sum and announce values, then the calculators that turn an actor's stats into speed, damage and
 * times. No battle runs here; stub actors carry just the stats that a test gives them. Tests that
 * read rows of Table must call TestTables.Load first. Most expectations there are worked out from
 * the row itself, so that they follow the table.
 */
namespace Quarnel.Game.Tests;

public class StatTests
{
    /// <summary>
    /// All start from 200. PER takes 50 percent of it, PER_ADD adds 50 percent and PER_MINUS takes
    /// them off. MUL divides: 200 / (1 + 300 / 100) = 50. At -100 that divisor would be 0, so a
    /// negative modifier goes another way and gives 300.
    /// </summary>
    [Theory]
    [InlineData(CalcType.ADD, 50, 250)]
    [InlineData(CalcType.PER, 50, 100)]
    [InlineData(CalcType.PER_ADD, 50, 300)]
    [InlineData(CalcType.MUL, 100, 100)]
    [InlineData(CalcType.MUL, 300, 50)]
    [InlineData(CalcType.MUL, -100, 300)]
    [InlineData(CalcType.PER_MINUS, 50, 100)]
    public void AModifierIsAppliedInOneOfFiveWays(CalcType calcType, float modifier, float expected) =>
        Assert.Equal(expected, StatCalculator.CalcStat(200f, modifier, calcType));

    [Fact]
    public void ValuesGrowWithLevels()
    {
        // Five levels of 2 on top of 10.
        Assert.Equal(20f, UpgradeCalculator.CalcUpgradeValue(10f, 2f, 5, CalcType.ADD));
        Assert.Equal(0f, UpgradeCalculator.CalcUpgradeValue(10f, 2f, 5, CalcType.PER));
        // Bases, gains and kinds belong together by index, so lists of different lengths are
        // refused.
        Assert.Throws<ArgumentException>(() => UpgradeCalculator.CalcUpgradeValues([1f, 2f], [1f], 0, [CalcType.ADD]));
    }

    /// <summary>
    /// Setting a missing stat to 0, or a stat to the value it has, is no change and stays silent.
    /// </summary>
    [Fact]
    public void ListenersHearOfEachRealChange()
    {
        var heard = new List<string>();
        var group = new StatContainerGroup<ExternalStatType, string>();
        group.OnBeforeChangeAllStat += stat => heard.Add($"before {stat}");
        // Reads the sum over the containers of the group, which must already hold the new value
        // when this is called.
        group.OnAfterChangeAllStat += stat => heard.Add($"after {stat} = {group.GetAllValue(stat)}");

        var buffs = group.GetOrCreateStatContainer("Buff");
        buffs.SetValue(ExternalStatType.Slow, 0f);
        buffs.AddValue(ExternalStatType.Slow, 20f);
        buffs.SetValue(ExternalStatType.Slow, 20f);
        // The copy brings its own 20 and lifts the sum to 40. It doesn't share values with the
        // first container, so the reset after it takes away only half.
        group.AddStatContainer("Chip", buffs.Copy());
        buffs.Reset();

        Assert.Equal(
            ["before Slow", "after Slow = 20", "before Slow", "after Slow = 40", "before Slow", "after Slow = 20"], heard);
    }

    [Fact]
    public void AStatThatCameBackToZeroStaysStoredButIsNotCopied()
    {
        var stats = new StatContainer<ExternalStatType>([(ExternalStatType.Slow, 5f)]);
        // Takes 5 from 5. The entry stays with a 0, which a lookup still finds but a copy leaves
        // out.
        stats.RemoveContainerValues(stats.Copy());

        Assert.True(stats.TryGetValue(ExternalStatType.Slow, out var value));
        Assert.Equal(0f, value);
        Assert.False(stats.Copy().TryGetValue(ExternalStatType.Slow, out _));
    }

    [Fact]
    public void TroopsGainLevelsAndStatsWithTheirGrade()
    {
        TestTables.Load();
        var row = Table.Actors.ItemMap[4001];
        var common = InGameStatCalculator.GetActorStatContainer(4001, 3, GradeType.Common);
        var superior = InGameStatCalculator.GetActorStatContainer(4001, 3, GradeType.Superior);

        Assert.Equal(row.HP + 3 * row.HpUpgradeValue, common.GetValue(ActorStatType.Hp));
        // At level 3 a superior troop has the health of 7 upgrades, four more than a common one,
        // though the level it reports stays 3.
        Assert.Equal(row.HP + 7 * row.HpUpgradeValue, superior.GetValue(ActorStatType.Hp));
        Assert.Equal(3f, superior.GetValue(ActorStatType.Level));
        // A superior troop has the gain of the advanced grade as well as its own. Either stat may
        // be missing in the common container, hence the default.
        foreach (var (stat, gain) in new[] { row.AdvancedStatPair, row.SuperiorStatPair })
            Assert.Equal(common.GetValueOrDefault(stat) + gain, superior.GetValueOrDefault(stat));
    }

    [Fact]
    public void SourcesChangeWhatAnActorCanDo()
    {
        TestTables.Load();
        const string Shot = "rifleman_attack_rifleshot";
        var stats = new StatContainer<ActorStatType>([(ActorStatType.MoveSpeed, 2f), (ActorStatType.ATKDamage, 50f)]);
        // The two gains in attack speed add up to 100 percent, which halves the length of the
        // action. The CDReduction of 100 halves the cooldown in the same way.
        var rifleman = StubActor.With(stats)
            .Gain(ExternalStatType.Slow, 150f)
            .Gain(ExternalStatType.PerATKDamage, 20f)
            .Gain(ExternalStatType.PerATKSpeed, 50f)
            .Gain(ExternalStatType.PerNormalSkillATKSpeed, 50f)
            .Gain(ExternalStatType.PerNormalSkillDamage, 50f)
            .Gain(ExternalStatType.CDReduction, 100f);
        var row = Table.UnitSkills.ItemMap[Shot];

        Assert.Equal(0f, InGameStatCalculator.GetMoveSpeed(rifleman)); // slower than standing still makes no sense
        Assert.Equal(60f, InGameStatCalculator.GetDamage(rifleman));
        Assert.Equal(row.ActionLength / 2f, InGameStatCalculator.GetSkillActionLength(rifleman, Shot));
        // The bonus for normal skills joins the percentage of the row before the damage of 60,
        // which is 50 * 1.2, is applied.
        Assert.Equal((row.PercentDamage + 50f) * 0.6f, InGameStatCalculator.CalcSkillDamage(rifleman, Shot, 0), 3);
        Assert.Equal(
            Table.UnitSkills.ItemMap["rifleman_action_bulletspree"].CoolTime / 2f,
            InGameStatCalculator.GetSkillMaxCoolTime(rifleman, "rifleman_action_bulletspree"));
    }

    [Fact]
    public void EfficiencyRaisesOnlyMainStats()
    {
        TestTables.Load();
        var shielder = StubActor.With(new StatContainer<ActorStatType>()).Gain(ExternalStatType.PerAutoSkillEfficiency, 50f);
        var row = Table.UnitSkills.ItemMap["rifleman_auto_shieldgenerator"]; // EffectValues,2

        var values = InGameStatCalculator.GetSkillEffectValues(shielder, row.Id, 0);

        // The efficiency of 50 percent reaches only the value at index 2, which the row marks as
        // its main stat.
        Assert.Equal([row.EffectValues[0], row.EffectValues[1], row.EffectValues[2] * 1.5f], values);
    }

    [Fact]
    public void AHitIsReducedByTheVictimAndRaisedByTheAttacker()
    {
        var victim = StubActor.With(new StatContainer<ActorStatType>([(ActorStatType.DMGReduction, 100f)]))
            .Gain(ExternalStatType.DEFPoint, 10f)
            .Gain(ExternalStatType.DamageTaken, 10f);
        var attacker = new StatContainer<ActorStatType>([(ActorStatType.FinalDamageUp, 40f)]);

        // The reduction of 100 halves the hit before the defence comes off. The attacker's 40 and
        // the victim's 10 percent are added and not multiplied: 1.4 * 1.1 would give 138.6.
        Assert.Equal(135f, InGameStatCalculator.CalcHitDamage(victim, 200f, attacker)); // (200 / 2 - 10) * 1.5
        Assert.Equal(150f, InGameStatCalculator.CalcCriticalDamage(150f, 100f));
        Assert.Equal(200f, InGameStatCalculator.CalcWPADamage(100f, 100f));
    }
}
