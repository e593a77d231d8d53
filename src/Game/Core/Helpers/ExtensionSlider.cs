namespace Quarnel;

public static class ExtensionSlider
{
    /// <summary>Hides the filled part up to that value: a sliver would look broken.</summary>
    public static void SetValue(this Slider slider, float value, float disableRatio)
    {
        slider.Fill?.Object.SetActive(value > disableRatio);
        slider.Value = value;
    }
}
