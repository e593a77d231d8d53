namespace View;

/// <summary>Holds as many views of one kind as there are things to show. They come from the pool and return to it.</summary>
public class ViewContainer<TView> : BaseView where TView : BaseView
{
    /// <summary>The parent of the views; the container itself unless its layout names another.</summary>
    protected GameObject? _trRoot;

    private List<TView> _viewList = [];

    public async Task Show(int count)
    {
        await Show(); // first, or what it already holds doesn't count as being there
        await SyncViewCount(count);
        await ShowAll(static (view, _) => view.Show());
    }

    /// <summary>Spawns what is missing at the end; what is too many goes from the front.</summary>
    public async Task SyncViewCount(int count)
    {
        _viewList = GetAlreadySpawnedViews();
        while (_viewList.Count < count)
            _viewList.Add(await GameSystem.View.SpawnAsync<TView>(_trRoot)
                ?? throw new InvalidOperationException($"There is no template for {typeof(TView).Name}"));
        for (; _viewList.Count > Math.Max(0, count); _viewList.RemoveAt(0))
            _viewList[0].Close().Forget();
    }

    /// <summary>
    /// Those that are switched on, in the order of the tree. The screen around them may still be off: it is filled first.
    /// </summary>
    public List<TView> GetAlreadySpawnedViews()
    {
        var views = new List<TView>();
        Collect(_trRoot ??= Object, views);
        return views;
    }

    /// <summary>All begin before the first is waited for: they appear together.</summary>
    protected Task ShowAll(Func<TView, int, Task> show)
    {
        var shows = new Task[_viewList.Count];
        for (var i = 0; i < shows.Length; i++)
            shows[i] = show(_viewList[i], i);
        return Task.WhenAll(shows);
    }

    private static void Collect(GameObject at, List<TView> into)
    {
        if (at.Get<TView>() is { } view)
            into.Add(view);
        foreach (var child in at.Children)
        {
            if (child.ActiveSelf)
                Collect(child, into);
        }
    }
}

/// <summary>One view for each thing in a list. Those that are there already take the first.</summary>
public class ViewContainer<TView, TViewParam> : ViewContainer<TView> where TView : View<TViewParam>
{
    public async Task Show(IReadOnlyList<TViewParam> paramList)
    {
        await Show();
        await SyncViewAndDataCount(paramList);
        await ShowAll((view, at) => view.Show(paramList[at]));
    }

    public Task SyncViewAndDataCount(IReadOnlyList<TViewParam> paramList) => SyncViewCount(paramList.Count);
}
