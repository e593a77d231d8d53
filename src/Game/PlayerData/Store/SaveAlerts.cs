namespace InGame.System;

/// <summary>Tells the player once that his progress isn't kept, or that some of it was lost. He may want to play all the same.</summary>
public sealed class SaveAlerts
{
    private const string NotSaved = "notsaved";

    /// <summary>Another program may keep the file for a moment.</summary>
    private const float PatienceSeconds = 5f;

    private readonly HashSet<string> _told = [];

    public async Task ShowIfNeeded(GameSystem gameSystem)
    {
        var sceneEnd = gameSystem.GetCurrentScene()?.CTSOnExit?.Token ?? default;
        if (PlayerServices.IsLosingData)
            await TellOnce(gameSystem, NotSaved, "notsaved_desc", sceneEnd);
        if (PlayerServices.Preferences.IsRestored || gameSystem.UserData.LocalHandler.HasMetDamage)
            await TellOnce(gameSystem, "savedamaged", "savedamaged_desc", sceneEnd);

        while (true)
        {
            if (_told.Contains(NotSaved))
            {
                if (await Wait.Until(static () => !PlayerServices.IsLosingData, sceneEnd).Quietly())
                    return;
                _told.Remove(NotSaved); // he has made room, and must hear it when that is gone too
            }

            // The disk may fill up while he is in the lobby, for hours. In a battle he hears of it when that is over.
            if (gameSystem.InGameScene != null)
                return;
            if (await Wait.Until(static () => PlayerServices.IsLosingData, sceneEnd).Quietly()
                || await Wait.RealSeconds(PatienceSeconds, sceneEnd).Quietly())
            {
                return;
            }
            if (PlayerServices.IsLosingData)
                await TellOnce(gameSystem, NotSaved, "notsaved_desc", sceneEnd);
        }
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
