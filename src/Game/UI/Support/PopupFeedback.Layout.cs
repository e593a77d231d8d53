/*
 * Builds the feedback popup, with a backdrop that passes clicks to OnClickBackGround. The
 * community and mail buttons have fields because OnBeforeShow switches each off when its link or
 * address is empty.
 */
using static Quarnel.Kit;

namespace View;

[Template]
public partial class PopupFeedback
{
    private GameObject _communityButton = null!;
    private GameObject _emailButton = null!;

    protected override void Build()
    {
        Rect.Stretch();
        Dim().OnClick(OnClickBackGround).AddTo(Object);
        Popup("feedback_title", 800f,
            Paragraph("feedback_desc").Color(Ink.Bone).AtLeast(0f, 72f),
            Buttons(
                SteelButton("feedback_notnow").OnClick(OnClickCloseButton),
                SteelButton(Icon("ui_community", 32f), "settings_community").OnClick(OnClickCommunity).As(out _communityButton),
                GreenButton(Icon("ui_mail", 32f), "settings_mail").OnClick(OnClickEmail).As(out _emailButton))).AddTo(Object);
    }
}
