namespace Quarnel;

/// <summary>Writes a value and, if it is about to change, the next one.</summary>
[Element]
public sealed class StatRow : Component
{
    public Label Value { get; set; } = null!;

    public Label? Next { get; set; }

    public void Show(string value, string? next = null)
    {
        Value.Text = value;
        if (Next == null)
            return;
        Next.Text = next ?? "";
        // Faded instead of switched off: the values of all rows stay below each other.
        Next.Object.Parent!.GetOrAdd<ElementGroup>().Alpha = string.IsNullOrEmpty(next) ? 0f : 1f;
    }
}
