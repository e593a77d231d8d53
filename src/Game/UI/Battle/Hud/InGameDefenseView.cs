namespace View;

public partial class InGameDefenseView : InGameView
{
    public TacticalWeaponUIView TacticalWeaponUIView => throw new NotImplementedException();
    public void SetActiveTWButton(bool isActive) => throw new NotImplementedException();
}
