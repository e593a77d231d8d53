namespace Quarnel;

/// <summary>What the battle's bus carries about a single thing.</summary>
public interface IInGameEventParam;

/// <summary>An actor has begun its life.</summary>
public record InGameEventActorSpawn(int ActorId) : IInGameEventParam;

/// <summary>An actor is being destroyed; it can still be found.</summary>
public record InGameEventActorDestroy(int ActorId) : IInGameEventParam;

/// <summary>A dead actor wants to be destroyed.</summary>
public record InGameEventRequestActorDestroy(int ActorId) : IInGameEventParam;

public record InGameEventRequestShakeCamera : IInGameEventParam
{
    public ShakeCameraPower Power { get; set; }
}

/// <summary>An actor was killed or opened, and may leave something behind.</summary>
public record InGameEventRequestDropItem : IInGameEventParam
{
    public int ActorId { get; set; }

    /// <summary>Its row of <c>Table.Actors</c>.</summary>
    public int DataId { get; set; }

    public bool CanDropSkull { get; set; } = true;

    public Vector3 SpawnPosition { get; set; }
}

public enum ShakeCameraPower { Small, Medium, Large }
