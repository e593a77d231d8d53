namespace UserData;

/// <summary>A battle of some mode that may have been broken off.</summary>
public interface IModeSettingsDataController
{
    bool IsPlaying { get; }

    /// <summary>It was begun, and has no result yet. It may be past resuming.</summary>
    bool IsUnpaid { get; }

    bool CanReconnect();

    /// <summary>Offers to go on. A battle that isn't resumed is booked as lost and pays what it had earned.</summary>
    Task Reconnect();
}
