namespace UserData;

/// <summary>A battle of some mode that may have been broken off.</summary>
public interface IModeSettingsDataController
{
    bool IsPlaying { get; }

    bool CanReconnect();

    /// <summary>Offers to go on. A battle that isn't resumed is booked as lost and pays what it had earned.</summary>
    Task Reconnect();
}

/// <summary>What the popup that offers to go on is shown with.</summary>
public sealed record ReconnectOffer(UserDataSystem UserDataSystem, ModeType Mode);
