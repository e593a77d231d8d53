/*
 * Runs one excavation as a chain of states, from the opening to the prize. OnExcavation stores the
 * result and enters Progress; three seconds later StartReels sets the reels going, and each
 * reports to OnReelStopped. When all are at rest, the stored item picks Fail, Double or Trinity,
 * and a win moves on to its reward state a second later. From there the clip events take over
 * through OnClipEvent, and a jackpot waits for a touch. Failure, double and jackpot alike end in
 * HandleEventFinish, which calls the owner back once.
 */
using Quarnel.Engine.Animation;
using static Quarnel.Kit;

namespace View;

/// <summary>Plays out an excavation whose end is known: the reels, the lights, the prize.</summary>
public partial class ExcavationSlotMachineView : GameSystemComponent, IClipEventReceiver
{
    private const float OpenSeconds = 3f;
    private const float ExcavationBotInfoDelayTimeS = 1f;
    private const float BurstSeconds = 0.8f;
    private const float HomeSeconds = 1f;

    private int[] _itemIdSelectedArray = [];
    private ItemData? _inventoryItem;
    private Action? _callback;
    private bool _canTouch;

    /// <summary>
    /// Progress leads to Fail, Double or Trinity; Double to RewardDouble; Trinity to RewardTrinity
    /// and then TrinityIdle. The names of the two reward states are clip names too.
    /// </summary>
    public enum State { Progress, Fail, Double, Trinity, RewardDouble, RewardTrinity, TrinityIdle }

    public State CurrentState { get; private set; }

    public Label JackpotBonusPerText => _jackpotBonusPerText;

    public IReadOnlyList<ExcavationSlotView> Reels => _slotViewArray;

    /// <summary>The point of the world that prizes fly to.</summary>
    public Transform Suction { get; set; } = null!;

    /// <summary>They fly below this, for they outlast the machine.</summary>
    public GameObject Flights { get; set; } = null!;

    /// <summary>That is given at once, in the battle: nothing of it goes into the mining machine.</summary>
    private bool IsSquadModule => _inventoryItem!.Id == Table.Items.GetItem(InGameItem.SquadMod)!.Id;

    /// <summary>
    /// A tactical weapon gives "panel_light_excavation_tw", shared by its whole type; an item
    /// outside the grouped kinds uses its own NameKey.
    /// </summary>
    public static string GetLightSpriteName(Table.Items row) => $"panel_light_excavation_{GetSymbolName(row)}";

    public static string GetStoneSpriteName(Table.Items row) => $"icon_item_riftstone_{GetSymbolName(row)}_big";

    public void OnExcavation(int[] reelIds, ItemData? item, Action callback)
    {
        (_itemIdSelectedArray, _inventoryItem, _callback, _canTouch) = (reelIds, item, callback, false);
        SetState(State.Progress);
    }

    public void SetState(State state)
    {
        CurrentState = state;
        ShowState();
        switch (state)
        {
            case State.Progress:
                // A failed spin has no item, so the reels get null and treat no lottery as won.
                Array.ForEach(_slotViewArray, reel => reel.Initialize(_inventoryItem?.ItemTable));
                _baseAnim.Play(OpenClip);
                BattleSound.Play("slotmachine_open");
                After(OpenSeconds, StartReels);
                break;
            case State.Fail:
                BattleSound.Play("slotmachine_reward_fail");
                After(ExcavationBotInfoDelayTimeS, HandleEventFinish);
                break;
            case State.Double or State.Trinity:
                ShowPrize(_inventoryItem!);
                BattleSound.Play("slotmachine_reward_success");
                After(ExcavationBotInfoDelayTimeS, () => SetState(state == State.Double ? State.RewardDouble : State.RewardTrinity));
                break;
            case State.RewardDouble or State.RewardTrinity:
                _baseAnim.Play(state.ToString());
                break;
        }
    }

    /// <summary>
    /// The id decides where the reel stops, so the array needs an entry for each reel.
    /// </summary>
    public void HandleEventRolling(int index) => _slotViewArray[index].PlaySlot(_itemIdSelectedArray[index], OnReelStopped);

    public void HandleRewardView()
    {
        if (!IsSquadModule)
            SpawnRewardView(Dice.Range(3, 5), null);
    }

    public void HandleEventTrinityCanTouch()
    {
        _canTouch = true;
        SetState(State.TrinityIdle);
    }

    public void HandleEventTrinityTouch()
    {
        if (!_canTouch)
            return;

        // Cleared at once, so that further touches while the prizes fly do not send out more.
        _canTouch = false;
        if (IsSquadModule)
            HandleEventFinish();
        else
            SpawnRewardView(Dice.Range(12, 16), HandleEventFinish);
    }

    public void HandleEventFinish()
    {
        // Taken out before it is called: a second finish then does nothing, and a callback that
        // starts a new excavation does not lose the one it sets.
        var callback = _callback;
        _callback = null;
        callback?.Invoke();
    }

    /// <param name="callback">When the first has arrived.</param>
    public void SpawnRewardView(int count, Action? callback)
    {
        BattleSound.Play("slotmachine_reward_drop");
        Flash();
        var (from, to) = (_rewardEffectGo.Rect.Position, Canvas.PositionOf(Suction.Position));
        for (var i = 0; i < count; i++)
        {
            var icon = Icon(_inventoryItem!.ItemTable.IconNameBig, 72f).On(Pin.Middle).AddTo(Flights).Object;
            var (sin, cos) = MathF.SinCos(Dice.Range(0f, MathF.Tau));
            // Only the first icon carries the callback, so with 12 icons the spin still ends once,
            // 0.8 + 1 = 1.8 s after they set out.
            var arrived = i == 0 ? callback : null;
            icon.Transform.Position = from;
            Tween.TurnZ(icon.Transform, Dice.Range(-45f, 45f), BurstSeconds).With(Ease.OutQuad);
            Tween.InTurn(
                Tween.Move(icon.Transform, from + (new Vector3(cos, sin, 0f) * Dice.Range(0.5f, 2.5f)), BurstSeconds).With(Ease.OutQuad),
                Tween.Move(icon.Transform, to, HomeSeconds).With(Ease.InQuad)).OnComplete(() =>
                {
                    if (!icon.IsAlive())
                        return;

                    icon.Destroy();
                    arrived?.Invoke();
                });
        }
    }

    void IClipEventReceiver.OnClipEvent(ClipEvent happened)
    {
        // Events carry method names, made with nameof on both sides, so a renamed handler stays in
        // step; an unknown name is ignored.
        Action? step = happened.Function switch
        {
            nameof(HandleRewardView) => HandleRewardView,
            nameof(HandleEventFinish) => HandleEventFinish,
            nameof(HandleEventTrinityCanTouch) => HandleEventTrinityCanTouch,
            "PlaySound" => () => BattleSound.Play(happened.Text),
            _ => null,
        };
        step?.Invoke();
    }

    private static string GetSymbolName(Table.Items row) => row.Type switch
    {
        ItemType.RcrTacticalWeapon => "tw",
        ItemType.RcrBaseWeapon => "sys",
        _ => row.ContainsTag(ItemTag.Sample) ? "mut" : row.NameKey,
    };

    private void After(float seconds, Action step) => StartRoutine(GameSystem.Coroutine.CoDelaySeconds(seconds, step));

    private void StartReels()
    {
        for (var i = 0; i < _slotViewArray.Length; i++)
        {
            // A reel that HandleEventRolling has already set going is not restarted.
            if (_slotViewArray[i].State == ExcavationSlotView.SlotState.Idle)
                HandleEventRolling(i);
        }
    }

    private void OnReelStopped()
    {
        var stopped = Array.FindAll(_slotViewArray, static reel => reel.IsStopped);
        // With one reel at rest nothing happens, nor with two that differ. With three the item
        // decides, not the symbols, so the ids have to agree with it.
        if (stopped is [var one, var other] && one.Symbol == other.Symbol)
            ShowHope();
        else if (stopped.Length == _slotViewArray.Length)
            SetState(_inventoryItem == null ? State.Fail : _inventoryItem.IsJackpot ? State.Trinity : State.Double);
    }
}
