namespace Quarnel.Playtest;

/// <summary>What goes on in an idle scene. After a battle it must be no more than before.</summary>
public sealed class Census
{
    /// <summary>Real seconds in which toasts and the fading of music end.</summary>
    private const float SettlingSeconds = 6f;

    private readonly Dictionary<string, int> _before;

    private Census(Dictionary<string, int> before) => _before = before;

    private static GameSystem Game => GameSystem.Instance;

    public static async Task<Census> Take() => new(await Count());

    /// <summary>Goes back to the idle scene, and logs what has come along.</summary>
    public async Task CheckLeftovers()
    {
        await Wait.Until(static () => !Game.Scene.IsChanging);
        await Game.Scene.ChangeScene<IdleScene>();
        await Wait.RealSeconds(SettlingSeconds);
        foreach (var (sort, count) in (await Count()).Where(it => it.Value > _before[it.Key]))
            Log.Error($"Left behind: {count - _before[sort]} {sort}");
        if (Time.Scale != 1f)
            Log.Error($"Left behind: time at {Time.Scale}");
    }

    private static async Task<Dictionary<string, int>> Count()
    {
        await Wait.EndOfFrame(); // in the middle of a frame, waits that are over still count
        return new(FrameLoop.Current.TakeCensus())
        {
            ["actors"] = Game.ActionActorContainer.Count,
            ["popups"] = Game.Popup.GetPopupCount(),
            ["pooled objects in use"] = ObjectTree.Current.FindAll<PoolableGameObject>().Count,
            ["listeners of actors"] = Game.ActorEvent.ListenerCount,
            ["listeners of the battle"] = Game.InGameEvent.ListenerCount,
        };
    }
}
