/*
 * Keeps the stone count and the jackpot bonus, and shows one of three views: the gauge below the
 * cost of a spin, the button from there on, the machine while IsPlaying. RefreshRiftStone sets the
 * count at once, AddRefreshRiftStone raises it by one as each stone lands, and both lead to
 * ShowPart, which makes the choice. OnSlotMachine starts a spin and raises _spinNumber, by which
 * stones already sent are known to count no longer. Initialize has to come before these, since it
 * supplies the maximum and the point where flights start.
 */
using static Quarnel.Kit;

namespace View;

/// <summary>
/// The corner of the rift's screen where stones gather and are spent: a gauge, then a button, then the machine. It decides
/// nothing; the mode says what there is and what was won.
/// </summary>
[Template]
public class ExcavationView : GameSystemComponent
{
    public const string StoneSprite = "item_riftstone";

    private const float SecondsBetweenStones = 0.5f;
    private const float FlightSeconds = 1f;
    private const float MinRandomMove = 1.5f;
    private const float MaxRandomMove = 3f;
    private const float BonusHoldSeconds = 1f;
    private const float BonusStepSeconds = 0.1f;

    private ExcavationGaugeView _excavationGaugeView = null!;
    private ExcavationButtonView _excavationButtonView = null!;
    private ExcavationSlotMachineView _slotMachineView = null!;
    private GameObject _flights = null!;
    private Transform _startRiftStoneTrans = null!;
    private int _riftStoneCount;
    private int _riftStoneMax;
    private int _currentJackpotBonus;
    private int _destJackpotBonus;
    private double _nextUpdateTime;

    /// <summary>Stones that set out before the machine opened are in the count that it leaves behind.</summary>
    private int _spinNumber;

    public bool IsPlaying { get; private set; }

    public ExcavationSlotMachineView SlotMachine => _slotMachineView;

    private ExcavationGaugeView Counter => _riftStoneCount < _riftStoneMax ? _excavationGaugeView : _excavationButtonView;

    /// <param name="start">The point of the world that stones fly from, and prizes fly to.</param>
    public void Initialize(int riftStoneCount, int riftStoneMax, int jackpotBonus, Transform start)
    {
        (_riftStoneMax, _startRiftStoneTrans, _slotMachineView.Suction) = (riftStoneMax, start, start);
        SetJackpotBonus(jackpotBonus, isCountUp: false);
        // Comes after the maximum is set, which decides between gauge and button.
        RefreshRiftStone(riftStoneCount);
    }

    public void RefreshRiftStone(int count)
    {
        _riftStoneCount = count;
        // Both are refreshed, so whichever ShowPart brings up already has the right count.
        _excavationGaugeView.Refresh(count, _riftStoneMax);
        _excavationButtonView.Refresh(count, _riftStoneMax);
        ShowPart();
    }

    /// <summary>Each counts when it has arrived.</summary>
    public void AddRefreshRiftStone(int count)
    {
        // The number is taken now, not at the launch, so stones still waiting their turn lapse as
        // well when a spin begins. Three stones leave at 0, 0.5 and 1 s.
        var spin = _spinNumber;
        for (var i = 0; i < count; i++)
            GameSystem.Coroutine.DelaySeconds(i * SecondsBetweenStones, () => SendStone(spin));
    }

    public void SetJackpotBonus(int percent, bool isCountUp)
    {
        (_destJackpotBonus, _nextUpdateTime) = (percent, Time.Now + BonusHoldSeconds);
        // A lower bonus is shown at once; only a rise is counted up. From 10 to 15 it holds "+10%
        // +5%" for a second and then moves 1 across every tenth of a second.
        if (!isCountUp || percent < _currentJackpotBonus)
            _currentJackpotBonus = percent;
        ShowBonus();
    }

    /// <param name="item">None when nothing was won.</param>
    /// <param name="callback">When all has been shown; never while the machine is running already.</param>
    public void OnSlotMachine(int[] reelIds, ItemData? item, Action callback)
    {
        // A second call during a spin is dropped, and its callback is not called.
        if (IsPlaying)
            return;

        IsPlaying = true;
        _spinNumber++;
        ShowPart();
        _slotMachineView.OnExcavation(reelIds, item, () =>
        {
            // Cleared before the callback, so that a RefreshRiftStone made there puts the machine
            // away; until ShowPart runs again it stays on screen.
            IsPlaying = false;
            callback();
        });
    }

    protected override void Build()
    {
        Rect.Stretch();
        Child<ExcavationGaugeView>().As(out _excavationGaugeView).At(Pin.BottomRight, -32f, 26f).AddTo(Object);
        Child<ExcavationButtonView>().As(out _excavationButtonView).Springing().At(Pin.BottomRight, -32f, 26f).Hidden().AddTo(Object);
        Child<ExcavationSlotMachineView>().As(out _slotMachineView).Cover().Hidden().AddTo(Object);
        _slotMachineView.Flights = Empty().Cover().Untouchable().As(out _flights).AddTo(Object).Object;
    }

    protected override void OnUpdate()
    {
        if (_currentJackpotBonus >= _destJackpotBonus || Time.Now < _nextUpdateTime)
            return;

        _nextUpdateTime = Time.Now + BonusStepSeconds;
        _currentJackpotBonus++;
        ShowBonus();
    }

    private void ShowPart()
    {
        _slotMachineView.Object.SetActive(IsPlaying);
        _excavationGaugeView.Object.SetActive(!IsPlaying && Counter == _excavationGaugeView);
        _excavationButtonView.Object.SetActive(!IsPlaying && Counter == _excavationButtonView);
    }

    private void ShowBonus()
    {
        var toCome = _destJackpotBonus - _currentJackpotBonus;
        var text = LocalizationManager.L("trinity_bonus", $"+{_currentJackpotBonus}%"
            + (toCome > 0 ? $" <color=#5dff68>+{toCome}%</color>" : ""));
        _excavationGaugeView.JackpotBonusPerText.Text = _excavationButtonView.JackpotBonusPerText.Text = text;
        _slotMachineView.JackpotBonusPerText.Text = text;
    }

    private void SendStone(int spin)
    {
        // The delay runs on the game's coroutines and can outlast this view.
        if (!this.IsAlive())
            return;

        // The field is violet too: a dark rim in a white light sets the stone off.
        var stone = Layers(
            Picture("kit_glow").Cover(-70f),
            Icon(StoneSprite, 108f).Color(Ink.Dark).On(Pin.Middle),
            Icon(StoneSprite, 92f).On(Pin.Middle)).Size(92f).On(Pin.Middle).AddTo(_flights).Object;
        // The gauge's position serves for the button too, as both stand at the same pin with the
        // same face.
        var (from, to) = (Canvas.PositionOf(_startRiftStoneTrans.Position), _excavationGaugeView.StonePosition);
        var bulge = Dice.Range(MinRandomMove, MaxRandomMove);
        var angle = float.RadiansToDegrees(MathF.Atan2(to.Y - from.Y, to.X - from.X));
        var flying = stone.Transform;
        flying.Position = from;
        Tween.Value(angle + 45f, angle - 45f, FlightSeconds, turn => flying.LocalRotation = Rotations.AboutZ(turn), flying);
        Tween.Follow(flying, FlightSeconds, from, ((from + to) / 2f) + new Vector3(bulge, bulge, 0f), to).With(Ease.InQuad).OnComplete(() =>
        {
            stone.Destroy();
            // The number catches stones sent before a spin, even when they land after it;
            // IsPlaying catches those that are sent and land during it.
            if (spin != _spinNumber || IsPlaying)
                return;

            RefreshRiftStone(_riftStoneCount + 1);
            // Counter is read after the refresh: the stone that takes 9 of 10 to 10 swaps in the
            // button, and the burst belongs on that.
            Counter.ShowArrival();
            BattleSound.Play("riftstone_get");
        });
    }
}
