namespace Quarnel;

/// <summary>A thing of the battle that others know by its id.</summary>
public interface IActor
{
    /// <summary>Unique for the whole run; every life of a pooled object gets another.</summary>
    int Id { get; }

    GameObject Object { get; }

    Transform Transform { get; }
}
