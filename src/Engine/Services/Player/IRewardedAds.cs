namespace Quarnel.Engine;

/// <summary>What a shown film has brought in.</summary>
public sealed record AdRevenue(string Platform, string Source, string UnitId, string Format, double Dollars);

/// <summary>
/// Films that the player is rewarded for watching to the end. They must be loaded before they are shown, and answer with
/// events, some of them inside the call.
/// </summary>
public interface IRewardedAds
{
    event Action? Initialized;

    event Action? Loaded;

    /// <summary>Hears the name of the reason.</summary>
    event Action<string>? LoadFailed;

    event Action? Displayed;

    event Action? DisplayFailed;

    event Action? Clicked;

    /// <summary>The player has earned what he was promised. Comes before <see cref="Hidden"/>.</summary>
    event Action? Rewarded;

    event Action? Hidden;

    event Action<AdRevenue>? RevenuePaid;

    /// <summary>Always ends in <see cref="Initialized"/>: the game's start waits for it.</summary>
    void Initialize(string userId);

    void Load(string unitId);

    bool IsReady(string unitId);

    void Show(string unitId);
}
