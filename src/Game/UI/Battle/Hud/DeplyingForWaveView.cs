namespace View;

public partial class DeplyingForWaveView : GameSystemComponent
{
    public void SkipTimer() => throw new NotImplementedException();
    public void ClosePopup() => throw new NotImplementedException();
    public void CancelWave() => throw new NotImplementedException();
}
