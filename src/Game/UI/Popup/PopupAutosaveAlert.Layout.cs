/*
 * Lays out a notice with fixed texts; the button and the background use the popup's common exits,
 * and the action it was shown with runs in Close.
 */
using static Quarnel.Kit;

namespace View;

[Template]
public partial class PopupAutosaveAlert
{
    protected override void Build()
    {
        Rect.Stretch();
        Dim().OnClick(OnClickBackGround).AddTo(Object);
        Popup(CloudWords.KeyOf("settings_datasave_on"), 620f,
            Row(Icon(CloudWords.Sign, 72f), Paragraph(CloudWords.KeyOf("autosave_notice")).Color(Ink.Bone).Grow()).Gap(24f),
            Buttons(GreenButton("ok").OnClick(OnClickCloseButton).AtLeast(190f).With(new EnterKey()))).AddTo(Object);
    }
}
