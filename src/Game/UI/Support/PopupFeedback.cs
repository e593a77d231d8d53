using Config;

namespace View;

/// <summary>The ways to tell us what is wrong.</summary>
public partial class PopupFeedback : CommonPopupView
{
    /// <summary>Without any way there is nothing to offer.</summary>
    public static bool CanShow => EmailHelper.HasAddress || CommunityLink.Length > 0;

    private static string CommunityLink => LocalConfigAsset.Instance.CommunityLink;

    public void OnClickCommunity()
    {
        Application.OpenLink(CommunityLink);
        Close().Forget();
    }

    public void OnClickEmail() => EmailHelper.SendFeedBack();

    protected override Task OnBeforeShow()
    {
        _communityButton.SetActive(CommunityLink.Length > 0);
        _emailButton.SetActive(EmailHelper.HasAddress);
        return base.OnBeforeShow();
    }
}
