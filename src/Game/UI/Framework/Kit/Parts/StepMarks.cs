namespace Quarnel;

/// <summary>Lights the first cells of a row.</summary>
[Element]
public sealed class StepMarks : Component
{
    public int Value
    {
        get;
        set
        {
            field = value;
            for (var i = 0; i < Object.Children.Count; i++)
                Object.Children[i].Find("On")?.SetActive(i < value);
        }
    }
}
