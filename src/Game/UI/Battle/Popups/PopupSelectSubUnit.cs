/*
 * Shows one cell for each troop and hands the chosen one to a callback. Initialize sets the title,
 * fills the cells and opens the popup; Choose calls back and closes it.
 */
using static Quarnel.Kit;

namespace View;

/// <summary>Asks which troop a reward is for. Only an answer closes it.</summary>
[Template]
public class PopupSelectSubUnit : InGamePopup
{
    private readonly List<Cell_SubUnit> _cellSubUnits = [];

    private GameObject _cells = null!;
    private Label _title = null!;

    /// <summary>Shows it too.</summary>
    /// <param name="titleKey">asks for whom it is</param>
    public void Initialize(IReadOnlyList<Unit> units, Action<Unit> callback, string titleKey = "sub_unit_choice_title")
    {
        _title.Text = LocalizationManager.L(titleKey);
        // Cells are only added and then reused: after four units, a call with two leaves the last
        // two hidden.
        while (_cellSubUnits.Count < units.Count)
            _cellSubUnits.Add(Child<Cell_SubUnit>().AddTo(_cells).Object.Get<Cell_SubUnit>()!);
        foreach (var (index, cell) in _cellSubUnits.Index())
        {
            cell.Object.SetActive(index < units.Count);
            // The click is set anew each time, so a reused cell answers with its present unit and
            // callback.
            if (index < units.Count)
                cell.Initialize(units[index], _ => Choose(units[index], callback));
        }
        Show().Forget();
    }

    protected override void Build()
    {
        _isPopupClose = false;
        Rect.Stretch();
        Dim().AddTo(Object);
        Popup(out _title, 1160f, Row().Gather(LayoutAlign.Middle).As(out _cells)).AddTo(Object);
        _animator = OpenAndClose(Object);
    }

    private void Choose(Unit unit, Action<Unit> callback)
    {
        // A second click while it closes would give the reward twice.
        if (IsClosing)
            return;
        callback(unit);
        Close().Forget();
    }
}
