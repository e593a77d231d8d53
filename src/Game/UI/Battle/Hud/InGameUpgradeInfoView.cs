using static Quarnel.Kit;

namespace View;

/// <summary>The kill points towards the next squad module, the module levels gained so far, and a mark for each mutation.</summary>
[Template]
[Element]
public class InGameUpgradeInfoView : GameSystemComponent
{
    private const float MarkSize = 38f;
    private const float MarkGap = 6f;
    private const float MarksWidth = 314f;

    private Gauge _killPointAmountSlider = null!;
    private Label _killPointAmountText = null!;
    private GameObjectContainer _mutationIconContainer = null!;

    private InGameModeStage? Mode => GameSystem.GetInGameMode<InGameModeStage>();

    public static int CountMutations(InGameModeBase mode)
    {
        var count = 0;
        for (var i = 0; i < mode.SubUnits.Count; i++) // asked in every frame
            count += mode.SubUnits[i].ActorSystems.MutationSystem.CurrentMutations.Count;
        return count;
    }

    public void Initialize()
    {
        _killPointAmountSlider.Set(0f);
        SetKillPoint(0);
        SetMutationCount(0);
    }

    public void Refresh()
    {
        if (Mode == null)
            Log.Warning("mode is null");
        RefreshSquadModuleCount();
        RefreshMutationCount();
    }

    public void RefreshKillPoint()
    {
        if (Mode is { } mode)
            SetKillPointAmount(mode.Currency.KillPointAmount.Value / mode.MaxKillPoint);
    }

    /// <summary>And the gauge: each module raises the price of the next.</summary>
    public void RefreshSquadModuleCount()
    {
        if (Mode is { } mode)
            SetKillPoint(mode.MySquadModuleSystem?.EquippedSquadModuleInfos.Values.Sum(static module => module.Level + 1) ?? 0);
        RefreshKillPoint();
    }

    public void RefreshMutationCount()
    {
        if (Mode is { } mode)
            SetMutationCount(CountMutations(mode));
    }

    /// <param name="amount">0 to 1. The bar moves there, also while the game stands still.</param>
    public void SetKillPointAmount(float amount) => _killPointAmountSlider.Value = amount;

    public void SetKillPoint(int moduleCount) => _killPointAmountText.Text = $"{moduleCount}";

    /// <summary>More marks than the bar is long for overlap, like a hand of cards.</summary>
    public void SetMutationCount(int mutationCount)
    {
        _mutationIconContainer.SetCount(mutationCount);
        var freeRoom = MarksWidth - (mutationCount * MarkSize);
        _mutationIconContainer.Object.Get<LayoutGroup>()!.Spacing = Math.Min(MarkGap, freeRoom / Math.Max(1, mutationCount - 1));
    }

    protected override void Build()
    {
        var level = Diamond("green", "0", 56f).Named("ModuleLevel").On(Pin.Left, 2f).Hint("squadmod");
        _killPointAmountText = level.Object.GetInChildren<Label>(includeInactive: true)!;
        Column(
            Strip(Gauge("green", steps: 6).As(out _killPointAmountSlider).Grow()).Padding(34f, 6f, 12f, 6f).Height(38f).Hint("killpoint")
                .Pinned(level),
            Row(MutationMark(MarkSize)).Padding(34f, 0f, 0f, 0f).As(out _mutationIconContainer)).Gap(14f).Padding(24f, 0f, 0f, 0f)
            .Width(372f).AsRoot(Object);
    }
}
