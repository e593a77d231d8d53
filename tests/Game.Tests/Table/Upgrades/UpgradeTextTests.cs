/*
 * Checks the texts that players read about modules, expansions, weapons, chips and technologies,
 * with the real tables and mostly in English. The texts are put together from table strings and
 * computed numbers, so a change in either shows here. The troops' numbers rest on the values that
 * TestTables sets: a rifleman of level 3 has 50 + 3 × 2.5 = 57.5 damage, and 201.6 percent of that
 * is 115.9. The last test goes through all descriptions in six languages. The system language is
 * shared by the process, so it is set for each test and put back in Dispose.
 */
namespace Quarnel.Game.Tests;

public sealed class UpgradeTextTests : IDisposable
{
    private const string Green = "<color=#96ff1e>";

    /// <summary>
    /// A field's initializer runs before the constructor's body, so this holds the language from
    /// before the switch to English.
    /// </summary>
    private readonly string _systemLanguage = Application.SystemLanguage;

    public UpgradeTextTests()
    {
        TestTables.Load();
        Application.SystemLanguage = "en";
    }

    public void Dispose() => Application.SystemLanguage = _systemLanguage;

    /// <summary>
    /// Level 0 shows only what the first level would bring. From level 1 on, the present value
    /// stands before the next: 20 and 10 more for each further level, so level 3 shows 40 and then
    /// 50.
    /// </summary>
    [Theory]
    [InlineData(0, "Attack speed +20%")]
    [InlineData(1, "Attack speed +20% ▶ +30%")]
    [InlineData(3, "Attack speed +40% ▶ +50%")]
    public void AModuleShowsWhatTheNextLevelBrings(int level, string expected) =>
        Assert.Equal(expected, Table.StringSquadModule.DescPresenter.GetDesc(SquadModuleType.RiflemanAtkSpeedUp, level,
            useColor: false, showAllStats: false));

    /// <summary>
    /// All five levels share one percent sign and one colour tag. Colour is on unless it is turned
    /// off, as the test above does.
    /// </summary>
    [Fact]
    public void TheArchiveShowsAllLevels() =>
        Assert.Equal($"Attack speed {Green}+20/+30/+40/+50/+60%</color>",
            Table.StringSquadModule.GetDesc(SquadModuleType.RiflemanAtkSpeedUp, showAllStats: true));

    [Fact]
    public void ExpansionsShowTheMachinesNumbers()
    {
        // The long description holds more than these numbers, so only the part with the present
        // and the next value is looked for.
        Assert.Contains($"{Green}+40%</color> ▶ {Green}+55%</color>",
            Table.StringExpansions.GetLongDesc(DescriptionRules.Rift, Expansion.EnhancedTurret, 2));
        // 260 % of 10.
        Assert.Contains($"{Green}26</color>", Table.StringExpansions.GetLongDesc(DescriptionRules.Rift, Expansion.HEShellLauncher, 0));
    }

    /// <summary>A rifleman of level 3 has 57.5 damage and a grenade of level 2 deals 201.6 % of it.</summary>
    [Theory]
    [InlineData(Weapon.GrenadeGenerator, "Damage: 115.9", "Blast width: 2.4 m", "Knockback: 0.8 m", "Range: 6.5 m", "Gauge: 10 attacks")]
    [InlineData(Weapon.CyberneticsLeash, "Dog shield: 201", "Gauge: 5 attacks")] // 46 % of a dog's 437 HP
    public void AWeaponShowsItsNumbersInTheTroopsHands(Weapon weapon, params string[] expected) =>
        Assert.Equal(expected, Table.StringWeapon.GetStats(weapon, DescriptionRules.InHands(Table.Weapons.ItemMap[weapon])));

    [Fact]
    public void TheRoversWeaponsShowTheirNumbers()
    {
        var rover = new UserData.Rcr { Level = 0 };
        var param = new Table.StringRcrWeapon.RcrWeaponStringStatParam
        {
            ActorStatContainer = new([(InGame.Actor.ActorStatType.MaxHp, 1000f)]),
            RcrData = rover,
            WeaponId = "DropCover",
            WeaponLv = 5,
        };

        // Level 5 gives 30 + 5 × 2 = 40 percent of the 1000 HP set above.
        Assert.Equal(["Cover HP: 400"], Table.StringRcrWeapon.GetStats("DropCover", param)); // 30 % and 2 % for each level
        Assert.Equal(("Goodbye Kiss", "Blows up when it breaks: 240 damage in a 4 m circle", 4),
            Table.StringRcrWeapon.GetLockedStats("DropCover", param)[0]);
        Assert.Equal("Point defense", Table.StringRcrWeapon.GetType("DropCover"));

        // The same parameters serve the second weapon; only its id changes, while level and HP
        // stay.
        param.WeaponId = "AreaShelling";
        Assert.Equal("The first shelling of a battle also drops mines: 25% as many as shells",
            Table.StringRcrWeapon.GetLockedStats("AreaShelling", param)[2].Desc);
    }

    [Theory]
    [InlineData(RcrTacticalWeapon.AreaShelling, "Area Shelling: copies make it stronger.")]
    [InlineData(RcrTacticalWeapon.OrbitalLaserStrike, "Not available")]
    public void AWonWeaponTellsWhatItIsGoodFor(RcrTacticalWeapon weapon, string expected) =>
        Assert.Equal(expected, Table.Items.GetItem(weapon)!.GetDesc());

    /// <summary>
    /// The argument is an index into the chip's pool, not a percentage: in a pool from 4 to 6,
    /// index 1 is 5. The grey brackets show the pool's lowest and highest value.
    /// </summary>
    [Fact]
    public void AChipShowsWhatItCouldHaveBeen()
    {
        var attack = Table.UpgradeChips.GetItemUpgradeChipData(UpgradeChip.ATKEnhancerChipCommonBody);
        var mole = Table.UpgradeChips.GetItemUpgradeChipData(UpgradeChip.TheMoleArchitectureAdvancedBody);

        Assert.Equal("Attack: +5% <color=#999999>[4-6%]</color>", attack.GetDesc([1]));
        Assert.Equal("After 3 s of standing still: the next 3 attacks deal +30% <color=#999999>[20-30%]</color> damage", mole.GetDesc([2]));
        Assert.Equal("Common - Attack Chip", attack.GetTitle());
    }

    /// <summary>
    /// The count goes into the number shown, while a technology that unlocks something names the
    /// module instead.
    /// </summary>
    [Theory]
    [InlineData(Technology.MetalGainUp, 2, "Metal gained +30%")]
    [InlineData(Technology.SniperWeaknessStrikeChanceUp, 1, "Sniper: weak-point chance +6%")]
    [InlineData(Technology.ReloadBoostUnlock, 1, "New module: Fresh Magazine")]
    public void ATechnologyCountsAsOftenAsItIsLearned(Technology technology, int count, string expected) =>
        Assert.Equal(expected, Table.WorkshopTechnologies.ItemMap[technology].GetStat(count));

    /// <summary>Whatever can be shown is whole: no text is missing and no place for a number stays open.</summary>
    [Theory]
    [InlineData("ko")]
    [InlineData("en")]
    [InlineData("zh")]
    [InlineData("th")]
    [InlineData("es")]
    [InlineData("ja")]
    public void NothingIsLeftOpen(string language)
    {
        Application.SystemLanguage = language;
        // Check returns what it found wrong, so a failure prints the texts at fault.
        Assert.Empty(DescriptionRules.Check());
    }
}
