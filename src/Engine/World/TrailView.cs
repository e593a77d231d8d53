using System.Numerics;

namespace Quarnel.Engine.World;

/// <summary>A ribbon along the way that its object has come.</summary>
public sealed class TrailView : Component
{
    private const int MostPoints = 64;

    private readonly Point[] _points = new Point[MostPoints];
    private int _first;
    private int _count;

    public readonly record struct Point(Vector3 Position, float Age);

    /// <summary>How long a piece of the ribbon stays.</summary>
    public float Life { get; set; } = 0.3f;

    public float Width { get; set; } = 0.2f;

    /// <summary>From the object to the end of the ribbon, 0xRRGGBB.</summary>
    public uint[] Colors { get; set; } = [0xFFFFFF];

    public float Opacity { get; set; } = 1f;

    public bool IsLight { get; set; } = true;

    /// <summary>Drawn over those with a lower order.</summary>
    public int Order { get; init; }

    /// <summary>Points closer together than this are one.</summary>
    public float Step { get; set; } = 0.08f;

    public int Count => _count;

    /// <summary>0 is the newest.</summary>
    public Point this[int index] => _points[(_first + _count - 1 - index) % MostPoints];

    /// <summary>Forgets the way: a pooled object must not draw a ribbon from its old place.</summary>
    public void Clear() => _count = 0;

    protected override void OnEnable()
    {
        Clear();
        VisibleWorld.Current.Trails.Add(this);
    }

    protected override void OnDisable() => VisibleWorld.Current.Trails.RemoveSame(this);

    internal void Advance(float seconds)
    {
        for (var i = 0; i < _count; i++)
        {
            ref var point = ref _points[(_first + i) % MostPoints];
            point = point with { Age = point.Age + seconds };
        }
        while (_count > 0 && _points[_first].Age > Life)
            DropOldest();

        var at = Transform.Position;
        if (_count > 1 && Vector3.Distance(this[1].Position, at) < Step)
        {
            _points[(_first + _count - 1) % MostPoints] = new Point(at, 0f); // the head goes along
            return;
        }
        if (_count == MostPoints)
            DropOldest();
        _points[(_first + _count++) % MostPoints] = new Point(at, 0f);
    }

    private void DropOldest()
    {
        _first = (_first + 1) % MostPoints;
        _count--;
    }
}
