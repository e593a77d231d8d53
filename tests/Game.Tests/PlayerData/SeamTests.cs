/*
 * Carries records over a border in time or in age and checks that nothing is paid twice or lost.
 * The tests set Now and mostly call Restart, after which the records must go on from what was
 * saved. A border is approached from both sides, so a rule that fires too early fails as well as
 * one that never fires.
 */
using UserData;

namespace Quarnel.Game.Tests;

/// <summary>Where two rules or two records meet: midnight in the lobby, one record older than another.</summary>
public sealed class SeamTests : ProgressTest
{
    [Fact]
    public void MidnightInTheLobbyBeginsANewDayOfBroadcasts()
    {
        var ads = Records.AdsLimit;
        var limit = ads.GetLimitCount(AdsLimitType.Accel);
        for (var i = 0; i < limit; i++)
            ads.ShowAds(AdsLimitType.Accel);
        Assert.False(ads.CanAds(AdsLimitType.Accel));

        // No restart comes before the next question, so the running record has to notice the new
        // day by itself.
        Now = Now.Date.AddDays(1).AddMinutes(5);
        Assert.True(ads.CanAds(AdsLimitType.Accel));
        ads.ShowAds(AdsLimitType.Accel);
        Restart();

        Assert.Equal(1, ads.GetShowAdsCount(AdsLimitType.Accel));
    }

    [Fact]
    public void AClockSetBackOverMidnightBringsThatDaysTicketsOnce()
    {
        Hold(Currency.RiftInfiltration, 0);
        var midnight = Now.Date.AddDays(1);
        // The clock passes midnight, falls back to 23:55 and passes it again. From a balance of 0
        // the end must be 2, so the second crossing adds nothing.
        foreach (var minutes in new[] { 5.01, -5, 10 })
        {
            Now = midnight.AddMinutes(minutes);
            Restart();
        }

        Assert.Equal(2, Held(Currency.RiftInfiltration));
    }

    [Fact]
    public void AChipIsNotLostWhenTheTroopsComeFromAnOlderCopy()
    {
        BeRich();
        Troops.AddExp(1_000_000, Rifleman);
        Troops.LevelUp(Rifleman, Table.CyberWare.UnlockLevels[0]);
        var part = Troops.GetTroopData(Rifleman)!.CyberWareDataList[0].CyberWareType;
        Troops.AllLevelUpCyberWare(Rifleman, part);
        // Both chips fit the same part but differ in type, so they compete for one place.
        var kinds = Table.ItemUpgradeChips.Items.Where(chip => chip.Part == part).DistinctBy(chip => chip.Type).ToList();
        var chip = Inventory.AddItem(kinds[0].Id, 1)!.UId;
        var other = Inventory.AddItem(kinds[1].Id, 1)!.UId;
        Troops.EquipChipItem(Rifleman, other);
        // This copy is taken while the other chip is worn; the inventory record goes on to the
        // swap below.
        var older = PlayerServices.Preferences.GetString(nameof(TroopUserData));
        Troops.UnEquipChipItem(Rifleman, other);
        Troops.EquipChipItem(Rifleman, chip);

        // Putting back the troops alone makes the records disagree: the troops wear one chip, the
        // inventory marks the other. The troops must win.
        PlayerServices.Preferences.SetString(nameof(TroopUserData), older);
        Restart();

        Assert.True(Inventory.GetChipItem(other)!.IsEquip);
        Assert.False(Inventory.GetChipItem(chip)!.IsEquip);
        Assert.True(Troops.EquipChipItem(Rifleman, chip));
    }

    [Fact]
    public void TheForgeTellsWhenItsGaugesReallyEnd()
    {
        Inventory.Unlock.SetUnlock(Unlock.MatForge);
        Now = new DateTime(2030, 3, 28, 12, 0, 0, DateTimeKind.Utc);
        Restart();
        var end = Records.MatForge.GradeRewardResetTime;
        var begin = Records.MatForge.InitGradeRewardTime;

        // One second before the end the old period still stands; at the end itself a new one has
        // begun.
        Now = Utility.FromSeconds(end).AddSeconds(-1);
        Restart();
        Assert.Equal(begin, Records.MatForge.InitGradeRewardTime);
        Now = Now.AddSeconds(1);
        Restart();
        Assert.NotEqual(begin, Records.MatForge.InitGradeRewardTime);
    }
}
