/*
 * Holds two views in one place, the charging gauge and the weapon's button, and keeps the fitting
 * one shown. Build makes the gauge once, while OnAfterShow spawns the button anew from the prefab
 * that the weapon's table row names. OnUpdate then polls the weapon and lets Switch change over.
 */
using static Quarnel.Kit;

namespace View;

/// <summary>The rover's tactical weapon: a gauge while it charges, a button when it is ready.</summary>
[Template]
public class TacticalWeaponUIView : View<TacticalWeaponUIView.Data>
{
    public const float Width = 236f;
    public const float Height = 162f;

    private TacticalWeaponGaugeView _tacticalWeaponGaugeView = null!;

    public sealed record Data(Rcr Rcr, DefenseModePlayerState PlayerState)
    {
        public TwRcr TwRcr => PlayerState.TwRcr!;

        public Table.TacticalWeapons Weapon => Table.TacticalWeapons.ItemMap[TwRcr.Settings.DataId];
    }

    public TacticalWeaponButtonView? TacticalWeaponButtonView { get; private set; }

    /// <summary>Takes the button back from the panel of bullet time.</summary>
    public void RefreshParentButtonView() => TacticalWeaponButtonView?.Object.SetParent(Object);

    protected override void Build()
        => new Piece(Object).Size(Width, Height).Pinned(Child<TacticalWeaponGaugeView>().As(out _tacticalWeaponGaugeView).Hidden());

    protected override Task OnAfterShow(Data param)
    {
        // A second showing would otherwise leave the earlier button behind under this view.
        TacticalWeaponButtonView?.Hide().Forget();
        PoolService.PushToPool(TacticalWeaponButtonView);
        TacticalWeaponButtonView = SpawnTacticalWeaponView(param);
        // Neither view is chosen here; the next OnUpdate does that from the weapon's state.
        return _tacticalWeaponGaugeView.Hide();
    }

    protected override void OnUpdate()
    {
        // If the spawn gave no button, nothing is switched and the gauge stays hidden as well.
        if (TacticalWeaponButtonView is not { } button)
            return;

        var isReady = CachedData.TwRcr is { CanUseTacticalWeapons: true, IsRunningTacticalWeapon: false };
        Switch(isReady ? _tacticalWeaponGaugeView : button, isReady ? button : _tacticalWeaponGaugeView);
    }

    /// <summary>
    /// Runs on every update, so the IsShown checks keep it from starting a Hide or Show again once
    /// the right view is up.
    /// </summary>
    private void Switch(View<Data> from, View<Data> to)
    {
        if (from.IsShown)
            from.Hide().Forget();
        if (!to.IsShown)
            to.Show(CachedData).Forget();
    }

    private TacticalWeaponButtonView? SpawnTacticalWeaponView(Data data)
    {
        var button = GameSystem.View.Spawn<TacticalWeaponButtonView>(data.Weapon.ButtonPrefName, Object);
        button?.Rect.AnchoredPosition = Vector2.Zero; // spawned, it stands on this view's pivot, which is a corner
        button?.InitInputBridge(TacticalWeaponButtonView.MakeInputBridge());
        return button;
    }
}
