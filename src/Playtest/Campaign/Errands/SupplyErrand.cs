/*
 * Offers to call a plane while a supply request can be made, with the number of flares telling one
 * call from the next.
 */
using View.Lobby;

namespace Quarnel.Playtest;

public sealed class SupplyErrand : Errand
{
    public override IEnumerable<Wish> ListWishes() =>
        Game.SupplyRequest.IsSupplyRequest ? [new($"call a plane with {Game.SupplyRequest.FlareCount} flares", Call)] : [];

    private static async Task Call()
    {
        await Enter<PopupSupplyRequest>("supplyRequestButtonView");
        await Press<PopupSupplyRequest>("requestButton");
    }
}
