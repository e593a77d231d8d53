using System.Numerics;

namespace Quarnel.Engine;

/// <summary>The colours of a text's four corners, as one piece of light that lies over each line.</summary>
public readonly record struct CornerColors(Color TopLeft, Color TopRight, Color BottomLeft, Color BottomRight)
{
    public static CornerColors Vertical(Color top, Color bottom) => new(top, top, bottom, bottom);
}

/// <summary>Text with tags for colour, weight and size. Its size is known without drawing.</summary>
public sealed class Label : Graphic, ILayoutSize
{
    /// <summary>How small it may become before it is cut; never under 18.</summary>
    private const float SmallestShare = 0.85f;

    private const int MeasuresKept = 6;

    private string _text = "";
    private string _upcoming = "";
    private float _size = 24f;
    private TextFace _face;
    private TextAlign _align;
    private TextPlace _place = TextPlace.Middle;
    private TextLanguage? _language;
    private CornerColors? _gradient;
    private bool _wraps;
    private float _outline;
    private Color _outlineColor = Color.FromHex(0x060908);
    private bool _hasShadow = true;
    private RichText? _rich;
    private TextLayout? _layout;
    private (TextBox Box, TextLanguage Language) _layoutKey;

    // One pass of layout asks a wrapping text for several widths.
    private readonly List<((float Width, TextLanguage Language) Key, Vector2 Size)> _measured = [];

    public Label() => IsPointerTarget = false;

    public string Text
    {
        get => _text;
        set => Reset(ref _text, value ?? "");
    }

    /// <summary>How the text will go on. It takes its room already, so that a text which is being typed stays where it is.</summary>
    public string Upcoming
    {
        get => _upcoming;
        set => Reset(ref _upcoming, value);
    }

    public float FontSize
    {
        get => _size;
        set => Reset(ref _size, value);
    }

    public TextFace Face
    {
        get => _face;
        set => Reset(ref _face, value);
    }

    public TextAlign Align
    {
        get => _align;
        set => Reset(ref _align, value);
    }

    /// <summary>Where the lines stand in a box that is higher.</summary>
    public TextPlace Place
    {
        get => _place;
        set => Set(ref _place, value);
    }

    /// <summary>Null: the game's language.</summary>
    public TextLanguage? Language
    {
        get => _language;
        set => Reset(ref _language, value);
    }

    /// <summary>Laid over white text; <see cref="Graphic.Color"/> still tints it.</summary>
    public CornerColors? Gradient
    {
        get => _gradient;
        set => Set(ref _gradient, value);
    }

    /// <summary>Shows its text in capitals; for texts without tags.</summary>
    public bool IsUpperCase
    {
        get;
        set => Reset(ref field, value);
    }

    /// <summary>Goes on in further lines when its width is used up.</summary>
    public bool Wraps
    {
        get => _wraps;
        set => Reset(ref _wraps, value);
    }

    /// <summary>Width of a dark line all round, for words over the battlefield.</summary>
    public float Outline
    {
        get => _outline;
        set => Set(ref _outline, value);
    }

    public Color OutlineColor
    {
        get => _outlineColor;
        set => Set(ref _outlineColor, value);
    }

    public bool HasShadow
    {
        get => _hasShadow;
        set => Set(ref _hasShadow, value);
    }

    /// <summary>The size it wants on one line, or in its present width when it wraps.</summary>
    public Vector2 PreferredSize => Measure(_wraps ? Rect.Width : float.MaxValue);

    public TextLanguage UsedLanguage => _language ?? TextMeasure.Language;

    /// <summary>The text as it stands in its rectangle now.</summary>
    public TextLayout Layout
    {
        get
        {
            var size = Rect.Size;
            var key = (new TextBox(size.X, size.Y, _wraps, SmallestShare), UsedLanguage);
            if (_layout == null || _layoutKey != key)
                (_layout, _layoutKey) = (TextLayout.Of(Rich, key.UsedLanguage, key.Item1, _align), key);
            return _layout;
        }
    }

    private RichText Rich
        => _rich ??= new RichText((IsUpperCase ? _text.ToUpperInvariant() : _text) + _upcoming,
            new TextStyle(_face, _size, null), _text.Length);

    public Vector2 Measure(float width)
    {
        var key = (_wraps ? width : float.MaxValue, UsedLanguage);
        foreach (var known in _measured)
        {
            if (known.Key == key)
                return known.Size;
        }

        var text = TextLayout.Of(Rich, key.UsedLanguage, TextBox.Endless(key.Item1, _wraps), TextAlign.Left).Size;

        // A hair more than measured, or rounding would break the line that was just found to fit.
        var size = new Vector2(MathF.Ceiling(text.X + 0.1f), MathF.Round(text.Y));
        if (_measured.Count == MeasuresKept)
            _measured.RemoveAt(0);
        _measured.Add((key, size));
        return size;
    }

    private void Reset<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        _rich = null;
        _layout = null;
        _measured.Clear();
        Object?.AskForLayout();
        MarkChanged();
    }
}
