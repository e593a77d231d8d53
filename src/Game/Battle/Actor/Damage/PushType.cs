namespace Quarnel;

public enum PushType
{
    /// <summary>Away from a point.</summary>
    KnockBack,

    /// <summary>Towards it.</summary>
    KnockIn,
}
