/*
 * Shows a charged tactical weapon as a button and leaves the aiming to a BaseTwController on the
 * same object. Build creates both, InitInputBridge connects them to one bridge, and showing the
 * view hands the controller its data before it starts listening. The base class turns pointer
 * events into calls on the bridge, while OnRunSkill fires through the controller.
 */
using static Quarnel.Kit;

namespace View;

/// <summary>The charged tactical weapon. It is aimed as a troop's card is.</summary>
public class TacticalWeaponButtonView : BaseUsingSkillButton<TacticalWeaponUIView.Data>
{
    private Label _txtTwName = null!;
    private Image _imgTw = null!;
    private BaseTwController _weaponController = null!;

    public TwRcr TwRcr => CachedData.TwRcr;

    /// <summary>For the template of a weapon's button: the controller decides how the weapon is aimed.</summary>
    public static void Build(GameObject button, BaseTwController controller, BulletTimeUsageGuideType guide)
    {
        var view = button.Add(new TacticalWeaponButtonView { _usageGuideType = guide });
        view._weaponController = button.Add(controller);
        view.Build();
    }

    /// <summary>
    /// View and controller must hold the same bridge, as the view sends the drags into it. Without
    /// a bridge the base class ignores drags and clicks, and it drops its bridge on release to the
    /// pool, so a reused button needs this call again.
    /// </summary>
    public void InitInputBridge(InputBridge<PointerEvent?> bridge)
    {
        SetSkillController(_weaponController);
        SetInputBridge(bridge);
        _weaponController.SetInputBridge(bridge);
    }

    /// <summary>
    /// ExistCachedData is tested first because TwRcr reads the cached data. A null TwRcr fails the
    /// pattern and gives false.
    /// </summary>
    public override bool CanUseSkill() => ExistCachedData && TwRcr is { IsRunningTacticalWeapon: false, CanUseTacticalWeapons: true };

    public override void OnRunSkill()
    {
        // The drag state is reset even when the weapon can't fire.
        base.OnRunSkill();
        if (CanUseSkill())
            _weaponController.RunSkill();
    }

    /// <summary>
    /// Later layers lie on top, so the cancel mark comes last to cover the rest once it is shown.
    /// </summary>
    protected override void Build()
        => new Piece(Object).With(new Image { Color = Color.Clear }).Size(TacticalWeaponUIView.Width, TacticalWeaponUIView.Height).Pinned(
            Layers(
                Picture("kit_plate_20"),
                Layers(Picture("kit_backing_ready"), Icon(88f).As(out _imgTw).On(Pin.Middle)).Cover(8f, 8f, 8f, 48f),
                Heading().Centred().As(out _txtTwName).Cover(10f, 116f, 10f, 6f),
                Picture("kit_ready_20").With(new Breathing()),
                Picture("kit_light_20").Color(Ink.Gain).At(Pin.TopRight),
                CancelMark()).Springing().Cover());

    protected override async Task OnBeforeShow(TacticalWeaponUIView.Data arg)
    {
        await base.OnBeforeShow(arg);
        _txtTwName.Text = arg.Weapon.Name;
        _imgTw.SetSprite(arg.Weapon.IconName);
        // This has to come before AddListener in OnAfterShow, so that the controller has its rover
        // and player state when it begins to listen.
        _weaponController.Initialize(arg.Rcr, arg.PlayerState);
    }

    protected override async Task OnAfterShow(TacticalWeaponUIView.Data param)
    {
        await base.OnAfterShow(param);
        _weaponController.AddListener();
    }

    protected override Task OnBeforeHide()
    {
        // Undoes the AddListener of OnAfterShow, before the base class goes on hiding.
        _weaponController.RemoveListener();
        return base.OnBeforeHide();
    }
}
