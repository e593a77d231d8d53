namespace Quarnel;

/// <summary>What opens a step of the workshop.</summary>
public enum WorkshopUnlockType
{
    None,

    /// <summary>So many learned technologies.</summary>
    Tech,

    /// <summary>Another step.</summary>
    Step,
}
