/*
 * Shows the amount of one currency, flashes it when it changes, and counts down to the next
 * recharge. OnBeforeShow writes the texts and compares the new data with what was shown last;
 * OnUpdate fades the flash and rewrites the countdown when its whole second changes. When the time
 * is up, OnUpdate asks for a recharge check once, and the next show arms it again.
 */
namespace View;

/// <summary>What the player has of one currency, and when more of it comes by itself. It flashes when some comes or goes.</summary>
public partial class CurrencyView : View<CurrencyView.Data>
{
    private const float FlashSeconds = 0.7f;

    /// <summary>
    /// The seconds now written. A show sets 0, which no countdown yields, so the next update writes
    /// afresh; -1 means that the time is up and holds further checks back until the next show.
    /// </summary>
    private int _shownSeconds;
    private Data? _shown;
    private Color _flash;
    private float _flashLeft;

    /// <param name="MaxAmount">-1 when it doesn't recharge.</param>
    /// <param name="AutoChargeTimeUntil">UTC seconds; -1 when no recharge is under way.</param>
    public sealed record Data(
        Currency CurrencyType, string IconName, int Amount, int MaxAmount = -1, double AutoChargeTimeUntil = -1,
            Action<Currency>? OnClick = null);

    protected override Task OnBeforeShow(Data arg)
    {
        _imgIcon.SetSprite(arg.IconName);
        _txtAmount.Text = arg.MaxAmount == -1 ? $"{arg.Amount}" : $"{arg.Amount}/{arg.MaxAmount}";
        _hint.Key = Table.Items.GetItem(arg.CurrencyType)!.NameKey;
        _customButton.Enabled = arg.OnClick != null;
        _customButton.SetClickEvent(() => arg.OnClick?.Invoke(arg.CurrencyType));
        _timeUntilText.SetTextOrHide(null);
        _shownSeconds = 0;
        // A first show or a change to another currency starts no flash, as the two amounts can't
        // be compared.
        if (_shown?.CurrencyType == arg.CurrencyType && _shown.Amount != arg.Amount)
            (_flash, _flashLeft) = (arg.Amount > _shown.Amount ? Ink.Gain : Ink.Caution, FlashSeconds);
        _shown = arg;
        return base.OnBeforeShow(arg);
    }

    protected override void OnUpdate()
    {
        if (_flashLeft > 0f)
        {
            _flashLeft = Math.Max(0f, _flashLeft - Time.RealDelta);
            // Falls from 1 to 0, taking the colour back to Ink.Bone and the icon from 1.4 times
            // its size to 1.
            var share = _flashLeft / FlashSeconds;
            _txtAmount.Color = Color.Lerp(Ink.Bone, _flash, Ease.OutCubic.Apply(share));
            _imgIcon.Rect.LocalScale = new Vector3(1f + (0.4f * Ease.InCubic.Apply(share)));
        }

        if (CachedData is not { AutoChargeTimeUntil: > 0 } || _shownSeconds < 0)
            return;

        var left = CachedData.AutoChargeTimeUntil - Utility.GetTime();
        // Rounds up so that the text doesn't read 0 while time is left: 4.2 gives 5 and 0.3 gives
        // 1.
        var seconds = left > 0 ? (int)left + 1 : -1;
        if (seconds == _shownSeconds)
            return;

        // Stored before the check below, because a show that the check causes resets it to 0, and
        // a later write would undo that.
        _shownSeconds = seconds;
        _timeUntilText.SetTextOrHide(left > 0 ? Utility.BeautyTime(seconds) : null);
        if (left <= 0) // last: a recharge shows this view anew
            GameSystem.CurrencyAutoCharge.CheckPowerAutoCharge(CachedData.CurrencyType);
    }
}

public sealed class CurrencyViewContainer : ViewContainer<CurrencyView, CurrencyView.Data>;
