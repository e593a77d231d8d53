/*
 * Sets a sprite's width and keeps the rest of its size.
 */
namespace Quarnel;

public static class ExtensionSpriteRenderer
{
    public static void SetWidth(this SpriteView sprite, float width) => sprite.Size = sprite.Size with { X = width };
}
