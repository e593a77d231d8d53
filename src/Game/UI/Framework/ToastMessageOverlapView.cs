namespace View;

/// <summary>A toast that stands in a stack.</summary>
public class ToastMessageOverlapView : ToastMessageView
{
    /// <summary>Its place, 0 for the newest.</summary>
    public void SetOverlap(int index) => throw new NotImplementedException();
}
