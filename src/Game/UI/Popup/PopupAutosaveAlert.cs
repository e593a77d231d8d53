namespace View;

/// <summary>Tells that progress is saved by itself from now on. What it is shown with is done when it closes, whichever way.</summary>
public partial class PopupAutosaveAlert : CommonPopupView<Action?>
{
    public override Task Close()
    {
        if (!IsClosing)
            CachedData?.Invoke();
        return base.Close();
    }
}
