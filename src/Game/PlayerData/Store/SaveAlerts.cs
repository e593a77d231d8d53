namespace InGame.System;

/// <summary>Tells the player once that his progress isn't kept, or that some of it was lost. He may want to play all the same.</summary>
public sealed class SaveAlerts
{
    private readonly HashSet<string> _told = [];

    public async Task ShowIfNeeded(GameSystem gameSystem)
    {
        var sceneEnd = gameSystem.GetCurrentScene()?.CTSOnExit?.Token ?? default;
        if (PlayerServices.IsLosingData)
            await TellOnce(gameSystem, "notsaved", "notsaved_desc", sceneEnd);
        if (PlayerServices.Preferences.IsRestored || gameSystem.UserData.LocalHandler.HasMetDamage)
            await TellOnce(gameSystem, "savedamaged", "savedamaged_desc", sceneEnd);
    }

    private async Task TellOnce(GameSystem gameSystem, string titleKey, string messageKey, CancellationToken sceneEnd)
    {
        if (_told.Contains(titleKey) || sceneEnd.IsCancellationRequested || gameSystem.Popup.Spawn<PopupAlert>() is not { } popup)
            return;
        _told.Add(titleKey);
        await popup.Show(new PopupAlert.Param
        {
            Title = LocalizationManager.L(titleKey),
            Message = LocalizationManager.L(messageKey),
            OnClickConfirm = static () => { },
        });
        if (sceneEnd.IsCancellationRequested)
            _told.Remove(titleKey); // who was led on to the next scene may not have read it
    }
}
