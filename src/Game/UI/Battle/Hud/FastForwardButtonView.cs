/*
 * Cycles the battle's game speed on a click. Before the button is shown, OnBeforeShow counts the
 * unlocked speeds and applies the saved step. A click moves one step on through SetTimeMultiplier,
 * which wraps the step, saves it, sets the time scale and colours the chevrons.
 */
using static Quarnel.Kit;

namespace View;

/// <summary>Switches through the game speeds that the player has unlocked. The choice is kept for the next battle.</summary>
[Template]
public class FastForwardButtonView : View
{
    private const string LockedKey = "toast_unlock_fastforward";

    private static readonly float[] Speeds = [InGame.System.TimeScaleSystem.BattleSpeed, 1.6f, 2f];

    private CustomButton _btn = null!;
    private Image[] _marks = [];
    private GameObject _lock = null!;
    private int _speedCount = 1;
    private int _fastStep;

    private bool IsLocked => _speedCount == 1;

    public void OnClickFast()
    {
        if (IsLocked)
            GameSystem.Toast.SetToastMessage(LocalizationManager.L(LockedKey), ToastMessageType.Overlap);
        else
            GameSystem.UserData.Tutorial.AddClearedTutorial(TutorialType.InGameFastForward); // its click would slow him down again
        // A locked button gets here too: 1 % 1 is 0, so it stays at the first speed.
        SetTimeMultiplier(_fastStep + 1);
    }

    /// <summary>
    /// The step wraps at the number of unlocked speeds: with two of them, step 2 goes back to 0. It
    /// must not be negative, as % keeps the sign and the index would fall before the array.
    /// </summary>
    public void SetTimeMultiplier(int step)
    {
        _fastStep = step % _speedCount;
        GameSystem.UserData.GameSettings.SetFastForwardStep(_fastStep);
        GameSystem.TimeScale.SetTimeMultiplier(nameof(FastForwardButtonView), Speeds[_fastStep]);
        for (var i = 0; i < _marks.Length; i++)
            _marks[i].Color = i <= _fastStep ? Ink.Gain : i < _speedCount ? Ink.Second : IsLocked ? Color.Clear : Ink.Dark;
    }

    protected override void Build()
    {
        var marks = Row().Gap(-7f);
        _marks = [.. Speeds.Select(_ => Icon("ui_chevron", 30f).Color(Ink.Dark).AddTo(marks.Object).Object.Get<Image>()!)];
        SteelButton(marks).AtLeast(0f).Size(120f, 60f).Hint("game_speed").As(out _btn).OnClick(OnClickFast)
            .Pinned(LockSign(26f).As(out _lock).On(Pin.Middle, 16f, 2f)).AsRoot(Object);
    }

    protected override Task OnBeforeShow()
    {
        var unlocks = GameSystem.UserData.InventorySystem.Unlock;
        // Gives 1 to 3 and must not exceed the length of Speeds. It has to be set before
        // SetTimeMultiplier divides by it.
        _speedCount = 1 + new[] { Unlock.FastForward, Unlock.FastForward_2 }.Count(unlock => unlocks.IsUnlock(unlock, false));
        _lock.SetActive(IsLocked);
        SetTimeMultiplier(Math.Max(0, GameSystem.UserData.GameSettings.FastForwardStep));
        return base.OnBeforeShow();
    }
}
