/*
 * Lays two faces of a squad module's card over each other and shows the one that fits the row: the
 * weapon face if the row is linked to a weapon, else the common one. The archive and the battle
 * entry both call Initialize first, as it picks and clears the face, and then fill in texts, tags
 * and marks. On update the button's pointed state goes to the face, and a change of it is reported
 * through PointedChanged.
 */
namespace View;

/// <summary>The card of a squad module, to be chosen in battle or looked at in the archive.</summary>
[Template]
public class CellSquadModule : CellBase
{
    private CellSquadModuleView _commonView = null!;
    private CellSquadModuleWeaponView _weaponView = null!;

    /// <summary>The face in use: modules that bring a weapon have their own.</summary>
    public CellSquadModuleView View => TableData is { IsLinkedWeapon: true } ? _weaponView : _commonView;

    /// <summary>
    /// Null until Initialize; View then gives the common face.
    /// </summary>
    public Table.SquadModules? TableData { get; private set; }

    /// <summary>The pointer or the keyboard is at it.</summary>
    public bool IsPointed { get; private set; }

    public Action? PointedChanged { get; set; }

    public void Initialize(Table.SquadModules row, int level)
    {
        // Before the first use of View, which picks the face by this row.
        TableData = row;
        (row.IsLinkedWeapon ? _commonView : _weaponView).Hide().Forget();
        View.Show().Forget();
        View.Initialize(row, level);
    }

    public void InitializeForArchive(Table.SquadModules row, bool showAllLvStats, bool isLock)
    {
        Initialize(row, 0);
        if (showAllLvStats)
            View.SetTextsWithAllStats();
        else
            View.SetTexts();
        View.SetTargetTags(null);
        // Last, since it overwrites the title, level and stat lines just written.
        if (isLock)
            View.SetLock();
    }

    public void InitializeForInGame(ModeType mode, Table.SquadModules row, int level, IReadOnlyList<Unit> units, bool isGuide)
    {
        Initialize(row, level);
        View.SetTexts();
        View.SetTargetTags([.. units.Select(static unit => unit.DataId)]);
        View.SetUpgradable(LeadsToSuperior(mode, row, level, units));
        // After SetUpgradable, because a guide mark turns the upgrade mark off; the other way
        // round both could show in the same spot.
        View.SetGuide(isGuide);
    }

    protected override void Build()
        => Kit.Rising(
            Kit.Layers(Kit.Child<CellSquadModuleView>().As(out _commonView),
                Kit.Child<CellSquadModuleWeaponView>().As(out _weaponView).Hidden()),
            ring: "", // its own goes under the name's tag
            rise: 14f).As(out _selectButton).AsRoot(Object);

    protected override void OnUpdate()
    {
        var isPointed = _selectButton!.Object.Get<PressLook>()!.IsPointed;
        View.SetPointed(isPointed);
        if (isPointed == IsPointed)
            return;

        // Stored before the call, so that a listener reading IsPointed gets the new state.
        IsPointed = isPointed;
        PointedChanged?.Invoke();
    }

    /// <summary>
    /// Raises no PointedChanged. A card enabled again under the pointer reports it anew.
    /// </summary>
    protected override void OnDisable() => IsPointed = false;

    /// <summary>
    /// Tries it out: a SquadModuleInfo made only for this is equipped, raised by the level and
    /// handed over as an extra module, and the resulting list is searched for a superior one. Only
    /// the first unit's module system is asked; with no units, or none on the first, the answer is
    /// false.
    /// </summary>
    private static bool LeadsToSuperior(ModeType mode, Table.SquadModules row, int level, IReadOnlyList<Unit> units)
    {
        if (units is not [{ SquadModuleSystem: { } modules }, ..])
            return false;

        var trial = new SquadModuleInfo(row);
        trial.Equip();
        trial.AddLevel(level);
        var gettable = modules.GetGettableSquadModuleDataList(mode, units, [trial]);
        return Table.SquadModules.IsNextAlwaysGetSuperior(gettable, row.Id, level, units);
    }
}
