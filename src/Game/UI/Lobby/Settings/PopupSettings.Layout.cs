/*
 * Lays out the settings popup: volumes, language, cloud saving, account, coupon, contact and
 * credits. Build runs before the first show and hands the parts that change to fields through
 * As(out ...). The other part of the class fills those fields in OnBeforeShow and holds the click
 * handlers named here.
 */
using static Quarnel.Kit;

namespace View.Lobby;

[Template]
public partial class PopupSettings
{
    /// <summary>
    /// These fields stay null until Build assigns them, hence the null! that quiets the compiler.
    /// </summary>
    private VolumeView _bgmVolumeView = null!;
    private VolumeView _sfxVolumeView = null!;
    private SaveDataButtonView _btnSaveData = null!;
    private Label _txtEmail = null!;
    private Label _txtCopyrightAndVersion = null!;
    private Label _txtUID = null!;
    private GameObject _mailButton = null!;
    private GameObject _communityButton = null!;

    protected override void Build()
    {
        Rect.Stretch();
        Dim().OnClick(OnClickBackGround).AddTo(Object);
        // Mail and community must stay direct children of one Row: OnBeforeShow hides that row
        // through the mail button's Parent once neither has a target. The UID label starts empty
        // and gets its text there too.
        Popup("settings", 860f,
            Child<VolumeView>().As(out _bgmVolumeView),
            Child<VolumeView>().As(out _sfxVolumeView),
            ListRow(Icon("ui_language", 32f), Body("settings_language").Grow(), Heading("language"), Icon("ui_right", 22f))
                .Height(60f).Named("Language").OnClick(OnClickLanguage),
            Child<SaveDataButtonView>().As(out _btnSaveData),
            ListRow(Icon("ui_account", 32f), Plain("", 20f).Color(Ink.Second).As(out _txtUID).Grow(), Heading("settings_copyid"))
                .Height(60f).Named("CopyId").OnClick(OnClickUID),
            ListRow(Icon("ui_coupon", 32f), Body("settings_coupon").Grow(), Icon("ui_right", 22f))
                .Height(60f).Named("Coupon").OnClick(OnClickCoupon),
            Row(
                SteelButton(Icon("ui_mail", 32f), "settings_mail").OnClick(OnClickCS).As(out _mailButton).Grow(),
                SteelButton(Icon("ui_community", 32f), "settings_community").OnClick(OnClickCommunity).As(out _communityButton).Grow()),
            Row(Note().As(out _txtCopyrightAndVersion).Grow(), Note().As(out _txtEmail)),
            Buttons(
                SteelButton(Icon("ui_info", 30f), "settings_sources").Named("Source").OnClick(OnClickSource),
                SteelButton(Icon("ui_refresh", 30f), "settings_restore").Named("Restore").OnClick(OnClickRestore),
                Filler()))
            .Closable(OnClickCloseButton).AddTo(Object);
    }
}
