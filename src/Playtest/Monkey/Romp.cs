using Quarnel.Desktop;

namespace Quarnel.Playtest;

/// <summary>The monkey's time with one profile. Whenever the game is closed he starts it again, until his inputs are spent.</summary>
public sealed class Romp(int seed, Origin origin)
{
    private const int InputsPerClosing = 900;
    private const int InputsPerLeapInTime = 150;

    private static readonly float[] FrameRates = [20f, 30f, 30f, 60f];

    /// <summary>In minutes. A player can set his clock back, too.</summary>
    private static readonly int[] Leaps = [1, 5, 5, 30, 30, 3 * 60, 8 * 60, 24 * 60, 24 * 60, 8 * 24 * 60, -90];

    private readonly Chance _chance = new(seed);
    private readonly Trail _trail = new();
    private DateTime _now = Session.UsualStartTime;

    /// <summary>A copy of it takes the place of the origin.</summary>
    public Profile? Model { get; init; }

    public GameWindow? Window { get; init; }

    /// <summary>With a <see cref="Ledger"/>, which makes the romp several times as slow.</summary>
    public bool KeepsBooks { get; init; }

    public bool IsLucky { get; init; }

    /// <summary>For tests: done to the game before each input.</summary>
    public Action? Sabotage { get; init; }

    public Trail Play(int inputs)
    {
        using var profile = new Profile();
        if (Model != null)
            Model.CopyTo(profile.Folder);
        else
            Upbringing.Give(profile, origin, _chance, _trail.Faults);
        var monkey = new Monkey(_chance, _trail);
        for (var before = -1; _trail.Inputs > before && _trail.Inputs < inputs;) // a game that doesn't start has said so
        {
            before = _trail.Inputs;
            using var session = new Session(profile, seed + _trail.Starts++, _trail.Faults)
            {
                HasIntro = true,
                StartTime = _now,
                FrameSeconds = 1f / _chance.Of(FrameRates),
                Window = Window,
                Warnings = _trail.Warnings,
            };
            session.Play(() => Roam(session, monkey, inputs));
            _now = Clock.UtcNow.AddMinutes(_chance.Of(Leaps));
        }
        return _trail;
    }

    private async Task Roam(Session session, Monkey monkey, int inputs)
    {
        var keeper = new Keeper();
        if (KeepsBooks)
            _ = new Ledger();
        Oddities.Watch().Forget();
        while (_trail.Inputs < inputs && !keeper.HasGivenUp)
        {
            Sabotage?.Invoke();
            if (IsLucky)
                Luck.Help(_chance);
            await monkey.Act(isEarnest: keeper.IsWorried);
            keeper.Look();

            // Neither may help him out of a dead end.
            if (keeper.IsWorried)
                continue;
            if (_chance.OneIn(InputsPerClosing))
                return;
            if (_chance.OneIn(InputsPerLeapInTime))
                session.Leap(TimeSpan.FromMinutes(_chance.Of(Leaps)));
        }
    }
}
