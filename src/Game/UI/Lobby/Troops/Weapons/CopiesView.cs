/*
 * Shows a level, a count and a gauge, with a ready frame and an upgrade mark once enough copies
 * are there. Show and ShowMax write the count and go through SetFill, which sets the gauge and
 * passes the full state on to SetFull. The level is left to the owner, who writes it through
 * LevelText.
 */
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>A weapon's level, and its spare copies against those that the next one takes.</summary>
[Element]
public sealed class CopiesView : Component
{
    private Label _levelText = null!;
    private Label _countText = null!;
    private Gauge _gauge = null!;
    private GameObject _fullGo = null!;
    private GameObject _levelUpGo = null!;

    public Label LevelText => _levelText;

    public Label CountText => _countText;

    public static Piece Make(out CopiesView view)
    {
        view = new CopiesView();
        return Column(
            Row(
                Number(26f).As(out view._levelText), Filler(),
                TroopKit.UpMark(26f).As(out view._levelUpGo), Number(22f).As(out view._countText)).Gap(6f),
            Gauge("bone").As(out view._gauge).Pinned(Picture("kit_ready_8").Cover(1f).As(out view._fullGo))).Gap(0f)
            .With(new Image { Color = Color.Clear }).Hint("weapon_copies_hint").With(view);
    }

    public void SetFill(float fill, bool isFull = false)
    {
        // A tween still under way would overwrite the new fill, and at its end set the full marks
        // from old numbers.
        Tween.KillAll(_gauge);
        _gauge.Set(fill);
        SetFull(isFull);
    }

    public void SetFull(bool isFull)
    {
        _fullGo.SetActive(isFull);
        SetLevelUp(isFull);
    }

    public void SetLevelUp(bool isShown) => _levelUpGo.SetActive(isShown);

    /// <summary>At the last level.</summary>
    public void ShowMax(int count)
    {
        _countText.Text = $"<color=#5CFC67>MAX</color><color=#B4B4B4>({count})</color>";
        // The gauge is full but isFull stays false, since there is no further level to announce.
        SetFill(1f);
    }

    /// <param name="needed">0 leaves the gauge empty.</param>
    /// <param name="seconds">In which the gauge fills from empty.</param>
    public void Show(string text, int count, int needed, float seconds = 0f)
    {
        _countText.Text = text;
        // The fill is capped but the test uses the raw counts: 3 of 4 gives 0.75, 6 of 4 gives 1
        // and full. Testing needed first also avoids a division by zero.
        var (fill, isFull) = needed > 0 ? (Math.Min(1f, (float)count / needed), count >= needed) : (0f, false);
        if (seconds > 0f && fill > 0f)
        {
            // Takes the full marks away as well; they return only when the gauge has arrived.
            SetFill(0f);
            // The gauge is named as the tween's target so that KillAll in SetFill and OnDestroy
            // finds it.
            Tween.Value(0f, fill, seconds, share => _gauge.Set(share), _gauge).OnComplete(() => SetFull(isFull));
        }
        else
        {
            SetFill(fill, isFull);
        }
    }

    protected override void OnDestroy() => Tween.KillAll(_gauge);
}
