/*
 * Leads the player to press one control or drag one troop card. Make finds the control, the
 * constructor lays an invisible StandIn for it on the overlay, and Update keeps that over the
 * target. A click ends the guide through Click, a drag through the card's OnEndDragEvent; both set
 * IsDone. Dispose removes the StandIn and undoes what was set on the card.
 */
namespace View;

/// <summary>Click a control, or drag a troop's card. It stays where it is: a stand-in on the overlay passes the pointer on to it.</summary>
public sealed class ControlGuide : TutorialGuide
{
    private readonly GameObject _target;
    private readonly Vector2 _touchOffset;
    private readonly Vector2? _way;
    private readonly TroopInfoView? _card;
    private readonly StandIn _standIn;

    private ControlGuide(GameObject target, Component control, Table.Tutorial row, GameObject overlay)
    {
        (_target, _touchOffset, _card) = (target, row.TouchOffset.AsVector2(), control as TroopInfoView);
        _standIn = Kit.Empty().With(new Image { Color = Color.Clear }).With(new StandIn { Real = control.Object }).Named(nameof(StandIn))
            .Size(0f).On(Pin.Middle).AddTo(overlay).Object.Get<StandIn>()!;
        // A card whose row has no drag offset is clicked like a button. Only a card with an offset
        // gets a way, is marked as IsTutorial and ends the guide by its drag.
        if (_card == null || row.DragOffset == Vector3.Zero)
        {
            _standIn.Clicked = () => Click(control);
        }
        else
        {
            (_way, _standIn.Dragged, _card.IsTutorial) = (row.DragOffset.AsVector2(), _card, true);
            _card.InputBridge?.OnEndDragEvent += OnUsed;
        }
        Update();
    }

    public override Vector2 From => ScreenBox.Of(_standIn.Rect).Middle + _touchOffset;

    /// <summary>
    /// Without a way the sum is null, which tells PopupTutorial to show a press instead of a slide.
    /// </summary>
    public override Vector2? To => From + _way;

    public override bool IsPossible =>
        _target.IsActive && (_card == null || (_card.CanUseSkill() && _card.InputBridge is { Pause: false }));

    public override bool IsUnderWay => _card is { DragState: DragState.Drag };

    public bool LeadsBack => _target.Name == "Back";

    /// <returns>none when there is nothing to press</returns>
    public static ControlGuide? Make(GameObject target, Table.Tutorial row, GameObject overlay)
    {
        // Card and skill views are tried before buttons, so a target that has such a view is not
        // taken for a button somewhere inside it.
        var control = target.Get<TroopInfoView>() ?? target.Get<SkillUsingInfoView>() ?? FindButton(target);
        if (control != null && target.Transform is ElementRect)
            return new ControlGuide(target, control, row, overlay);
        Log.Error($"copyCustomButton is null: row {row.Id} of the tutorials names nothing to press");
        return null;
    }

    public void Press() => _standIn.Clicked?.Invoke();

    public override void Update()
    {
        if (_target.IsActive)
            ScreenBox.Of(_target.Rect).Place(_standIn.Rect);
    }

    public override void Dispose()
    {
        _card?.IsTutorial = false;
        _card?.InputBridge?.OnEndDragEvent -= OnUsed;
        _standIn.Object.SetActive(false);
        _standIn.Object.Destroy();
    }

    private static Component? FindButton(GameObject target) =>
        (Component?)target.GetInChildren<CustomButton>() ?? (Component?)target.GetInChildren<PlainButton>()
        ?? target.GetInParents<CustomButton>();

    private void Click(Component control)
    {
        if (IsDone || !IsPossible)
            return;
        // Set before the control's handler runs, so that a second click, even one raised from
        // within the handler, does nothing.
        IsDone = true;
        ((IPointerClick)control).OnPointerClick(null);
    }

    private void OnUsed(PointerEvent? pointer) => IsDone = true;
}
