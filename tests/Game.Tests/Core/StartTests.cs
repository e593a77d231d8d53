/*
 * Covers what happens around the start of a game: signing in, the warning that progress isn't
 * saved, the check for updates and the colours in the configuration. The tests swap the static
 * PlayerServices for scripted accounts or unusable folders, then run the login or the game and
 * look at flags, popups and logged errors. The warning needs time to appear, so those tests run
 * some seconds before they look. What is set must be set after the game is opened and before the
 * login or run that reads it.
 */
using Bootstrap;
using Config;
using Microsoft.Data.Sqlite;

namespace Quarnel.Game.Tests.Core;

public sealed class StartTests
{
    [Theory]
    [InlineData(true, SignInStatus.Success)]
    [InlineData(true, SignInStatus.Canceled, SignInStatus.Success)]
    [InlineData(false, SignInStatus.Canceled, SignInStatus.Canceled, SignInStatus.Success)] // the third answer is one too many
    public void ThePlayerHasTwoTriesToSignIn(bool isSignedIn, params SignInStatus[] answers)
    {
        using var game = TestGame.Open();
        // Either way of signing in takes the next answer from the same list. With Canceled,
        // Success the second try succeeds; with two cancellations the login gives up and the
        // Success behind them is never asked for.
        PlayerServices.Accounts = new ScriptedAccounts(answers);

        game.Await(Bootstrapper.Login.StartLogin());

        Assert.Equal((isSignedIn, isSignedIn), (Bootstrapper.Login.LoginSuccess, ServerConfig.IsConnectNetworkAndLogin));
        Assert.Equal($"[EventLog] : login_local_finish_{isSignedIn}", game.Lines[^1].Trim());
    }

    [Fact]
    public void WithoutTheCloudThePlayerKeepsHisId()
    {
        using var game = TestGame.Open();
        PlayerServices.Cloud = new FolderCloud(new JsonFolder("/no/such/drive", isShared: true));

        game.Await(Bootstrapper.Login.StartLogin());

        // Success here means that the player may go on, not that the server was reached: the first
        // flag is true and the second false.
        Assert.Equal((true, false), (Bootstrapper.Login.LoginSuccess, ServerConfig.IsConnectNetworkAndLogin));
        Assert.Equal(PlayerServices.Identity.AccountId, Bootstrapper.Login.AuthInstance.CurrentUser?.UserId);
    }

    [Fact]
    public void WhoseProgressIsNotSavedHearsItOnce()
    {
        using var game = TestGame.Start();
        TestTables.Load();
        PlayerServices.Open(typeof(GameSystem).Assembly.Location); // no folder can be made where a file lies
        // Something must be waiting to be saved, or there would be nothing to warn about.
        PlayerServices.Preferences.SetInt("Level", 3);
        // PassageScene changes to EmptyScene while it is being entered, so the warning has to show
        // up in the scene where the player ends.
        game.Await(game.System.Scene.ChangeScene<SceneTests.PassageScene>()); // leads on at once
        game.Run(seconds: 1f);

        var popup = game.System.Popup.Get<PopupAlert>()!;
        Assert.Contains(ObjectTree.Current.FindAll<Label>(), label => label.Text == LocalizationManager.L("notsaved_desc"));
        popup.OnClickConfirm();
        game.Run(seconds: 1f);
        // A further scene change is another occasion for the warning. It must stay away once
        // confirmed, and the log must hold one error for the whole test.
        game.Await(game.System.Scene.ChangeScene<EmptyScene>());
        game.Run(seconds: 1f);
        Assert.Null(game.System.Popup.Get<PopupAlert>());
        Assert.StartsWith("Nothing is saved yet", Assert.Single(game.TakeErrors()));
    }

    [Fact]
    public void WhoStaysWhereHeIsHearsItToo()
    {
        using var game = TestGame.Start();
        PlayerServices.Open(typeof(GameSystem).Assembly.Location);
        PlayerServices.Preferences.SetInt("Level", 3);

        // No scene change happens here, so the warning has to come by itself while the game runs.
        game.Run(seconds: 6f);

        Assert.NotNull(game.System.Popup.Get<PopupAlert>());
        Assert.NotEmpty(game.TakeErrors());
    }

    [Fact]
    public void WhoHasMadeRoomHearsItWhenThatIsGoneToo()
    {
        var folder = Directory.CreateTempSubdirectory("quarnel-full");
        // The block closes the game before the folder is deleted, as an open database file could
        // keep the folder from going.
        using (var game = TestGame.Start())
        {
            PlayerServices.Open(folder.FullName);
            PlayerServices.Preferences.SetInt("Level", 1);
            game.Run(seconds: 1f);
            // Two rounds, with levels 2 and 3. Each blocks saving, expects one warning and then
            // frees the database, so the second round shows that a success in between lets the
            // warning come again.
            for (var level = 2; level < 4; level++)
            {
                // Without pooling, disposing really closes the file instead of keeping the
                // connection for later.
                using (var other = new SqliteConnection($"Data Source={folder}/player.db;Pooling=False"))
                {
                    other.Open();
                    // This transaction takes the write lock at once, so the game can't write its
                    // preferences until it is disposed at the end of the inner block.
                    using var taking = other.BeginTransaction();
                    PlayerServices.Preferences.SetInt("Level", level);
                    game.Run(seconds: 6f);
                    Assert.Single(game.TakeErrors());
                    game.System.Popup.Get<PopupAlert>()!.OnClickConfirm();
                    game.Run(seconds: 6f);
                    Assert.Null(game.System.Popup.Get<PopupAlert>()); // once is enough
                }
                // Time for the game to save now that the lock is gone, before the next round takes
                // it again.
                game.Run(seconds: 3f);
            }
        }
        folder.Delete(recursive: true);
    }

    [Theory]
    [InlineData("1.0.0", "", false, false)] // an unlisted version locks nobody out
    [InlineData("1.0.0", "1.0.0 ForceUpdate", true, false)]
    [InlineData("1.9.5", "1.9.0 SoftUpdate, 1.10.0 SoftUpdate", false, false)] // the newest is picked as text
    [InlineData("1.8.0", "1.9.0 SoftUpdate, 1.10.0 SoftUpdate, 2.0.0 None", false, true)]
    public void OperatorsCanAskForAnUpdate(string running, string listed, bool mustUpdate, bool mayUpdate)
    {
        using var game = TestGame.Open();
        // The version is static and is put back in the finally block, even if an assertion fails.
        var version = Application.Version;
        Application.Version = running;
        try
        {
            var settings = new Settings();
            // An empty text must give no entries at all, since an empty entry has no second part
            // to read the type from.
            foreach (var entry in listed.Split(", ", StringSplitOptions.RemoveEmptyEntries))
                settings.AOSManagedVersions.Add(
                    new VersionState { Version = entry.Split(' ')[0], StateType = Enum.Parse<VersionStateType>(entry.Split(' ')[1]) });
            // The settings go through saving and loading, so the version list and its types must
            // survive storage as well.
            game.Await(ServerSettingsHandler.SaveSettings(settings));

            var loaded = game.Await(ServerSettingsHandler.LoadSettings()).Settings!;
            Assert.Equal((mustUpdate, mayUpdate),
                (ServerSettingsHandler.IsForceUpdate(loaded), ServerSettingsHandler.IsSoftUpdate(loaded)));
        }
        finally
        {
            Application.Version = version;
        }
    }

    [Fact]
    public void TheConfigurationNamesAllThatHasAColour()
    {
        var config = ConfigAsset.Instance;
        // A new enum value without a colour fails here. The values added by hand, such as End,
        // None and All, are the ones allowed to have none.
        Assert.Empty(Utility.GetEnumValues<GradeType>().Except([.. config.GradeGradient.Keys, GradeType.End]));
        Assert.Empty(Enum.GetValues<TroopType>().Except([.. config.TroopTypeColor.Keys, TroopType.None, TroopType.All]));
        Assert.Empty(Enum.GetValues<MutationGroupType>().Except(config.MutationTypeColor.Keys));
        Assert.Empty(Enum.GetValues<Generated.TacticalWeaponType>().Except(config.TacticalWeaponTypeColor.Keys));
        Assert.Equal((0f, 1f), (config.JumpUpHeightCurve.Evaluate(0f), config.JumpUpHeightCurve.Evaluate(config.JumpUpHeightCurve.Length)));
        Assert.NotEmpty(LocalConfigAsset.Instance.DummyInGameData!.Units);
    }

    private sealed class ScriptedAccounts(SignInStatus[] answers) : IAccounts
    {
        /// <summary>
        /// Runs through the answers across both methods. A call beyond the last answer throws, so a
        /// login that tries too often is noticed.
        /// </summary>
        private int _next;

        public CloudUser? CurrentUser { get; private set; }

        public void Authenticate(Action<SignInStatus> answer) => answer(answers[_next++]);

        public void AuthenticateManually(Action<SignInStatus> answer) => answer(answers[_next++]);

        public Task<string> RequestAccessCode() => Task.FromResult("code");

        public Task SignIn(string accessCode)
        {
            // The access code serves as the user's id. Until this call CurrentUser is null, as for
            // a player who isn't signed in.
            CurrentUser = new CloudUser(accessCode, "Somebody");
            return Task.CompletedTask;
        }
    }
}
