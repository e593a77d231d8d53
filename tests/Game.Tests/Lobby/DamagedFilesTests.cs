/*
 * Checks that a spoiled battle file leaves the player in the lobby with a message that names the
 * place, and that no ticket is lost over it. Damage builds a second assets folder, spoils one file
 * in it and points the static Assets.Root there, so it has to be called before the scene that is
 * to meet the file is opened. AssertTold then looks for the message among the labels, and Dispose
 * puts the old root back.
 */
using View.Lobby;

namespace Quarnel.Game.Tests;

/// <summary>A battle's file is cut in half, as after a full disk, or gone, or has a slip of whoever edited it.</summary>
public sealed class DamagedFilesTests : IDisposable
{
    private readonly TestGame _game = TestGame.Start();
    /// <summary>
    /// Noted before Damage redirects the root, which is static and would otherwise stay redirected
    /// for later tests.
    /// </summary>
    private readonly string _assets = Assets.Root;
    private readonly string _copy = Directory.CreateTempSubdirectory("quarnel-assets").FullName;

    private UserDataSystem Records => _game.System.UserData;

    [Theory]
    [InlineData("Stage/world1/region1_1")]
    [InlineData("Stage/world1/region1_1", "")]
    [InlineData("Stage/world1/region1_1", "\"Id\":5001", "\"Id\":99")] // there is no such enemy
    [InlineData("World/world1/region1")]
    [InlineData("RiftInfiltration/rift1")]
    public void TheLobbyOpensAndSaysWhereNobodyCanFight(string file, string? sound = null, string? broken = null)
    {
        Damage(file, sound, broken);
        _game.Await(TestSceneLoader.Enter("GrownLobby", new TestSetup()));
        var held = Records.InventorySystem.Currency.GetItemCount(Currency.RiftInfiltration);

        // The rift is entered by a call whose false answer is checked; world and stage files are
        // met by way of the slot on the map.
        if (file.StartsWith("Rift", StringComparison.Ordinal))
            Assert.False(_game.Await(_game.System.EnterInGame.RiftInfiltration.EnterInGame(1, isFade: false)));
        else
            Click(ObjectTree.Current.FindAll<EnterRegionButton>().Single(static it => it.Object.Name == "Region_1"), "button");
        if (file.StartsWith("Stage", StringComparison.Ordinal)) // a raid needs none
            Click(_game.System.Popup.Get<PopupRegionSelection>()!, "explorationButton");

        AssertTold(file[0] == 'R' ? LocalizationManager.L("rift_infiltration") : LocalizationManager.L("world1_region1"));
        Assert.Equal(held, Records.InventorySystem.Currency.GetItemCount(Currency.RiftInfiltration));
        Assert.False(_game.System.Popup.Has<TeamSelectPageView>());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoseFirstBattleCannotBeginOrGoOnComesToTheLobby(bool isBrokenOff)
    {
        if (isBrokenOff)
            Records.DefenseModeSetting.Begin(TestEntry.ForDefense(new TestSetup { Region = 1, Squad = ["RifleMan"] }).DefenseModeSettings!);
        // Without its tutorial record the game leads the player into the first battle, whose stage
        // file is spoiled next.
        Records.Tutorial.Delete();
        Damage("Stage/world1/region1_1");

        LobbyScene.Open().Forget();

        AssertTold(LocalizationManager.L("world1_region1"));
        Assert.True(_game.System.GetCurrentScene<LobbyScene>()!.LobbyView.IsShown);
        Assert.False(Records.DefenseModeSetting.IsUnpaid);
    }

    public void Dispose()
    {
        Assets.Root = _assets;
        // Removes the links themselves and not the folders that they lead to.
        Directory.Delete(_copy, recursive: true);
        _game.Dispose();
    }

    private static void Click(Component view, string name) => view.Object.GetNamed<CustomButton>(name).OnPointerClick(null);

    private void AssertTold(string place)
    {
        _game.Run(0.1f);
        // A damaged file is expected to log errors; they are taken and dropped here.
        _game.TakeErrors();
        Assert.Contains(LocalizationManager.L("region_damaged", place), ObjectTree.Current.FindAll<Label>().Select(static label => label.Text));
    }

    /// <param name="sound">Null: the file is cut in half; empty: it is gone.</param>
    private void Damage(string file, string? sound = null, string? broken = null)
    {
        // Sounds would remember this folder.
        foreach (var folder in Directory.GetDirectories(_assets).Select(Path.GetFileName).Except(["ModeDefense", "sounds", "music"]))
            Directory.CreateSymbolicLink(Path.Combine(_copy, folder!), Path.Combine(_assets, folder!));
        // Copied and not linked, because writing through a link would spoil the real file.
        foreach (var path in Assets.FilesIn("ModeDefense", ".json"))
        {
            var copy = Path.Combine(_copy, Path.GetRelativePath(_assets, path));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(path, copy);
        }

        var damaged = Path.Combine(_copy, "ModeDefense", file + ".json");
        var text = File.ReadAllText(damaged);
        // Without a sound part, 1000 characters become the first 500.
        File.WriteAllText(damaged, sound switch { null => text[..(text.Length / 2)], "" => "", _ => text.Replace(sound, broken) });
        Assets.Root = _copy;
    }
}
