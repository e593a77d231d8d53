using Bootstrap;

namespace InGame.System;

/// <summary>Knows the open popups in the order of their opening, and what the back key does to them.</summary>
public class PopupSystem : BaseSystem
{
    private const double StraySeconds = 0.3;

    private readonly List<BaseView> _popups = [];

    private IDisposable? _disposable;
    private bool _escKeyEnabled = true;
    private double _strayClicksUntil;

    /// <summary>Held by whoever has a use of his own for the back key just now.</summary>
    public ObjectLock BackKeyLock { get; } = new();

    /// <summary>The last opened one that isn't closing. A tutorial lies over popups and is about them: it doesn't count.</summary>
    public BaseView? Top => _popups.FindLast(static popup => !popup.IsClosing && popup is not View.PopupTutorial);

    public override async Task Initialize(GameSystem gameSystem)
    {
        await base.Initialize(gameSystem);
        _disposable?.Dispose(); // the intro can start everything again: one key press must not close two popups
        _disposable = FrameLoop.Current.Streams.EveryFrame.Subscribe(CheckBackKey);
    }

    public override Task Refresh()
    {
        // Who was answered by the last scene's end may have opened the next one while that scene went.
        _popups.RemoveAll(static popup => !popup.IsAlive());
        return base.Refresh();
    }

    public override Task Release()
    {
        if (!Application.IsQuitting) // nothing shall follow from a close that nobody has asked for
            AllClear();
        return base.Release();
    }

    /// <summary>Spawns the popup below the scene's first popup root, unless a parent is given.</summary>
    public T? Spawn<T>(GameObject? parent = null) where T : class => Spawn<T>(typeof(T).Name, parent);

    public T? Spawn<T>(string assetName, GameObject? parent = null) where T : class
        => GameSystem.View.Spawn<T>(assetName, parent ?? GameSystem.GetCurrentScene()?.PopupRoot_1);

    /// <summary>Builds one for the pool, while a scene loads: that takes longer than a frame.</summary>
    public void Prepare<T>() where T : BaseView => PoolService.PushToPool(Spawn<T>());

    /// <summary>Also fills it once, unseen: the first time takes longest, and its models keep their pictures.</summary>
    public async Task Prepare<T>(Func<T, Task> rehearse) where T : BaseView
    {
        if (Spawn<T>() is not { } popup)
            return;
        await rehearse(popup);
        PoolService.PushToPool(popup);
    }

    /// <summary>The open popup of that type, if it still exists.</summary>
    public T? Get<T>() where T : class => GetPopup<T>() is { } popup && popup.IsAlive() ? popup : null;

    public T? GetOrSpawn<T>(GameObject? parent = null) where T : class => Get<T>() ?? Spawn<T>(parent);

    /// <summary>None while one is open.</summary>
    public T? SpawnOnce<T>() where T : class => Has<T>() ? null : Spawn<T>();

    /// <summary>The first listed popup of that type. One that is closing is as good as gone: who wants it needs another.</summary>
    public T? GetPopup<T>() where T : class
    {
        foreach (var popup in _popups)
        {
            if (popup is T found && !popup.IsClosing)
                return found;
        }
        return null;
    }

    public bool Has<T>() where T : class => GetPopup<T>() != null;

    /// <summary>Whether such a popup is open and stays so.</summary>
    public bool Has<T>(Func<T, bool> matches) where T : class
        => _popups.Exists(popup => popup is T found && !popup.IsClosing && matches(found));

    public int GetPopupCount() => _popups.Count;

    /// <summary>For a button that spends: whether its click may have been meant for a popup that has just gone.</summary>
    public bool SwallowsClick() => Time.RealNow < _strayClicksUntil || _popups.Exists(static popup => popup.IsClosing);

    /// <summary>Closes the last opened popup, if it may go without an answer.</summary>
    public void Back()
    {
        if (Top is { } last)
            PopupExit.OnBackKey(last);
    }

    public void AllClear()
    {
        foreach (var popup in _popups.ToArray())
            popup.Close().Forget();
        _popups.RemoveAll(static popup => popup.IsClosing); // not all: a close may have opened another
    }

    public void RegisterPopup(BaseView view)
    {
        if (view is not IPopup || _popups.Contains(view))
            return;
        _popups.Add(view);
        Log.Info($"RegisterPopup : {view.Object.Name} ( {_popups.Count} )");
    }

    public void UnregisterPopup(BaseView view)
    {
        if (!_popups.Remove(view))
            return;

        _strayClicksUntil = Time.RealNow + StraySeconds;
        Log.Info($"UnregisterPopup : {view.Object.Name} ( {_popups.Count} )");
    }

    /// <summary>Closes the popup on top, or leaves the key to the scene.</summary>
    public void PressBackKey()
    {
        var hasPopup = GetPopupCount() > 0;
        if (hasPopup && !IsTopTaught())
            Back();
        GameSystem.GameSystemEvent.DispatchEvent(GameSystemEventType.BackButtonClicked, hasPopup);
    }

    public void SetEscKeyEnabled(bool isEnabled) => _escKeyEnabled = isEnabled;

    private void CheckBackKey()
    {
        if (!_gameSystem.IsAlive())
        {
            _disposable?.Dispose();
            return;
        }
        if (!_escKeyEnabled || BackKeyLock.IsLock || !Input.WentDown(Key.Escape) || FailureScreen.IsShown)
            return;
        if (GetPopup<PopupTutorial>() is { IsAside: false } lesson)
            lesson.OnBackKey();
        else
            PressBackKey();
    }

    /// <summary>A tutorial takes the key back only after the frame in which its screen is uncovered.</summary>
    private bool IsTopTaught() => Top is { } top && Has<PopupTutorial>(lesson => lesson.IsAbout(top));
}
