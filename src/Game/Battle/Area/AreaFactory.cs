namespace InGame.AOE;

/// <summary>The one way to place an area.</summary>
public static class AreaFactory
{
    /// <summary>For areas that must not outlast their stage. A battle without stages never ends them.</summary>
    public static CancellationToken StageToken =>
        (GameSystem.Instance.InGameModeBase as InGameModeStage)?.CTSOnClearStage.Token ?? CancellationToken.None;

    public static IAOE Spawn(string areaName, Vector3 position, BaseAOEInfo info) => Spawn<IAOE>(areaName, position, info);

    public static T Spawn<T>(string areaName, Vector3 position, BaseAOEInfo info) where T : class, IAOE
    {
        var area = PoolService.SpawnGameObject<T>(areaName, position)
            ?? throw new ArgumentException($"There is no {typeof(T).Name} '{areaName}'", nameof(areaName));
        area.Initialize(info);
        return area;
    }
}

/// <summary>Any area, whatever its record.</summary>
public interface IAOE
{
    GameObject Object { get; }

    void Initialize(BaseAOEInfo info);
}
