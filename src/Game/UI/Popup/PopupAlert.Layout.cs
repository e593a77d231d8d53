/*
 * Builds the alert's elements and keeps them in fields, which OnBeforeShow then fills with the
 * question's texts, click events and button visibility.
 */
using static Quarnel.Kit;

namespace View;

[Template]
public partial class PopupAlert
{
    private Label _txtTitle = null!;
    private Label _txtMessage = null!;
    private Label _txtConfirmName = null!;
    private Label _txtCancelName = null!;
    private CustomButton _confirmButton = null!;
    /// <summary>
    /// Empty until Build has run; OnBeforeShow loops over it, so a further cancel button needs no
    /// change there.
    /// </summary>
    private CustomButton[] _cancelButtons = [];

    protected override void Build()
    {
        Rect.Stretch();
        // Reaches the override in PopupAlert, which cancels where the alert may be left.
        Dim().OnClick(OnClickBackGround).AddTo(Object);
        Popup(out _txtTitle, 680f,
            Paragraph().Color(Ink.Bone).AtLeast(0f, 72f).As(out _txtMessage),
            Buttons(
                SteelButton(Heading().As(out _txtCancelName)).As(out CustomButton cancel).AtLeast(190f),
                GreenButton(Heading().As(out _txtConfirmName)).As(out _confirmButton).AtLeast(190f).With(new EnterKey()))).AddTo(Object);
        _cancelButtons = [cancel];
    }
}
