/*
 * Lists the squad modules in a scrolling grid and reports the chosen one through the callback in
 * Arg. GatherItems builds the ordered ids and the registered count from the tables and the
 * player's archive, and ShowItem draws one entry of that list by index. A new sort or filter goes
 * through InitScrollItems, which starts the list over and reports its first module, while
 * RefreshItems only gathers and redraws. A click changes no highlight here: the owner answers it
 * by calling SetFocus.
 */
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>The archive's list, sorted and filtered. What waits to be registered always comes first.</summary>
[Template]
public class SquadModuleContainerView : View<SquadModuleContainerView.Arg>
{
    private const int Columns = 3;

    private InfiniteScrollLimit _infiniteScrollLimit = null!;
    private Label _txtSort = null!;
    private Label _txtFilter = null!;
    private Label _txtCount = null!;
    private Gauge _registered = null!;
    private GameObject _emptyHint = null!;
    private Sort _currentSort;
    private Filter _currentFilter;
    /// <summary>
    /// Scroll indices point into this list, so it must be gathered before the scroll view draws.
    /// </summary>
    private List<SquadModuleType> _currentItems = [];
    private SquadModuleType? _focusId;

    public enum Sort
    {
        Grade,
        GradeDesc,
    }

    public enum Filter
    {
        All,
        Rifleman,
        HeavyShielder,
        DronePilot,
        FangTracker,
        Etc,
    }

    /// <param name="OnClick">Also hears of the first module of each new list, or null of an empty one.</param>
    /// <param name="LockedIds">Never listed.</param>
    public readonly record struct Arg(Action<SquadModuleType?> OnClick, IReadOnlyList<SquadModuleType> LockedIds);

    /// <summary>
    /// GatherItems replaces the list instead of changing it, so a reference taken earlier keeps the
    /// old order.
    /// </summary>
    public IReadOnlyList<SquadModuleType> CurrentItems => _currentItems;

    public void SetFocus(SquadModuleType? id)
    {
        if (id == _focusId)
            return;
        _focusId = id;
        _infiniteScrollLimit.RefreshItems();
    }

    /// <summary>Keeps the place to which the list is scrolled.</summary>
    public void RefreshItems()
    {
        // Registering a module changes the order but not the number of entries, as neither filter
        // nor locked ids depend on it. That is why the scroll view needs no new count here.
        GatherItems();
        _infiniteScrollLimit.RefreshItems();
    }

    public void OnClickSort()
    {
        _currentSort = _currentSort == Sort.Grade ? Sort.GradeDesc : Sort.Grade;
        InitScrollItems();
    }

    public void OnClickFilter()
    {
        var reach = new ModuleReach(GameSystem.UserData);
        // All has no target and therefore stays in the list, so it is never empty. Other filters
        // are offered only if ModuleReach has their target.
        var available = Enum.GetValues<Filter>().Where(filter => TargetOf(filter) is not { } target || reach.HasTarget(target)).ToList();
        // Steps on and wraps around: with All, Rifleman and Etc available, Etc at index 2 gives 3
        // % 3 = 0, which is All. A current filter that is no longer available has index -1 and
        // also leads to All.
        _currentFilter = available[(available.IndexOf(_currentFilter) + 1) % available.Count];
        InitScrollItems();
    }

    protected override void Build()
    {
        var entry = ListRow(Child<SquadModuleIconView>().Untouchable()).Size(332f, 112f).As(out CustomButton? module);
        Plate(
            Row(
                Icon("ui_archive", 44f),
                Column(Number().As(out _txtCount), Gauge("amber").As(out _registered).Height(16f)).Gap(2f).Width(240f),
                Filler(),
                SteelButton(Icon("ui_filter", 28f), Heading().As(out _txtFilter)).AtLeast(280f).Named("btnFilter").OnClick(OnClickFilter),
                SteelButton(Icon("ui_sort", 28f), Heading().As(out _txtSort)).AtLeast(240f).Named("btnSort").OnClick(OnClickSort)),
            ScrollList(entry, out _infiniteScrollLimit, Columns).Grow(),
            Heading("archive_empty").Color(Ink.Second).As(out _emptyHint).On(Pin.Middle))
            .Gap(20f).Light(Ink.Caution).Size(1094f, 932f).AsRoot(Object);
    }

    protected override async Task OnBeforeShow(Arg arg)
    {
        // Comes before the list is built, because InitScrollItems and GatherItems read CachedData.
        await base.OnBeforeShow(arg);
        (_currentSort, _currentFilter) = (Sort.Grade, Filter.All);
        InitScrollItems();
    }

    /// <summary>
    /// Null means no restriction. Etc is different: it asks for the modules whose target type is
    /// None.
    /// </summary>
    private static SquadModuleTargetType? TargetOf(Filter filter) => filter switch
    {
        Filter.Rifleman => SquadModuleTargetType.Rifleman,
        Filter.HeavyShielder => SquadModuleTargetType.HeavyShielder,
        Filter.DronePilot => SquadModuleTargetType.DronePilot,
        Filter.FangTracker => SquadModuleTargetType.FangTracker,
        Filter.Etc => SquadModuleTargetType.None,
        _ => null,
    };

    private void InitScrollItems()
    {
        _txtSort.Text = LocalizationManager.L(_currentSort == Sort.Grade ? "sort_grade" : "sort_grade_desc");
        _txtFilter.Text = LocalizationManager.L("filter_" + _currentFilter.Key());
        GatherItems();
        _emptyHint.SetActive(_currentItems.Count == 0);
        _infiniteScrollLimit.Initialize(_currentItems.Count, ShowItem);
        // Stays last, since the owner may answer with SetFocus, which redraws the list and needs
        // the new items and count in place.
        CachedData.OnClick(_currentItems.Count == 0 ? null : _currentItems[0]);
    }

    private void GatherItems()
    {
        var (archive, target) = (GameSystem.UserData.Archive.SquadModule, TargetOf(_currentFilter));
        // True sorts above false when descending, so modules that can be registered lead under
        // either sort. Grade decides within both groups, negated to turn the order round: grades 1
        // and 3 become -1 and -3, and 3 comes first. Equal grades keep the order of the table.
        _currentItems =
        [
            .. Table.SquadModules.Items
                .Where(row => row.IsActive && !CachedData.LockedIds.Contains(row.Id) && (target == null || row.TargetType == target))
                .OrderByDescending(row => archive.CanRegister(row.Id))
                .ThenBy(row => _currentSort == Sort.Grade ? (int)row.Grade : -(int)row.Grade)
                .Select(static row => row.Id),
        ];
        // Counts within the current filter only: 3 registered out of 12 listed shows 3/12.
        var registered = _currentItems.Count(archive.IsRegistered);
        _txtCount.Text = $"{registered}/{_currentItems.Count}";
        _registered.Value = (float)registered / _currentItems.Count;
    }

    private void ShowItem(int index, GameObject item)
    {
        var (id, icon) = (_currentItems[index], item.GetInChildren<SquadModuleIconView>(includeInactive: true)!);
        icon.Show(new SquadModuleIconView.LobbyArchiveArg(id, clicked => CachedData.OnClick(clicked))).Forget();
        icon.SetFocus(id == _focusId);
        // GetOrAdd allows the same item to be filled repeatedly. The alpha is set for both cases,
        // so an item that showed a dimmed module recovers when it gets a found one.
        icon.Object.GetOrAdd<ElementGroup>().Alpha = GameSystem.UserData.Archive.SquadModule.IsFound(id) ? 1f : 0.45f;
        item.Get<CustomButton>()!.SetClickEvent(() => CachedData.OnClick(id));
    }
}
