using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>Takes a coupon's code, typed or pasted. It stays open: the answer comes as a toast, and may be "try again".</summary>
[Template]
public class PopupCoupon : CommonPopupView
{
    private const int MostLetters = 32;

    private Label _txtCode = null!;
    private GameObject _invitation = null!;

    private string Code
    {
        get;
        set
        {
            field = new string([.. value.Where(IsCodeLetter).Take(MostLetters)]);
            _txtCode.Text = field;
            _invitation.SetActive(field.Length == 0);
        }
    } = "";

    /// <summary>The field is emptied, or a double click would use a coupon twice.</summary>
    public void OnClickRedeem()
    {
        GameSystem.Coupon.SubmitCoupon(Code);
        Code = "";
    }

    protected override void Build()
    {
        Rect.Stretch();
        Dim().OnClick(OnClickBackGround).AddTo(Object);
        Popup("settings_coupon", 720f,
            Well(Row(
                Plain("", 28f, TextFace.Bold).As(out _txtCode),
                Block(Ink.Bone).Size(3f, 32f).With(new Breathing()),
                Body("coupon_invitation").Color(Ink.Second).As(out _invitation)).Gap(4f).Height(48f)),
            Buttons(GreenButton("coupon_redeem").Named("Redeem").OnClick(OnClickRedeem).AtLeast(190f)))
            .Closable(OnClickCloseButton).AddTo(Object);
    }

    protected override Task OnBeforeShow()
    {
        Code = "";
        return base.OnBeforeShow();
    }

    protected override void OnUpdate()
    {
        if (GameSystem.Popup.Top != this)
            return;

        if (Input.IsDown(Key.Control) && Input.WentDown(Key.V))
            Code += Application.ReadClipboard();
        else if (Input.Typed.Length > 0)
            Code += Input.Typed;

        if (Input.WentDown(Key.Backspace) && Code.Length > 0)
            Code = Code[..^1];
        else if (Input.WentDown(Key.Enter) && !KeyboardFocus.IsOnButton)
            OnClickRedeem();
    }

    /// <summary>What any keyboard can type and a label shows as it stands.</summary>
    private static bool IsCodeLetter(char letter) => char.IsAsciiLetterOrDigit(letter) || letter is '-' or '_';
}
