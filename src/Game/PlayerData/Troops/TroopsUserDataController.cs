namespace UserData;

/// <summary>The player's troops.</summary>
public partial class TroopsUserDataController
{
    public bool HasTroop(int troopId) => throw new NotImplementedException();
}
