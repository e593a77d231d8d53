namespace InGame.System;

/// <summary>Leads from the lobby into the rift, for a ticket. The squad is chosen there.</summary>
public sealed class EnterInGameRiftInfiltrationController(GameSystem gameSystem)
{
    private const float FadeSeconds = 1f;

    private bool _isEntering;

    /// <returns>False when nothing was paid and nothing began.</returns>
    public async Task<bool> EnterInGame(int tableId, bool isFade)
    {
        // While another scene is on its way the rift's would be dropped, and the ticket lost.
        if (_isEntering || gameSystem.Scene.IsChanging || gameSystem.UserData.BeginRift(tableId) is not { } entry)
            return false;

        _isEntering = true;
        try
        {
            if (isFade)
                await SceneTransition.Spawn().FadeIn(FadeSeconds);
        }
        finally
        {
            _isEntering = false;
        }

        InGameRiftInfiltrationScene.Enter(entry).Forget();
        return true;
    }
}
