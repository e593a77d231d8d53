using View.Lobby;

namespace Quarnel.Playtest;

/// <summary>A tutorial has taken his hand: the screens are no longer as he left them.</summary>
public sealed class Distraction : Exception;

/// <summary>What he needs doesn't come, or can't be reached.</summary>
public sealed class Standstill(string message) : Exception(message);

/// <summary>
/// How he gets about in the lobby. He names a control by its screen and the names of its layout; on the way to it he closes what lies
/// above that screen, and turns the wheel.
/// </summary>
public abstract class Visitor
{
    /// <summary>Slower than a run of clicks, which buttons that spend would swallow.</summary>
    private const float SecondsPerClick = 0.5f;

    private const float PatienceSeconds = 20f;
    private const float LongestNewsSeconds = 300f;

    private static readonly string[] WaysOut =
        ["skipButton", "oneMoreButtonButton", "finishButtonButton", "closeButton", "Close", "Back", "backButton"];

    /// <summary>What he has read beside the control that he pressed last.</summary>
    protected static Offer? LastOffer { get; private set; }

    protected static GameSystem Game => GameSystem.Instance;

    protected static UserDataSystem Records => Game.UserData;

    protected static InventorySystem Inventory => Records.InventorySystem;

    private static string? Place => Game.Popup.Top?.GetType().Name ?? Game.GetCurrentScene()?.GetType().Name;

    /// <summary>What opens by itself, and only wants to be seen.</summary>
    private static bool IsNewsShown => Game.Popup.Top is PopupReward or PopupUnlocked or PopupBaseLevelUp or PopupSpecialPackAvailable
        or PopupAutosaveAlert or PopupTroopLevelUpEffect or PopupTroopPromotionEffect or MutationUpgradeEffectView or PopupSupplyRequestSky
        or PopupSponsorBroadcast;

    /// <param name="path">Each name lies somewhere below the one before.</param>
    protected static Task Press<TScreen>(params string[] path) where TScreen : Component =>
        Press<TScreen>(string.Join('|', path), screen => Find(screen, path));

    protected static async Task Press<TScreen>(string what, Func<GameObject, GameObject?> find) where TScreen : Component
    {
        await Face<TScreen>();
        for (var end = Time.RealNow + PatienceSeconds; Time.RealNow < end; await Face<TScreen>())
        {
            if (find(FindScreen<TScreen>()!.Object) is not { } control)
                continue;
            var ways = Sight.FindClickables(it => IsWithin(it, control));
            if ((ways.Find(it => it.Object == control) ?? ways.FirstOrDefault()) is { } way)
            {
                LastOffer = Offer.Around(control);
                await Hand.Click(way.Point);
                return;
            }
            ScrollTo(control);
        }
        throw new Standstill($"'{what}' in {typeof(TScreen).Name} can't be pressed");
    }

    /// <summary>In the screen's long list, whose entries exist only while they are near its window.</summary>
    protected static Task PressEntry<TScreen>(int index, params string[] path) where TScreen : Component =>
        Press<TScreen>($"entry {index} {string.Join('|', path)}", screen =>
        {
            var entries = screen.GetInChildren<InfiniteScroll>()?.ScrollItems.Where(static it => it.ItemRect.Object.IsActive) ?? [];
            if (entries.OrderBy(it => Math.Abs(it.Index - index)).FirstOrDefault() is not { ItemRect: not null } nearest)
                return null;
            if (nearest.Index == index)
                return Find(nearest.ItemRect.Object, path);
            ScrollTo(nearest.ItemRect.Object);
            return null;
        });

    protected static async Task Enter<TRoom>(string door) where TRoom : Component
    {
        if (!Game.Popup.Has<TRoom>())
            await Press<LobbyView>(door);
    }

    protected static async Task TurnTo<TScreen>(string tab) where TScreen : Component
    {
        if (FindScreen<TScreen>() is not { } screen || Find(screen.Object, tab)?.Get<CustomToggle>() is not { IsOn: true })
            await Press<TScreen>(tab);
    }

    protected static Task GoHome() => Face<LobbyView>();

    /// <summary>Takes a moment, even when there is none.</summary>
    public static async Task ReadNews()
    {
        var (wasTaught, end) = (false, Time.RealNow + LongestNewsSeconds);
        await Wait.RealSeconds(SecondsPerClick);
        while (Pupil.IsTaught || IsNewsShown)
        {
            if (Time.RealNow > end)
                throw new Standstill($"No way past {(Pupil.IsTaught ? "the tutorial" : Place)}");
            wasTaught |= Pupil.IsTaught;
            await (Pupil.IsTaught ? Pupil.Obey() : CloseTop());
            await Wait.RealSeconds(SecondsPerClick);
        }
        if (wasTaught)
            throw new Distraction();
    }

    protected static async Task Expect(string what, Func<bool> hasCome, float seconds = PatienceSeconds)
    {
        var end = Time.RealNow + seconds;
        await Wait.Until(() => hasCome() || Time.RealNow > end);
        if (!hasCome())
            throw new Standstill($"He waits in vain for {what}, at {Place}");
    }

    protected static GameObject? Find(GameObject above, params string[] path) => path.Aggregate(
        (GameObject?)above, static (at, name) => at == null ? null : Utility.SearchAll(at, name).Find(static it => it.IsActive));

    /// <summary>The so-manieth of its kind that is shown.</summary>
    protected static GameObject? FindNth<TPart>(GameObject above, int index) where TPart : Component
    {
        var parts = new List<TPart>();
        above.CollectInChildren(parts);
        return parts.ElementAtOrDefault(index)?.Object;
    }

    /// <summary>Until nothing lies above the screen.</summary>
    private static async Task Face<TScreen>() where TScreen : Component
    {
        for (var tries = 0; tries < PatienceSeconds / SecondsPerClick; tries++)
        {
            await ReadNews();
            if (FindScreen<TScreen>() is not { } screen)
                continue;
            if (Game.Popup.Top is not { } top || top == screen)
                return;
            await CloseTop();
        }
        throw new Standstill($"No way to {typeof(TScreen).Name} from {Place}");
    }

    private static Component? FindScreen<TScreen>() where TScreen : Component =>
        Game.GetCurrentScene<LobbyScene>()?.LobbyView as TScreen ?? Game.Popup.Get<TScreen>();

    /// <summary>By its own button, or else by a click beside it. A broadcast he watches to its end.</summary>
    private static async Task CloseTop()
    {
        if (Game.Popup.Get<PopupSponsorBroadcast>() is { } broadcast)
        {
            await Expect("the end of the broadcast", () => !broadcast.IsShown);
            return;
        }
        var ways = Sight.FindClickables(static it => it.GetInParents<IPopup>() != null && (WaysOut.Contains(it.Name) || IsBareGround(it)));
        if (Game.Popup.Top is PopupToolTipView)
            await Hand.Click(Vector2.One);
        else if (ways.MinBy(static it => IsBareGround(it.Object)) is { } way)
            await Hand.Click(way.Point);
    }

    private static bool IsBareGround(GameObject thing) => thing.Get<PlainButton>() != null;

    private static bool IsWithin(GameObject? thing, GameObject whole) => thing != null && (thing == whole || IsWithin(thing.Parent, whole));

    private static void ScrollTo(GameObject thing)
    {
        if (thing.GetInParents<ScrollView>() is not { } list)
            return;
        var window = ScreenBox.Of(list.Viewport ?? list.Rect).Middle;
        var way = ScreenBox.Of(thing.Rect).Middle - window;
        Input.Post(InputEvent.Move(window));
        Input.Post(InputEvent.Scroll(MathF.Round((list.Vertical ? way.Y : -way.X) / ScrollView.UnitsPerNotch)));
    }
}
