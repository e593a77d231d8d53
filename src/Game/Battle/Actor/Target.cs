using System.Diagnostics.CodeAnalysis;

namespace Quarnel;

/// <summary>
/// Whom or where something aims at. It outlives the actor: afterwards it still knows where the actor was, and never takes
/// the next life of the same object for it.
/// </summary>
public class Target : GameSystemClass
{
    private readonly IActionActor? _actionActor;
    private readonly int _actorId = -1;
    private readonly int _dataId = -1;
    private readonly bool _isBoss;

    private Vector3 _cachedMiddlePosition;
    private Vector3 _cachedPosition;
    private float _cachedSizeRadius;
    private int _cachedTeam;
    private Layer _cahcedLayer;

    public Target()
    {
    }

    /// <summary>A place where nobody needs to be.</summary>
    public Target(Vector3 position) => _cachedPosition = _cachedMiddlePosition = position;

    public Target(IActionActor actionActor) : this(actionActor.Id)
    {
    }

    /// <summary>Empty when there is no such actor.</summary>
    public Target(int actorId)
    {
        if (!Actors.TryGet(actorId, out var actor))
            return;
        (_actionActor, _actorId, _dataId, _isBoss) = (actor, actorId, actor.DataId, actor.Info.IsBoss);
        Refresh();
    }

    public static Target Empty { get; } = new();

    /// <summary>-1 without an actor.</summary>
    public int Id => _actorId;

    public int DataId => _dataId;

    public bool IsBoss => _isBoss;

    public Vector3 Position => Refresh()._cachedPosition;

    public Vector3 MiddlePosition => Refresh()._cachedMiddlePosition;

    public float SizeRadius => Refresh()._cachedSizeRadius;

    public int Team => Refresh()._cachedTeam;

    public Layer Layer => Refresh()._cahcedLayer;

    /// <summary>Also when there never was anybody, and as soon as somebody begins to die.</summary>
    public bool IsDie => !IsRegistered || _actionActor.IsDie || _actionActor.IsDyingOnBt;

    public float Hp => IsRegistered ? _actionActor.Info.Hp : 0f;

    public bool HasActor => IsRegistered;

    [MemberNotNullWhen(true, nameof(_actionActor))]
    private bool IsRegistered => _actionActor != null && Actors.IsValid(_actorId);

    private static ActionActorContainer Actors => GameSystem.Instance.ActionActorContainer;

    public IActionActor? GetActor() => IsRegistered ? _actionActor : null;

    public bool TryGetActor<T>([NotNullWhen(true)] out T? actor) where T : class => (actor = GetActor() as T) != null;

    public override string ToString() => _actorId >= 0 ? $"actor {_actorId}" : _cachedPosition.ToString();

    /// <summary>Remembers how the actor stands now.</summary>
    internal Target Refresh()
    {
        if (!IsRegistered)
            return this;
        _cachedPosition = _actionActor.Position;
        _cachedMiddlePosition = _actionActor.MiddlePosition;
        _cachedSizeRadius = _actionActor.SizeRadius;
        _cachedTeam = _actionActor.Info.Team;
        _cahcedLayer = _actionActor.Info.Layer;
        return this;
    }
}
