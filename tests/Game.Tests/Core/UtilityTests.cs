/*
 * Pins down the results of the static Utility helpers: random draws, lookups with defaults, dates,
 * text formats, scrambling, curves and work on the object tree. Most tests are tables of inputs
 * and expected values, and the expected values are the rule to keep. Chances are checked by
 * drawing many times and allowing a small error. Tests that depend on the date run inside At,
 * which holds the clock still, and those that need objects or logged errors open a game first.
 */
namespace Quarnel.Game.Tests.Core;

public sealed class UtilityTests
{
    private enum Part { None = -1, Head = 0, Arm = 1 }

    [Theory]
    [InlineData(new[] { 0, 5 }, new[] { 0f, 1f })]
    [InlineData(new[] { 1, 3 }, new[] { 0.25f, 0.75f })]
    [InlineData(new[] { 0, 0 }, new[] { 1f, 0f })]
    [InlineData(new int[0], new float[0])]
    public void WeightsArePromises(int[] weights, float[] shares)
    {
        // With a fixed seed the draws repeat from run to run. Weights 1 and 3 should give shares
        // of 1/4 and 3/4; over 20,000 draws chance strays by about 0.003, well inside the allowed
        // 0.02.
        Dice.Seed(1);
        const int Draws = 20_000;
        var whole = Enumerable.Range(0, Draws).Select(_ => Utility.GetRandomIndexByRatio(weights)).ToList();
        var real = Enumerable.Range(0, Draws).Select(_ => Utility.GetRandomIndexByRatio(weights.Select(weight => (float)weight))).ToList();

        for (var i = 0; i < shares.Length; i++)
        {
            Assert.Equal(shares[i], whole.Count(drawn => drawn == i) / (float)Draws, 0.02f);
            Assert.Equal(shares[i], real.Count(drawn => drawn == i) / (float)Draws, 0.02f);
        }
        // The loop above checks nothing when there are no shares, so the answer for an empty list
        // is checked here: -1 on each draw.
        if (weights.Length == 0)
            Assert.Equal([-1], whole.Concat(real).Distinct());
    }

    /// <summary>
    /// The percentage runs from 0 to 100, so 30 passes in 0.3 of the draws. A negative number and
    /// NaN never pass.
    /// </summary>
    [Theory]
    [InlineData(0f, 0f)]
    [InlineData(-5f, 0f)]
    [InlineData(float.NaN, 0f)]
    [InlineData(30f, 0.3f)]
    [InlineData(100f, 1f)]
    public void APercentageIsAChance(float percent, float share)
        => Assert.Equal(share, Enumerable.Range(0, 20_000).Count(_ => Utility.IsPassProbability(percent)) / 20_000f, 0.02f);

    [Fact]
    public void DrawsWithoutOverlapTakeEachOnce()
    {
        // The upper end is excluded, so five draws from 0 to 5 without overlap must give 0 to 4
        // once each. Five draws out of three can't do that and throw.
        Assert.Equal([0, 1, 2, 3, 4], Utility.GetRandomRange(0, 5, 5, isOverlap: false).Order());
        Assert.All(Utility.GetRandomRange(0, 3, 50, isOverlap: true), drawn => Assert.InRange(drawn, 0, 2));
        Assert.Throws<ArgumentException>(() => Utility.GetRandomRange(0, 3, 5, isOverlap: false));
        Assert.Equal(Enumerable.Range(0, 9), Enumerable.Range(0, 9).Mix().Order());
        Assert.Equal(Enumerable.Range(0, 9).Mix(seed: 4), Enumerable.Range(0, 9).Mix(seed: 4));
    }

    [Fact]
    public void WhatIsMissingGivesTheDefault()
    {
        using var game = TestGame.Open();
        // The Where hides the list behind a plain sequence, so the lookup has to work without an
        // index.
        var lazy = Enumerable.Range(10, 3).Where(static _ => true);
        Assert.Equal((12, 7, 7), (Utility.GetSafe(lazy, 2), Utility.GetSafe(lazy, 3, 7), Utility.GetSafe([1, 2], -1, 7, showError: true)));
        Assert.Equal("b", Utility.GetSafe(new Dictionary<int, string> { [5] = "a" }, 0, "b", showError: true));
        // Three lookups with an index miss or go below zero or past the end, counting the key, yet
        // two errors are logged: a miss is silent unless showError is set.
        Assert.Equal(["Index out of range: -1", "Key not found: 0"], game.TakeErrors());

        // None is -1 and is left out of the values.
        Assert.Equal([Part.Head, Part.Arm], Utility.GetEnumValues<Part>());
        // Parsing ignores case. An unknown name gives the default passed in, and an empty one
        // gives the enum's zero value, Head.
        Assert.Equal((Part.Arm, Part.None, Part.Head),
            (Utility.ParseEnum<Part>("ARM"), Utility.ParseEnum("leg", Part.None), Utility.ParseEnum<Part>("")));
    }

    /// <summary>
    /// Of equal values the first wins, as in the second row, and an empty list gives -1.
    /// </summary>
    [Theory]
    [InlineData(new[] { 5, 0, 7 }, 2)]
    [InlineData(new[] { 3, 3 }, 0)]
    [InlineData(new[] { 0, -3 }, 1)] // odd, but counted on
    [InlineData(new int[0], -1)]
    public void TheLargestIsFound(int[] values, int index) => Assert.Equal(index, Utility.FindMaxIndex(values, value => value));

    /// <summary>
    /// Days are counted by date and not by hours. Noon to the next midnight is one day, while noon
    /// to 23:59 a day later isn't two. A last time that lies after now gives false even for 0 days.
    /// </summary>
    [Theory]
    [InlineData("2026-03-31 23:59", "2026-04-01 00:00", 5, true)]
    [InlineData("2026-03-05 12:00", "2026-03-06 00:00", 1, true)]
    [InlineData("2026-03-05 12:00", "2026-03-06 23:59", 2, false)]
    [InlineData("2026-04-01 00:00", "2026-03-31 23:59", 0, false)]
    [InlineData("1970-01-01 00:00", "2026-03-05 12:00", 1, true)]
    public void ADayHasPassedByTheCalendar(string last, string now, int days, bool hasPassed)
    {
        At(now, () => Assert.Equal(hasPassed, Utility.HasDayPassed(Utility.ToSeconds(DateTime.Parse(last)), days)));
    }

    [Fact]
    public void TomorrowBeginsAtMidnight()
        => At("2026-12-31 13:14", () => Assert.Equal(DateTime.Parse("2027-01-01 00:00"), Utility.GetNextDayDateTime(1)));

    /// <summary>
    /// Some cases show the rounding: 1536 bytes are cut down to 1 KB, while 12.3456 is rounded to
    /// 12.346. The times come from 3725 seconds, which is 1 hour, 2 minutes and 5 seconds, or 62:05
    /// when there are no hours to show.
    /// </summary>
    [Fact]
    public void NumbersAndTimesReadAsTheyShould()
    {
        (string Expected, string Text)[] cases =
        [
            ("1,234,567", Utility.ToMoneyNum(1234567)),
            ("1,234.5", Utility.ToMoneyNum(1234.50m)),
            ("1.5", Utility.ToStatNum(1.5f, 2)),
            ("2", Utility.ToStatNum(2f, 2)),
            ("12.346%", Utility.ToPercent(12.3456f)),
            ("1023 B", Utility.GetSizeString(1023)),
            ("1 KB", Utility.GetSizeString(1536)),
            ("MCMXCIV", Utility.ToRoman(1994)),
            ("1st 2nd 3rd 4th 11th 13th 21st 112th 0",
                string.Join(' ', new[] { 1, 2, 3, 4, 11, 13, 21, 112, 0 }.Select(Utility.AddOrdinal))),
            ("FF0080FF", Utility.ColorToHex(new Color32(255, 0, 128))),
            ("<color=#FF0000>abc</color>", "abc".WrapHTMLColor(new Color(1f, 0f, 0f, 0.5f))),
            ("00:59", Utility.BeautyTime(59)),
            ("01:02:05", Utility.BeautyTime(3725)),
            ("01:05:29", Utility.BeautyTime2(65.29f)),
            ("62:05", Utility.ToTime(3725f, TimeType.MS)),
            ("1:01:02:05", Utility.ToTime(86400 + 3725, TimeType.DHMS)),
            ("2D 03 : 04", Utility.TimeSpainToTimeText(new TimeSpan(2, 3, 4, 5))),
        ];
        Assert.Equal(cases.Select(it => it.Expected), cases.Select(it => it.Text));

        Assert.Equal(new Color(0f, 128 / 255f, 1f), Utility.HexToColor("FF0080FF"));
        Assert.Equal(0xFF0080FFu, Utility.ToColor(Utility.ColorFrom(0xFF0080FFu)));
        // Version 1.10.5 becomes 100000 + 10000 + 5. The halves go to the even neighbour, 0.5 to 0
        // and 1.5 to 2, so callers must not count on a plain cut.
        Assert.Equal((110005, 0, 2), (Utility.GetVersionInt("1.10.5"), Utility.FloorToInt(0.5f), Utility.FloorToInt(1.5f)));
        var found = new List<string>();
        // The last bracket is never closed and therefore yields nothing.
        Utility.GetBracket("a [b] c [d] [", "[", "]", found);
        Assert.Equal(["[b]", "[d]"], found);
    }

    /// <summary>
    /// The number is the whole units left plus one: 2 hours 10 minutes gives 3, 20 minutes 30
    /// seconds gives 21 and 30 seconds gives 31.
    /// </summary>
    [Fact]
    public void TimeLeftIsToldInItsLargestUnit()
    {
        (string Key, int Number, TimeSpan Left)[] cases =
        [
            ("timeleft_h", 3, new TimeSpan(2, 10, 0)),
            ("timeleft_m", 21, new TimeSpan(1, 0, 20, 30)), // whole days don't count
            ("timeleft_s", 31, TimeSpan.FromSeconds(30)),
        ];
        At("2026-03-05 12:00", () => Assert.All(cases, static it
            => Assert.Equal(LocalizationManager.L(it.Key, it.Number), Utility.TimeLeft(Utility.GetTime() + it.Left.TotalSeconds))));

        // Days are rounded here: 37 hours are about 1.54 days and read as 2, while 35 hours are
        // about 1.46 and read as 1.
        Assert.Equal("2 " + LocalizationManager.L("Time_Days"), Utility.ToPrettyFormat(37 * 3600));
        Assert.Equal("1 " + LocalizationManager.L("Time_Day"), Utility.ToPrettyFormat(35 * 3600));
        Assert.Equal("", Utility.ToTimeLeftFormat(0));
        Assert.Equal(LocalizationManager.L("TimeLeft_F", "00:02"), Utility.ToTimeLeftFormat(59));
        Assert.Equal(LocalizationManager.L("DayLeft_F", 2), Utility.ToTimeLeftFormat(36 * 3600));
    }

    [Fact]
    public void AScrambledStreamComesBack()
    {
        var plain = Enumerable.Range(0, 9000).Select(static value => (byte)value).ToArray();
        using var hidden = new MemoryStream();
        Utility.Scramble(new MemoryStream(plain), hidden, key: 0x5A);
        // Writing left the position at the end, where there would be nothing to read.
        hidden.Position = 0;
        using var back = new MemoryStream();
        Assert.True(Utility.Unscramble(hidden, back, key: 0x5A));
        Assert.Equal(plain, back.ToArray());
        // A stream that was never scrambled is told apart and refused when onlyScrambled is set.
        Assert.False(Utility.Unscramble(new MemoryStream(plain), new MemoryStream(), key: 0x5A, onlyScrambled: true));
    }

    [Fact]
    public void CurvesPassThroughTheirPoints()
    {
        // The curve runs between the second and third values, 1 and 2. The outer ones, 0 and 5,
        // don't change where it begins and ends.
        Assert.Equal((1f, 2f), (Utility.HermiteInterpolate(0, 1, 2, 5, 0f, 0f, 0f), Utility.HermiteInterpolate(0, 1, 2, 5, 1f, 0f, 0f)));
        Assert.Equal((1f, 2f), (Utility.ScalarCubicInterpolate(0, 1, 2, 5, 0f), Utility.ScalarCubicInterpolate(0, 1, 2, 5, 1f)));
        Assert.Equal(new Vector3(1.5f, 0f, 0f), Utility.CubicInterpolationWithTwoPoints(Vector3.UnitX, new Vector3(2f, 0f, 0f), 0.5f));
    }

    [Fact]
    public void ATreeIsSearchedFromTheTop()
    {
        using var game = TestGame.Open();
        var root = new GameObject("root");
        var (first, second) = (new GameObject("first", root), new GameObject("icon", root));
        var deep = new GameObject("icon", first);
        // The search goes down a branch before it turns to the next one, so the icon under first
        // is found before the one directly below root.
        Assert.Same(deep, Utility.Search(root, "icon"));
        Assert.Equal([deep, second], Utility.SearchAll(root, "icon"));

        first.Layer = "UI";
        Utility.SetLayerName(root, "UI");
        // first is on the layer already, and without everyDescendant its child deep isn't reached.
        Assert.Equal(("UI", "Default", "UI"), (root.Layer, deep.Layer, second.Layer));
        Utility.SetLayerName(root, "UI", everyDescendant: true);
        Assert.Equal("UI", deep.Layer);

        second.SetActive(false);
        Utility.DestroyAllChildren(root, onlyActive: true);
        game.Step();
        // The inactive second is spared by onlyActive. The children are read after a step, once
        // the destruction has been carried out.
        Assert.Equal([second], root.Children);
    }

    [Fact]
    public void ACopyOfTheCellFliesIntoItsTarget()
    {
        using var game = TestGame.Start();
        var root = game.System.GetCurrentScene()!.UIRoot_1;
        var (cell, target) = (new GameObject("cell", root, isElement: true), new GameObject("target", root, isElement: true));
        target.Rect.AnchoredPosition = new Vector2(600f, 300f);
        var arrived = false;

        var copy = Utility.DOMoveCell(cell, target, duration: 0.5f, onComplete: () => arrived = true)!;
        Assert.Equal(cell.Transform.Position.X, copy.Transform.Position.X, 0.001f);
        Assert.False(copy.Get<ElementGroup>()!.BlocksPointer);
        // 0.3 of the 0.5 seconds leaves the copy under way and partly faded. The ranges are wide,
        // so they don't tie the test to one easing.
        game.Run(seconds: 0.3f);
        Assert.InRange(copy.Transform.Position.X, 0.1f * target.Transform.Position.X, 0.99f * target.Transform.Position.X);
        Assert.InRange(copy.Get<ElementGroup>()!.Alpha, 0.01f, 0.9f);
        game.Run(seconds: 0.3f);

        // By now 0.6 seconds have passed: the callback has run and the copy is gone, while the
        // cell it was made from is still active.
        Assert.Equal((true, false, true), (arrived, copy.IsAlive(), cell.IsActive));
        // The copy is already destroyed, and a dead source gives null instead of a new flight.
        Assert.Null(Utility.DOMoveCell(copy, target, duration: 0.5f));
    }

    private static void At(string now, Action act)
    {
        // Parsing gives a time of no particular kind; marking it as UTC keeps the digits as they
        // are. The clock returns this same moment on each call, so no time passes within act.
        Clock.Use(() => DateTime.SpecifyKind(DateTime.Parse(now), DateTimeKind.Utc));
        try
        {
            act();
        }
        finally
        {
            // The clock is shared, so it must go back to the machine's time even when an assertion
            // in act throws.
            Clock.UseMachineTime();
        }
    }
}
