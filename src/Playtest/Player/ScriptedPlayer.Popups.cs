namespace Quarnel.Playtest;

// Most popups need no word here: he presses any of their buttons until they are gone.
public sealed partial class ScriptedPlayer
{
    private const int PausesPerGivingUp = 40;

    private Task AnswerPopup()
    {
        if (Game.Popup.Has<PopupSponsorBroadcast>())
            return Task.CompletedTask; // he watches it to its end
        return Sight.FindClickable(IsInPopup)?.Object.GetInParents<IPopup>() switch
        {
            null => Task.CompletedTask,
            PopupInGamePause => EndPause(),
            PopupInGameRevival => Click(it => IsInPopup(it) && !Sight.Says(it, "revival_pay") && Sight.Says(it, "free") == manner.Revives),
            PopupSquadmodSelection when !manner.Fidgets => PickModule(),
            IPresentation when chance.OneIn(2) => Hand.Tap(Key.Escape), // each of forty goods explains itself when clicked
            _ => Click(IsInPopup),
        };
    }

    private static bool IsInPopup(GameObject thing) => thing.GetInParents<IPopup>() != null;

    private Task EndPause()
    {
        if (HasHadEnough() || (manner.Fidgets && chance.OneIn(PausesPerGivingUp)))
            return Click(static it => it.Get<CustomButton>() != null && Sight.Says(it, "give_up"));
        return chance.OneIn(2) ? Hand.Tap(Key.Escape) : Click(static it => it.Name == "Resume");
    }
}
