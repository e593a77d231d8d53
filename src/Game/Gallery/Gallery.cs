namespace Quarnel.Gallery;

/// <summary>
/// Shows what the game is made of, page by page: arrow keys or clicks turn the pages. Every template whose address begins
/// with "Gallery." is a page; models and effects get theirs by themselves.
/// </summary>
[Template("Gallery")]
public sealed class Gallery : Component
{
    private const string Prefix = "Gallery.";
    private const float TitleSeconds = 1.5f;

    private readonly List<(string Name, Action<GameObject> Build)> _pages = [];

    private GameObject? _page;
    private int _at;
    private float _titleLeft;
    private Label _title = null!;

    /// <summary>The page to begin with.</summary>
    public static string? FirstPage { get; set; }

    protected override void Build()
    {
        var canvas = new GameObject("Canvas", Object, isElement: true);
        canvas.Add(new Canvas { Order = 100 });
        _title = Caption.Add(canvas, "", new System.Numerics.Vector2(ScreenSpace.Width / 2f, ScreenSpace.Height - 36f), 30f);
    }

    protected override void OnStart()
    {
        TableConfig.Initialize(); // buttons look up their sound
        foreach (var address in Templates.Addresses.Where(static it => it.StartsWith(Prefix, StringComparison.OrdinalIgnoreCase)))
            _pages.Add((address[Prefix.Length..], page => Templates.Make(address, parent: page)));
        ScreenPages.AddTo(_pages);
        EffectPages.AddTo(_pages);
        SpritePages.AddTo(_pages);
        SoundPages.AddTo(_pages);
        MapPages.AddTo(_pages);
        ModelPages.AddTo(_pages);
        Turn(Math.Max(0, _pages.FindIndex(static page => page.Name.Equals(FirstPage, StringComparison.OrdinalIgnoreCase))));
        if (FirstPage != null && !_pages[_at].Name.Equals(FirstPage, StringComparison.OrdinalIgnoreCase))
            Log.Error($"The gallery has no page '{FirstPage}'. It has: {string.Join(", ", _pages.Select(static page => page.Name))}");
    }

    protected override void OnUpdate()
    {
        // It would stand in the way of what is shown.
        var wasShown = _titleLeft > 0f;
        _titleLeft -= Time.RealDelta;
        if (wasShown && _titleLeft <= 0f)
            CutTexts.Report(_pages[_at].Name);
        _title.Alpha = Math.Clamp(_titleLeft * 4f, 0f, 1f);
        if (Input.WentDown(Key.Right) || Input.WentDown(Key.Space) || Input.WentDown(Key.MouseRight))
            Turn(_at + 1);
        else if (Input.WentDown(Key.Left))
            Turn(_at - 1);
        else if (Input.WentDown(Key.Escape))
            Leave();
    }

    /// <summary>Back to where the player came from; who opened the gallery itself is done.</summary>
    private static void Leave()
    {
        if (GameSystem.Instance.IsInitialized)
            GameSystem.Instance.Scene.ChangeScene<FrontDoor>().Forget();
        else
            Application.Quit();
    }

    private void Turn(int to)
    {
        _page?.DestroyNow();
        _at = (to + _pages.Count) % _pages.Count;
        _page = new GameObject(_pages[_at].Name, Object);
        _pages[_at].Build(_page);
        _titleLeft = TitleSeconds;
        _title.Text = $"{_pages[_at].Name}   {_at + 1}/{_pages.Count}";
    }
}
