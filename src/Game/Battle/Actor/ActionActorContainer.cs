namespace Quarnel;

/// <summary>The live actors of the battle.</summary>
public class ActionActorContainer
{
    public void Clear() { }
}
