/*
 * Checks how a player's records are kept, uploaded, offered and taken over, with real files under
 * one temporary folder. StartOn ends the running game and opens another on the named machine's own
 * folder, while all machines share the folder "cloud". A typical test earns metal, uploads it with
 * SaveToNetAllForce, starts on another machine, and compares Profile.HasToChoose and Metal before
 * and after LoadToNetAllForce. Faults are set on _cloud, which each start replaces, so they have
 * to be set after StartOn and end with the next one.
 */
using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;
using Bootstrap;
using UserData;
using View.Lobby;
using Table = Quarnel.Generated.Table;

namespace Quarnel.Game.Tests;

/// <summary>One player on two machines that share a cloud folder. Each start reads the machine's files anew.</summary>
public sealed class AccountTests : IDisposable
{
    /// <summary>
    /// Each test case gets its own instance and so its own folder, which keeps the cases from
    /// seeing each other's saves.
    /// </summary>
    private readonly string _root = Directory.CreateTempSubdirectory("quarnel-account").FullName;

    private TestGame? _game;
    private FickleCloud _cloud = null!;

    private TestGame Game => _game!;

    private UserDataSystem Records => Game.System.UserData;

    private int Metal => Records.InventorySystem.Currency.GetItemCount(Currency.Metal);

    /// <summary>
    /// Each upload of the account leaves a file of its own here, so the tests count, move and
    /// damage saves as plain files. Saves that were decided against lie here too, with the prefix
    /// "replaced-".
    /// </summary>
    private string Saves => Path.Combine(_root, "cloud", $"{ServerConfig.Environment}", "Accounts", "Player");

    public void Dispose()
    {
        // The game has to end first, so that it no longer uses the files that are removed next.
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
        // Reflection finds each concrete record type, and its name has to be the path of a
        // controller. A new subclass of BaseUserData without a controller makes this fail.
        Assert.Equal(
            typeof(BaseUserData).Assembly.GetTypes().Where(static type => type.IsSubclassOf(typeof(BaseUserData)) && !type.IsAbstract)
                .Select(static type => type.Name).Order(),
            Records.AllControllers.Select(static controller => controller.GetPath()).Order());

        // Fills the records with something to lose: five of each item apart from the shop and
        // gacha types, then a merged material and a watched ad. A record that is still empty would
        // survive a restart without proving anything.
        foreach (var item in Table.Items.ItemMap.Values.Where(item => item.Type is not (ItemType.Shop or ItemType.Gacha)))
            Game.System.Reward.OnRewardItem(new ItemData(item.Id, 5));
        inventory.MergeMat(inventory.GetMatItems(MatType.Voidptera).MinBy(mat => mat.ItemTable.Grade)!.UId, 1);
        Game.System.Ads.ShowRewardAds(AdsLimitType.Raid, _ => { });
        Game.Await(Game.System.Scene.ChangeScene<EmptyScene>());
        // Each record is written out before the snapshot, so the next start has to read back just
        // what is compared.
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

    /// <summary>
    /// The damages are text that breaks off, a bare null, and valid JSON with a number where a list
    /// belongs. With the good copy the wallet comes back with its 700; without it the player starts
    /// at 0. In the last row the troops' record is the damaged one, so the wallet keeps its 700 by
    /// itself.
    /// </summary>
    [Theory]
    [InlineData(nameof(InventoryCurrencyUserData), "{\"Items\":[{\"Id\":1,\"Cou", true, 700)]
    [InlineData(nameof(InventoryCurrencyUserData), "null", true, 700)]
    [InlineData(nameof(InventoryCurrencyUserData), "{\"Items\":7}", false, 0)]
    [InlineData(nameof(TroopUserData), "{\"Tro", true, 700)]
    public void AnUnreadableRecordIsPutAsideAndThePlayerIsTold(string key, string damaged, bool hasCopy, int metal)
    {
        StartOn("desk");
        Earn(700);
        Game.Await(Game.System.Scene.ChangeScene<EmptyScene>());
        Game.Await(Records.SaveToNetAllForce());
        // Done after the last save, so that nothing writes a good record over the damage before
        // the next start reads it.
        PlayerServices.Preferences.SetString(key, damaged);
        if (!hasCopy)
            PlayerServices.Preferences.Delete(key + LocalUserDataHandler.GoodCopySuffix);

        StartOn("desk");

        Assert.Contains(key, Assert.Single(Game.TakeErrors()));
        Assert.Equal(metal, Metal);
        // The damaged text itself is kept under another key, so that nothing is lost by the
        // repair.
        Assert.Equal(damaged, PlayerServices.Preferences.GetString(key + LocalUserDataHandler.UnreadableSuffix));
        Assert.True(Game.System.Popup.Has<PopupAlert>());
        Assert.True(Records.Profile.HasToChoose);
        Assert.False(Game.Await(Records.SaveToNetAllForce())); // it would bury the better one
    }

    /// <summary>
    /// Follows one account from the desk to the laptop and back. The laptop first makes progress of
    /// its own, to show what a takeover replaces (items, the rift run) and what it leaves on the
    /// machine (the red dots).
    /// </summary>
    [Fact]
    public void WhatIsSavedOnOneMachineIsOfferedAndArrivesOnTheOther()
    {
        StartOn("desk");
        Earn(700);
        Records.GameSettings.SetVolumeStep(SoundType.SFX, 0);
        Records.InventorySystem.AddItem(Table.Items.GetItem(InGameItem.HealingKit)!.Id, 1);
        Assert.True(Game.Await(Records.SaveToNetAllForce()));
        Assert.True(Records.Profile.IsSynchronized);
        Assert.DoesNotContain(Records.AllControllers, controller => controller.UseNet && Records.IsLocalDataChanged(controller));
        // The healing kit has put something into the in-game inventory, and still that record must
        // not be part of the uploaded file.
        Assert.DoesNotContain(nameof(InventoryInGameUserData), File.ReadAllText(Assert.Single(Directory.GetFiles(Saves))));
        Records.Profile.AddExp(3);
        // Saves one record by itself. The laptop later finds both the 3 experience and the 700
        // metal, so such a save must still stand for the whole account.
        Assert.True(Game.Await(Records.NetHandler.Save(Records.Profile.LocalData))); // the others stay

        StartOn("laptop");
        Records.RedDot.AddRedDot(RedDotType.Colony);
        Records.RiftModeSetting.Begin(new RiftInfiltrationModeSettings { ModeTableId = 1 });
        Records.InventorySystem.AddItem(3001, 4);
        // The start has already read the cloud's profile, but nothing is taken over until the load
        // below.
        Assert.Equal((3, false), (Records.Profile.NetData!.Exp, Records.Profile.IsSynchronized));
        Assert.True(Game.Await(Records.LoadToNetAllForce()));
        Assert.Equal((700, 3, true), (Metal, Records.Profile.Exp, Records.Profile.IsSynchronized));
        Assert.Equal(0, Records.InventorySystem.GetItemCount(3001));
        // The fallback of 3 differs from the expected 0, so a value that was not written can't
        // pass.
        Assert.Equal(0, PlayerServices.Preferences.GetInt(GameSettingsDataController.LocalSFXVolumeKey, 3)); // or the next start is loud
        Assert.True(Records.RedDot.IsRedDot(RedDotType.Colony));
        Assert.False(Records.RiftModeSetting.IsPlaying); // it was paid for with what is gone
        Assert.DoesNotContain(Game.Lines, line => line.Contains(PlayerServices.Identity.DeviceId));

        Earn(50);
        var progress = new List<float>();
        Game.Await(Records.SaveToNetAll(callbackProgress: progress.Add)); // auto-save is off
        Assert.True(Records.IsLocalDataChanged(Records.InventorySystem.Currency));
        // The progress callback gets its final 1 even when nothing is uploaded, so whoever waits
        // for it isn't left hanging.
        Assert.Equal([1f], progress);
        progress.Clear();
        Records.GameSettings.SetAutoSave(true);
        Game.Await(Records.SaveToNetAll(callbackProgress: progress.Add));
        Assert.Equal([1f], progress);

        // The desk still has 700. That it gets 750 shows that the upload with auto-save on did
        // take place.
        StartOn("desk");
        Assert.False(Records.Profile.IsSynchronized);
        Game.Await(Records.LoadToNetAllForce());
        Assert.Equal(750, Metal);
    }

    /// <summary>Nobody could look at it, so it would stay for ever.</summary>
    [Fact]
    public void NoDotIsLeftOfWhatTheCloudsProgressLacks()
    {
        const int Pilot = 4003;
        StartOn("laptop");
        Game.Await(Records.SaveToNetAllForce());
        StartOn("desk");
        Records.Troops.AddTroop(Pilot); // lights his dot
        Records.RedDot.AddRedDot(RedDotType.Lab, (int)MutationGroupType.Adaptation, (int)MutationType.BodyProp);

        // The laptop's save has neither the pilot nor the mutation, so the dots that name them
        // must go together with the desk's progress.
        Assert.True(Game.Await(Records.LoadToNetAllForce()));

        Assert.False(Records.RedDot.IsRedDot(RedDotType.Barracks, RedDatStringKey.Barracks_CyberWare, $"{Pilot}"));
        Assert.False(Records.RedDot.IsRedDot(RedDotType.Lab, (int)MutationGroupType.Adaptation, (int)MutationType.BodyProp));
        Assert.True(Records.RedDot.IsRedDot(RedDotType.Barracks)); // the others' stay
    }

    /// <summary>
    /// Plays a folder that is slow to pass on files: the laptop's save is moved out of the way
    /// while the desk makes its own first upload, and is moved back afterwards. From then on the
    /// desk must neither write over it nor count it as known until the player has decided.
    /// </summary>
    [Fact]
    public void WhatAnotherMachineHasWrittenMeanwhileIsAskedAbout()
    {
        StartOn("laptop");
        Earn(20);
        Assert.True(Game.Await(Records.SaveToNetAllForce()));
        var save = Assert.Single(Directory.GetFiles(Saves));
        File.Move(save, Path.Combine(_root, "under way"));
        File.Delete(Assert.Single(Directory.GetFiles(Path.Combine(_root, "cloud"), "Account.json"))); // nor has the player's id arrived

        StartOn("desk");
        Records.GameSettings.SetAutoSave(true);
        Earn(700);
        Game.Await(Records.SaveToNetAll());
        var ours = Assert.Single(Directory.GetFiles(Saves));
        File.Move(Path.Combine(_root, "under way"), save);
        Earn(1);
        Game.Await(Records.SaveToNetAll());

        // Just the two files are there: the last metal was not uploaded, because the unknown save
        // was found first.
        Assert.Equal(new[] { save, ours }.Order(), Directory.GetFiles(Saves).Order());
        Assert.True(Records.Profile.HasToChoose);
        Assert.Throws<IOException>(() => Game.Await(Records.NetHandler.Save(Records.Profile.LocalData))); // or theirs would pass for known
        Records.Profile.PostponeChoice();
        Game.Await(Records.SaveToNetAll());
        // Postponing ends the question but not the caution, for auto-save still adds no third
        // file.
        Assert.Equal((false, 2), (Records.Profile.HasToChoose, Directory.GetFiles(Saves).Length));

        // What he decides against stays beside it, and is offered again under its plain name.
        Assert.True(Game.Await(Records.SaveToNetAllForce(replacesNews: true)));
        StartOn("desk");
        Assert.False(Records.Profile.HasToChoose);
        var replaced = Assert.Single(Directory.GetFiles(Saves, "replaced-*"));
        // Without the prefix it is an unknown save again, so it is offered, and taking it gives
        // the laptop's 20 metal.
        File.Move(replaced, replaced.Replace("replaced-", ""));
        StartOn("desk");
        Assert.True(Records.Profile.HasToChoose);
        Assert.True(Game.Await(Records.LoadToNetAllForce()));
        Assert.Equal(20, Metal);
    }

    /// <summary>
    /// The laptop's 777 experience was never uploaded, and the desk has five rounds of saving and
    /// loading behind it. Taking the cloud's progress must still leave the laptop's own as a
    /// replaced file.
    /// </summary>
    [Fact]
    public void WhatANewMachineGivesUpStaysToo()
    {
        StartOn("desk");
        for (var i = 0; i < 5; i++)
        {
            Earn(1);
            Game.Await(Records.SaveToNetAllForce());
            Assert.True(Game.Await(Records.LoadToNetAllForce()));
        }
        StartOn("laptop");
        Records.Profile.AddExp(777);

        Assert.True(Game.Await(Records.LoadToNetAllForce()));

        Assert.Contains(Directory.GetFiles(Saves, "replaced-*"), static file => File.ReadAllText(file).Contains("\"Exp\":777"));
    }

    [Fact]
    public void ARecordThatThisVersionCantReadKeepsNobodyFromTheQuestion()
    {
        StartOn("desk");
        Game.Await(Records.SaveToNetAllForce());
        // Puts a text where the record has a list, in the account's place in the cloud and not in
        // the local files.
        var worlds = ServerConfig.GetUsersDB(Records.Profile.UID).Child(nameof(DefenseWorldUserData));
        Game.Await(worlds.Write("""{"HotSpotProgressDataList":"of a later version"}"""));

        StartOn("laptop");
        var asking = PopupConnectionLocalData.Ask();
        Game.Run(0.5f);

        // The task ends with the player's answer, so a task that is still running beside a shown
        // popup means that the question was reached.
        Assert.False(asking.IsCompleted);
        Assert.True(ObjectTree.Current.Find<PopupConnectionLocalData>()!.IsShown);
    }

    [Fact]
    public void AnAccountOfALaterVersionIsNotTakenOverAndThePlayerIsToldWhy()
    {
        // The version is static and outlives this test, so it is put back even when an assertion
        // fails in between.
        var version = Application.Version;
        try
        {
            Application.Version = "1.10.0";
            StartOn("desk");
            Earn(700);
            Assert.True(Game.Await(Records.SaveToNetAllForce()));
        }
        finally
        {
            Application.Version = version;
        }
        StartOn("laptop");
        Earn(20);
        PopupConnectionLocalData.Ask().Forget();
        Game.Run(0.5f);

        // NetSave is the choice for the cloud's progress. Here it has to be refused: the 20 metal
        // stays, and so does the question.
        ObjectTree.Current.Find<PopupConnectionLocalData>()!.NetSave().Forget();
        Game.Run(0.5f);

        Assert.Contains(ObjectTree.Current.FindAll<Label>(), static label => label.Text == LocalizationManager.L("force_update_msg"));
        Assert.Equal((20, true), (Metal, Records.Profile.HasToChoose));
    }

    /// <summary>
    /// Each save folder is moved away before the next machine starts, so neither save knows of the
    /// other when both are put together.
    /// </summary>
    [Fact]
    public void OfTwoOthersEachIsAskedAbout()
    {
        foreach (var (machine, exp) in new[] { ("laptop", 1), ("tablet", 2) })
        {
            StartOn(machine);
            Records.Profile.AddExp(exp);
            Assert.True(Game.Await(Records.SaveToNetAllForce()));
            Directory.Move(Saves, Path.Combine(_root, machine + "'s"));
        }
        Directory.Move(Path.Combine(_root, "laptop's"), Saves);
        var theirs = Assert.Single(Directory.GetFiles(Path.Combine(_root, "tablet's")));
        File.Move(theirs, Path.Combine(Saves, Path.GetFileName(theirs)));

        StartOn("desk");
        // Which of the two is offered first is left open. If it is the one with 1 experience, the
        // other must have 3 - 1 = 2, and the other way round.
        var first = Records.Profile.NetData!.Exp;
        Assert.True(Game.Await(Records.LoadToNetAllForce()));

        Assert.Equal((first, true, 3 - first), (Records.Profile.Exp, Records.Profile.HasToChoose, Records.Profile.NetData!.Exp));
    }

    /// <summary>Each may have saved for months before they share a folder.</summary>
    [Fact]
    public void OfTwoLongPastsTheLatestSavesAreKnown()
    {
        var ours = LongPast("ours");
        // Joins two histories of 999 saves that have nothing in common. The first 25 names of
        // both, which count as the latest, must still be known, so neither history may crowd out
        // the other.
        ours.Add(CloudSave.Make(LongPast("theirs"), [], savedAt: 0));

        Assert.All(Enumerable.Range(0, 25), number => Assert.True(ours.Knows($"ours{number}") && ours.Knows($"theirs{number}")));

        static CloudPast LongPast(string name) => new() { Saves = [.. Enumerable.Range(0, 999).Select(number => $"{name}{number}")] };
    }

    /// <summary>
    /// The cloud is out of reach at the start and comes back while the game runs. Of 22 uploads 20
    /// files remain, so older ones are cleared away; when that clearing fails, the upload must
    /// still succeed.
    /// </summary>
    [Fact]
    public void AFolderThatComesAfterTheStartIsUsedAndOldSavesThatCantBeRemovedSpoilNothing()
    {
        StartOn("desk", isReachable: false);
        _cloud.IsOffline = false;
        for (var i = 0; i < 22; i++)
            Assert.True(SaveMore());
        Assert.Equal(20, Directory.GetFiles(Saves).Length);

        _cloud.FailsToRemove = true;
        Assert.True(SaveMore());

        bool SaveMore()
        {
            Earn(1);
            return Game.Await(Records.SaveToNetAllForce());
        }
    }

    /// <summary>
    /// The laptop never switches auto-save on, and settings travel with the account. The desk must
    /// therefore keep the switch that was just set while it takes over the laptop's 20 metal.
    /// </summary>
    [Fact]
    public void WhoSwitchesSavingOnGoesOnSavingWithTheProgressThatHeTakes()
    {
        StartOn("laptop");
        Records.Tutorial.AddClearedTutorial(TutorialType.All);
        Earn(20);
        Game.Await(Records.SaveToNetAllForce());
        StartOn("desk");
        Earn(700);
        Game.System.Popup.Spawn<PopupSettings>()!.Show().Forget();

        // The tasks aren't awaited, since they may wait for the player; running the game for a
        // moment lets each get to its next question.
        ObjectTree.Current.Find<SaveDataButtonView>()!.OnClick().Forget();
        Game.Run(0.5f);
        ObjectTree.Current.Find<PopupConnectionLocalData>()!.NetSave().Forget();
        Game.Run(1f);

        Assert.Equal((20, true), (Metal, Records.GameSettings.Data.IsAutoSaveOn));
    }

    /// <summary>As programs that keep folders in step leave them, for a while or for good; or as somebody has forged them.</summary>
    [Theory]
    [InlineData("half", 700)]
    [InlineData("mixed", 700)]
    [InlineData("copied", 750)]
    [InlineData("only a copy", 750)]
    [InlineData("a name twice", 700)]
    [InlineData("Revision: 2147483647", 700)]
    [InlineData("SavedAt: []", 700)]
    [InlineData("Past: [7]", 700)]
    [InlineData("Records: null", 700)]
    public void OnlyAWholeSaveCounts(string state, int metal)
    {
        // There are two saves, with 700 and then 750 metal. If the second can't be used, the
        // laptop must fall back to 700; a copy under another name is as good as the file itself,
        // hence 750.
        StartOn("desk");
        Earn(700);
        Game.Await(Records.SaveToNetAllForce());
        var first = Assert.Single(Directory.GetFiles(Saves));
        Earn(50);
        Game.Await(Records.SaveToNetAllForce());
        var second = Directory.GetFiles(Saves).Except([first]).Single();
        var (text, copy) = (File.ReadAllText(second), second.Replace(".json", " (conflicted copy).json"));
        if (state == "half")
            File.WriteAllText(second, text[..(text.Length / 2)]);
        // Still valid JSON, but the content no longer fits the Id that was made from it.
        if (state == "mixed")
            File.WriteAllText(second, text.Replace("750", "999"));
        if (state is "copied" or "only a copy")
            File.WriteAllText(copy, text);
        if (state == "only a copy")
            File.Delete(second);
        if (state == "a name twice")
            File.WriteAllText(second, text.Replace("{\"Revision\"", "{\"Revision\":1,\"Revision\""));
        // Of the state names, those with ": " split into two parts and are forged: "Past: [7]"
        // puts [7] in the place of Past. The others have no such mark and skip this.
        if (state.Split(": ") is [var name, var value])
            Forge(name, value);

        StartOn("laptop");
        Assert.True(Game.Await(Records.LoadToNetAllForce()));

        Assert.Equal((metal, true), (Metal, Records.Profile.IsCloudOurs));
        // A bad file must not block or outrank later saves either: after a fallback to 700 the
        // laptop uploads 701, and the desk, which still had 750, has to receive it.
        Earn(1);
        Assert.True(Game.Await(Records.SaveToNetAllForce()));
        StartOn("desk");
        Assert.True(Game.Await(Records.LoadToNetAllForce()));
        Assert.Equal(metal + 1, Metal);

        // Writes a save whose Id and file name are right for its changed content, so the bad value
        // alone can give it away. The Id is the first 12 hex digits of a SHA-256 over the JSON
        // without the Id, so it has to be removed before hashing and added again afterwards.
        void Forge(string name, string value)
        {
            var content = JsonNode.Parse(text)!.AsObject();
            content.Remove("Id");
            content[name] = JsonNode.Parse(value);
            var id = Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(content.ToJsonString())))[..12];
            content["Id"] = id;
            File.Delete(second);
            File.WriteAllText(Path.Combine(Saves, $"{(name == "Revision" ? value : "000099")}-{id}.json"), content.ToJsonString());
        }
    }

    /// <summary>A machine may have gone over to a forged save before those were refused.</summary>
    [Fact]
    public void WhoHasCountedToTheEndGoesOnSaving() =>
        Assert.NotNull(CloudSave.TryRead(CloudSave.Make(new CloudPast { Revision = int.MaxValue }, [], savedAt: 0).ToJson()));

    /// <summary>The first versions of the game wrote a file for each record.</summary>
    [Theory]
    [InlineData("laptop", null, true)]
    [InlineData("laptop", nameof(InventoryCurrencyUserData), false)]
    [InlineData("desk", null, false)] // its own
    public void AnOldFolderIsReadWhenAllOfItIsThere(string machine, string? missing, bool isOffered)
    {
        // Old files are offered to another machine if the set is complete. Without the wallet
        // there is no offer and the laptop stays at 0 metal; the desk isn't asked, since the files
        // are its own.
        StartOn("desk");
        Earn(700);
        // When missing is null no path equals it, so all records that use the net are written.
        foreach (var record in Records.AllControllers.Where(it => it.UseNet && it.GetPath() != missing))
            WriteOldFile(record);

        StartOn(machine);

        Assert.Equal(isOffered, Records.Profile.HasToChoose);
        // The load runs on both machines, but its result is checked for the laptop alone.
        Assert.Equal(isOffered, Game.Await(Records.LoadToNetAllForce()) && machine == "laptop");
        Assert.Equal(isOffered || machine == "desk" ? 700 : 0, Metal);
        Game.Await(Records.SaveToNetAllForce());
        StartOn(machine);
        // Once the account is saved in the new way, the old files raise no question any more.
        Assert.False(Records.Profile.HasToChoose);
    }

    /// <summary>Nobody can tell that the first ones are of two days.</summary>
    [Fact]
    public void AnOldFileThatArrivesLaterIsAskedAbout()
    {
        // A complete old set is taken over once and then counts as known. Later the wallet alone
        // arrives anew, marked 60 seconds younger than before, and that one file must be enough to
        // bring the question back.
        StartOn("desk");
        foreach (var record in Records.AllControllers.Where(static it => it.UseNet))
            WriteOldFile(record);
        StartOn("laptop");
        Assert.True(Game.Await(Records.LoadToNetAllForce()));
        Assert.False(IsAskedOn("laptop"));

        StartOn("desk");
        Earn(700);
        WriteOldFile(Records.InventorySystem.Currency, secondsLater: 60);

        Assert.True(IsAskedOn("laptop"));
        Assert.True(Game.Await(Records.LoadToNetAllForce()));
        Assert.Equal(700, Metal);
        Assert.False(IsAskedOn("laptop"));

        bool IsAskedOn(string machine)
        {
            StartOn(machine);
            return Records.Profile.HasToChoose;
        }
    }

    [Fact]
    public void ANewlyNamedFolderGetsTheWholeAccountAndAnOldProfileIsAskedAbout()
    {
        StartOn("desk");
        Earn(700);
        Game.Await(Records.SaveToNetAllForce());
        var profile = Path.Combine(_root, "desk", "player.db");
        // The profile is copied when the game no longer uses it. The field is cleared so that
        // StartOn doesn't dispose the same game again.
        _game!.Dispose();
        _game = null;
        File.Copy(profile, profile + ".old");
        Directory.Move(Path.Combine(_root, "cloud"), Path.Combine(_root, "former cloud"));

        StartOn("desk");
        // The machine has nothing marked as changed, but the new folder is empty. The whole
        // account has to go up here, or the laptop couldn't get 700 + 50 metal below.
        Assert.True(Game.Await(Records.SaveToNetAllForce())); // though nothing has changed
        Earn(50);
        Assert.True(Game.Await(Records.SaveToNetAllForce()));
        StartOn("laptop");
        Assert.True(Game.Await(Records.LoadToNetAllForce()));
        Assert.Equal(750, Metal);

        // By now the laptop's game is the running one, so the desk's file is free to be replaced.
        // The older profile has 700 metal against the cloud's 750, and its owner has to be asked.
        File.Move(profile + ".old", profile, overwrite: true);
        StartOn("desk");
        Assert.Equal((700, true), (Metal, Records.Profile.HasToChoose));
    }

    /// <summary>
    /// A load that finds nothing, finds a record of the wrong shape or breaks off must leave the
    /// player's 700 metal and 1 + 2 experience alone, both in the running game and after a restart.
    /// </summary>
    [Theory]
    [InlineData("empty")]
    [InlineData("garbled")]
    [InlineData("fails half way")]
    public void ADownloadThatGoesWrongCostsNothing(string mishap)
    {
        StartOn("desk");
        Records.Profile.AddExp(1);
        if (mishap == "garbled")
            Game.Await(ServerConfig.GetUsersDB("somebody").Write("""{"InventoryUnlockUserData":{"Items":7}}"""));
        else if (mishap != "empty")
            Game.Await(Records.SaveToNetAllForce());
        Earn(700);
        Records.Profile.AddExp(2);
        // A load writes to the cloud too, since it puts aside what the player gives up, so failing
        // writes stop it on its way.
        _cloud.FailsToWrite = mishap == "fails half way";

        var failure = Record.Exception(() => Assert.False(Game.Await(Records.LoadToNetAllForce())));
        Game.Run(0.1f);

        // The empty cloud is no error and the load answers false; the other two have to end in one
        // of these exceptions.
        Assert.Equal(mishap != "empty", failure is IOException or System.Text.Json.JsonException);
        Assert.Null(ObjectTree.Current.Find<PopupConnection>());
        Assert.Equal((700, 3), (Metal, Records.Profile.Exp));
        StartOn("desk");
        // The wallet must still count as changed, or a later upload could leave it out.
        Assert.Equal((700, 3, true), (Metal, Records.Profile.Exp, Records.IsLocalDataChanged(Records.InventorySystem.Currency)));
    }

    /// <summary>
    /// Tries the upload of all records and that of the wallet alone. Either it fails, or it
    /// succeeds while the wallet changes under way; in both cases the cloud lacks the latest state,
    /// so the mark has to stay.
    /// </summary>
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

        // A failed upload may end with false or as a faulted task. Asking for success first keeps
        // Await from throwing in the second case.
        Assert.Equal(!fails, upload.IsCompletedSuccessfully && Game.Await(upload));
        Assert.True(Records.IsLocalDataChanged(wallet));
        Assert.Null(ObjectTree.Current.Find<PopupConnection>());
        // Reading the exception marks it as observed, so a faulted task causes no trouble later
        // on.
        _ = upload.Exception;
    }

    /// <summary>The player goes on while his progress is on its way, and a second upload begins.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void OfTwoUploadsAtOnceTheOneThatFailsSpoilsNothing(bool firstFails)
    {
        // Either the first upload fails and the second succeeds, or the single write that is left
        // goes to the first and the second finds none.
        StartOn("desk");
        Earn(700);
        (_cloud.FailsToWrite, _cloud.WritesLeft) = (firstFails, firstFails ? int.MaxValue : 1);

        var first = Records.SaveToNetAllForce();
        Earn(50);
        var second = Records.SaveToNetAllForce();
        Assert.Equal(!firstFails, Game.Await(first));
        // Cleared between the two awaits, so that the second upload can get through where the
        // first did not.
        _cloud.FailsToWrite = false;
        Assert.Equal(firstFails, Game.Await(second));

        _cloud.WritesLeft = int.MaxValue;
        // After either order one more upload must succeed, and its save with 750 metal must be
        // known to the desk as its own.
        Assert.True(Game.Await(Records.SaveToNetAllForce()));
        StartOn("desk");
        Assert.False(Records.Profile.HasToChoose); // about his own save
        StartOn("laptop");
        Game.Await(Records.LoadToNetAllForce());
        Assert.Equal(750, Metal);
    }

    [Fact]
    public void AReportHoldsWholeRecordsAndAGarbledCloudStopsNoStart()
    {
        StartOn("desk");
        // Leaves a file among the saves that is JSON but no save, and cuts off the note kept under
        // ICloud.NoteKey. The next start must get past both and still be able to upload.
        Game.Await(_cloud.Write($"{ServerConfig.Environment}/Accounts/Player/000001-garbled", "[]"));
        PlayerServices.Preferences.SetString(ICloud.NoteKey, "{\"Saves\":[");
        StartOn("desk");
        Assert.True(Game.Await(Records.SaveToNetAllForce()));

        Game.Await(Records.Report(new InvalidOperationException("broken")));

        var report = Game.Await(Records.NetHandler.ReportDatabase!.Value.Read())!;
        Assert.Contains("[Message] broken", report);
        Assert.Contains(nameof(InventoryItem.AutoChargeUntilTime), report);
        Assert.DoesNotContain(nameof(RedDotUserData), report);
    }

    /// <summary>
    /// Each use pays 1 metal, so the metal and the coupon's use count must agree. At 99 uses and 12
    /// tries 10 are paid, which is the limit for one player here. An until of 0 sets no end. The
    /// codes with a slash must not lead to the coupon by way of its path.
    /// </summary>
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

    /// <summary>As the first versions of the game uploaded a record.</summary>
    private void WriteOldFile(IUserDataController record, double secondsLater = 0)
    {
        // The time is shifted in the record first and then saved locally, because the text for the
        // cloud is read from the local preferences.
        record.GetUserDataFromServer().Data.LastNetSaveTime += secondsLater;
        Game.Await(record.SaveToLocal());
        Game.Await(_cloud.Write($"{ServerConfig.Environment}/Users/someone/{record.GetPath()}", PlayerServices.Preferences.GetString(record.GetPath())));
    }

    /// <summary>
    /// Goes through the inventory as a reward would, so the wallet is marked as changed and the
    /// next upload takes it along.
    /// </summary>
    private void Earn(int metal) => Records.InventorySystem.AddItem(Table.Items.GetItem(Currency.Metal)!.Id, metal);

    /// <summary>
    /// Opens the machine's folder as it was left, for creating a directory that exists keeps its
    /// files. The cloud has to be in place before the login, and the login before Initialize.
    /// Afterwards the records are loaded and Profile.HasToChoose tells whether the cloud has
    /// something unknown.
    /// </summary>
    private void StartOn(string machine, bool isReachable = true)
    {
        _game?.Dispose();
        _game = TestGame.Open(Directory.CreateDirectory(Path.Combine(_root, machine)).FullName);
        PlayerServices.Cloud = new FolderCloud(_cloud = new FickleCloud(Path.Combine(_root, "cloud")) { IsOffline = !isReachable });
        Game.Await(Bootstrapper.Login.StartLogin());
        Game.Await(Game.System.Initialize());
        Game.Await(Game.System.Scene.ChangeScene<EmptyScene>());
    }
}
