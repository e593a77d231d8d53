using static Quarnel.Kit;

namespace Scene.Scenes;

/// <summary>For developers, who start it with <c>--scene Intro</c>: F1 shows the steps of the start, F2 tries a guide.</summary>
public sealed partial class IntroScene
{
    private GameObject _logRoot = null!;
    private Label _textLogText = null!;

    public readonly record struct TestSquadModule(SquadModuleType Id, int Level);

    /// <summary>What the squad of <see cref="Test"/> holds.</summary>
    public List<TestSquadModule> CurrentSquadModules { get; } = [];

    /// <summary>What its guide leads to: at first what <c>--modules</c> names.</summary>
    public List<TestSquadModule> WantSquadModules { get; } =
        [.. TestSceneLoader.FirstSetup.Modules.Select(static id => new TestSquadModule(id, 0))];

    /// <summary>Logs which modules such a guide would offer next.</summary>
    public void Test()
    {
        var wanted = WantSquadModules.ToDictionary(static module => module.Id, static module => module.Level);
        var next = Table.SquadModules.GetGuidedSquadModules(wanted, CurrentSquadModules.ConvertAll(ToInfo));
        SetLog("next : " + (next.Count > 0 ? string.Join(',', next) : "null"));
    }

    protected override void OnUpdate()
    {
        if (!GameSystem.Scene.IsTrial)
            return;

        if (Input.WentDown(Key.F1))
            _logRoot.SetActive(!_logRoot.ActiveSelf);
        else if (Input.WentDown(Key.F2))
            Test();
    }

    private static SquadModuleInfo ToInfo(TestSquadModule module)
    {
        var info = new SquadModuleInfo(Table.SquadModules.ItemMap[module.Id]);
        info.Equip();
        info.SetLevel(module.Level);
        return info;
    }

    private void BuildLog() =>
        Well(Plain("", 20f).Wrapped().Width(900f).As(out _textLogText))
            .At(Pin.TopLeft, 32f, -32f).As(out _logRoot).Hidden().AddTo(UIRoot_1);

    private void SetLog(string logText)
    {
        _textLogText.Text += logText + "\n";
        Log.Info(logText);
    }
}

[Template("Intro")]
public sealed class TestIntroSceneLoader : TestSceneLoader
{
    protected override Task Load(TestSetup setup) => GameSystem.Scene.ChangeScene<IntroScene>();
}
