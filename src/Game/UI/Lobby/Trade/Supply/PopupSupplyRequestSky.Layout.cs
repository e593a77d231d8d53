/*
 * Builds the screen of the supply drop and computes its motion. Build puts twelve crates, the
 * plane, the alarm and the texts over the sky, then registers one clip for each kind of attack.
 * Both clips run Pose, which derives every position and opacity from the share of the clip that
 * has passed, so jumping to the end needs no steps in between. The clip event at AttackAt starts
 * the attack itself, which runs on timers outside Pose.
 */
using Quarnel.Engine.Animation;
using static Quarnel.Kit;

namespace View.Lobby;

[Template]
public partial class PopupSupplyRequestSky
{
    /// <summary>
    /// Pose places the crates two to a column, so Build makes 2 * 6 = 12 of them.
    /// </summary>
    private const int Columns = 6;
    private const float FlightSeconds = 2.2f;
    /// <summary>
    /// Seconds into the clip. Attacks start within the 10 seconds that follow, and 1.6 more are
    /// left at the end, so the clip lasts 2.8 + 10 + 1.6 = 14.4 seconds. Its end stops the pending
    /// timers, so a shorter clip would cut off late attacks.
    /// </summary>
    private const float AttackAt = 2.8f;

    /// <summary>The last bug is gone, and the survivors were seen for a moment.</summary>
    private const float ClipSeconds = AttackAt + DestroyEffectTimeS + 1.6f;

    private readonly List<SupplyDropBoxRootView> _supplyDropBoxRootViews = [];

    private Label _dropWaveText = null!;
    private Label _subTitleText = null!;
    private Label _boxCountText = null!;
    private Label _alertText = null!;
    private Label _supplyRequestCountText = null!;
    private Animator _animator = null!;
    private Image _bgRoot = null!;
    private ElementRect _plane = null!;
    private ElementGroup _alert = null!;
    private Image _alarm = null!;
    private GameObject _skipButton = null!;

    protected override void Build()
    {
        Rect.Stretch();
        Dim(1f).AddTo(Object);
        Layers(
        [
            Icon().Size(ScreenSpace.Width, ScreenSpace.Height).As(out _bgRoot).On(Pin.Middle),
            .. Enumerable.Range(0, 2 * Columns).Select(_ => Box()),
            Picture("img_drop_plane").Size(630f, 308f).As(out _plane).On(Pin.Middle),
            Picture("kit_alarm").As(out _alarm).Cover(),
            Column(Tag(Headline().As(out _dropWaveText)).Height(54f), Heading().Outlined().As(out _subTitleText))
                .Across(LayoutAlign.Start).At(Pin.TopLeft, 28f, -24f),
            Cell(Title().Centred().As(out _supplyRequestCountText), Note().Centred().As(out _boxCountText))
                .Gap(0f).Padding(28f, 12f).Light(Ink.Caution).At(Pin.TopRight, -28f, -24f),
            DangerBanner(Title().As(out _alertText)).As(out _alert).At(Pin.Top, 0f, -24f),
            SteelButton("supplyrequest_skip", Icon("ui_next", 28f)).As(out _skipButton).OnClick(OnSkip).At(Pin.BottomRight, -28f, 28f),
        ]).With(new Mask()).With(new PopIn { From = 1f }).Cover().AddTo(Object);

        _animator = Object.Add<Animator>();
        foreach (var attack in new[] { DestroyEffectType.Missile, DestroyEffectType.Bug })
            _animator.Add(GetClipName(attack), ClipSeconds, Pose, isLoop: false, new ClipEvent(AttackAt, nameof(OnDestroyEffect), ""));

        Piece Box()
        {
            var box = SupplyDropBoxRootView.Make(out var view).On(Pin.Middle);
            _supplyDropBoxRootViews.Add(view);
            return box;
        }
    }

    private void ShowSky(int worldId) => _bgRoot.SetSprite($"img_sky_{worldId}");

    /// <summary>The plane crosses the sky, the crates fall behind it and sink slowly; then the alarm goes.</summary>
    private void Pose(float share)
    {
        const float Reach = 1300f;
        const float Altitude = 370f;
        var seconds = share * ClipSeconds;
        // The plane needs 2.2 seconds from edge to edge, then waits out of view at the right.
        _plane.AnchoredPosition = new Vector2(float.Lerp(-Reach, Reach, Math.Min(seconds / FlightSeconds, 1f)), Altitude);
        for (var i = 0; i < _supplyDropBoxRootViews.Count; i++)
        {
            var (column, row) = (i / 2, i % 2);
            // Crate 5 is in column 2, row 1: x is -770 + 560 + 140 = -70, and y starts at 200 -
            // 350 - 52 = -202, then sinks by 70 over the clip.
            var place = new Vector2(-770f + (column * 280f) + (row * 140f), 200f - (row * 350f) - (i * 7 % 3 * 26f) - (share * 70f));
            // A crate starts to fall when the plane is above it and takes 1.1 seconds. For x =
            // -770 that is 2.2 * 530 / 2600, about 0.45 seconds in; until then its scale is 0 and
            // it can't be seen.
            var fallen = Ease.OutCubic.Apply(Math.Clamp((seconds - (FlightSeconds * (place.X + Reach) / (2f * Reach))) / 1.1f, 0f, 1f));
            var box = _supplyDropBoxRootViews[i].Rect;
            (box.AnchoredPosition, box.LocalScale) = (place with { Y = float.Lerp(Altitude, place.Y, fallen) }, new Vector3(fallen));
        }
        // The alarm rises from 2.2 to 2.45 seconds, fades from 13.55 to 13.8, and is 0 at the end
        // of the clip, also after a skip.
        var alarm = Math.Clamp(Math.Min(seconds - FlightSeconds, ClipSeconds - 0.6f - seconds) * 4f, 0f, 1f);
        (_alert.Alpha, _alarm.Alpha) = (alarm, alarm * (0.35f + (0.25f * MathF.Sin(seconds * 4f))));
        _skipButton.SetActive(share < 1f);
    }
}
