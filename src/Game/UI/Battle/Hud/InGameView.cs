namespace View;

public partial class InGameView : View
{
    public DeplyingForWaveView DeplyingForWaveView => throw new NotImplementedException();
    public SkillUsingInfoView SkillUsingInfoView => throw new NotImplementedException();
    public TroopInfoViewContainer TroopInfoViewContainer => throw new NotImplementedException();
    public InGameInfoView InGameInfoView => throw new NotImplementedException();
    public virtual Image FadeImage => throw new NotImplementedException();
    /// <summary>What fades away while the squad marches.</summary>
    public virtual IReadOnlyList<ElementGroup> MainGroups => [];

    public void OnClickPause() => throw new NotImplementedException();
    public void SetActiveDeployingMsg(bool isActive) => throw new NotImplementedException();
}
