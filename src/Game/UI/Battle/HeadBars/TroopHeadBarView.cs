namespace View;

public partial class TroopHeadBarView : HeadBarView
{
    public void SetClassIcon() => throw new NotImplementedException();
}
