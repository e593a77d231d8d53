using System.Runtime.InteropServices;

namespace Quarnel.Engine;

public static class Lists
{
    /// <summary>
    /// For long lists that things enter and leave all the time, and that hold each once. <see cref="List{T}.Remove"/> would
    /// fetch every other member from memory, to ask whether it is equal.
    /// </summary>
    public static bool RemoveSame<T>(this List<T> list, T member) where T : class
    {
        var members = CollectionsMarshal.AsSpan(list);
        for (var at = members.Length - 1; at >= 0; at--) // the young leave first
        {
            if (!ReferenceEquals(members[at], member))
                continue;
            list.RemoveAt(at);
            return true;
        }
        return false;
    }
}
