/*
 * Lets the player drag portraits between the squad's cards. A press catches a portrait,
 * OnLateUpdate moves it with the pointer, entering another occupied card dispatches a swap, and
 * letting go puts the portrait back and dispatches the move event. All of this turns on _held, the
 * index of the lifted card, which is null while nothing is dragged. Opening allows dragging, and
 * closing forbids it and drops what is held.
 */
using static Quarnel.Kit;

namespace View;

/// <summary>Before a stage in the rift two troops change their posts when the portrait of one is dragged onto the other.</summary>
[Template]
public class RiftDeplyingForWaveView : DeplyingForWaveView
{
    private IReadOnlyList<RiftTroopInfoView> _troopInfoViews = [];
    private GameObject _troopInfoViewRoot = null!;
    private int? _held;
    private bool _canDrag;

    public void OnPointerDown(int index)
    {
        // Puts back a portrait that is still lifted, since catching another overwrites _held and
        // would leave the first one off its card.
        FreeTroopInfoView();
        CatchTroopInfoView(index);
    }

    public void OnPointerEnter(int index) => ChangeTroopInfoView(index);

    public void FreeTroopInfoView()
    {
        if (_held is not { } held)
            return;

        // Cleared before the event goes out, so a call that comes back from a listener finds
        // nothing held and sends no second event.
        _held = null;
        _troopInfoViews[held].ResetTroopRootGo();
        GameSystem.InGameEvent.DispatchEvent(InGameEventType.MyTroopStageMove);
    }

    protected override void Build()
    {
        base.Build();
        var cards = RiftTroopInfoViewContainer.Make(isShowGauge: false).At(Pin.BottomLeft, 32f, 26f).AddTo(Object);
        _troopInfoViews = cards.Object.Get<RiftTroopInfoViewContainer>()!.Cards;
        foreach (var (index, card) in _troopInfoViews.Index())
            new Piece(card.Object).With(new Image { Color = Color.Clear }).With(new Grip(this, index));
        // Added after the cards, so a lifted portrait lies over them. It takes no touches, or the
        // portrait under the pointer would keep the cards from noticing it enter.
        Empty().Cover().Untouchable().As(out _troopInfoViewRoot).AddTo(Object);
    }

    protected override void OnOpen(object[] args)
    {
        _canDrag = true;
        FreeTroopInfoView();
        base.OnOpen(args);
    }

    protected override void OnClose()
    {
        // Forbidden before the drop, so that nothing the drop's event sets off can lift a portrait
        // again.
        _canDrag = false;
        FreeTroopInfoView();
        base.OnClose();
    }

    protected override void OnLateUpdate()
    {
        if (_held is not { } held)
            return;

        var pointer = InterfaceSystem.Current.Pointer;
        // The release is read from the pointer itself, so a drag ends wherever the pointer is let
        // go, on a card or not.
        if (pointer.IsDown)
            _troopInfoViews[held].TroopRootGo.Transform.Position = Canvas.PositionAt(pointer.Position);
        else
            FreeTroopInfoView();
    }

    private void CatchTroopInfoView(int index)
    {
        if (!_canDrag || _troopInfoViews[index].ArgumentData.Unit == null)
            return;

        _held = index;
        _troopInfoViews[index].TroopRootGo.SetParent(_troopInfoViewRoot);
    }

    /// <summary>The cards show the swap when they hear of it.</summary>
    private void ChangeTroopInfoView(int index)
    {
        if (_held is not { } held || held == index || _troopInfoViews[index].ArgumentData.Unit is not { } entered)
            return;

        // The portrait goes home before the event makes the cards change. Dragging A from card 0
        // onto B at card 2 dispatches B first and A second, then catches card 2, where the pointer
        // now is. The drop event is left out, because the drag goes on.
        _troopInfoViews[held].ResetTroopRootGo();
        GameSystem.InGameEvent.DispatchEvent(InGameEventType.MyTroopStageChange, entered, _troopInfoViews[held].ArgumentData.Unit!);
        CatchTroopInfoView(index);
    }

    private sealed class Grip(RiftDeplyingForWaveView panel, int index) : Component, IPointerDown, IPointerEnter
    {
        void IPointerDown.OnPointerDown(PointerEvent? pointer) => panel.OnPointerDown(index);

        void IPointerEnter.OnPointerEnter(PointerEvent? pointer) => panel.OnPointerEnter(index);
    }
}
