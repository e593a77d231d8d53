using Quarnel.Engine;
using static Quarnel.Kit;

namespace Quarnel.Gallery;

/// <summary>A rich screen with sample data: everything that the kit has to bear at once.</summary>
internal static class TroopPage
{
    [Template("Gallery.Troop", IsElement = true)]
    private static void Build(GameObject page)
    {
        page.Add<Canvas>();
        Picture("kit_bar").Color(Color.FromHex(0x1C2423)).Cover().AddTo(page);
        Empty().With(new RawImage()).With(new Portrait("rifleman")).Box(150f, 140f, 600f, 860f).AddTo(page);
        Live(PlateButton(Icon("ui_left"))).Size(66f, 112f).Box(28f, 500f, 66f, 112f).AddTo(page);
        Live(PlateButton(Icon("ui_right"))).Size(66f, 112f).Box(780f, 500f, 66f, 112f).AddTo(page);

        Row(
            Live(PlateButton(Icon("ui_back"))),
            Live(PlateButton(Icon("ui_home"))),
            TitleTag("barracks").Named("Title"),
            Filler(),
            Strip(Currency("item_crystal", out var crystals).Width(184f)),
            Strip(Currency("item_metal", out var metals).Width(194f)),
            Strip(Currency("item_power", out var power).Width(194f))).Box(28f, 24f, 1864f, 64f).AddTo(page);

        Column(
            Plate(Row(
                Slot(4, SlotIcon("class_troopdefault", 104f)).Size(104f),
                Column(
                    Row(Title("rifleman"), Body("advanced").Color(Ink.OfGrade(4)), Filler(), Number(20f, "1,840/2,600").Color(Ink.Second)),
                    Row(Note("actorlevel"), Number(44f, "12"), Gauge("bone", steps: 10).As(out Gauge experience).Grow())).Gap(0f).Grow()).Gap(24f))
                .Padding(18f, 16f).Light(Ink.OfGrade(4)),
            Column(
                Tabs(Tab("troop_tab_info").Chosen(), Tab("troop_tab_weapon"), Tab("troop_tab_chip").News(), Tab("troop_tab_elevate")),
                Page(
                    Row(
                        Column(
                            Stat("stat_attack", "actoratkdamage").As(out StatRow attack),
                            Stat("stat_criticalchance", "actorcriticalchance").As(out StatRow chance),
                            Stat("stat_criticaldamage", "actorcriticaldamage").As(out StatRow damage),
                            Stat("stat_maxstamina", "actormaxstamina").As(out StatRow stamina),
                            Stat("stat_movespeed", "actormovespeed").As(out StatRow speed),
                            Row(
                                Fact("info_size_m", "troop_size", "m"),
                                Fact("info_armor_light", "troop_armor", "armor_light"),
                                Fact("info_character_allweather", "troop_trait", "allweather")).Gap(20f).Padding(0f, 20f)).Gap(10f).Grow(),
                        Column(
                            Heading("cyberware"),
                            Grid(176f, 176f,
                                Part(6, "cyberware_brain", "Lv 9"),
                                Part(4, "cyberware_organ", "Lv 7").Pinned(RedDot().On(Pin.TopRight, -4f, -4f)),
                                Part(3, "cyberware_neuro", "Lv 4"),
                                Live(EmptySlot(LockSign(48f).On(Pin.Middle)))).Height(364f)).Width(368f)).Gap(28f).Across(LayoutAlign.Start).Grow(),
                    Divider(),
                    Row(
                        Live(SteelButton(Icon("ui_info"), "troop_detail").Main()),
                        Live(SteelButton(Icon("ui_training"), "troop_training").Main()),
                        Live(GreenButton("troop_levelup", Price("item_metal", out var price)).Main()).Grow()).Gap(16f)).Grow()).Gap(0f).Grow())
            .Gap(24f).Box(880f, 112f, 1012f, 924f).AddTo(page);

        (crystals.Text, metals.Text, power.Text, price.Text) = ("1,240", "86,400", "24/30", "1,250");
        attack.Show("412", "438");
        chance.Show("12%", "13%");
        damage.Show("165%", "170%");
        stamina.Show("80", "84");
        speed.Show("3.2");
        experience.Set(0.62f, after: 0.88f);
    }

    private static Piece Live(Piece piece) => piece.With(new PlainButton());

    private static Piece Part(int grade, string icon, string level)
        => Live(Slot(grade, SlotIcon("info_" + icon, 176f), Level(level, 176f)).Size(176f));

    private static Piece Fact(string icon, string nameKey, string valueKey)
        => Row(Icon(icon, 44f).Color(Ink.Second), Column(Small(nameKey), Heading(valueKey)).Gap(0f));
}
