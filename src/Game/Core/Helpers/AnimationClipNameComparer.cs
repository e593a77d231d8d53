using Quarnel.Engine.Animation;

namespace Quarnel;

/// <summary>Clips are the same when their names are.</summary>
public sealed class AnimationClipNameComparer : IEqualityComparer<Clip>
{
    public bool Equals(Clip? x, Clip? y) => x?.Name == y?.Name;

    public int GetHashCode(Clip clip) => clip.Name.GetHashCode(StringComparison.Ordinal);
}
