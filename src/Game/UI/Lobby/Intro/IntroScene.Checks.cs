/*
 * Decides step by step whether the started program may go on to the lobby. StartUp runs CheckBan,
 * CheckServerSettings, CheckAccount and CheckAdminData in that order, and the first false ends the
 * chain. A check that throws instead ends up in HandleFailure, where _canEnterLobby decides
 * whether the player still gets in. That field is true while the checks run, and ChangeAccount
 * lowers it for as long as local progress and signed-in account don't match.
 */
using Bootstrap;
using Config;
using UserData;

namespace Scene.Scenes;

// What stands between the start and the lobby. Each check answers whether the player may go on.
public sealed partial class IntroScene
{
    /// <summary>
    /// Holds 1 while a soft update that was already offered is still due, and goes back to 0 at a
    /// start where none is due, so that the next one is offered again.
    /// </summary>
    private const string UpdateOfferedKey = "CheckVersion";

    public static string StoreUrl => LocalConfigAsset.Instance.StoreLink;

    /// <summary>Progress that was made before anybody was signed in belongs to whoever signs in first.</summary>
    private bool IsSocialIdSynchronized
        => Records.Profile.LocalUid == Records.Profile.CurrentUId || Records.Profile.LocalUid == ProfileUserDataController.Unknown;

    /// <summary>On a new machine. Where only the profile couldn't be read the rest is still there, and the lobby asks.</summary>
    private bool IsNetDataToLocal => Records.Profile is { IsConnectNetwork: true, NetData: not null, IsFirstLogin: true }
        && !Records.LocalHandler.HasMetDamage;

    private static string L(string key) => LocalizationManager.L(key);

    private static void LeaveForStore()
    {
        if (StoreUrl.Length > 0)
            Application.OpenLink(StoreUrl);
        Application.Quit();
    }

    /// <summary>
    /// The popup isn't awaited: false goes back at once and the popup stays over the intro. Runs a
    /// second time after TakeOperatorsNews, because the ban flag may have changed by then.
    /// </summary>
    private bool CheckBan()
    {
        if (Records.Profile.IsBan)
            GameSystem.Popup.Spawn<PopupBanned>()?.Show().Forget();
        return !Records.Profile.IsBan;
    }

    private async Task<bool> CheckServerSettings()
    {
        SetLog("start ServerSettingsHandler");
        EventLog.SendEvent("serversettings_start");
        // Settings that can't be loaded, or a config with CheckServerSetting off, skip both
        // version checks and let the player pass.
        if (await ServerSettingsHandler.LoadSettings() is (true, { } settings) && LocalConfigAsset.Instance.CheckServerSetting)
        {
            if (HasForceUpdate(settings))
                return false;
            await CheckVersion(settings);
        }

        EventLog.SendEvent("serversettings_finish");
        SetLog("end ServerSettingsHandler");
        return true;
    }

    private bool HasForceUpdate(Settings settings)
    {
        if (!ServerSettingsHandler.IsForceUpdate(settings))
            return false;
        Log.Warning("업데이트 필요합니다.");
        // Not awaited, so StartUp gets its false at once and runs to its end while the question
        // stands.
        Tell("force_update_title", "force_update_msg", LeaveForStore).Forget();
        return true;
    }

    /// <summary>Offers a newer version, once.</summary>
    private async Task CheckVersion(Settings settings)
    {
        var isDue = ServerSettingsHandler.IsSoftUpdate(settings);
        if (isDue && PlayerServices.Preferences.GetInt(UpdateOfferedKey, 0) != 1)
        {
            await Ask(new PopupAlert.Param
            {
                Title = L("update_title"),
                Message = L("system_asking_update"),
                OnClickConfirm = LeaveForStore,
                OnClickCancel = static () => { },
            });
        }

        // Written after the answer, so a program that ends while the question stands will ask
        // again.
        PlayerServices.Preferences.SetInt(UpdateOfferedKey, isDue ? 1 : 0);
    }

    /// <summary>
    /// The account comparison must come first: on a mismatch the player has to agree before
    /// Download replaces anything. With matching accounts, a first login either loads the cloud's
    /// progress or saves what is here.
    /// </summary>
    private async Task<bool> CheckAccount()
    {
        SetLog("start IsConnectNetwork");
        if (!IsSocialIdSynchronized)
            return await ChangeAccount();
        if (IsNetDataToLocal)
            await Download();
        else if (Records.Profile.IsFirstLogin)
            await Records.Profile.SaveToLocal(); // or the next start would take this machine for new, and download over it
        return true;
    }

    private async Task<bool> ChangeAccount()
    {
        // Also when it fails: the lobby would sign this machine's progress with the other account.
        _canEnterLobby = false;
        var profile = Records.Profile;
        // Remembers whether cloud data was there before UpdateNetData, since the event at the end
        // is sent only when it was fetched here.
        var wasHeld = profile.NetData != null;
        if (!wasHeld && !await profile.UpdateNetData())
        {
            await Tell("account_title", "alert_title_otheraccouont_nowifi", Application.Quit);
            return false;
        }

        var isConfirmed = await Ask(new PopupAlert.Param
        {
            IsBackgroundClose = false,
            Title = L("account_title"),
            Message = L("alert_title_otheraccouont"),
            CancelButtonName = L("quit"),
            OnClickConfirm = static () => { },
            OnClickCancel = Application.Quit,
        });
        if (!isConfirmed)
            return false;

        // Nothing is thrown away before the other account's progress has arrived.
        if (profile.NetData != null)
        {
            await Download();
        }
        else
        {
            // The signed-in account has no cloud data. The former account's records go first, so
            // that Initialize doesn't find them again.
            Records.LocalHandler.RemoveAll();
            await Records.Initialize(GameSystem);
            GameSystem.Check();
        }

        if (!wasHeld)
            EventLog.SendEvent("save_data_finish");
        return _canEnterLobby = true;
    }

    /// <summary>
    /// Turns a failed load into an exception. Called from CheckAccount it leaves _canEnterLobby
    /// true, so the player is told and goes on; called from ChangeAccount the field is false, and
    /// he can only quit.
    /// </summary>
    private async Task Download()
    {
        SetLog("start LoadFromNetAll 1");
        EventLog.SendEvent("load_data_start");
        if (!await Records.LoadToNetAllForce())
            throw new IOException("The account's progress didn't arrive from the cloud");
        EventLog.SendEvent("load_data_finish");
        SetLog("end LoadFromNetAll 1");
    }

    private async Task<bool> CheckAdminData()
    {
        await Records.TakeOperatorsNews();
        return CheckBan();
    }

    private Task<bool> Tell(string titleKey, string messageKey, Action then, string buttonKey = "ok")
        => Ask(new PopupAlert.Param
        { Title = L(titleKey), Message = L(messageKey), ConfirmButtonName = L(buttonKey), OnClickConfirm = then });

    /// <summary>
    /// Only the pair (true, true) counts as yes; any other result of Show is a no.
    /// </summary>
    private async Task<bool> Ask(PopupAlert.Param question) => await GameSystem.Popup.Spawn<PopupAlert>()!.Show(question) is (true, true);
}
