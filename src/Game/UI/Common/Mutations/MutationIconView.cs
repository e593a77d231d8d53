/*
 * Shows a mutation's framed icon with its name and, below that, a row of class icons for the data
 * passed in. OnBeforeShow finds the table row by type and refills everything. Going back to the
 * pool releases the sprites.
 */
using static Quarnel.Kit;

namespace View;

/// <summary>A mutation and the troops that carry it.</summary>
[Template]
public class MutationIconView : View<MutationIconView.Param>
{
    private readonly ViewSprites _unloadList = new();
    private ClassIconViewContainer _classIconViewContainer = null!;
    private Image _imgFrame = null!;
    private Image _imgIcon = null!;
    private Label _txtName = null!;

    public sealed record Param(MutationType MutationType, IReadOnlyList<ClassIconView.Data> ClassIconViewDatas);

    protected override void Build()
        => Row(
            Layers(Icon(92f).As(out _imgFrame), Icon(58f).As(out _imgIcon).On(Pin.Middle)).Size(92f),
            Column(Plain("", 20f, TextFace.Bold).Wrapped().As(out _txtName), Row().Gap(2f).As(out _classIconViewContainer))
                .Gap(0f).Grow().Shrinking()).Width(300f).AsRoot(Object);

    protected override Task OnBeforeShow(Param arg)
    {
        var row = Table.Mutation.ItemMap[arg.MutationType];
        // Also released here, since the view can be shown again without a trip through the pool.
        _unloadList.Release();
        _unloadList.Load(_imgFrame, row.IconFrameName);
        _unloadList.Load(_imgIcon, row.IconName);
        _txtName.Text = row.Name;
        // Not awaited, so this view's own showing doesn't wait for the class icons.
        _classIconViewContainer.Show(arg.ClassIconViewDatas).Forget();
        return base.OnBeforeShow(arg);
    }

    protected override void OnReleaseInPool()
    {
        base.OnReleaseInPool();
        _unloadList.Release();
    }
}
