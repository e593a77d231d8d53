/*
 * Plays a burst over a mutation's icon and closes after a set time or at a click. Showing it with
 * the name starts both the burst and the clock that OnUpdate and OnClick compare against. The icon
 * isn't part of the argument: the caller sets it through SetSpecimen.
 */
using Quarnel.Engine.Animation;
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>Celebrates a mutation's new level under its name. It goes by itself, or sooner at a click.</summary>
[Template]
public class MutationUpgradeEffectView : CommonPopupView<string>
{
    private const string BurstState = "Upgrade";

    /// <summary>
    /// Clicks in the first half second are ignored, so a tap meant for the screen below can't
    /// dismiss it at once.
    /// </summary>
    private readonly float _touchTime = 0.5f;
    private readonly float _closeTime = 3f;
    private Label _txtName = null!;
    private IconMutationView _specimen = null!;
    private Animator _burst = null!;
    private double _showTime;

    public void SetSpecimen(Table.Mutation row)
        => _specimen.Show(new IconMutationView.Argument(row.IconName, "frame_lab_main_unlocked")).Forget();

    public void OnClick()
    {
        if (Time.Now - _showTime >= _touchTime)
            OnClose();
    }

    protected override void Build()
    {
        Rect.Stretch();
        Celebration(
                Ink.Rift,
                TagBanner(Title("troop_levelup"), isGood: true).Width(1600f),
                Layers(IconMutationView.Make(280f).As(out _specimen).Springing(from: 0.3f)).Size(280f)
                    .Bursting(out _burst, BurstState, 1.2f, Ink.Rift, 760f),
                Banner().As(out _txtName))
            .Pinned(ContinueHint()).OnClick(OnClick).AddTo(Object);
    }

    protected override Task OnBeforeShow(string name)
    {
        (_txtName.Text, _showTime) = (name, Time.Now);
        _burst.Play(BurstState);
        SoundPlayerManger.Instance.PlayOneShotSFX("upgrade_workshop");
        return base.OnBeforeShow(name);
    }

    protected override void OnUpdate()
    {
        // Once closing has begun, the check on IsClosing keeps later frames from calling OnClose
        // again.
        if (!IsClosing && Time.Now - _showTime >= _closeTime)
            OnClose();
    }
}
