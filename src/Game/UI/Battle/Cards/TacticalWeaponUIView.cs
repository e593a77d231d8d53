namespace View;

public partial class TacticalWeaponUIView : View<TacticalWeaponUIView.Data>
{
    public sealed record Data(Rcr Rcr, DefenseModePlayerState PlayerState);

    public TacticalWeaponButtonView? TacticalWeaponButtonView => throw new NotImplementedException();
    public void RefreshParentButtonView() => throw new NotImplementedException();
}
