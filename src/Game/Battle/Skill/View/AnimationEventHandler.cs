using Quarnel.Engine.Animation;

namespace Quarnel;

/// <summary>Passes the events of a clip on to whoever wants to know that it has reached a point.</summary>
public sealed class AnimationEventHandler : Component, IClipEventReceiver
{
    public Action<string>? OnCallbackString { get; set; }

    public Action<float>? OnCallbackFloat { get; set; }

    public Action<int>? OnCallbackInt { get; set; }

    public Action? OnCallback { get; set; }

    public void OnClipEvent(ClipEvent happened)
    {
        switch (happened.Function)
        {
            case "OnAnimationEventString": OnCallbackString?.Invoke(happened.Text); break;
            case "OnAnimationEventFloat": OnCallbackFloat?.Invoke(float.Parse(happened.Text)); break;
            case "OnAnimationEventInt": OnCallbackInt?.Invoke(int.Parse(happened.Text)); break;
            case "OnAnimationEvent": OnCallback?.Invoke(); break;
        }
    }
}
