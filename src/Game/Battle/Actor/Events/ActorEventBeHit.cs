using System.Collections;

namespace Quarnel;

/// <summary>The actor was hit, or has avoided it. Most attacks hit one: then this also serves as their list of hits.</summary>
public record ActorEventBeHit(int ActorId, HitInfo Info) : ActorEventParam(ActorId), IReadOnlyList<HitInfo>
{
    int IReadOnlyCollection<HitInfo>.Count => 1;

    HitInfo IReadOnlyList<HitInfo>.this[int index] => index == 0 ? Info : throw new ArgumentOutOfRangeException(nameof(index));

    IEnumerator<HitInfo> IEnumerable<HitInfo>.GetEnumerator()
    {
        yield return Info;
    }

    IEnumerator IEnumerable.GetEnumerator() => ((IEnumerable<HitInfo>)this).GetEnumerator();
}
