using UserData;

namespace View.Lobby;

/// <summary>The workshop: its steps hang side by side from a rail, each with the technologies that it teaches.</summary>
public partial class PopupWorkshop : LobbyMainPopupView
{
    private readonly Dictionary<int, CellWorkshop> _cellWorkshops = [];

    public override bool OnLobbyEvent => true;

    /// <summary>The one that was just learned, until its cell has lit up.</summary>
    public Technology? AnimTechnology { get; set; }

    private WorkshopDataController Workshop => GameSystem.UserData.Workshop;

    /// <summary>That of the step's first technology; null while the step is scrolled away.</summary>
    public CustomButton? GetCellButton(int step) => _cellWorkshops.GetValueOrDefault(step)?.FirstCellTech?.CustomButton;

    public void Refresh()
    {
        ShowProgress();
        _steps.RefreshItems();
    }

    public override void HandleLobbyEvent(LobbyEventType type, object[] args)
    {
        if (type != LobbyEventType.ShopWorkshopDataUpdated)
            return;
        AnimTechnology = args is [Technology learned, ..] ? learned : null;
        Refresh();
    }

    public override async Task Close()
    {
        var isFirst = !IsClosing;
        await base.Close();
        if (isFirst)
            GameSystem.UserData.Tutorial.CheckLobbyTutorial();
    }

    protected override Task OnBeforeShow()
    {
        ShowProgress();
        _cellWorkshops.Clear();
        _steps.Initialize(Table.Workshop.Items.Count, ShowStep);
        _moveButtons.Initialize();
        return base.OnBeforeShow();
    }

    /// <summary>Nobody should have to scroll past all that he has finished.</summary>
    protected override Task OnAfterShow()
    {
        var finished = Table.Workshop.Items.TakeWhile(row => Workshop.GetWorkshopData(row.Step) is { IsRewardReceived: true }).Count();
        if (finished > 1)
            _moveButtons.RefreshRectPos(finished - 1);
        return base.OnAfterShow();
    }

    private void ShowProgress()
    {
        _progressText.Text = $"{LocalizationManager.L("techacquisition")}:{Workshop.AllLearnTechCount}/{Workshop.AllTechCount}";
        _progress.Value = (float)Workshop.AllLearnTechCount / Workshop.AllTechCount;
    }

    private void ShowStep(int index, GameObject item)
    {
        var (row, cell) = (Table.Workshop.Items[index], item.Get<CellWorkshop>()!);
        if (cell.Arg is { WorkshopTable.Step: var before } && _cellWorkshops.GetValueOrDefault(before) == cell)
            _cellWorkshops.Remove(before);

        item.Name = $"CellWorkshop_{row.Step}";
        cell.Initialize(new CellWorkshop.Argument(row, Workshop.GetWorkshopData(row.Step), this));
        _cellWorkshops[row.Step] = cell;
    }
}
