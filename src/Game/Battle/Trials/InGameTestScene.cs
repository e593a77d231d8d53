/*
 * Hosts the test battle and turns three keys into actions on it. On entering, it spawns the map,
 * lets the base enter and then starts the mode with the scene's data. After that OnUpdate polls
 * the keys and acts on at most one of them per frame, F1 before F2 before F3.
 */
using UserData;

namespace Scene;

/// <summary>For trying troops out. F1 sends an enemy, F2 shows an effect, F3 writes all descriptions into the data folder.</summary>
[Template]
public class InGameTestScene : InGameScene<InGameTestScene.Data>
{
    private AddressableHolder? _effect;

    public sealed class Data : IInGameSceneData
    {
        public required EnterInGameDefenseData EnterInGameData { get; init; }
    }

    public Map Map { get; private set; } = null!;

    public new InGameDefenseView View => (InGameDefenseView)base.View;

    public new InGameModeTest Mode => (InGameModeTest)base.Mode;

    /// <summary>Which squad modules have a text.</summary>
    public static void PrintSquadModuleExist() => Write("SquadModuleExist.txt", string.Join('\n', Enum.GetValues<SquadModuleType>()
        .Select(static type => $"{type} \t{(Table.StringSquadModule.ItemMap.ContainsKey(type) ? "PASS" : "FAIL")}")));

    public static void PrintDescriptions(LocalizationType language)
    {
        Write("SquadModuleDesc.txt", Table.StringSquadModule.DescPresenter.TestGetAllText(1, language).ToString());
        Write("MutationDesc.txt", Table.StringMutation.DescPresenter.TestGetAllText(0, showUpgrade: true, language).ToString());
    }

    public void TestEffect()
    {
        // SmoothKill leaves the field set, so the next line can still tell whether an effect was
        // held: the first call spawns one, the second ends it and stores null, the third spawns
        // again.
        _effect?.SmoothKill();
        _effect = _effect == null ? GameSystem.EffectService.SpawnWithHolder("effect_buff_special", Vector3.Zero) : null;
    }

    protected override void Build() => BuildBattle<InGameModeTest, InGameDefenseView>();

    protected override async Task OnEnterScene()
    {
        // Must come before the mode's Initialize, which copies this Map into its own.
        Map = Mode.SpawnMap(Table.Config.GetStringData("DefaultMap"));
        await base.OnEnterScene();
        await Mode.Initialize(SceneData!.EnterInGameData);
    }

    protected override void OnUpdate()
    {
        if (Input.WentDown(Key.F1))
        {
            // The right edge is fixed and only the depth is drawn, between -3 and 3, so enemies
            // sent one after another spread out.
            var place = new Vector3(Map.FightAreaRight, 0f, Dice.Range(-3f, 3f));
            Mode.SpawnActor(Mode.GetSpawnInfo(ActorDataId.Drifter, 0, InGameModeBase.EnemyTeam), place);
        }
        else if (Input.WentDown(Key.F2))
        {
            TestEffect();
        }
        else if (Input.WentDown(Key.F3))
        {
            PrintSquadModuleExist();
            PrintDescriptions(GameSettingsDataController.GetOrDefaultLanguage());
        }
    }

    /// <summary>
    /// Replaces a file of the same name, so only the latest texts remain. The data folder must
    /// exist, or the write throws.
    /// </summary>
    private static void Write(string file, string text) => File.WriteAllText(Path.Combine(Application.DataFolder, file), text);
}
