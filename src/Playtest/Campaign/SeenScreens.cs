using View.Lobby;

namespace Quarnel.Playtest;

/// <summary>Which of all the game's screens and popups have lain on top.</summary>
public sealed class SeenScreens
{
    /// <summary>They need an operator, a second machine, a slow cloud or a page in a store.</summary>
    private static readonly Type[] OutOfReach =
        [typeof(PopupBanned), typeof(PopupConnectionLocalData), typeof(PopupConnection), typeof(PopupReview), typeof(PopupFeedback)];

    private readonly HashSet<Type> _seen = [];

    public static IEnumerable<Type> All => typeof(GameSystem).Assembly.GetTypes()
        .Where(static type => type.IsAssignableTo(typeof(IPopup)) && !type.IsAbstract)
        .Where(static type => type.Namespace != typeof(Gallery.Gallery).Namespace);

    public bool Contains(Type screen) => _seen.Contains(screen);

    /// <summary>As long as the session lasts.</summary>
    public async Task Follow()
    {
        for (; ; await Wait.NextFrame())
        {
            if ((Pupil.IsTaught ? typeof(PopupTutorial) : GameSystem.Instance.Popup.Top?.GetType()) is { } screen)
                _seen.Add(screen);
        }
    }

    public override string ToString() => $"{_seen.Count} of {All.Count()} screens used. "
        + $"Out of a lone player's reach: {Name(OutOfReach.Except(_seen))}. Never used: {Name(All.Except(OutOfReach).Except(_seen))}";

    private static string Name(IEnumerable<Type> screens) =>
        string.Join(", ", screens.Select(static screen => screen.Name).Order().DefaultIfEmpty("none"));
}
