namespace View;

/// <summary>The game's own advertisement: somebody from the colony praises his wares. Its answer: watched to the end.</summary>
public partial class PopupSponsorBroadcast : CommonPopupView<PopupSponsorBroadcast.Spot, bool>
{
    // Shares of the broadcast's length.
    private const float GreetingEnd = 0.2f;
    private const float PunchLineStart = 0.42f;

    private static int _nextSpot;

    private float _length;
    private float _seconds;
    private int _shownSecondsLeft;

    /// <param name="Speaker">His model, and the key of his name.</param>
    /// <param name="TextKey">Of the opening line; the punch line's ends in "_end".</param>
    public sealed record Spot(string Speaker, string Ware, string TextKey);

    public static IReadOnlyList<Spot> Spots { get; } =
    [
        new("quartermaster", "icon_item_supplycommonbox_big", "sponsor_crates"),
        new("fieldmedic", "icon_item_healingkit_big", "sponsor_kits"),
        new("smuggler", "icon_item_chip_4_big", "sponsor_chips"),
        new("quartermaster", "icon_item_supplyflare_big", "sponsor_flares"),
        new("fieldmedic", "icon_item_bodydataorgan_big", "sponsor_checkup"),
        new("smuggler", "icon_item_crystal_big", "sponsor_crystals"),
    ];

    /// <summary>Plays the next spot over all that is open. They take turns, and each run of the game begins with another.</summary>
    public static async Task<bool> Play()
    {
        var system = GameSystem.Instance;
        var popup = system.Popup.Spawn<PopupSponsorBroadcast>(system.GetCurrentScene()?.PopupRoot_3)
            ?? throw new InvalidOperationException("The broadcast has no screen");
        if (_nextSpot == 0)
            _nextSpot = Utility.GetDateTime().Second; // not the dice: a broadcast must not change the battle that it interrupts
        var (_, isWatched) = await popup.Show(Spots[_nextSpot++ % Spots.Count]);
        return isWatched;
    }

    protected override Task OnBeforeShow(Spot arg)
    {
        (_length, _seconds, _shownSecondsLeft) = (Table.Config.GetFloatData("SponsorBroadcastSeconds"), 0f, -1);
        _speaker.Play(arg.Speaker, "wave");
        _speakerName.Text = LocalizationManager.L(arg.Speaker);
        _ware.SetSprite(arg.Ware);
        _line.Text = LocalizationManager.L(arg.TextKey);
        _punchLine.Text = LocalizationManager.L(arg.TextKey + "_end");
        ShowProgress();
        return base.OnBeforeShow(arg);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (!IsShown || IsClosing)
            return;

        var wasGreeting = _seconds < _length * GreetingEnd;
        _seconds += Time.RealDelta;
        if (wasGreeting && _seconds >= _length * GreetingEnd)
            _speaker.Play(CachedData.Speaker, "talk");
        ShowProgress();
        if (_seconds >= _length)
            Close(true).Forget();
    }

    private void ShowProgress()
    {
        const float FadeSeconds = 0.25f;
        _progress.Set(Math.Min(_seconds / _length, 1f));
        _punchLineGroup.Alpha = Math.Clamp((_seconds - (_length * PunchLineStart)) / FadeSeconds, 0f, 1f);

        var secondsLeft = (int)MathF.Ceiling(Math.Max(_length - _seconds, 0f));
        if (secondsLeft != _shownSecondsLeft)
            _countdown.Text = LocalizationManager.L("sponsor_rewardin", _shownSecondsLeft = secondsLeft);
    }
}
