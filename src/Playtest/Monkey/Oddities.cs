/*
 * Looks at the running game every quarter of a second and logs an error for each state in a table
 * that has held for eight looks in a row. Romp starts Watch beside the monkey and doesn't wait for
 * it, as its loop has no end of its own. The counters belong to one call of Watch, so nothing is
 * carried from one session to the next.
 */
using View.Lobby;

namespace Quarnel.Playtest;

/// <summary>States that are faults only when they last. The next input often mends them, so no dead end tells.</summary>
public static class Oddities
{
    private const float SecondsPerLook = 0.25f;
    private const int LooksUntilFault = 8;

    /// <summary>
    /// Each is asked at every look, in the lobby as in battle, so it must answer false where there
    /// is no battle or popup.
    /// </summary>
    private static readonly (string Fault, Func<bool> IsSo)[] All =
    [
        ("The battle runs on behind a popup", static () => IsBattleCovered && Time.Scale > 0f),
        ("The player aims behind a popup", static () => IsBattleCovered && IsAiming && Whereabouts.Lesson == null),
        ("The battle is slow for no reason", static () =>
            Whereabouts.Battle is { IsPlay: true } && IsBare && !IsAiming && Time.Scale < 1f),
        ("The battle is paused for no reason", static () => Whereabouts.Battle is { IsPause: true } && IsBare),
        ("The lobby has another speed", static () => Whereabouts.IsInLobby && Time.Scale != 1f),
        ("The lobby has no menu", static () =>
            Whereabouts.IsInLobby && IsBare && Sight.FindClickable(static it => it.GetInParents<BottomMenuView>() != null) == null),
        ("A popup counts as open but isn't shown", static () => Game.Popup.Top is { IsShown: false }),
        ("The back key means a popup that lies below another", static () =>
            Game.Popup.Top is { } top && Whereabouts.Popups.FindLast(static it => it is IPopup { IsRegisterPopup: true }) is { } upper
            && upper != top),
    ];

    private static GameSystem Game => GameSystem.Instance;

    private static bool IsBare => Whereabouts.Popups.Count == 0 && Whereabouts.Lesson == null;

    private static bool IsAiming => Whereabouts.Battle is { BulletTime.IsPlayBulletTime: true };

    /// <summary>
    /// Only a popup that asks for a pause counts. Behind any other the battle may run on.
    /// </summary>
    private static bool IsBattleCovered =>
        Whereabouts.Battle is { IsEnd: false } && Game.Popup.Has<IInGamePopup>(static popup => popup.IsPauseGame);

    /// <summary>As long as the session lasts.</summary>
    public static async Task Watch()
    {
        // The wait comes after each round, so the first look is at once and the eighth about 1.75
        // seconds later.
        for (var looks = new int[All.Length]; ; await Wait.RealSeconds(SecondsPerLook))
        {
            for (var i = 0; i < All.Length; i++)
            {
                // A single look without it begins the count anew, so short spells never add up.
                looks[i] = All[i].IsSo() ? looks[i] + 1 : 0;
                // Equal, not at least: the count runs on past 8, and a lasting state is logged
                // once until it has gone and come back.
                if (looks[i] == LooksUntilFault)
                    Log.Error($"{All[i].Fault}: [{string.Join(", ", Whereabouts.Popups.Select(static it => it.GetType().Name))}]");
            }
        }
    }
}
