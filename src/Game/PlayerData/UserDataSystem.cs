using Quarnel.Engine;

namespace InGame.System;

/// <summary>Owns the player's records.</summary>
public class UserDataSystem : BaseSystem
{
    private readonly UnsavedAlert _unsavedAlert = new();

    public UserData.TroopsUserDataController Troops { get; set; } = new();

    public override async Task Refresh()
    {
        await base.Refresh();
        _unsavedAlert.ShowIfNeeded(GameSystem).Forget();
    }

    /// <summary>What may have fallen due since the lobby was last open.</summary>
    public Task CheckEnterLobby() => throw new NotImplementedException();

    /// <summary>Replaces every record by the account's cloud copy.</summary>
    public Task LoadToNetAllForce() => throw new NotImplementedException();

    /// <summary>Uploads every record.</summary>
    public Task SaveToNetAllForce() => throw new NotImplementedException();

    /// <summary>Uploads the changed records if the player wants that, and tells how far it is (0 to 1).</summary>
    public Task SaveToNetAll(bool force, bool ignoreAutoSave, Action<float>? callbackProgress) => throw new NotImplementedException();

    /// <summary>Leaves an error report with a copy of every record.</summary>
    public Task Report(Exception failure) => throw new NotImplementedException();
}
