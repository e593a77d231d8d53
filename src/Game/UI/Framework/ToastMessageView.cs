using Quarnel.Engine;

namespace View;

/// <summary>A short message that goes by itself.</summary>
[Element]
public class ToastMessageView : Component
{
    public void OnShow(string message, float duration, Action? closeCallback) => throw new NotImplementedException();

    public void Close() => throw new NotImplementedException();
}
