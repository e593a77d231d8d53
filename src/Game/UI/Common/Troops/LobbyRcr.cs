using InGame.RCR;

namespace View;

/// <summary>The rover, for screens that mount parts on it.</summary>
[Template("lobby_Rcr")]
public sealed class LobbyRcr : LobbyActor
{
    private (RcrTacticalWeapon Id, int Level) _tactical = (RcrTacticalWeapon.None, 0);

    public RCRView RcrView { get; private set; } = null!;

    /// <summary>Puts on all that it takes into battle. What it carries already stays as it stands.</summary>
    public void Mount(UserData.Rcr rover)
    {
        var tactical = (Id: rover.TacticalWeapon?.DataId ?? RcrTacticalWeapon.None, Level: rover.TacticalWeapon?.Level ?? 0);
        if (tactical.Id == RcrTacticalWeapon.None)
            RcrView.UnEquipParts();
        else if (tactical != _tactical)
            RcrView.EquipParts(tactical.Id, tactical.Level, "LobbyTroop");
        _tactical = tactical;
        RcrView.TurretParts.Object.SetActive(Has(RcrBaseWeapon.KineticCannon));
        RcrView.ShieldingFieldParts.Object.SetActive(Has(RcrBaseWeapon.ShieldingField));
        OpenParts().Forget();

        bool Has(RcrBaseWeapon id) => rover.BaseWeapons.Exists(weapon => weapon.Id == id);
    }

    protected override void Build()
    {
        RcrView = Object.Add<RCRView>().Assemble();
        RcrView.Animator.IsRealTime = true;
        RcrView.Model!.HasShadow = false; // it keeps its battle stance, for which its parts are placed
        Size = SizeOf(RcrView.Model.Clips!);
    }

    private async Task OpenParts()
    {
        await Wait.EndOfFrame(Object.DestroyToken);
        if (RcrView.TurretParts.Animator.State != "turret_open")
            RcrView.TurretParts.Animator.Play("turret_open");
        RcrView.ShieldingFieldParts.Animator.SetBool("Active", RcrView.ShieldingFieldParts.Object.ActiveSelf);
    }
}
