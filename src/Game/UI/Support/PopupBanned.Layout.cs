/*
 * Builds the ban notice: a dimmed backdrop that has no click handler, and a popup to mail or quit
 * from. The mail button has a field because OnBeforeShow hides it when there is no address.
 */
using static Quarnel.Kit;

namespace View;

[Template]
public partial class PopupBanned
{
    private GameObject _emailButton = null!;

    protected override void Build()
    {
        Rect.Stretch();
        Dim().AddTo(Object);
        Popup("banned_title", 720f,
            Row(Icon("ui_warning", 72f).Color(Ink.Loss), Paragraph("banned_desc").Color(Ink.Bone).Grow()).Gap(24f),
            Buttons(
                SteelButton(Icon("ui_mail", 32f), "settings_mail").OnClick(OnClickEmailButton).As(out _emailButton),
                RedButton("quit").OnClick(OnClickCloseButton).AtLeast(190f))).Light(Ink.Danger).AddTo(Object);
    }
}
