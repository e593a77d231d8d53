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

    /// <summary>What may have fallen due since the lobby was last open. Nothing can, before records are kept.</summary>
    public Task CheckEnterLobby() => Task.CompletedTask;
}
