/*
 * Builds each element template in turn, inspects its components for sprites and texts that don't
 * exist, and destroys it again. A template that can't be built becomes a finding of its own, and
 * the loop goes on with the next.
 */
namespace Quarnel;

/// <summary>Every screen and element can be built, and its layout names only sprites and texts that exist.</summary>
public static class LayoutRules
{
    public static List<Finding> Check()
    {
        using var loop = new FrameLoop();
        var findings = new List<Finding>();
        foreach (var address in Templates.Addresses.Where(Templates.IsElement))
        {
            try
            {
                var built = Templates.MakePart(address)!;
                // `FindFaults` is lazy, but `AddRange` runs it to the end here, before the object
                // is destroyed.
                findings.AddRange(FindFaults(address, built));
                built.DestroyNow();
            }
            catch (Exception failure)
            {
                findings.Add(new Finding($"layout of {address}", 0, "", failure.ToString()));
            }
        }
        return findings;
    }

    private static IEnumerable<Finding> FindFaults(string address, GameObject built)
    {
        var components = new List<Component>();
        // Parts that start out hidden are inspected as well.
        built.CollectInChildren(components, includeInactive: true);
        foreach (var component in components)
        {
            // An image without a sprite matches no case and is no fault.
            var fault = component switch
            {
                Image { Sprite: { } sprite } when !SpriteNames.Exists(sprite.Name) => $"there is no sprite '{sprite.Name}'",
                Localization { LocalKey: var key } when !LocalizationManager.HasText(key) => $"there is no text '{key}'",
                Hint { Key: var key } when !LocalizationManager.HasText(key) => $"there is no text '{key}'",
                _ => null,
            };
            if (fault != null)
                yield return new Finding($"layout of {address}", 0, component.Object.Name, fault);
        }
    }
}
