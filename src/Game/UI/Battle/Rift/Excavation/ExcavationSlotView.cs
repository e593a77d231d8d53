/*
 * Turns one reel and brings it to rest on a given item. Initialize must come first: it settles
 * what each lottery shows and fills the reel with symbols. PlaySlot then loops the Change clip,
 * whose event moves the symbols on by one, while OnUpdate counts down and brakes. Once the time is
 * up the chosen item is queued as the next symbol, and its arrival switches to Fix, whose last
 * event sets IsStopped and calls back.
 */
using Quarnel.Engine.Animation;

namespace View;

/// <summary>One reel. What passes while it turns is chance; where it stops was decided before.</summary>
public partial class ExcavationSlotView : Component, IClipEventReceiver
{
    private const float SlotPlayTimeMin = 5f;
    private const float SlotPlayTimeMax = 10f;

    /// <summary>In its last seconds it runs out, so that each symbol can be read and hoped for.</summary>
    private const float BrakingSeconds = 1.8f;
    private const float SlowestSpeed = 0.17f;

    /// <summary>A lottery is never shown as itself, but as one thing that it could bring.</summary>
    private readonly Dictionary<int, Table.Items> _substitutes = [];
    private Table.Items _seletedItemTable = null!;
    private Table.Items? _itemTableData;
    private Action? _callback;
    private float _secondsLeft;

    public enum SlotState { Idle, Change, Fix }

    public SlotState State { get; private set; }

    /// <summary>It has come to rest on its symbol.</summary>
    public bool IsStopped { get; private set; }

    public Table.Items? Symbol => _itemTableData;

    public void Initialize(Table.Items? won)
    {
        Substitute(Gacha.RcrBaseWeapon, won is { Type: ItemType.RcrBaseWeapon });
        Substitute(Gacha.RcrTacticalWeapon, won is { Type: ItemType.RcrTacticalWeapon });
        Substitute(Gacha.Sample, won?.ContainsTag(ItemTag.Sample) == true);
        IsStopped = false;
        SetSlotState(SlotState.Idle);
        SetLight(null);
        // Four passes, one for each place: the first still shows what an earlier spin left in
        // _coming, and the fourth pushes it out.
        foreach (var _ in _symbols)
            HandleEventChangeItem();

        void Substitute(Gacha lottery, bool isWon)
        {
            var row = Table.ItemGacha.ItemMapByType[lottery];
            // A reel whose id is the lottery of the prize thus stops on the prize itself.
            _substitutes[row.Id] = isWon ? won! : row.GetItemTable();
        }
    }

    public void PlaySlot(int itemId, Action callback)
    {
        (_seletedItemTable, _callback) = (GetItemData(itemId), callback);
        _secondsLeft = Dice.Range(SlotPlayTimeMin, SlotPlayTimeMax);
        SetSlotState(SlotState.Change);
    }

    public void SetSlotState(SlotState state)
    {
        State = state;
        // Braking leaves the speed near 0.17, at which the stop would take over 4 s instead of
        // 0.75.
        _animator.Speed = 1f;
        _animator.Play(state.ToString());
    }

    public Table.Items GetItemData(int itemId) => _substitutes.GetValueOrDefault(itemId) ?? Table.Items.ItemMap[itemId];

    public Table.Items GetRandomItem(Table.Items? avoid) =>
        Table.RiftInfiltration.RiftItemList.Select(row => GetItemData(row.Id)).Where(row => row != avoid).Mix()[0];

    public void HandleEventChangeItem()
    {
        _itemTableData = State == SlotState.Fix ? _seletedItemTable : _coming ?? GetRandomItem(_itemTableData);
        // Its own symbol is seen to approach, unless that is what has just come.
        var isLast = State == SlotState.Change && _secondsLeft <= 0f && _itemTableData != _seletedItemTable;
        Advance(_itemTableData, isLast ? _seletedItemTable : GetRandomItem(_itemTableData));
    }

    public void HandleEventFinish()
    {
        // Set before the callback, which counts the reels at rest.
        IsStopped = true;
        _callback?.Invoke();
    }

    void IClipEventReceiver.OnClipEvent(ClipEvent happened)
    {
        switch (happened.Function)
        {
            case nameof(HandleEventChangeItem):
                // The reel stops only between symbols, when the chosen one is next, so it need not
                // jump; the spin therefore runs a little beyond _secondsLeft.
                if (State == SlotState.Change && _secondsLeft <= 0f && _coming == _seletedItemTable)
                    SetSlotState(SlotState.Fix);
                HandleEventChangeItem();
                BattleSound.Play("slotmachine_tick");
                break;
            case nameof(ShowLatch):
                ShowLatch();
                break;
            case nameof(HandleEventFinish):
                HandleEventFinish();
                break;
        }
    }

    protected override void OnUpdate()
    {
        if (State != SlotState.Change)
            return;

        _secondsLeft -= Time.Delta;
        var share = Math.Clamp(_secondsLeft / BrakingSeconds, 0f, 1f);
        // With 0.9 s left share is 0.5, and the speed 0.17 + 0.83 * 0.25, about 0.38. At the
        // slowest a symbol takes 0.07 / 0.17, about 0.41 s.
        _animator.Speed = float.Lerp(SlowestSpeed, 1f, share * share);
    }
}
