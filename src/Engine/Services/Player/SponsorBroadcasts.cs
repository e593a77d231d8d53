namespace Quarnel.Engine;

/// <summary>Where no advertiser pays, the game shows short films of its own. One is always at hand.</summary>
public sealed class SponsorBroadcasts : IRewardedAds
{
    private readonly HashSet<string> _loaded = [];

    public event Action? Initialized;

    public event Action? Loaded;

    public event Action<string>? LoadFailed { add { } remove { } }

    public event Action? Displayed;

    public event Action? DisplayFailed;

    public event Action<AdRevenue>? RevenuePaid { add { } remove { } }

    public event Action? Clicked { add { } remove { } }

    public event Action? Rewarded;

    public event Action? Hidden;

    /// <summary>Plays a film and tells whether it was watched to its end. Without a screen nobody looks away.</summary>
    public static Func<Task<bool>> Screen { get; set; } = static () => Task.FromResult(true);

    public void Initialize(string userId) => Initialized?.Invoke();

    public void Load(string unitId)
    {
        _loaded.Add(unitId);
        Loaded?.Invoke();
    }

    public bool IsReady(string unitId) => _loaded.Contains(unitId);

    public void Show(string unitId) => Play(unitId).Forget();

    private async Task Play(string unitId)
    {
        if (!_loaded.Remove(unitId))
        {
            DisplayFailed?.Invoke();
            return;
        }
        Displayed?.Invoke();
        bool wasWatched;
        try
        {
            wasWatched = await Screen();
        }
        catch (Exception failure)
        {
            Log.Error(failure);
            DisplayFailed?.Invoke(); // or whoever wants the reward would wait for ever
            return;
        }
        if (wasWatched)
            Rewarded?.Invoke();
        Hidden?.Invoke();
    }
}
