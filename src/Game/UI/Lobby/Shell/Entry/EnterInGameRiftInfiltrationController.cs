using UserData;

namespace InGame.System;

/// <summary>Leads from the lobby into the rift, for a ticket. The squad is chosen there.</summary>
public sealed class EnterInGameRiftInfiltrationController(GameSystem gameSystem)
{
    private const float FadeSeconds = 1f;

    private bool _isEntering;

    /// <returns>False when nothing was paid and nothing began.</returns>
    /// <exception cref="ModeDataException">The rift's files are broken; nothing was paid.</exception>
    public async Task<bool> EnterInGame(int tableId, bool isFade)
    {
        var records = gameSystem.UserData;
        // While another scene is on its way the rift's would be dropped, and the ticket lost.
        if (_isEntering || gameSystem.Scene.IsChanging || !records.InventorySystem.Unlock.IsUnlock(Unlock.Rift_Infiltration))
            return false;

        ModeDataCheck.LoadSoundRift(Table.RiftInfiltration.ItemMap[tableId].RiftInfiltrationId);
        if (!records.PayItem(Currency.RiftInfiltration, 1))
        {
            gameSystem.Toast.SetToastMessage(LocalizationManager.L("toast_alreadyuse_all"));
            if (Bootstrap.ServerConfig.Environment != Bootstrap.Environment.DEV)
                return false;
        }

        records.InventorySystem.InGame.AllDeleteItem();
        var entry = new EnterInGameRiftInfiltrationData(records);
        var settings = entry.RiftInfiltrationModeSettings!;
        (settings.ModeTableId, settings.BastWave) = (tableId, records.RiftInfiltration.GetMaxClearWave(tableId));
        records.AdsLimit.OnEnterInGame();
        records.RiftModeSetting.Begin(settings);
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
