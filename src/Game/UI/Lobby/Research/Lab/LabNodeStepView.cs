/*
 * Draws one mutation of a tree with its two branches, its final node and the line to the next
 * step. Make places everything once and puts the parts into the fields of a new view, which it
 * attaches to the piece. Showing it with an Argument then picks icons, frames and lit lines from
 * the player's data. IsUnlock and RefreshRedDot read the cached argument, so they need the view to
 * have been shown.
 */
using UserData;
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>One mutation in its group's tree: a diamond from the mutation over its two branches to the final one.</summary>
public class LabNodeStepView : View<LabNodeStepView.Argument>
{
    /// <summary>
    /// Also the distance to the next root: the line onward ends at this x, so neighbouring steps
    /// must stand side by side without a gap.
    /// </summary>
    public const float Width = 330f;
    public const float Height = 740f;

    // Every other step stands lower, so the line from one to the next zigzags over the branches.
    private const float HighRoot = 230f;
    private const float LowRoot = 130f;

    private CustomButton _button = null!;
    private Label _stepNumberText = null!;
    private Label _nameText = null!;
    private IconMutationView _iconMutationView_Main = null!;
    private IconMutationView _iconMutationView_Sub_1 = null!;
    private IconMutationView _iconMutationView_Sub_2 = null!;
    private IconMutationView _iconMutationView_Ultimit = null!;
    private LineMutation _lineMutation_Main_Sub_1 = null!;
    private LineMutation _lineMutation_Main_Sub_2 = null!;
    private LineMutation _lineMutation_Sub_1_Ultimit = null!;
    private LineMutation _lineMutation_Sub_2_Ultimit = null!;
    private LineMutation _lineMutation_NextStep = null!;

    /// <param name="StepNumber">From 1.</param>
    public sealed record Argument(
        Table.Mutation MutationTable, int StepNumber, bool IsUnlocked, bool HasNextStep, bool IsNextStepUnlocked,
        MutationData? MutationData);

    /// <summary>
    /// The caller has to alternate isHigh from step to step, because the onward line aims at a root
    /// of the other height.
    /// </summary>
    public static Piece Make(bool isHigh)
    {
        var step = new LabNodeStepView();
        var (main, next) = (new Vector2(0f, isHigh ? HighRoot : LowRoot), new Vector2(Width, isHigh ? LowRoot : HighRoot));
        // Offsets from the root keep the diamond's shape at either height: a high root at 230 puts
        // the branches at 50 and the last node at -120, a low one at 130 puts them at -50 and
        // -220.
        var (left, right, last) = (main + new Vector2(-88f, -180f), main + new Vector2(88f, -180f), main + new Vector2(0f, -350f));
        // Lines come before nodes so that the icons cover their ends.
        var diamond = Layers(
            LineMutation.Make(main, next).As(out step._lineMutation_NextStep),
            LineMutation.Make(main, left).As(out step._lineMutation_Main_Sub_1),
            LineMutation.Make(main, right).As(out step._lineMutation_Main_Sub_2),
            LineMutation.Make(left, last).As(out step._lineMutation_Sub_1_Ultimit),
            LineMutation.Make(right, last).As(out step._lineMutation_Sub_2_Ultimit),
            Node(144f, main).As(out step._iconMutationView_Main),
            Node(104f, left).As(out step._iconMutationView_Sub_1),
            Node(104f, right).As(out step._iconMutationView_Sub_2),
            Node(128f, last).As(out step._iconMutationView_Ultimit),
            Tag(Number().As(out step._stepNumberText)).Size(56f, 44f).On(Pin.Middle, 0f, main.Y + 86f),
            Heading().Centred().As(out step._nameText).Size(Width - 40f, 40f).At(Pin.Bottom, 0f, 22f));
        return Layers(Rising(diamond, "kit_focus_26", rise: 0f).As(out step._button)).Size(Width, Height).With(step);

        static Piece Node(float size, Vector2 place) => IconMutationView.Make(size).Size(size).On(Pin.Middle, place.X, place.Y);
    }

    /// <summary>
    /// A node that exists but is still evolving has IsActive false and counts as locked, as does
    /// one whose mutation has no data yet.
    /// </summary>
    public bool IsUnlock(MutationSubType subType) => CachedData.IsUnlocked && CachedData.MutationData?.Get(subType) is { IsActive: true };

    public void SetClickEvent(Action action) => _button.SetClickEvent(action);

    public void RefreshRedDot()
    {
        var row = CachedData.MutationTable;
        // The main icon carries the dot for the whole mutation; the other three nodes get none
        // here.
        _iconMutationView_Main.RefreshRedDot(GameSystem.UserData.RedDot.IsRedDot(RedDotType.Lab, (int)row.Type, (int)row.ID));
    }

    protected override async Task OnBeforeShow(Argument arg)
    {
        // Has to come first, as IsUnlock below reads the argument from CachedData.
        await base.OnBeforeShow(arg);
        var row = arg.MutationTable;
        // SubType is the left branch, SubType2 the right one and SubType3 the final node.
        var (hasLeft, hasRight, hasLast) = (IsUnlock(row.SubType), IsUnlock(row.SubType2), IsUnlock(row.SubType3));
        _stepNumberText.Text = $"{arg.StepNumber}";
        (_nameText.Text, _nameText.Color) = (row.Name, arg.IsUnlocked ? Ink.Bone : Ink.Disabled);
        await ShowNode(_iconMutationView_Main, row.IconName, "main", arg.IsUnlocked);
        RefreshRedDot();
        await ShowNode(_iconMutationView_Sub_1, row.GetSubIconName(row.SubType), "sub", hasLeft);
        await ShowNode(_iconMutationView_Sub_2, row.GetSubIconName(row.SubType2), "sub", hasRight);
        await ShowNode(_iconMutationView_Ultimit, row.GetSubIconName(row.SubType3), "ultimit", hasLast);
        // A grown branch implies an unlocked mutation, so its own state is enough for the upper
        // lines. The lower two also ask for the final node, and one can shine without the other.
        await _lineMutation_Main_Sub_1.Show(hasLeft);
        await _lineMutation_Main_Sub_2.Show(hasRight);
        await _lineMutation_Sub_1_Ultimit.Show(hasLast && hasLeft);
        await _lineMutation_Sub_2_Ultimit.Show(hasLast && hasRight);
        // The last step has nothing to its right, so its line is hidden rather than shown unlit.
        await (arg.HasNextStep ? _lineMutation_NextStep.Show(arg.IsNextStepUnlocked) : _lineMutation_NextStep.Hide());
    }

    private static async Task ShowNode(IconMutationView node, string icon, string kind, bool isGrown)
    {
        // The frame name is put together from kind and state, such as frame_lab_sub_locked, so
        // sprites must keep this pattern.
        await node.Show(new IconMutationView.Argument(icon, $"frame_lab_{kind}_{(isGrown ? "unlocked" : "locked")}"));
        node.SetDull(!isGrown);
    }
}
