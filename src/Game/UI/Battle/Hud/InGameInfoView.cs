namespace View;

public partial class InGameInfoView : GameSystemComponent
{
    public GameObject GoTimer => throw new NotImplementedException();
    public BurningTimeView BurningTimeView => throw new NotImplementedException();
}
