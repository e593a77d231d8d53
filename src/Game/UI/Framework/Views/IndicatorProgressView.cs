namespace View;

/// <summary>Steps in a row, the done ones marked: waves of a stage, parts of a target.</summary>
public partial class IndicatorProgressView : View<IndicatorProgressView.Argument>
{
    private const string DoneMark = "WaveClear";

    public readonly record struct Argument(int NowValue, int MaxValue);

    protected override async Task OnBeforeShow(Argument arg)
    {
        await base.OnBeforeShow(arg);
        Clear();
        for (var i = 0; i < arg.MaxValue; i++)
        {
            var cell = ChooseTemplate(i, arg.MaxValue).Clone(_progressRoot);
            cell.Find(DoneMark)?.SetActive(i < arg.NowValue);
        }
    }

    protected override async Task OnBeforeHide()
    {
        await base.OnBeforeHide();
        Clear();
    }

    private GameObject ChooseTemplate(int at, int count)
    {
        if (count == 1)
            return cell_stage;
        if (at == 0)
            return cell_stage_start;
        return at == count - 1 ? cell_stage_end : cell_stage_center;
    }

    private void Clear()
    {
        foreach (var cell in _progressRoot.Children)
        {
            if (!cell.ActiveSelf)
                continue;
            cell.SetActive(false); // it goes only at the end of the frame, and must not stand beside the new ones
            cell.Destroy();
        }
    }
}
