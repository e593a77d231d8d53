/*
 * Handles the clicks of the settings popup and refreshes what it shows. Handlers either open
 * another popup, leave the game's window or return to the lobby scene. OnBeforeShow writes into
 * fields that Build has assigned, so the layout must exist before it runs.
 */
using Bootstrap;
using Config;

namespace View.Lobby;

public partial class PopupSettings : CommonPopupView
{
    public static string CommunityUrl => LocalConfigAsset.Instance.CommunityLink;

    public static string EmailAddress => EmailHelper.EmailAddress;

    public void OnClickLanguage() => GameSystem.Popup.GetOrSpawn<PopupLocalization>()?.Show().Forget();

    public void OnClickCS()
    {
        EmailHelper.SendSupportRequest();
        Close().Forget();
    }

    public void OnClickUID()
    {
        GameSystem.Toast.SetToastMessage(LocalizationManager.L("toast_copytoclipboard"));
        // Copies what the label shows, so the text must stay the bare UID, without a caption.
        Application.CopyToClipboard(_txtUID.Text);
    }

    public void OnClickCoupon() => GameSystem.Popup.GetOrSpawn<PopupCoupon>()?.Show().Forget();

    public void OnClickCommunity() => Application.OpenLink(CommunityUrl);

    public void OnClickSource() => GameSystem.Popup.GetOrSpawn<PopupSource>()?.Show().Forget();

    public void OnClickRestore()
    {
        Log.Info(nameof(OnClickRestore));
        LobbyScene.Open().Forget();
    }

    protected override async Task OnBeforeShow()
    {
        await base.OnBeforeShow();
        await _bgmVolumeView.Show(SoundType.BGM);
        await _sfxVolumeView.Show(SoundType.SFX);
        await _btnSaveData.Show();
        _txtEmail.Text = EmailAddress;
        _txtCopyrightAndVersion.Text =
            LocalizationManager.L("settings_copyright_and_version", $"{Application.Version} ({ServerConfig.Environment})");
        _txtUID.Text = GameSystem.UserData.Profile.UID;
        _mailButton.SetActive(EmailHelper.HasAddress);
        _communityButton.SetActive(CommunityUrl.Length > 0);
        // With only one target left the row stays and holds a single button; with none, hiding the
        // row itself leaves no empty one behind.
        _mailButton.Parent!.SetActive(EmailHelper.HasAddress || CommunityUrl.Length > 0);
    }
}
