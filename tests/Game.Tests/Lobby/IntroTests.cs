/*
 * Starts the whole program from its intro scene, again and again, to see what a player finds after
 * a restart, on a second machine or with a failing cloud. StartOn closes the running game and
 * opens the next one in a folder named after the machine, with a cloud folder named after the
 * account, so starts that share either name share its data. Save puts metal into the inventory and
 * forces it into the cloud; the amount of metal then tells whose progress won. Properties such as
 * Records and Alert refer to the game that was started last.
 */
using Bootstrap;
using Scene.Scenes;
using UserData;
using View.Lobby;

namespace Quarnel.Game.Tests;

/// <summary>The program's real start, on machines that share a cloud.</summary>
[Trait("Length", "Long")]
public sealed class IntroTests : IDisposable
{
    private const int MetalId = 1;

    private readonly string _root = Directory.CreateTempSubdirectory("quarnel-intro").FullName;
    private TestGame? _game;
    /// <summary>
    /// Replaced at every start, so a failure switched on for one start is gone at the next, while
    /// the stored data stays in the folder.
    /// </summary>
    private FickleCloud _cloud = null!;

    private TestGame Game => _game!;

    private UserDataSystem Records => Game.System.UserData;

    private int Metal => Records.InventorySystem.GetItemCount(MetalId);

    private bool IsInLobby => Game.System.Scene.IsCurrentScene<LobbyScene>();

    private PopupAlert Alert => Game.System.Popup.Get<PopupAlert>()!;

    /// <summary>
    /// The game is closed before its folder is deleted, and the clock is reset because one test
    /// moves it for the whole process.
    /// </summary>
    public void Dispose()
    {
        _game?.Dispose();
        Clock.UseMachineTime();
        Directory.Delete(_root, recursive: true);
    }

    [Fact]
    public void TheLobbyComesAfterTheOpeningAndANewMachineGetsTheAccount()
    {
        // After 5.5 seconds the opening is still running; with the 3.5 below it comes to the 9
        // seconds that StartOn uses by default.
        StartOn("desk", seconds: 5.5f);
        Assert.False(IsInLobby);
        // Copied now, because the list is compared only after the lobby has opened.
        var readAhead = VisibleWorld.Current.ComingGrounds.ToArray();
        Game.Run(3.5f);
        Assert.True(Game.System.GetCurrentScene<LobbyScene>()!.LobbyView.IsShown);
        Assert.Contains(Assert.Single(VisibleWorld.Current.Grounds).Model, readAhead);
        Save(700);

        StartOn("laptop", account: "desk");
        Assert.Equal((true, 700), (IsInLobby, Metal));
        Assert.Null(ObjectTree.Current.Find<PopupConnectionLocalData>());
    }

    /// <summary>
    /// The laptop has 5 metal of its own and the other account 700. Agreeing with a working cloud
    /// gives 700 and the lobby; refusing or failing keeps 5 and quits the game.
    /// </summary>
    [Theory]
    [InlineData(false, false, 5)]
    [InlineData(true, false, 700)]
    [InlineData(true, true, 5)]
    public void AnotherAccountReplacesTheProgressOnlyWhenAskedAndArrived(bool agrees, bool cloudFails, int metal)
    {
        StartOn("desk");
        Save(700);
        StartOn("laptop");
        Records.InventorySystem.AddItem(MetalId, 5);

        StartOn("laptop", account: "desk");
        Input.Tap(Key.Escape); // is no answer
        Game.Run(0.5f);
        _cloud.FailsToWrite = cloudFails;
        (agrees ? Alert.OnClickConfirm : (Action)Alert.OnClickCancel)();
        Game.Run(1f);
        // The failure raises an alert of its own, which has to be confirmed too.
        if (cloudFails)
            Alert.OnClickConfirm();
        Game.Run(3f);

        Assert.Equal((metal, metal == 700, metal != 700), (Metal, IsInLobby, Application.IsQuitting));
        Assert.Equal(cloudFails, Game.TakeErrors().Count > 0);

        StartOn("laptop", account: "desk");
        // Whoever kept his 5 metal is asked again at the next start; whoever took over the account
        // isn't.
        Assert.Equal((metal, metal != 700), (Metal, Game.System.Popup.Has<PopupAlert>()));
    }

    [Fact]
    public void GiftsComeOnceAndABanHoldsAlsoOffline()
    {
        StartOn("desk");
        var node = ServerConfig.GetAdminDataDB().Child(Records.Profile.UID);
        StorageItem[] gifts =
        [
            new() { Id = 999_999, Count = 1 }, // of a later version
            new() { Id = MetalId, Count = 70 }, new() { Id = MetalId, Count = -30 },
            new() { Id = MetalId, Count = 9, AppliedTime = Utility.GetTime() + 9999 },
        ];
        Game.Await(node.Write(SerializeHelper.ToJson(new AdminUserData { StorageItemList = [.. gifts] })));

        // While the cloud can't be written, the gift can't be marked as given, so the lobby must
        // open without paying it out.
        StartOn("desk", before: cloud => cloud.FailsToWrite = true);
        Alert.OnClickConfirm();
        Game.Run(3f);
        Assert.Equal((true, 0), (IsInLobby, Metal));
        Assert.NotEmpty(Game.TakeErrors());

        // Two starts, so that a gift paid at each of them would show as 140.
        StartOn("desk");
        StartOn("desk");
        Assert.Equal(70, Metal);
        // The unknown item and the one that is due later stay open. The gift of -30 is marked as
        // applied but takes nothing, which is why 70 are held and not 40.
        Assert.Equal([false, true, true, false], Stored().StorageItemList.Select(static gift => gift.IsApplied));

        Game.Await(node.Write(SerializeHelper.ToJson(new AdminUserData { IsBan = true })));
        // The order matters: the online start learns of the ban, and the offline one must still
        // know it.
        foreach (var isOnline in new[] { true, false })
        {
            StartOn("desk", before: cloud => cloud.IsOffline = !isOnline);
            Assert.Equal((false, true), (IsInLobby, Game.System.Popup.Has<PopupBanned>()));
        }

        Assert.Contains("doesn't answer", Assert.Single(Game.TakeErrors()));

        AdminUserData Stored() => SerializeHelper.FromJson<AdminUserData>(Game.Await(node.Read())!)!;
    }

    [Fact]
    public void AnUpdateIsOfferedOnceUnlessItIsForced()
    {
        StartOn("desk");
        Publish("99.0.0", VersionStateType.SoftUpdate);
        StartOn("desk");
        // Declining a soft update must also keep the next start from asking.
        Alert.OnClickCancel();
        Game.Run(1f);
        StartOn("desk");
        Assert.True(IsInLobby);

        // The version is the running one, so the game is stopped by the forced state and not by a
        // higher number.
        Publish(Application.Version, VersionStateType.ForceUpdate);
        StartOn("desk");
        Alert.OnClickConfirm();
        Assert.Equal((false, true), (IsInLobby, Application.IsQuitting));

        void Publish(string version, VersionStateType state)
            => Game.Await(ServerSettingsHandler.SaveSettings(
                new Settings { AOSManagedVersions = [new() { Version = version, StateType = state }] }));
    }

    /// <summary>
    /// The desk holds 700, and the laptop raised the cloud to 750 meanwhile. The answer decides
    /// which of the two survives.
    /// </summary>
    [Theory]
    [InlineData(true, 700)]
    [InlineData(false, 750)]
    public void WhereAnotherMachineSavedThePlayerChoosesAndAFailureLetsHimTryAgain(bool keepsLocal, int metal)
    {
        StartOn("desk");
        Save(700);
        StartOn("laptop", account: "desk");
        Save(50);
        StartOn("desk");
        var choice = ObjectTree.Current.Find<PopupConnectionLocalData>()!;
        Func<Task> answer = keepsLocal ? choice.LocalSave : choice.NetSave;

        _cloud.IsOffline = true;
        Game.Await(answer());
        // A failed answer must leave both the question and the progress as they were.
        Assert.Equal((true, 700), (choice.IsShown, Metal));

        _cloud.IsOffline = false;
        answer().Forget();
        (keepsLocal ? choice.NetSave() : choice.LocalSave()).Forget(); // too late
        Game.Run(3f);
        Assert.Null(ObjectTree.Current.Find<PopupConnectionLocalData>());
        Assert.Equal(metal, Metal);

        // A fresh machine has no progress of its own, so its metal shows that the choice also
        // reached the cloud.
        StartOn("tablet", account: "desk");
        Assert.Equal(metal, Metal);
    }

    [Fact]
    public void WhatWasMergedWhileTheGameWasClosedIsToldAtTheForgesDoor()
    {
        StartOn("desk");
        var mats = Records.InventorySystem;
        mats.MergeMat(mats.AddItem(Generated.Table.ItemMat.Items[0].Id, 5)!.UId, 1);
        Records.RedDot.RemoveRedDot(RedDotType.MatForge); // he has looked
        // Set before the restart, so that the merge begun above finishes while the game is closed.
        Clock.Use(static () => DateTime.UtcNow.AddHours(8));

        StartOn("desk");

        var lobby = Game.System.GetCurrentScene<LobbyScene>()!.LobbyView.Object;
        Assert.True(lobby.Find("matForgeButton")!.Find("RedDot")!.ActiveSelf);
    }

    [Fact]
    public void WhoLosesHisProfileAloneIsAskedBeforeTheCloudReplacesTheRest()
    {
        StartOn("desk");
        Save(700);
        Records.InventorySystem.AddItem(MetalId, 50);
        Game.Run(0.1f);
        // Both the profile and its good copy have to go, or the copy could stand in. The inventory
        // stays, hence 700 + 50 = 750.
        PlayerServices.Preferences.SetString(nameof(ProfileUserData), "{");
        PlayerServices.Preferences.Delete(nameof(ProfileUserData) + LocalUserDataHandler.GoodCopySuffix);

        StartOn("desk");

        Assert.Single(Game.TakeErrors());
        Assert.Equal((750, true), (Metal, ObjectTree.Current.Find<PopupConnectionLocalData>() != null));
    }

    private void Save(int moreMetal)
    {
        Records.InventorySystem.AddItem(MetalId, moreMetal);
        Assert.True(Game.Await(Records.SaveToNetAllForce()));
    }

    [Fact]
    public void ADeveloperIsToldWhatAGuideOffersFirst()
    {
        StartOn("desk", seconds: 1f);
        var intro = Game.System.GetCurrentScene<IntroScene>()!;
        var goal = Generated.Table.SquadModules.Items.First(static row => row.NeedSquadModuleDataList.Count > 0);
        intro.WantSquadModules.Add(new(goal.Id, 0));

        Input.Tap(Key.F2); // a player's key does nothing
        Game.Run(0.1f);
        intro.Test();
        intro.CurrentSquadModules.Add(new(goal.Id, 0));
        intro.Test();

        var told = Game.Lines.FindAll(static line => line.Contains("next : "));
        // Two lines from two calls of Test show that the key added none. The first names a module;
        // once the goal is owned, nothing is left to offer.
        Assert.Equal([false, true], told.Select(static line => line.EndsWith("null")));
    }

    /// <summary>
    /// The services are set before the intro scene opens, and the callback runs between the two, so
    /// that a failure it switches on is there from the first access. Without an account the
    /// machine's own name serves as one.
    /// </summary>
    private void StartOn(string machine, string? account = null, float seconds = 9f, Action<FickleCloud>? before = null)
    {
        _game?.Dispose();
        _game = TestGame.Open(Directory.CreateDirectory(Path.Combine(_root, machine)).FullName);
        PlayerServices.Cloud = new FolderCloud(_cloud = new FickleCloud(Path.Combine(_root, $"cloud of {account ?? machine}")));
        PlayerServices.Accounts = new LocalAccounts(PlayerServices.Identity with { AccountId = account ?? machine });
        before?.Invoke(_cloud);
        GameStart.Open(nameof(IntroScene));
        Game.Run(seconds);
    }
}
