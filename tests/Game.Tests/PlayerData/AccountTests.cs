using Bootstrap;
using UserData;
using View;
using Table = Quarnel.Generated.Table;

namespace Quarnel.Game.Tests;

/// <summary>One player on two machines that share a cloud folder. Each start reads the machine's files anew.</summary>
public sealed class AccountTests : IDisposable
{
    private readonly string _root = Directory.CreateTempSubdirectory("quarnel-account").FullName;

    private TestGame? _game;
    private FickleCloud _cloud = null!;

    private TestGame Game => _game!;

    private UserDataSystem Records => Game.System.UserData;

    private int Metal => Records.InventorySystem.Currency.GetItemCount(Currency.Metal);

    private string UserNode => ServerConfig.GetUsersDB(Records.Profile.UID).Path;

    public void Dispose()
    {
        _game?.Dispose();
        Directory.Delete(_root, recursive: true);
    }

    [Fact]
    public void ANewPlayerHasHisFirstThingsAndEveryRecordSurvivesARestart()
    {
        StartOn("desk");
        var inventory = Records.InventorySystem;
        Assert.True(Records.Profile.IsFirstLogin);
        Assert.Equal((60, 3, 50), (Held(Currency.Power), Held(Currency.RiftInfiltration), Held(Currency.Crystal)));
        Assert.True(inventory.HasItem(RcrTacticalWeapon.AreaShelling) && inventory.HasItem(RcrBaseWeapon.KineticCannon));
        Assert.Equal(
            typeof(BaseUserData).Assembly.GetTypes().Where(static type => type.IsSubclassOf(typeof(BaseUserData)) && !type.IsAbstract)
                .Select(static type => type.Name).Order(),
            Records.AllControllers.Select(static controller => controller.GetPath()).Order());

        foreach (var item in Table.Items.ItemMap.Values.Where(item => item.Type is not (ItemType.Shop or ItemType.Gacha)))
            Game.System.Reward.OnRewardItem(new ItemData(item.Id, 5));
        inventory.MergeMat(inventory.GetMatItems(MatType.Voidptera).MaxBy(mat => mat.ItemTable.Grade)!.UId, 1);
        Game.System.Ads.ShowRewardAds(AdsLimitType.Raid, _ => { });
        Game.Await(Game.System.Scene.ChangeScene<EmptyScene>());
        foreach (var controller in Records.AllControllers)
            Game.Await(controller.SaveToLocal());
        var before = ReadAll();

        StartOn("desk");

        Assert.False(Records.Profile.IsFirstLogin);
        Assert.Equal(before, ReadAll());

        int Held(Currency currency) => inventory.Currency.GetItemCount(currency);

        // The stamps of time are left out: a start may save a record again without changing it.
        List<string> ReadAll() => [.. Records.AllControllers.Select(controller => controller.GetUserDataFromServer().Data).Select(record =>
        {
            (record.LastUpdateTime, record.LastNetSaveTime) = (0, 0);
            return SerializeHelper.ToJson<object>(record);
        })];
    }

    [Theory]
    [InlineData("{\"Items\":[{\"Id\":1,\"Cou", true, 700)]
    [InlineData("null", true, 700)]
    [InlineData("{\"Items\":7}", false, 0)]
    public void AnUnreadableRecordIsPutAsideAndThePlayerIsTold(string damaged, bool hasCopy, int metal)
    {
        const string Key = nameof(InventoryCurrencyUserData);
        StartOn("desk");
        Earn(700);
        Game.Await(Game.System.Scene.ChangeScene<EmptyScene>());
        PlayerServices.Preferences.SetString(Key, damaged);
        if (!hasCopy)
            PlayerServices.Preferences.Delete(Key + LocalUserDataHandler.GoodCopySuffix);

        StartOn("desk");

        Assert.Contains(Key, Assert.Single(Game.TakeErrors()));
        Assert.Equal(metal, Metal);
        Assert.Equal(damaged, PlayerServices.Preferences.GetString(Key + LocalUserDataHandler.UnreadableSuffix));
        Assert.True(Game.System.Popup.Has<PopupAlert>());
    }

    [Fact]
    public void WhatIsSavedOnOneMachineIsOfferedAndArrivesOnTheOther()
    {
        StartOn("desk");
        Earn(700);
        Records.Profile.AddExp(3);
        Records.InventorySystem.AddItem(Table.Items.GetItem(InGameItem.HealingKit)!.Id, 1);
        Assert.True(Game.Await(Records.SaveToNetAllForce()));
        Assert.True(Records.Profile.IsSynchronized);
        Assert.DoesNotContain(Records.AllControllers, controller => controller.UseNet && Records.IsLocalDataChanged(controller));
        Assert.Null(Game.Await(_cloud.Read($"{UserNode}/{nameof(InventoryInGameUserData)}")));

        StartOn("laptop");
        Records.RedDot.AddRedDot(RedDotType.Colony);
        Records.RiftModeSetting.Begin(new RiftInfiltrationModeSettings { ModeTableId = 1 });
        Records.InventorySystem.AddItem(3001, 4);
        Assert.Equal((3, false), (Records.Profile.NetData!.Exp, Records.Profile.IsSynchronized));
        Assert.True(Game.Await(Records.LoadToNetAllForce()));
        Assert.Equal((700, 3, true), (Metal, Records.Profile.Exp, Records.Profile.IsSynchronized));
        Assert.Equal(0, Records.InventorySystem.GetItemCount(3001));
        Assert.True(Records.RedDot.IsRedDot(RedDotType.Colony));
        Assert.False(Records.RiftModeSetting.IsPlaying); // it was paid for with what is gone
        Assert.DoesNotContain(Game.Lines, line => line.Contains(PlayerServices.Identity.DeviceId));

        Earn(50);
        var progress = new List<float>();
        Game.Await(Records.SaveToNetAll(callbackProgress: progress.Add)); // auto-save is off
        Assert.True(Records.IsLocalDataChanged(Records.InventorySystem.Currency));
        Assert.Equal([1f], progress);
        progress.Clear();
        Records.GameSettings.SetAutoSave(true);
        Game.Await(Records.SaveToNetAll(callbackProgress: progress.Add));
        Assert.Equal(progress.Order(), progress);
        Assert.Equal((Records.AllControllers.Count(), 1f), (progress.Count, progress[^1]));

        StartOn("desk");
        Assert.False(Records.Profile.IsSynchronized);
        Game.Await(Records.LoadToNetAllForce());
        Assert.Equal(750, Metal);
    }

    [Fact]
    public void WhatAnotherMachineHasWrittenMeanwhileIsNotWrittenOver()
    {
        StartOn("desk");
        Records.GameSettings.SetAutoSave(true);
        Game.Await(Records.SaveToNetAllForce());
        var profile = Records.Profile.LocalData;
        profile.DeviceUniqueIdentifier = "laptop";
        Game.Await(_cloud.Write($"{UserNode}/{nameof(ProfileUserData)}", SerializeHelper.ToJson(profile)));

        var theirs = Game.Await(_cloud.Read(UserNode));

        Earn(700);
        Game.Await(Records.SaveToNetAll());

        Assert.Equal(theirs, Game.Await(_cloud.Read(UserNode)));
        Assert.False(Records.Profile.IsSynchronized); // so the lobby asks which progress is to stay
    }

    [Theory]
    [InlineData("empty")]
    [InlineData("garbled")]
    [InlineData("fails half way")]
    public void ADownloadThatGoesWrongCostsNothing(string mishap)
    {
        StartOn("desk");
        Records.Profile.AddExp(1);
        Game.Await(Records.SaveToNetAllForce());
        Earn(700);
        Records.Profile.AddExp(2);
        if (mishap == "empty")
            Game.Await(_cloud.Write(UserNode, null));
        if (mishap == "garbled")
            Game.Await(_cloud.Write($"{UserNode}/{nameof(InventoryUnlockUserData)}", "{\"Items\":7}"));
        _cloud.FailsToWrite = mishap == "fails half way";

        var failure = Record.Exception(() => Assert.False(Game.Await(Records.LoadToNetAllForce())));
        Game.Run(0.1f);

        Assert.Equal(mishap != "empty", failure is IOException or System.Text.Json.JsonException);
        Assert.Null(ObjectTree.Current.Find<PopupConnection>());
        Assert.Equal((700, 3), (Metal, Records.Profile.Exp));
        StartOn("desk");
        Assert.Equal((700, 3, true), (Metal, Records.Profile.Exp, Records.IsLocalDataChanged(Records.InventorySystem.Currency)));
    }

    [Theory]
    [InlineData(true, true)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    [InlineData(false, false)]
    public void WhatDidNotArriveStaysMarkedAsChanged(bool isBulk, bool fails)
    {
        StartOn("desk");
        var wallet = Records.InventorySystem.Currency;
        _cloud.FailsToWrite = fails;

        var upload = isBulk ? Records.SaveToNetAllForce() : wallet.SaveToNet(force: false);
        if (!fails)
            Earn(1); // while it is on its way
        Game.Run(0.5f);

        Assert.Equal(!fails, upload.IsCompletedSuccessfully && Game.Await(upload));
        Assert.True(Records.IsLocalDataChanged(wallet));
        Assert.Null(ObjectTree.Current.Find<PopupConnection>());
        _ = upload.Exception;
    }

    [Fact]
    public void AReportHoldsWholeRecordsAndAGarbledCloudStopsNoStart()
    {
        StartOn("desk");
        Game.Await(_cloud.Write($"{UserNode}/{nameof(ProfileUserData)}", "[]"));
        StartOn("desk");

        Game.Await(Records.Report(new InvalidOperationException("broken")));

        var report = Game.Await(Records.NetHandler.ReportDatabase!.Value.Read())!;
        Assert.Contains("[Message] broken", report);
        Assert.Contains(nameof(InventoryItem.AutoChargeUntilTime), report);
        Assert.DoesNotContain(nameof(RedDotUserData), report);
    }

    [Theory]
    [InlineData("GIFT", 1, 0, 1)] // the second try finds it used up
    [InlineData("GIFT", 5, 0, 2)]
    [InlineData("GIFT", 99, 0, 10, 12)]
    [InlineData("GIFT", 5, 1000, 0)] // long expired
    [InlineData("OTHER", 5, 0, 0)]
    [InlineData("GIFT/", 5, 0, 0)]
    [InlineData("../Coupon/GIFT", 5, 0, 0)]
    public void ACouponPaysAsOftenAsItMay(string code, int uses, double until, int paid, int tries = 2)
    {
        StartOn("desk");
        var node = ServerConfig.GetCouponDB().Child("GIFT");
        Game.Await(node.Write(SerializeHelper.ToJson(new CouponData { ItemId = 1, MaxUseCount = uses, TimeUntil = until })));

        for (var i = 0; i < tries; i++)
            Game.System.Coupon.SubmitCoupon(code);

        Assert.Equal((paid, paid), (Metal, SerializeHelper.FromJson<CouponData>(Game.Await(node.Read())!)!.UseCount));
    }

    private void Earn(int metal) => Records.InventorySystem.AddItem(Table.Items.GetItem(Currency.Metal)!.Id, metal);

    private void StartOn(string machine)
    {
        _game?.Dispose();
        _game = TestGame.Open(Directory.CreateDirectory(Path.Combine(_root, machine)).FullName);
        PlayerServices.Cloud = _cloud = new FickleCloud(new FolderCloud(Path.Combine(_root, "cloud")));
        Game.Await(Bootstrapper.Login.StartLogin());
        Game.Await(Game.System.Initialize());
        Game.Await(Game.System.Scene.ChangeScene<EmptyScene>());
    }
}
