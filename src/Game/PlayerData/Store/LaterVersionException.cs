namespace UserData;

/// <summary>A later version of the game has saved the account: this one would drop what it doesn't know, and save that as the newest.</summary>
public sealed class LaterVersionException(string version) : Exception($"The account was saved by version {version}")
{
    /// <summary>What the player is told.</summary>
    public const string TextKey = "force_update_msg";
}
