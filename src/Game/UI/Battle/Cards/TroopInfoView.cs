namespace View;

public partial class TroopInfoView : BaseUsingSkillButton<TroopInfoView.Param>
{
    public sealed record Param(Unit Actor, ActionSkillStatus? ActionSkillStatus, InputBridge<PointerEvent?> InputBridge);

    public ActionSkillStatus? ActionSkillStatus => CachedData.ActionSkillStatus;
}
