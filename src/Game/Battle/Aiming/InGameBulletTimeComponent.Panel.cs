/*
 * Fills the usage panel when an aim begins and clears it when the aim ends. Begin calls OpenPanel
 * as its last step, once kind and troop are set; BulletTimeEnd hands ClosePanel the same two,
 * saved before it cleared its fields. Both must therefore agree on which card or button was
 * borrowed.
 */
namespace InGame;

/// <summary>The panel that tells how to aim. It borrows the card or button that the aim belongs to.</summary>
public partial class InGameBulletTimeComponent
{
    private SkillUsingInfoView Panel => _mode.View.SkillUsingInfoView;

    /// <summary>
    /// Null in a mode whose view is not the defence view.
    /// </summary>
    private TacticalWeaponUIView? WeaponView => (_mode.View as InGameDefenseView)?.TacticalWeaponUIView;

    private void OpenPanel(SkillUsingType kind, Unit? troop)
    {
        var card = troop == null ? null : _mode.View.TroopInfoViewContainer.GetParentTroopInfoView(troop);
        // A skill without a card or status, or a weapon without a button, fails its guard and
        // falls to the default, together with Move and Tutorial.
        switch (kind)
        {
            case SkillUsingType.ActionSkill when card is { ActionSkillStatus: { } skill }:
                Panel.RefreshView(troop!, skill).SetBulletTimeUsageGuide(card.UsageGuideType);
                Panel.OnSkillUsingView(card);
                break;
            case SkillUsingType.TacticalWeapon when WeaponView?.TacticalWeaponButtonView is { } button:
                Panel.RefreshView(button.TwRcr).SetBulletTimeUsageGuide(button.UsageGuideType);
                Panel.OnSkillUsingView(button);
                break;
            default:
                // The arms are tried in order, so a troop with a kill zone gets its own guide
                // before the general one for moving.
                Panel.RefreshMoveView().SetBulletTimeUsageGuide(troop switch
                {
                    null => BulletTimeUsageGuideType.None,
                    { HasKillZone: true } => BulletTimeUsageGuideType.KillZoneDrone,
                    _ => BulletTimeUsageGuideType.Move,
                });
                Panel.OnSkillUsingView(card);
                break;
        }
    }

    private void ClosePanel(SkillUsingType kind, Unit? troop)
    {
        // The troop is asked before the kind, since a plain move borrows a troop's card too.
        if (troop != null)
            _mode.View.TroopInfoViewContainer.RefreshParentTroopInfoView(troop);
        else if (kind == SkillUsingType.TacticalWeapon)
            WeaponView?.RefreshParentButtonView();
        Panel.OffSkillUsingView();
    }
}
