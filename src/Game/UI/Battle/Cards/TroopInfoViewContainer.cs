namespace View;

public partial class TroopInfoViewContainer : View<IReadOnlyList<Unit>>
{
    public TroopInfoView Add(Unit unit) => throw new NotImplementedException();
    public void Remove(Unit unit) => throw new NotImplementedException();
    public TroopInfoView GetParentTroopInfoView(Unit unit) => throw new NotImplementedException();
    public void RefreshParentTroopInfoView(Unit unit) => throw new NotImplementedException();
}
