using Bootstrap;
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>Switches saving to the cloud on and off, and tells when that last happened.</summary>
[Template]
public class SaveDataButtonView : View
{
    /// <summary>Whether the cloud answers is a look at the disk: too much for every frame.</summary>
    private const float SecondsPerRefresh = 0.25f;

    private Image _imgNetworkState = null!;
    private GameObject _on = null!;
    private Label _txtTitle = null!;
    private Label _txtSaveTime = null!;
    private double _refreshedAt;
    private bool _isBusy;

    public static bool IsConnectNetwork => ServerConfig.IsConnectNetwork;

    private UserDataSystem Records => GameSystem.UserData;

    public void RefreshView()
    {
        var (isOn, isOnline) = (Records.GameSettings.Data.IsAutoSaveOn, IsConnectNetwork);
        var savedAt = Records.Profile.NetData?.LastNetSaveTime ?? 0; // the record's own tells also of what didn't arrive
        _refreshedAt = Time.RealNow;
        _on.SetActive(isOn);
        _txtTitle.Text = LocalizationManager.L(CloudWords.KeyOf(isOn ? "settings_datasave_on" : "settings_datasave_off"));
        _txtSaveTime.Text = !isOnline ? LocalizationManager.L("neednetwork") : savedAt > 0 ? $"{Utility.BeautyDateTime(savedAt)} UTC" : "";
        _imgNetworkState.Color = isOnline ? Color.White : Ink.Loss;
    }

    public async Task OnClick()
    {
        if (_isBusy)
            return;
        _isBusy = true;
        try
        {
            await Toggle();
        }
        finally
        {
            _isBusy = false;
        }

        if (this.IsAlive())
            RefreshView();
    }

    protected override void Build()
    {
        var look = Switch().Untouchable();
        _on = look.Object.Find("On")!;
        ListRow(Icon(CloudWords.Sign, 32f).As(out _imgNetworkState), Body().As(out _txtTitle).Grow(), Note().As(out _txtSaveTime), look)
            .AtLeast(600f).Height(60f).OnClick(() => OnClick().Forget()).AsRoot(Object);
    }

    protected override Task OnBeforeShow()
    {
        RefreshView();
        return base.OnBeforeShow();
    }

    protected override void OnUpdate()
    {
        if (IsShown && Time.RealNow - _refreshedAt >= SecondsPerRefresh)
            RefreshView();
    }

    private async Task Toggle()
    {
        var (settings, profile) = (Records.GameSettings, Records.Profile);
        if (!ServerConfig.IsConnectLogin)
        {
            settings.SetAutoSave(false);
            if (!await Bootstrapper.Login.StartLogin())
                return;
        }

        var wasOn = settings.Data.IsAutoSaveOn;
        settings.SetAutoSave(!wasOn);
        if (!IsConnectNetwork)
        {
            GameSystem.Toast.SetToastMessage(LocalizationManager.L("neednetwork"));
        }
        else if (wasOn)
        {
            await settings.SaveToNet(force: false);
        }
        else if (!await profile.UpdateNetData())
        {
            // What lies there is unknown, and may be another machine's progress.
            settings.SetAutoSave(false);
            GameSystem.Toast.SetToastMessage(LocalizationManager.L("cloud_failed_upload"));
        }
        else if (profile.IsCloudOurs)
        {
            await CloudTransfer.Try(() => Records.SaveToNetAllForce(), "cloud_failed_upload");
        }
        else
        {
            // The cloud's progress brings its own settings along. Who has put off his answer saves nothing yet.
            settings.SetAutoSave(!await PopupConnectionLocalData.Ask() || profile.IsCloudOurs);
        }
    }
}
