/*
 * Shows one module as the root of a diagram beside a card with the details of the focused module.
 * Each show ends in Set, which clears the old drawing, picks the layout with GetTreeType, draws
 * and then focuses the root. Nodes report clicks to ClickNode, which either moves the focus or
 * shows the popup again with another root. _currentId is the root and the card holds the focus;
 * the two differ once another node has been clicked.
 */
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>Where a module stands in the chains of needs.</summary>
public enum SquadModuleTreeType
{
    Single,
    Start,
    Middle,
    Final,
}

/// <summary>Shows what a module needs and what it leads to. A click on a node shows its card, a second one makes it the middle.</summary>
[Template]
public partial class PopupSquadModuleTree : CommonPopupView<PopupSquadModuleTree.Argument>
{
    /// <summary>
    /// The nodes of the present drawing only; SetFocusCell walks it to mark them.
    /// </summary>
    private readonly List<SquadModuleNodeView> _currentItems = [];
    private ElementRect _treeRoot = null!;
    private GameObject _lineRoot = null!;
    private GameObject _noedRoot = null!;
    private GameObject _txtSingleTreeDesc = null!;
    private CellSquadModule _focusCellSquadModule = null!;
    private SquadModuleType _currentId;

    /// <param name="LockedIds">What the player can't get yet.</param>
    /// <param name="OnChangeId">Hears when another module becomes the middle.</param>
    public sealed record Argument(
        SquadModuleType Id, IReadOnlyList<SquadModuleType>? LockedIds, Action<SquadModuleType>? OnChangeId = null);

    /// <summary>
    /// Judges by direct relations in the table alone; what the player has locked plays no part.
    /// </summary>
    public static SquadModuleTreeType GetTreeType(SquadModuleType module)
        => (GetDependants(module).Count > 0, GetNeeds(module).Count > 0) switch
        {
            (true, false) => SquadModuleTreeType.Start,
            (true, true) => SquadModuleTreeType.Middle,
            (false, true) => SquadModuleTreeType.Final,
            _ => SquadModuleTreeType.Single,
        };

    public void Set(SquadModuleType root)
    {
        _currentId = root;
        Utility.DestroyAllChildren(_lineRoot, immediate: true);
        Utility.DestroyAllChildren(_noedRoot, immediate: true);
        // The views were just destroyed, and SetFocusCell would still reach for them if they
        // stayed listed.
        _currentItems.Clear();
        var type = GetTreeType(root);
        _txtSingleTreeDesc.SetActive(type == SquadModuleTreeType.Single);
        Draw(root, type);
        // Has to follow Draw, since it marks the nodes that Draw has spawned.
        SetFocusCell(root);
    }

    public SquadModuleNodeView SpawnNode(SquadModuleType module, int? needLevel)
    {
        // Without a list of locked ids, nothing counts as locked.
        var (isFound, isLocked) = (IsFound(module), CachedData.LockedIds?.Contains(module) == true);
        var node = Child<SquadModuleNodeView>().Named($"{module}").On(Pin.Middle).AddTo(_noedRoot).Object.Get<SquadModuleNodeView>()!;
        // Only a module that is found and not locked gets a click handler, so ClickNode never
        // hears of the others from a node.
        node.Show(new(module, needLevel, isLocked, !isFound, isFound && !isLocked ? ClickNode : null)).Forget();
        _currentItems.Add(node);
        return node;
    }

    public void SetFocusCell(SquadModuleType module)
    {
        _focusCellSquadModule.InitializeForArchive(Table.SquadModules.ItemMap[module], showAllLvStats: true, isLock: !IsFound(module));
        // A module needed by two branches stands in the tree twice, and both nodes are marked. The
        // shortcut tag stays off the root, which has nowhere to lead.
        foreach (var node in _currentItems)
        {
            node.SetFocus(node.Id == module);
            node.SetShortCut(node.Id == module && module != _currentId);
        }
    }

    public void ClickNode(SquadModuleType module)
    {
        // With root A, the first click on B only focuses B, and the next one goes on to make it
        // the root. A click on A never gets past this point; it just brings the focus back.
        if (module == _currentId || module != _focusCellSquadModule.TableData?.Id)
        {
            SetFocusCell(module);
            return;
        }

        CachedData.OnChangeId?.Invoke(module);
        // The copy keeps the locked ids and the listener, so they last through any number of
        // moves.
        Show(CachedData with { Id = module }).Forget();
    }

    protected override void Build()
    {
        Rect.Stretch();
        var area = Layers(
            Empty().As(out _lineRoot),
            Empty().As(out _noedRoot),
            Heading("archive_path_single").Color(Ink.Second).As(out _txtSingleTreeDesc).On(Pin.Middle, 0f, -10f));
        Layers(
            Hall("img_archive"),
            Dim(0.5f),
            Picture("kit_cover_26").Box(28f, 112f, 1412f, 932f),
            area.As(out _treeRoot).Box(28f, 172f, 1412f, 852f),
            Child<CellSquadModule>().As(out _focusCellSquadModule).Untouchable().At(Pin.Right, -34f, -38f),
            TopMenuView.Make("archive_look_path", Quarnel.Currency.Crystal))
            .Cover().With(new PopIn { From = 1f }).Named("Room").AddTo(Object);
    }

    protected override async Task OnBeforeShow(Argument arg)
    {
        await base.OnBeforeShow(arg);
        Set(arg.Id);
    }

    /// <summary>
    /// Direct needs only, and without the level at which each is needed.
    /// </summary>
    private static List<SquadModuleType> GetNeeds(SquadModuleType module)
        => [.. Table.SquadModules.ItemMap[module].NeedSquadModuleDataList.Select(static need => need.Type)];

    /// <summary>
    /// The table stores needs but not their reverse, so this searches all rows for those that name
    /// the module.
    /// </summary>
    private static List<SquadModuleType> GetDependants(SquadModuleType module)
        => [.. Table.SquadModules.Items.Where(row => row.NeedSquadModuleDataList.Any(need => need.Type == module))
            .Select(static row => row.Id)];

    private bool IsFound(SquadModuleType module) => GameSystem.UserData.Archive.SquadModule.IsFound(module);
}
