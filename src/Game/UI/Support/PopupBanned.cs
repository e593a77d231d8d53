namespace View;

/// <summary>All that a banned player gets to see: he may appeal, and leave.</summary>
public partial class PopupBanned : CommonPopupView
{
    public override bool IsPopupClose => false;

    public void OnClickEmailButton() => EmailHelper.SendBanned();

    public override void OnClickCloseButton()
    {
        Application.Quit();
        base.OnClickCloseButton();
    }

    protected override Task OnBeforeShow()
    {
        _emailButton.SetActive(EmailHelper.HasAddress);
        return base.OnBeforeShow();
    }
}
