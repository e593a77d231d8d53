namespace UserData;

/// <summary>The player's troops.</summary>
public partial class TroopsUserDataController
{
    protected TroopUserData _data = new();

    public virtual bool HasTroop(int troopId) => _data.TroopDataDic.ContainsKey(troopId);
}
