/*
 * Builds a troop screen over the battle ground from fixed sample values, with no player data
 * behind it. Build puts together the head, the model stage and the info column out of pieces, and
 * the small methods below each return one such piece. Several kit calls hand out the inner view
 * through an out parameter while the tree is being built; the code fills that view afterwards,
 * once the expression is complete.
 */
using Quarnel.Engine.World;
using static Quarnel.Kit;

namespace Quarnel.Gallery;

/// <summary>A rich screen with sample data: everything that the kit has to bear at once.</summary>
internal static class TroopPage
{
    private const int Rifleman = 4001;

    [Template("Gallery.Troop")]
    private static void Build(GameObject scene)
    {
        new GameObject("Camera", scene).Add<Camera>().Place(CameraView.Battle);
        new GameObject("Ground", scene).Add(new GroundView("map_oldroad"));
        var page = new GameObject("Canvas", scene, isElement: true);
        page.Add<Canvas>();
        // Kept as an object so that the tween can switch it on later; added before head and body,
        // it comes first among the canvas's children.
        var backdrop = Backdrop(0.72f).Hidden().AddTo(page).Object;
        Tween.Pause(0.2f).InRealTime().OnComplete(() => backdrop.SetActive(true)); // it blurs a world that was drawn already
        ScreenHead(
            PlateButton(Icon("ui_back")).Live(),
            PlateButton(Icon("ui_home")).Live(),
            TitleTag("barracks"),
            Filler(),
            Owned("item_crystal", "1,240"),
            Owned("item_metal", "86,400"),
            Owned("item_power", "24/30")).AddTo(page);
        // Two halves side by side: the model between its arrows, and a column with the header
        // above the tabs and their page. Grow on the right half lets it take the width that the
        // stage leaves.
        ScreenBody(
            Row(
                PlateButton(Icon("ui_left")).Size(66f, 112f).Live(),
                ModelStage(out var model, 660f, 920f),
                PlateButton(Icon("ui_right")).Size(66f, 112f).Live()).Gap(0f),
            Column(
                Header(),
                Column(
                    Tabs(Tab("troop_tab_info").Chosen(), Tab("troop_tab_weapon"), Tab("troop_tab_chip").News(), Tab("troop_tab_elevate")),
                    Page(
                        Row(Stats().Grow(), Cyberware()).Gap(28f).Across(LayoutAlign.Start),
                        Facts(),
                        Filler(),
                        Divider(),
                        Actions()).Grow()).Gap(0f).Grow()).Gap(24f).Grow()).AddTo(page);
        // ModelStage has assigned model by now, and the stage already hangs in the page. Nobody
        // waits for the showing to finish.
        model.TestShow(Rifleman).Forget();
    }

    /// <summary>
    /// Grade 4 sets the slot, the colour of the grade's text and the light of the plate; change all
    /// three together.
    /// </summary>
    private static Piece Header()
    {
        var header = Plate(
            Row(
                Slot(4, SlotIcon("class_troopdefault", 104f)).Size(104f),
                Column(
                    Row(Title("rifleman"), Body("advanced").Color(Ink.OfGrade(4)), Filler(), Number(20f, "1,840/2,600").Color(Ink.Second)),
                    Row(Note("actorlevel"), Number(44f, "12"), Gauge("bone", steps: 10).As(out Gauge experience).Grow())).Gap(0f).Grow()).Gap(24f))
            .Padding(18f, 16f).Light(Ink.OfGrade(4));
        // Works on the gauge that As handed out from deep inside the row; it can be set only after
        // the whole plate is built.
        experience.Set(0.62f, after: 0.88f);
        return header;
    }

    private static Piece Stats()
        => Column(
            Sample("attack", "actoratkdamage", "412", "438"),
            Sample("criticalchance", "actorcriticalchance", "12%", "13%"),
            Sample("criticaldamage", "actorcriticaldamage", "165%", "170%"),
            Sample("maxstamina", "actormaxstamina", "80", "84"),
            Sample("movespeed", "actormovespeed", "3.2")).Gap(10f);

    /// <summary>
    /// The width of 368 holds two cells of 176 with 16 to spare, so the four slots form two rows of
    /// two.
    /// </summary>
    private static Piece Cyberware()
        => Column(
            Heading("cyberware"),
            Grid(176f, 176f,
                Part(6, "cyberware_brain", "Lv 9"),
                Part(4, "cyberware_organ", "Lv 7").Pinned(RedDot().On(Pin.TopRight, -4f, -4f)),
                Part(3, "cyberware_neuro", "Lv 4"),
                EmptySlot(LockSign(48f).On(Pin.Middle)).Live())).Width(368f);

    private static Piece Facts()
        => Row(
            Fact("info_size_m", "troop_size", "m"),
            Fact("info_armor_light", "troop_armor", "armor_light"),
            Fact("info_character_allweather", "troop_trait", "allweather")).Gap(32f);

    private static Piece Actions()
    {
        var actions = Row(
            SteelButton(Icon("ui_info"), "troop_detail").Main().Live(),
            SteelButton(Icon("ui_training"), "troop_training").Main().Live(),
            GreenButton("troop_levelup", Price("item_metal", out var price)).Main().Live().Grow()).Gap(16f);
        // Price hands out its label through price, and the amount goes in after the button exists.
        price.Text = "1,250";
        return actions;
    }

    private static Piece Owned(string icon, string amount)
    {
        var owned = Strip(Currency(icon, out var label).Width(190f));
        label.Text = amount;
        return owned;
    }

    /// <summary>
    /// Adds the stat_ prefix to the icon: attack becomes stat_attack. Without next, as for
    /// movespeed, Show gets null in place of an improved value.
    /// </summary>
    private static Piece Sample(string icon, string key, string value, string? next = null)
    {
        var row = Stat("stat_" + icon, key).As(out StatRow stat);
        stat.Show(value, next);
        return row;
    }

    /// <summary>
    /// Adds the info_ prefix, so cyberware_brain becomes info_cyberware_brain; Fact, in contrast,
    /// takes the full icon name.
    /// </summary>
    private static Piece Part(int grade, string icon, string level)
        => Slot(grade, SlotIcon("info_" + icon, 176f), Level(level, 176f)).Size(176f).Live();

    private static Piece Fact(string icon, string nameKey, string valueKey)
        => Row(Icon(icon, 44f).Color(Ink.Second), Column(Small(nameKey), Heading(valueKey)).Gap(0f));
}
