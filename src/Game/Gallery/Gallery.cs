/*
 * Runs the gallery: collects pages as pairs of a name and a build action, shows one at a time and
 * turns them by key. OnStart gathers the pages in a fixed order with the index at place 0, then
 * opens the first one asked for. All turning goes through Turn, which destroys the shown page,
 * builds the next and restarts the title's countdown. OnUpdate fades the title and reads the keys.
 */
namespace Quarnel.Gallery;

/// <summary>
/// A developer's tool that shows what the game is made of, page by page. Every template whose address begins with
/// "Gallery." is a page; screens, models and effects get theirs by themselves.
/// </summary>
[Template("Gallery")]
public sealed class Gallery : Component
{
    private const string Prefix = "Gallery.";
    private const float TitleSeconds = 1.5f;

    private readonly List<(string Name, Action<GameObject> Build)> _pages = [];

    private GameObject? _page;
    /// <summary>
    /// Place of the shown page in _pages; 0 is the index.
    /// </summary>
    private int _at;
    /// <summary>
    /// Seconds the title still has; it runs on below zero, where the title stays invisible.
    /// </summary>
    private float _titleLeft;
    private Label _title = null!;

    /// <summary>The page to begin with, or several with commas between them: then the arrow keys turn only those.</summary>
    public static string? FirstPage { get; set; }

    protected override void Build()
    {
        var canvas = new GameObject("Canvas", Object, isElement: true);
        canvas.Add(new Canvas { Order = 100 });
        _title = Caption.Add(canvas, "", new System.Numerics.Vector2(ScreenSpace.Width / 2f, ScreenSpace.Height - 36f), 30f);
    }

    protected override void OnStart()
    {
        // Run without the game's usual start, the tables are not yet loaded, and the pages added
        // below read some of them.
        if (!GameSystem.Instance.IsInitialized)
            Bootstrap.Table.LoadAllCsv(); // buttons look up their sound, models their row
        Config.LocalConfigAsset.Instance.CanShowTutorial = false; // sample screens would begin them
        var kinds = new List<(string, IEnumerable<string>)>();
        // The index gets the list while it is still empty. That works because its page is built
        // only by Open below, when every kind has been added.
        _pages.Add(("Index", page => IndexPage.Build(page, kinds, Open)));
        Add("Scenes", AddNamedPages);
        Add("Screens", ScreenPages.AddTo);
        Add("Effects", EffectPages.AddTo);
        Add("Signs", SignPages.AddTo);
        Add("Sprites", SpritePages.AddTo);
        Add("Sounds", SoundPages.AddTo);
        Add("Maps", MapPages.AddTo);
        Add("Models", ModelPages.AddTo);
        // Names are not trimmed, so they must stand without blanks around the commas.
        var asked = (FirstPage ?? "Index").Split(',');
        if (asked.Length > 1)
            KeepOnly(asked);
        Open(asked[0]);

        void Add(string kind, Action<List<(string Name, Action<GameObject> Build)>> addPages)
        {
            // The pages of one kind are those from here to the end after addPages has run. The
            // slice is a copy, so later kinds don't slip into it.
            var first = _pages.Count;
            addPages(_pages);
            kinds.Add((kind, _pages[first..].Select(static page => page.Name)));
        }
    }

    protected override void OnUpdate()
    {
        // It would stand in the way of what is shown.
        var wasShown = _titleLeft > 0f;
        _titleLeft -= Time.RealDelta;
        // True in the single frame in which the countdown crosses zero, so each showing is checked
        // for cut texts once, and not at all if the page is turned sooner.
        if (wasShown && _titleLeft <= 0f)
            CutTexts.Report(_pages[_at].Name);
        // Fully visible until the last quarter second, then fading: 0.125 seconds left give an
        // alpha of 0.5.
        _title.Alpha = Math.Clamp(_titleLeft * 4f, 0f, 1f);
        if (Input.WentDown(Key.Right) || Input.WentDown(Key.Space) || Input.WentDown(Key.MouseRight))
            Turn(_at + 1);
        else if (Input.WentDown(Key.Left))
            Turn(_at - 1);
        else if (Input.WentDown(Key.Escape) && _at > 0)
            Turn(0);
        else if (Input.WentDown(Key.Escape))
            Application.Quit();
    }

    private static void AddNamedPages(List<(string Name, Action<GameObject> Build)> pages)
    {
        // The prefix is cut from the name, so "Gallery.Looks" becomes the page "Looks".
        foreach (var address in Templates.Addresses.Where(static it => it.StartsWith(Prefix, StringComparison.OrdinalIgnoreCase)))
            pages.Add((address[Prefix.Length..], page => Templates.Make(address, parent: page)));
    }

    private void KeepOnly(string[] names)
    {
        // Keeps the order in which the names were asked for and passes over unknown ones. ToList
        // must come before the removal below, since the query would otherwise read a list already
        // emptied.
        var kept = names.SelectMany(name => _pages.Skip(1).Where(page => page.Name.Equals(name, StringComparison.OrdinalIgnoreCase)))
            .ToList();
        _pages.RemoveRange(1, _pages.Count - 1);
        _pages.AddRange(kept);
    }

    private void Open(string name)
    {
        // The first match wins, whatever its case. A name that isn't found gives -1, is logged
        // with all the valid names and ends at the index.
        var found = _pages.FindIndex(page => page.Name.Equals(name, StringComparison.OrdinalIgnoreCase));
        if (found < 0)
            Log.Error($"The gallery has no page '{name}'. It has: {string.Join(", ", _pages.Select(static page => page.Name))}");
        Turn(Math.Max(0, found));
    }

    private void Turn(int to)
    {
        _page?.DestroyNow();
        // Wraps at both ends: with ten pages, -1 becomes 9 and 10 becomes 0.
        _at = (to + _pages.Count) % _pages.Count;
        _page = new GameObject(_pages[_at].Name, Object);
        _pages[_at].Build(_page);
        _titleLeft = TitleSeconds;
        _title.Text = $"{_pages[_at].Name}   {_at + 1}/{_pages.Count}";
    }
}
