namespace View;

/// <summary>What the player has of one currency, and when more of it comes by itself.</summary>
public partial class CurrencyView : View<CurrencyView.Data>
{
    private int _shownSeconds;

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
        return base.OnBeforeShow(arg);
    }

    protected override void OnUpdate()
    {
        if (CachedData is not { AutoChargeTimeUntil: > 0 } || _shownSeconds < 0)
            return;

        var left = CachedData.AutoChargeTimeUntil - Utility.GetTime();
        var seconds = left > 0 ? (int)left + 1 : -1;
        if (seconds == _shownSeconds)
            return;

        _shownSeconds = seconds;
        _timeUntilText.SetTextOrHide(left > 0 ? Utility.BeautyTime(seconds) : null);
        if (left <= 0) // last: a recharge shows this view anew
            GameSystem.CurrencyAutoCharge.CheckPowerAutoCharge(CachedData.CurrencyType);
    }
}

public sealed class CurrencyViewContainer : ViewContainer<CurrencyView, CurrencyView.Data>;
