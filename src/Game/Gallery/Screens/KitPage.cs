/*
 * Lays out samples of the interface kit in three columns, with a panel of texts in every language
 * below them. Build puts the page together from one method per group, and most groups come from
 * Section, which sets a heading over its pieces. Where a gauge, label or slider needs a value, its
 * method catches the component through an out variable while building and sets it before
 * returning. The samples are fed with fixed values and need no game state, though their texts come
 * from the localization.
 */
using static Quarnel.Kit;

namespace Quarnel.Gallery;

/// <summary>Every element of the interface in its states.</summary>
internal static class KitPage
{
    /// <summary>
    /// The suffixes Posed understands. Buttons runs through them in this order, from left to right;
    /// the empty one is the button at rest.
    /// </summary>
    private static readonly string[] States = ["", "_hover", "_pressed", "_disabled"];

    /// <summary>
    /// The gallery lists templates by the start of their address, so this becomes its page "Kit"
    /// without being called from anywhere.
    /// </summary>
    [Template("Gallery.Kit", IsElement = true)]
    private static void Build(GameObject page)
    {
        page.Add<Canvas>();
        Block(Color.FromHex(0x18201F)).Cover().AddTo(page);
        // The columns all end at 788, by 18 + 770 or 44 + 744, and the texts begin at 800. A group
        // that grows has to find its room inside its own column.
        Column(
            Buttons(),
            Pages(),
            Controls(),
            Gauges(),
            Money()).Gap(10f).Box(32f, 18f, 590f, 770f).AddTo(page);
        Column(
            Slots(),
            Cards(),
            Signals(),
            Banners()).Gap(10f).Box(652f, 18f, 604f, 770f).AddTo(page);
        // Buttons is written with Kit before it because this class has a Buttons method of its
        // own, which would hide the kit's.
        Column(
            Popup("system_asking_quitgame", 600f, Paragraph("tip_loading_7"),
                Kit.Buttons(SteelButton("cancel").Live(), RedButton("quit").Live())).InRow().Padding(32f, 52f, 32f, 20f),
            Toasts(),
            Rows(),
            Section("Tooltip", TooltipCard(
                Heading("squadmod"),
                Row(Body("actoratkdamage").Grow(), Number(22f, "+25%").Color(Ink.GainOnTag)),
                Row(Body("actormaxhp").Grow(), Number(22f, "+120").Color(Ink.GainOnTag))).Width(300f).Align(LayoutAlign.Start))).Gap(14f)
                    .Box(1288f, 44f, 600f, 744f).AddTo(page);
        Texts().Box(24f, 800f, 1872f, 256f).AddTo(page);
    }

    /// <summary>
    /// The heading is made first and the pieces are added after it in the order given. The gap of 8
    /// is a default that a caller can set anew, as Buttons does with 14.
    /// </summary>
    private static Piece Section(string name, params ReadOnlySpan<Piece> pieces)
    {
        var section = Column(Plain(name, 20f, TextFace.Bold).Color(Ink.Second)).Gap(8f);
        foreach (var piece in pieces)
            piece.AddTo(section.Object);
        return section;
    }

    private static Piece Buttons()
    {
        // Both rows are filled in one pass over the states, so that the same state stands in the
        // same column in green and in steel.
        var (green, steel) = (Row().Gap(10f), Row().Gap(10f));
        foreach (var state in States)
        {
            Posed(GreenButton("start"), state).AddTo(green.Object);
            Posed(SteelButton("cancel"), state).AddTo(steel.Object);
        }
        var section = Section("Buttons", green, steel,
            Row(
                RedButton("quit").Live(),
                VioletButton(Icon("ui_ad", 28f), "free", Number(text: "2/3")).Live(),
                IconButton("ui_info").Live(),
                IconButton("ui_settings").Pinned(RedDot().On(Pin.TopRight, -4f, -2f)).Live().Hint("settings"),
                IconButton("ui_close").Live()).Gap(10f),
            Row(
                GreenButton("unlock", Price("item_metal", out var price)).Live().Grow(),
                SteelButton("unlock", Icon("item_crystal", 30f), Number(25f, "320").Outlined(3f).Color(Ink.Loss)).Live().Grow())
                    .Gap(10f)).Gap(14f);
        // The label exists only once Price has run inside the expression above, so its text is set
        // here.
        price.Text = "1,250";
        return section;
    }

    /// <summary>Holds a state that otherwise comes and goes with the pointer.</summary>
    private static Piece Posed(Piece button, string state)
    {
        // Gives the button its component, so posed buttons don't take Live as well. Only
        // "_disabled" makes it refuse input.
        button.Object.Add(new PlainButton { Interactable = state != "_disabled" });
        // For the empty state and for "_disabled" both are false.
        button.Object.Get<PressLook>()!.Pose(isHovered: state == "_hover", isPressed: state == "_pressed");
        // Four at 138 with three gaps of 10 take 582 of the column's 590.
        return button.AtLeast(138f);
    }

    /// <summary>
    /// One tab for each state: chosen, with news, at rest and locked.
    /// </summary>
    private static Piece Pages()
        => Section("Tabs",
            Tabs(Tab("common").Chosen().Live(), Tab("advanced").News().Live(), Tab("superior").Live(), Tab("power").Locked().Live()));

    private static Piece Controls()
    {
        var section = Section("Switches and sliders",
            Row(
                Switch().Chosen().Live(),
                Switch().Live(),
                CheckBox().Chosen().Live(),
                CheckBox().Live(),
                Icon("ui_sound", 32f),
                Marks(3).As(out StepMarks marks),
                Filler(),
                IconButton("ui_minus").Live(),
                IconButton("ui_plus").Live()),
            Slider().As(out Slider slider));
        // Two of the three marks. In the next line the tuple is assigned from left to right, so
        // the slider has its range of 20 and its whole numbers before it gets the value 12.
        marks.Value = 2;
        (slider.Max, slider.WholeNumbers, slider.Value) = (20f, true, 12f);
        return section;
    }

    private static Piece Gauges()
    {
        var section = Section("Gauges",
            Row(Gauge("green", steps: 6).As(out Gauge health).Grow(), Gauge("red").As(out Gauge enemy).Grow()),
            Row(Gauge("bone").As(out Gauge experience).Grow(), Gauge("violet").As(out Gauge rift).Grow()),
            Row(Steps(4).As(out StepMarks steps), Gauge("amber").As(out Gauge stamina).Grow()));
        // Three of the four steps; the gauges below take shares from 0 to 1 instead.
        steps.Value = 3;
        health.Set(0.72f);
        // Level and trail differ, so that the stretch between 0.4 and 0.56 can be seen; the next
        // gauge does the same with its value after a gain.
        enemy.Set(0.4f, trail: 0.56f);
        experience.Set(0.55f, after: 0.8f);
        rift.Set(0.66f);
        stamina.Set(0.24f);
        return section;
    }

    /// <summary>
    /// The first row runs through the grades 1 to 6 in order. The second shows what can lie on a
    /// slot: nothing, a lock, a selection, a red dot, a time and a stamp.
    /// </summary>
    private static Piece Slots()
        => Section("Item slots, six grades",
            Row(
                Owned(1, "info_cyberware_body", ""),
                Owned(2, "item_metal_big", "×6"),
                Owned(3, "item_techplan_big", ""),
                Owned(4, "info_cyberware_brain", "×14"),
                Owned(5, "item_voidfactor_big", ""),
                Owned(6, "item_crystal_big", "×22")).Gap(10f),
            Row(
                EmptySlot(Icon("ui_plus", 24f).Color(Ink.Disabled).On(Pin.Middle)).Live(),
                Slot(3, SlotIcon("item_skillchip_big"), LockedSlotCover()).Live(),
                Slot(6, SlotIcon("info_cyberware_neuro"), Level("lv.3"), SelectedLine()).Showing("Selected").Live(),
                Slot(2, SlotIcon("item_supplyflare_big"), Count("250"), RedDot().On(Pin.TopRight, -4f, -2f)).Live(),
                Slot(4, SlotIcon("item_power_big"), Count("02:40")).Live(),
                Slot(5, SlotIcon("item_material_big"), LockedSlotCover(), Stamp("free").On(Pin.Middle)).Live()).Gap(10f));

    /// <summary>
    /// An empty count stands for an item without a number.
    /// </summary>
    private static Piece Owned(int grade, string icon, string count) => Slot(grade, SlotIcon(icon), Count(count)).Live();

    private static Piece Cards()
        => Section("Grade cards",
            Row(
                GradeCard(2, "stat_attack", "common"),
                GradeCard(4, "info_character_aidrone", "advanced"),
                GradeCard(6, "info_cyberware_brain", "superior")).Gap(8f));

    private static Piece Money()
    {
        // Currency hands out its label just as Price does; the texts are set once all three exist.
        var section = Section("Currencies", Row(
            Currency("item_crystal", out var crystals).Grow(),
            Currency("item_metal", out var metals).Grow(),
            Currency("item_power", out var power).Grow()).Gap(8f));
        (crystals.Text, metals.Text, power.Text) = ("320", "86,400", "24/30");
        return section;
    }

    private static Piece Signals()
        => Section("Signals",
            Row(RedDot(), RedDot(3), LockSign(), Diamond("amber", "3"), Diamond("red", "5"), Diamond("green", "7"), KeyCap("Esc"),
                Stamp("completion")).Gap(24f));

    /// <summary>
    /// The tag banner is given 604, the full width of its column.
    /// </summary>
    private static Piece Banners()
        => Section("Banners", TagBanner(Headline("game_clear_title"), isGood: true).Size(604f, 72f),
            DangerBanner(Headline("monster_alert_title")).Height(76f));

    private static Piece Toasts()
        => Row(
            Toast("good", "ui_check", "completion").Grow(),
            Toast("bad", "item_metal", "not_enough_mat").Grow());

    /// <summary>
    /// The kind ends the picture's name, so "good" needs a picture "kit_toast_good". The picture
    /// comes first and covers the whole piece; icon and text lie over it.
    /// </summary>
    private static Piece Toast(string kind, string icon, string key)
        => Layers(Picture("kit_toast_" + kind).Cover(), Row(Icon(icon, 28f), Heading(key)).Padding(22f, 0f)).Height(50f);

    private static Piece Rows()
    {
        // The single ListRow is the pattern for all entries. The names given to its parts must
        // match those looked up when a row is filled.
        var section = Section("A list of 1,000 rows",
            ScrollList(
                ListRow(GradeBar(4).Named("Grade"), Icon("item_techplan_big", 30f), Heading().Named("Name")
                    .Grow(), Number(22f).Named("Count")).Live(),
                out var list).Height(180f));
        // Lives on in the closures after the method has returned, one value for the whole list; it
        // counts from 0, so row 3 is selected at first.
        var chosen = 2;
        // Fills a row for an index. Everything that differs between entries is set on each call,
        // so nothing is left from an entry the row showed before.
        list.Initialize(1000, (index, row) =>
        {
            row.GetNamed<Label>("Name").Text = $"{index + 1}";
            // The remainder keeps the count to two digits: index 15 gives 105 and shows ×5.
            row.GetNamed<Label>("Count").Text = $"×{index * 7 % 100}";
            // Grades go round from 1 to 6: index 5 has grade 6 and index 6 has grade 1 again.
            row.GetNamed<Image>("Grade").Color = Ink.OfGrade((index % 6) + 1);
            row.Get<SelectLook>()!.IsSelected = index == chosen;
            row.Get<CustomButton>()!.SetClickEvent(() =>
            {
                // The choice has to change before the refresh, which fills the rows again and
                // compares each index with it.
                chosen = index;
                list.RefreshItems();
            });
        });
        return section;
    }

    /// <summary>The same words in all languages, whatever the game's own is.</summary>
    private static Piece Texts()
    {
        // Six languages would take 1808 with their gaps, and the plate's padding brings that to
        // 1856 of the 1872 there are.
        var languages = Row().Gap(16f).Across(LayoutAlign.Stretch);
        // Goes by the enum, so a language added there gets a column by itself.
        foreach (var language in Enum.GetValues<LocalizationType>())
        {
            Column(
                Foreign(Note(), language, "language"),
                Foreign(Title(), language, "reward"),
                Foreign(Heading(), language, "troop_levelup"),
                Foreign(Body(), language, "actorcriticalchance"),
                Foreign(Paragraph(), language, "tip_loading_5").Grow()).Gap(2f).Width(288f).AddTo(languages.Object);
        }
        return Plate(languages.Grow()).Padding(24f, 14f);
    }

    private static Piece Foreign(Piece text, LocalizationType language, string key)
    {
        // The two enums are matched by name: each LocalizationType needs a TextLanguage of the
        // same spelling, or Parse throws. The language is set before the text, and the text is
        // fetched for that language and not for the game's present one.
        var label = text.Object.Get<Label>()!;
        (label.Language, label.Text) = (Enum.Parse<TextLanguage>(language.ToString()), LocalizationManager.GetText(language, key));
        return text;
    }
}
