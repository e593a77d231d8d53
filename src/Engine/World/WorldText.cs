namespace Quarnel.Engine.World;

/// <summary>A short text that stands in the world, upright and turned to the player: over all models, below the interface.</summary>
public sealed class WorldText : Component
{
    private const int BelowTheInterface = -1000;

    private static GameObject? _canvas;

    private Label? _label;

    public string Text { get; set; } = "";

    public Color Color { get; set; } = Color.White;

    /// <summary>Height of its letters, in world units.</summary>
    public float Size { get; set; } = 0.3f;

    private static GameObject TextCanvas
    {
        get
        {
            if (!_canvas.IsAlive())
            {
                _canvas = new GameObject("WorldTexts", isElement: true);
                _canvas.Add(new Canvas { Order = BelowTheInterface });
            }
            return _canvas;
        }
    }

    protected override void OnEnable()
    {
        if (!_label.IsAlive()) // its scene may have gone while this one waited in the pool
            _label = MakeLabel();
        _label.Object.SetActive(true);
        Show(_label);
    }

    protected override void OnLateUpdate() => Show(_label!);

    protected override void OnDisable()
    {
        if (_label.IsAlive())
            _label.Object.SetActive(false);
    }

    protected override void OnDestroy()
    {
        if (_label.IsAlive())
            _label.Object.Destroy();
    }

    private static Label MakeLabel()
    {
        var label = new GameObject("Text", TextCanvas, isElement: true)
            .Add(new Label { Align = TextAlign.Middle, Face = TextFace.Bold, Outline = 3f });
        label.Rect.Size = ScreenSpace.Size; // never too small for its text
        return label;
    }

    private void Show(Label label)
    {
        (label.Text, label.Color, label.FontSize) = (Text, Color, Size * ScreenSpace.UnitsPerWorldUnit());
        label.Transform.Position = Canvas.PositionOf(Transform.Position);
    }
}
