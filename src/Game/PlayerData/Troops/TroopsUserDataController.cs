namespace UserData;

/// <summary>The player's troops.</summary>
public partial class TroopsUserDataController
{
    public virtual bool HasTroop(int troopId) => throw new NotImplementedException();
}
