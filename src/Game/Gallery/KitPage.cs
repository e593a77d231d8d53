/*
 * Lays out samples of the interface kit in three columns: buttons, tabs and gauges; slots, prices
 * and signals; a popup, a list and a tooltip. Build first makes the whole tree and catches the
 * parts it needs later through out variables, then gives those their values. The small helpers
 * below it wrap the kit's pieces: Live makes a sample answer to the pointer, while Posed fixes a
 * button in one state.
 */
using Quarnel.Engine;
using static Quarnel.Kit;

namespace Quarnel.Gallery;

/// <summary>Every element of the interface in its states.</summary>
internal static class KitPage
{
    /// <summary>
    /// The address begins with the gallery's prefix, and that alone makes this a page named "Kit";
    /// nothing calls it directly.
    /// </summary>
    [Template("Gallery.Kit", IsElement = true)]
    private static void Build(GameObject page)
    {
        page.Add<Canvas>();
        Picture("kit_bar").Color(Color.FromHex(0x141B1A)).Cover().AddTo(page);
        // As and Price hand out the component inside a piece while the tree is being built. The
        // variables are all set once this statement ends, so the values can follow at the bottom
        // of the method.
        Column(
            Head("Buttons"),
            Row(Green("start"), Green("start", "_hover"), Green("start", "_pressed"), Green("start", "_disabled")).Gap(10f),
            Row(Steel("start"), Steel("start", "_hover"), Steel("start", "_pressed"), Steel("start", "_disabled")).Gap(10f),
            Row(Live(RedButton("quit")), Live(VioletButton(Icon("ui_ad", 28f), "free", Number(text: "2/3"))), Live(IconButton("ui_info")), Live(IconButton("ui_settings").Pinned(RedDot().On(Pin.TopRight, -4f, -2f))), Live(IconButton("ui_close"))).Gap(10f),
            Row(Live(GreenButton("unlock", Price("item_metal", out var affordable))).Grow(), Live(SteelButton("unlock", Icon("item_crystal", 30f), Number(25f, "320").Color(Ink.Loss))).Grow()).Gap(10f),
            Head("Tabs"),
            Tabs(Tab("common").Chosen(), Tab("advanced").News(), Tab("superior"), Tab("power").Locked()),
            Head("Switches and sliders"),
            Row(Live(Switch().Chosen()), Live(Switch()), Live(CheckBox().Chosen()), Live(CheckBox()), Icon("ui_sound", 32f), Marks(3).As(out StepMarks marks), Filler(), Live(IconButton("ui_minus")), Live(IconButton("ui_plus"))),
            Slider().As(out Slider slider),
            Head("Gauges"),
            Row(Gauge("green", steps: 6).As(out Gauge health).Grow(), Gauge("red").As(out Gauge enemy).Grow()),
            Row(Gauge("bone").As(out Gauge experience).Grow(), Gauge("violet").As(out Gauge rift).Grow()),
            Row(Steps(4).As(out StepMarks steps), Gauge("amber").As(out Gauge stamina).Grow())).Box(32f, 16f, 590f, 780f).AddTo(page);
        // The three boxes stand side by side without touching: 32 to 622, 652 to 1256 and 1288 to
        // 1888. A wider column has to take its room from a neighbour.
        Column(
            Head("Item slots, six grades"),
            Row(
                Owned(1, "item_upgradechipsemicommon_big", ""),
                Owned(2, "item_metal_big", "×6"),
                Owned(3, "item_techplan_big", ""),
                Owned(4, "item_essence_big", "×14"),
                Owned(5, "item_voidfactor_big", ""),
                Owned(6, "item_crystal_big", "×22")).Gap(10f),
            Row(
                Live(EmptySlot(Icon("ui_plus", 24f).Color(Ink.Disabled).On(Pin.Middle))),
                Live(Slot(3, SlotIcon("item_skillchip_big"), LockedSlotCover())),
                Live(Slot(6, SlotIcon("item_superconductor_big"), Level("Lv 3"), SelectedLine()).Showing("Selected")),
                Live(Slot(2, SlotIcon("item_supplyflare_big"), Count("250"), RedDot().On(Pin.TopRight, -4f, -2f))),
                Live(Slot(4, SlotIcon("item_power_big"), Count("02:40"))),
                Live(Slot(5, SlotIcon("item_material_big"), LockedSlotCover().Showing("Lock"), Stamp("completion").On(Pin.Middle)))).Gap(10f),
            Head("Grade frames"),
            Row(GradeCard(2, "item_supplyflare_big", "common"), GradeCard(4, "info_character_aidrone", "advanced"), GradeCard(6, "item_superconductor_big", "superior")).Gap(8f),
            Head("Prices and currencies"),
            Row(
                Currency("item_crystal", out var crystals).Grow(),
                Currency("item_metal", out var metals).Grow(),
                Currency("item_power", out var power).Grow()).Gap(8f),
            Head("Signals"),
            Row(RedDot(), RedDot(3), LockSign(), Diamond("amber", "3"), Diamond("red", "5"), Diamond("green", "7"), KeyCap("Esc"), Stamp("completion")).Gap(22f))
            .Box(652f, 16f, 604f, 780f).AddTo(page);
        // The one row given to ScrollList is the pattern for all entries. Its parts are named
        // because the code that fills a row finds them by "Name" and "Count".
        Column(
            Popup("system_asking_quitgame", 600f, Paragraph("tip_loading_7"), Buttons(Live(SteelButton("cancel")), Live(RedButton("quit")))).InRow(),
            Head("List rows and scroll bar"),
            ScrollList(Live(ListRow(GradeBar(4), Icon("item_techplan_big", 30f), Heading().Named("Name").Grow(), Number(22f).Named("Count"))), out var list).Height(200f),
            Head("Tooltip"),
            Row(TooltipCard(Heading("squadmod"), Row(Body("metal").Grow(), Number(22f, "+25%").Color(Ink.GainOnTag))))).Box(1288f, 16f, 600f, 780f).AddTo(page);
        // Shared by all rows through the closures below; 2 means that "Entry 3" is selected at
        // first.
        var chosen = 2;
        // Called with an index and the row to show it in. It sets every part that differs between
        // entries, so a row that showed another entry before keeps nothing of it.
        list.Initialize(1000, (index, row) =>
        {
            row.Find("Name")!.Get<Label>()!.Text = $"Entry {index + 1}";
            row.Find("Count")!.Get<Label>()!.Text = $"×{index * 7}";
            row.Get<SelectLook>()!.IsSelected = index == chosen;
            // Assigned and not added to, so a row filled again has one handler, with the index it
            // shows now.
            row.Get<PlainButton>()!.Clicked = () =>
            {
                // Refreshing fills the rows again, and that moves the selected look from the old
                // row to the new one.
                chosen = index;
                list.RefreshItems();
            };
        });
        (crystals.Text, metals.Text, power.Text) = ("320", "86,400", "24/30");
        // The label that Price handed out for the green unlock button in the first column.
        affordable.Text = "1,250";
        (marks.Value, steps.Value) = (2, 3);
        (slider.Max, slider.WholeNumbers, slider.Value) = (20f, true, 12f);
        // Gauges take a share from 0 to 1, so this one is 72 percent full.
        health.Set(0.72f);
        // Two values on one bar: the level at 0.4 and a trail reaching up to 0.56.
        enemy.Set(0.4f, trail: 0.56f);
        // Likewise two values, 0.55 now and 0.8 as what comes after.
        experience.Set(0.55f, after: 0.8f);
        rift.Set(0.66f);
        stamina.Set(0.24f);
    }

    /// <summary>
    /// An item slot with its count; the grade goes from 1 to 6, and an empty count suits a single
    /// item.
    /// </summary>
    private static Piece Owned(int grade, string icon, string count) => Live(Slot(grade, SlotIcon(icon), Count(count)));

    private static Piece Head(string text) => Plain(text, 22f, TextFace.Bold).Color(Ink.Second);

    /// <summary>
    /// For pieces that have no button of their own yet. Green and Steel don't pass through here,
    /// because Posed already adds one.
    /// </summary>
    private static Piece Live(Piece piece) => piece.With(new PlainButton());

    /// <summary>
    /// The state is a suffix that Posed understands; left empty, the button is shown at rest.
    /// </summary>
    private static Piece Green(string key, string state = "") => Posed(GreenButton(key), state);

    private static Piece Steel(string key, string state = "") => Posed(SteelButton(key), state);

    /// <summary>Holds a state that otherwise comes and goes with the pointer.</summary>
    private static Piece Posed(Piece button, string state)
    {
        // Only "_disabled" changes the button itself; hovered and pressed are a matter of looks
        // and are set on PressLook below.
        button.Object.Add(new PlainButton { Interactable = state != "_disabled" });
        button.Object.Get<PressLook>()!.Pose(isHovered: state == "_hover", isPressed: state == "_pressed");
        // Four buttons of 140 and three gaps of 10 make 590, exactly the width of the first
        // column.
        return button.AtLeast(140f);
    }
}
