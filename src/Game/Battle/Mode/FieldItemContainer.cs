namespace Quarnel;

/// <summary>The items that lie on the battle field.</summary>
public class FieldItemContainer
{
    public void Clear() { }
}
