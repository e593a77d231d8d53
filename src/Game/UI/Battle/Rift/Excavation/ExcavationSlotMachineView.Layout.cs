/*
 * Lays out the slot machine and moves its parts: the cabinet with three reels, lamps, lever and
 * verdict, and two prize panels over the reels. Build creates them along with an animator, whose
 * clips carry the timed events that drive the later steps of a spin. During the opening, Open
 * places cabinet, lamps and lever by the seconds elapsed. ShowState brings panels, verdict and
 * lights into line with CurrentState, while ShowHope and ShowPrize add what the state alone does
 * not tell. Say gives text and lamps their colour, which OnUpdate passes on to the halo.
 */
using Quarnel.Engine.Animation;
using static Quarnel.Kit;

namespace View;

[Template]
public partial class ExcavationSlotMachineView
{
    private const string OpenClip = "ExcavationSlotMachineView_Open";
    private const float RiseSeconds = 0.72f;
    private const float DoubleSeconds = 2.2f;
    private const float TrinitySeconds = 1.2f;
    private const float LeverLength = 62f;

    /// <summary>When in the opening the lever begins to move, and when it is down.</summary>
    private const float PullFrom = 2.2f;
    private const float PullTo = 2.9f;

    /// <summary>The room for its texts, left of the reels; and the rim around them.</summary>
    private const float TextsWidth = 324f;
    private const float Rim = 26f;

    /// <summary>Hardly higher than the cards beside it: the battle goes on while it spins, and enemies come from this side too.</summary>
    private static readonly Vector2 CabinetSize = new(768f, 180f);
    private static readonly Vector2 CabinetPlace = new(-72f, 14f);
    private static readonly Color Gold = Color.FromHex(0xFFC02E);

    private readonly ExcavationSlotView[] _slotViewArray = new ExcavationSlotView[3];
    private Animator _baseAnim = null!;
    private Label _jackpotBonusPerText = null!;
    private Label _verdict = null!;
    private ElementRect _cabinet = null!;
    private ElementRect _knob = null!;
    private ElementRect _rod = null!;
    private ChaseLights _lamps = null!;
    private Image _halo = null!;
    private Image _rewardEffectGo = null!;
    private GameObject _itemRewardRoot_Double = null!;
    private GameObject _itemRewardRoot_Trinity = null!;
    private ItemRewardView _itemRewardView_Double = null!;
    private ItemRewardView _itemRewardView_Trinity = null!;
    private Image _lightImage_Double = null!;
    private Image _lightImage_Trinity = null!;
    private ElementRect _rays = null!;
    private GameObject _takeHint = null!;

    protected override void Build()
    {
        Rect.Stretch();
        var reels = Row().Gap(4f).Gather(LayoutAlign.Middle);
        for (var i = 0; i < _slotViewArray.Length; i++)
            Child<ExcavationSlotView>().As(out _slotViewArray[i]).Named($"Reel_{i + 1}").AddTo(reels.Object);

        // The prize panels follow the reels and so cover them when active; the glow comes last, to
        // flash over everything in the window.
        var window = Layers(
            Picture("kit_backing_rift"),
            reels.Cover(),
            Icon("ui_play", 22f).Color(Gold).On(Pin.Left, 8f),
            Icon("ui_play", 22f).Color(Gold).On(Pin.Right, -8f).Turned(180f),
            DoublePanel().As(out _itemRewardRoot_Double).Cover(),
            TrinityPanel().As(out _itemRewardRoot_Trinity).Cover(),
            Picture("kit_glow").Color(Color.Clear).As(out _rewardEffectGo).Size(480f).On(Pin.Middle));
        var bonus = Layers(
            Picture("kit_well"),
            Plain("", 22f, TextFace.Bold).Color(Ink.Power).Centred().As(out _jackpotBonusPerText).Cover(8f, 0f, 8f, 0f));
        // The inset from the right edge: 768 - 324 + 10 = 454, so the texts end at 314, 10 short
        // of the window.
        var textsRight = CabinetSize.X - TextsWidth + 10f;

        // The whole cabinet takes the click, through a clear image; HandleEventTrinityTouch
        // ignores it unless a jackpot waits to be taken.
        Layers(
            Picture("kit_glow").As(out _halo).Cover(-110f),
            Lever().On(Pin.Right, 24f, -10f),
            Picture("kit_plate_26"),
            ChaseLights.Make(CabinetSize - new Vector2(Rim), corner: Rim).As(out _lamps).On(Pin.Middle),
            Heading().Capitals().Centred().As(out _verdict).Cover(Rim, Rim, textsRight, Rim + 52f),
            bonus.Cover(Rim + 2f, CabinetSize.Y - Rim - 48f, textsRight, Rim + 2f),
            window.Cover(TextsWidth, Rim - 2f, Rim, Rim - 2f))
            .Size(CabinetSize.X, CabinetSize.Y).As(out _cabinet).At(Pin.BottomRight, CabinetPlace.X, CabinetPlace.Y)
            .With(new Image { Color = Color.Clear }).OnClick(HandleEventTrinityTouch).AddTo(Object);
        (_verdict.Wraps, _verdict.Place) = (true, TextPlace.Middle);

        // The clip's share is turned back into seconds, so that Open can use the same constants as
        // the events. It runs to 3.5 s, half a second past OpenSeconds, for the lever to spring
        // back. The two reward clips move nothing and serve as timers; they bear the names of
        // their states because SetState plays state.ToString().
        _baseAnim = Object.Add(new Animator())
            .Add(OpenClip, OpenSeconds + 0.5f, share => Open(share * (OpenSeconds + 0.5f)), false,
                new ClipEvent(PullFrom, "PlaySound", "slotmachine_lever"))
            .Add(nameof(State.RewardDouble), DoubleSeconds, static _ => { }, false, Call(0.9f, nameof(HandleRewardView)),
                Call(DoubleSeconds, nameof(HandleEventFinish)))
            .Add(nameof(State.RewardTrinity), TrinitySeconds, static _ => { }, false,
                Call(TrinitySeconds, nameof(HandleEventTrinityCanTouch)));
    }

    protected override void OnUpdate()
    {
        _halo.Color = _lamps.Color.WithAlpha(0.45f);
        // This makes 20 degrees a second, or a full turn in 18 s. The remainder is taken in double
        // before the cast, so the angle stays precise as the time grows.
        _rays.LocalRotation = Rotations.AboutZ((float)(Time.Now * 20.0 % 360.0));
    }

    private static ClipEvent Call(float at, string function) => new(at, function, "");

    private Piece Lever() => Layers(
        Picture("kit_plate_12").Size(56f, 60f).On(Pin.Middle, -12f),
        Picture("kit_gauge_bone").Size(10f, LeverLength).As(out _rod).On(Pin.Middle),
        Picture("kit_lever_knob").Size(38f).As(out _knob).On(Pin.Middle)).Size(0f);

    private Piece DoublePanel() => Layers(
        Block(Color.FromHex(0x120C22, 0.9f)),
        Icon(280f).As(out _lightImage_Double).On(Pin.Middle),
        ItemRewardView.Make(120f, grade: 4).As(out _itemRewardView_Double).Untouchable().Springing(from: 0.3f).On(Pin.Middle));

    private Piece TrinityPanel()
    {
        var rays = Empty().Size(0f).As(out _rays).On(Pin.Middle);
        // Eight strips, at 0 to 157.5 degrees: each passes through the centre, so half a turn of
        // them makes 16 rays.
        for (var degrees = 0f; degrees < 180f; degrees += 22.5f)
            Picture("kit_glow").Color(Gold.WithAlpha(0.7f)).Size(640f, 34f).On(Pin.Middle).Turned(degrees).AddTo(rays.Object);

        return Layers(
            Layers(Block(Color.FromHex(0x2A1A04, 0.94f)), rays).With(new Mask()),
            Icon(340f).As(out _lightImage_Trinity).On(Pin.Middle, 0f, 20f),
            ItemRewardView.Make(128f, grade: 6, hasName: true).As(out _itemRewardView_Trinity).Untouchable().Springing(from: 0.1f)
                .On(Pin.Middle, 0f, 30f),
            Icon("ui_touch", 64f).With(new Breathing()).As(out _takeHint).On(Pin.Right, -64f));
    }

    /// <summary>It comes up from below, its lamps wake, and its lever is pulled.</summary>
    private void Open(float seconds)
    {
        // OutBack overshoots, so the cabinet rises from 240 below its place to a little above it,
        // and settles at 0.72 s.
        var risen = Ease.OutBack.Apply(Math.Min(seconds / RiseSeconds, 1f));
        _cabinet.AnchoredPosition = CabinetPlace - new Vector2(0f, (1f - risen) * (CabinetSize.Y + 60f));
        // Power spreads between the end of the rise and the pull: at 1.46 s half of the lamps have
        // it.
        _lamps.Awake = Math.Clamp((seconds - RiseSeconds) / (PullFrom - RiseSeconds), 0f, 1f);

        // The lever goes down from 2.2 to 2.9 s, stays down until OpenSeconds, and springs back in
        // the half second after, as the reels start. At 2.55 s it is 0.5 squared, or 0.25, of the
        // way.
        var pulled = seconds < PullTo
            ? Ease.InQuad.Apply(Math.Clamp((seconds - PullFrom) / (PullTo - PullFrom), 0f, 1f))
            : 1f - Ease.OutBack.Apply(Math.Clamp((seconds - OpenSeconds) / 0.5f, 0f, 1f));
        // The lever swings through 153 degrees, seen from the front. At rest up is 1; at the
        // bottom it is about -0.89, which puts the knob at -55. On the way, at 90 degrees, the
        // knob is nearest and 1.3 times its size.
        var (towardsPlayer, up) = MathF.SinCos(pulled * MathF.PI * 0.85f);
        _knob.AnchoredPosition = new Vector2(0f, up * LeverLength);
        _knob.LocalScale = new Vector3(1f + (0.3f * towardsPlayer));
        // Set halfway to the knob and shortened by the same cosine, the rod reaches from the pivot
        // to the knob at every angle.
        _rod.AnchoredPosition = _knob.AnchoredPosition / 2f;
        _rod.LocalScale = new Vector3(1f, Math.Abs(up), 1f);
    }

    private void ShowState()
    {
        var state = CurrentState;
        _itemRewardRoot_Double.SetActive(state == State.RewardDouble);
        _itemRewardRoot_Trinity.SetActive(state is State.RewardTrinity or State.TrinityIdle);
        _takeHint.SetActive(state == State.TrinityIdle);
        var (key, color, pace) = state switch
        {
            State.Progress => ("excavation", Ink.Rift, 9f),
            State.Fail => ("excavation_fail", Ink.Disabled, 0f),
            State.Double or State.RewardDouble => ("excavation_double", Ink.Shield, 16f),
            State.TrinityIdle => ("excavation_take", Gold, 26f),
            _ => ("excavation_trinity", Gold, 26f),
        };
        Say(key, color, pace);
        // Reels are lit where they show the prize. Progress is left out because their symbols are
        // then still those of the last spin; after a failure the prize is null and matches no
        // stopped reel.
        foreach (var reel in _slotViewArray)
            reel.SetLight(state != State.Progress && reel.Symbol?.Id == _inventoryItem?.Id ? color : null);
    }

    /// <summary>Two are alike, and the third is still turning.</summary>
    private void ShowHope()
    {
        Say("excavation_hope", Ink.Caution, 30f);
        BattleSound.Play("slotmachine_hope");
        foreach (var reel in _slotViewArray)
            reel.SetLight(reel.IsStopped ? Ink.Shield : Ink.Caution);
    }

    private void ShowPrize(ItemData prize)
    {
        // The panel is filled while still hidden: ShowState reveals it only in the reward state, a
        // second later.
        var (view, light) = prize.IsJackpot ? (_itemRewardView_Trinity, _lightImage_Trinity) : (_itemRewardView_Double, _lightImage_Double);
        view.SetItemData(prize);
        light.SetSprite(GetLightSpriteName(prize.ItemTable));
        if (!prize.IsJackpot)
            return;

        Flash();
        InGame.Effect.ShakeCamera.Request(ShakeCameraPower.Medium);
    }

    private void Say(string key, Color color, float pace)
    {
        (_verdict.Text, _verdict.Color) = (LocalizationManager.L(key), Color.Lerp(color, Color.White, 0.3f));
        (_lamps.Color, _lamps.Pace) = (color, pace);
        Tween.KillAll(_verdict.Rect, complete: true);
        Tween.PunchScale(_verdict.Rect, 0.25f, 0.35f, vibrato: 3);
    }

    private void Flash() => Tween.Value(1f, 0f, 0.6f, alpha => _rewardEffectGo.Color = Color.White.WithAlpha(alpha), _rewardEffectGo);
}
