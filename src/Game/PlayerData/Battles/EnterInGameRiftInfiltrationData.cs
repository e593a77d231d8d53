namespace UserData;

public sealed class EnterInGameRiftInfiltrationData : EnterInGameData
{
    public EnterInGameRiftInfiltrationData(RiftInfiltrationModeSettings modeSettings) => ModeSettings = modeSettings;

    /// <summary>Without troops or rover: the squad is chosen in the rift. The caller says which rift.</summary>
    public EnterInGameRiftInfiltrationData(UserDataSystem userData) =>
        ModeSettings = new RiftInfiltrationModeSettings { MyPlayerState = new RiftModePlayerState(GatherLoadout(userData), 0, 0) };

    public RiftInfiltrationModeSettings? RiftInfiltrationModeSettings => ModeSettings as RiftInfiltrationModeSettings;

    /// <summary>For test scenes.</summary>
    public static EnterInGameRiftInfiltrationData GetDefaultData() =>
        new(new RiftInfiltrationModeSettings { ModeTableId = 1, MyPlayerState = new RiftModePlayerState(new PlayerSettings(), 0, 0) });
}
