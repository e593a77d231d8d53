namespace Quarnel.Engine;

/// <summary>
/// All canvases of the running engine: gives the pointer to the elements, lays them out and keeps the list in which they
/// are drawn. It works without a window.
/// </summary>
public sealed class InterfaceSystem
{
    private readonly List<Canvas> _canvases = [];
    private readonly List<DrawnElement> _elements = [];
    private int _knownOrder = -1;
    private int _knownStructure = -1;

    internal InterfaceSystem() => Current = this;

    public static InterfaceSystem Current { get; private set; } = null!;

    public PointerSystem Pointer { get; } = new();

    /// <summary>Where nobody sees the frames, layout and hovering need not follow each.</summary>
    public int FramesPerRefresh { get; set; } = 1;

    /// <summary>Whether somebody paints what is drawn, and lets go what was held back for that.</summary>
    public bool HasPainter { get; set; }

    /// <summary>Grows with every change of a graphic's own look.</summary>
    public static int LookChanges { get; internal set; }

    /// <summary>Grows whenever drawing order, fading or masks may have changed.</summary>
    public static int StructureChanges { get; internal set; }

    /// <summary>Everything to be drawn, bottom first.</summary>
    public IReadOnlyList<DrawnElement> Elements
    {
        get
        {
            Refresh();
            return _elements;
        }
    }

    private bool IsDue => Time.FrameCount % FramesPerRefresh == 0;

    internal void TakeInput()
    {
        if (IsDue || Pointer.HasInput)
            Guard.Run(Pointer, static it => it.Process());
    }

    internal void LayOut()
    {
        if (IsDue)
            Guard.Run(_canvases, LayoutPass.Run);
    }

    internal void Add(Canvas canvas)
    {
        _canvases.Add(canvas);
        StructureChanges++;
    }

    internal void Remove(Canvas canvas)
    {
        _canvases.Remove(canvas);
        StructureChanges++;
    }

    private void Refresh()
    {
        if (_knownOrder == ObjectTree.Current.OrderVersion && _knownStructure == StructureChanges)
            return;
        (_knownOrder, _knownStructure) = (ObjectTree.Current.OrderVersion, StructureChanges);
        _elements.Clear();
        SortCanvases();
        foreach (var canvas in _canvases)
            Collect(canvas.Object, new DrawnElement(null!, 1f, null, BlocksPointer: true, IsInteractable: true));
    }

    /// <summary>By insertion: equal orders keep the sequence in which they came.</summary>
    private void SortCanvases()
    {
        for (var i = 1; i < _canvases.Count; i++)
        {
            var canvas = _canvases[i];
            var at = i;
            for (; at > 0 && _canvases[at - 1].Order > canvas.Order; at--)
                _canvases[at] = _canvases[at - 1];
            _canvases[at] = canvas;
        }
    }

    private void Collect(GameObject at, DrawnElement above)
    {
        if (!at.IsActive)
            return;
        Graphic? graphic = null;
        var mask = above.Mask;
        foreach (var component in at.ComponentSpan)
        {
            switch (component)
            {
                case ElementGroup { IsOn: true } group:
                    above = above with
                    {
                        Alpha = above.Alpha * group.Alpha,
                        BlocksPointer = above.BlocksPointer && group.BlocksPointer,
                        IsInteractable = above.IsInteractable && group.IsInteractable,
                        HeldBack = above.HeldBack ?? (group.IsDrawn ? null : group),
                    };
                    break;
                case Graphic { IsOn: true } own:
                    graphic = own;
                    break;
                case Mask { IsOn: true } own:
                    mask = own;
                    break;
            }
        }
        if (graphic != null)
            _elements.Add(above with { Graphic = graphic });
        above = above with { Mask = mask };
        foreach (var child in at.ChildSpan)
            Collect(child, above);
    }
}
