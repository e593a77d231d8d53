/*
 * Lists one look at each of four screens, three behind the settings and one behind the back key.
 * Glance marks each with its screen, so that a wish lasts only until that has been seen.
 */
using View.Lobby;

namespace Quarnel.Playtest;

/// <summary>He looks around once, and changes nothing.</summary>
public sealed class SettingsErrand : Errand
{
    public override bool IsForLeaving => true;

    public override IEnumerable<Wish> ListWishes() =>
    [
        Glance<PopupLocalization>(static () => Use("Language")),
        Glance<PopupSource>(static () => Use("Source")),
        Glance<PopupCoupon>(static () => Use("Coupon")),
        Glance<PopupAlert>(AskToQuit),
    ];

    private static async Task Use(string control)
    {
        await Enter<PopupSettings>("Settings");
        await Press<PopupSettings>(control);
    }

    /// <summary>Only the back key leads there.</summary>
    private static async Task AskToQuit()
    {
        // The key is to act on the lobby, so other screens must be left first.
        await GoHome();
        await Hand.Tap(Key.Escape);
    }
}
