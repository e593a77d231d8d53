namespace View;

public partial class PopupGameComplete : InGamePopup<PopupGameComplete.Argument, bool>
{
    public readonly record struct Argument(
        ModeType ModeType, string ModeName, string? StageName, float PlayTime, int BaseWave, int CurrentWave, int KillCount,
        int TotalBattlePoint, SleepTroopView.Argument[] SleepTroopViewArgs);
}
