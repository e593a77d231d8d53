/*
 * Lays the view out as a row that fits its content and makes the four cell templates, from which
 * OnBeforeShow clones one cell for each step.
 */
using static Quarnel.Kit;

namespace View;

[Template]
public partial class IndicatorProgressView
{
    private GameObject _progressRoot = null!;
    private GameObject cell_stage = null!;
    private GameObject cell_stage_start = null!;
    private GameObject cell_stage_center = null!;
    private GameObject cell_stage_end = null!;

    /// <summary>Its cells, for screens where they look otherwise. Each holds its mark, named "WaveClear".</summary>
    public IndicatorProgressView SetCells(Piece single, Piece start, Piece center, Piece end)
    {
        // The holder is switched off: Clear destroys only active children of this same object, so
        // the templates outlive it. The cells inside stay on, so their clones are visible at once.
        var templates = Empty().Hidden().AddTo(Object).Object;
        single.As(out cell_stage).AddTo(templates);
        start.As(out cell_stage_start).AddTo(templates);
        center.As(out cell_stage_center).AddTo(templates);
        end.As(out cell_stage_end).AddTo(templates);
        return this;
    }

    protected override void Build()
    {
        _progressRoot = Object;
        Object.Add(new HorizontalGroup());
        Object.Add(new FitToContent());
        SetCells(Step(), Step(), Step(), Step());
    }

    private static Piece Step()
        => Layers(Picture("kit_cell"), Picture("kit_cell_done").Named(DoneMark).Hidden()).Grow().AtLeast(60f).Height(18f);
}
