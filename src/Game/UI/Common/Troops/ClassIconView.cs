namespace View;

public partial class ClassIconView : View<ClassIconView.Data>
{
    public sealed record Data(TroopType ClassType = TroopType.None, int Index = 0);
}
