namespace View;

public partial class SleepTroopView : View<SleepTroopView.Argument>
{
    public readonly record struct Argument(
        int DataId, int MutationCount, int Level, int OldExp, int NowExp, int MaxExp, int KillCount, string ActorName,
        ClassIconView.Data ClassIconViewArgument);
}
