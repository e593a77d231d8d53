namespace View;

/// <summary>Covers the screen while something is loaded or saved. Neither the back key nor a scene's end asks it.</summary>
public partial class PopupConnection : CommonPopupView
{
    public override bool IsRegisterPopup => false;
}
