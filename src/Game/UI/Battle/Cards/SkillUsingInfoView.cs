namespace View;

public partial class SkillUsingInfoView : View
{
    public SkillUsingInfoView RefreshView(IActionActor actor, ActionSkillStatus status) => throw new NotImplementedException();
    public SkillUsingInfoView RefreshView(TwRcr twRcr) => throw new NotImplementedException();
    public SkillUsingInfoView RefreshMoveView() => throw new NotImplementedException();
    public void SetBulletTimeUsageGuide(BulletTimeUsageGuideType type) => throw new NotImplementedException();
    public void OnSkillUsingView(IUsingSkillButton? button) => throw new NotImplementedException();
    public void OffSkillUsingView() => throw new NotImplementedException();
}
