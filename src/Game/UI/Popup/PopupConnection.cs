namespace View;

/// <summary>The waiting screen.</summary>
public class PopupConnection : BaseView, IPopup
{
    public bool IsRegisterPopup => false;

    public bool IsPopupClose => false;

    public void OnClose() => throw new NotImplementedException();
}
