/*
 * Offers the daily gift of power in the common PowerPopup layout with a collect button. Refresh
 * adds the gift's amount and the number left to what the base class shows. Take collects the gift,
 * tells whoever set a callback, and closes the popup.
 */
using UserData;
using static Quarnel.LocalizationManager;

namespace View.Lobby;

/// <summary>Today's gift of power.</summary>
[Template]
public sealed class PopupPowerEvent : PowerPopup
{
    /// <summary>
    /// May stay null, and then Take tells nobody.
    /// </summary>
    private Action? _callback;

    private PowerEventDataController Gifts => GameSystem.UserData.PowerEvent;

    /// <param name="callback">Hears that the gift was taken.</param>
    public void SetCallback(Action callback) => _callback = callback;

    protected override void Build() => Build("powerevent", Kit.GreenButton("strategic_collect").OnClick(Take));

    protected override void Refresh()
    {
        base.Refresh();
        (_powerCountText.Text, _endRewardTimeText.Text) = ($"x{Gifts.RewardPowerCount}", L("reselect_count", Gifts.LeftCount));
    }

    private void Take()
    {
        // The gift is booked before the callback runs, so a listener that redraws itself reads the
        // new state.
        Gifts.OnEventPowerReward();
        _callback?.Invoke();
        OnClose();
    }
}
