using System.Runtime.CompilerServices;

namespace Quarnel.Engine.Trees;

/// <summary>
/// The tasks that a tree's last tick went through: the next one mostly takes the same way. They were built together, so their
/// distances from the root are short, and stay as they are when the collector moves them.
/// </summary>
internal struct Trail
{
    private const int Length = 18;
    private const int Grain = 8;

    private int _count;
    private Distances _tasks;

    public void Clear() => _count = 0;

    public void Add(Node task, Node? root)
    {
        if (_count < Length)
            _tasks[_count++] = (short)((Prefetch.AddressOf(task) - Prefetch.AddressOf(root)) / Grain);
    }

    public readonly void PrefetchAll(Node? root)
    {
        foreach (var distance in _tasks[.._count])
            Prefetch.At(Prefetch.AddressOf(root) + (distance * Grain));
    }

    [InlineArray(Length)]
    private struct Distances
    {
        private short _first;
    }
}
