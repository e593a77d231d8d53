namespace View;

public partial class BurningTimeView : View
{
    public void SetSpeed(float speed) => throw new NotImplementedException();
}
