using System.Numerics;

namespace Quarnel.Engine;

/// <summary>Something that knows how large it wants to be.</summary>
public interface ILayoutSize
{
    /// <summary>The size it wants when it may be this wide; text wraps, so a narrow one is higher.</summary>
    Vector2 Measure(float width);

    /// <summary>How narrow it may become when there isn't room for all.</summary>
    float Narrowest => Measure(float.MaxValue).X;
}
