namespace View;

public partial class TacticalWeaponButtonView : BaseUsingSkillButton<TacticalWeaponUIView.Data>
{
    public TwRcr TwRcr => throw new NotImplementedException();
}
