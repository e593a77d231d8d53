using View;

namespace InGame.System;

/// <summary>Tells the player once that this machine doesn't keep his progress. He may want to play all the same.</summary>
public sealed class UnsavedAlert
{
    private bool _isTold;

    public async Task ShowIfNeeded(GameSystem gameSystem)
    {
        if (_isTold || !PlayerServices.IsLosingData || gameSystem.Popup.Spawn<PopupAlert>() is not { } popup)
            return;
        _isTold = true;
        var sceneEnd = gameSystem.GetCurrentScene()?.CTSOnExit?.Token ?? default;
        await popup.Show(new PopupAlert.Param
        {
            Title = LocalizationManager.L("notsaved"),
            Message = LocalizationManager.L("notsaved_desc"),
            OnClickConfirm = static () => { },
        });
        _isTold = !sceneEnd.IsCancellationRequested; // who was led on to the next scene may not have read it
    }
}
