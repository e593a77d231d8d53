/*
 * Builds a still page for the gallery from the parts in Kit: a battle camera and ground, a dimmed
 * canvas over them, and one column of rows on that canvas. Build fills the page it is given under
 * the template name Gallery.Cards. Card makes each of the three choices with fixed sample figures,
 * so no game state is read.
 */
using Quarnel.Engine.World;
using static Quarnel.Kit;

namespace Quarnel.Gallery;

/// <summary>Cards to choose from, and the menu that leads through the base.</summary>
internal static class CardsPage
{
    [Template("Gallery.Cards")]
    private static void Build(GameObject page)
    {
        new GameObject("Camera", page).Add<Camera>().Place(CameraView.Battle);
        new GameObject("Ground", page).Add(new GroundView("map_oldroad"));
        var canvas = new GameObject("Canvas", page, isElement: true);
        canvas.Add<Canvas>();
        Dim().AddTo(canvas);
        Column(
            Row(Tag(Title("squadmod").OnTag()).AtLeast(600f, 64f).Pinned(Diamond("green", "7", 72f).On(Pin.Left))).Gather(LayoutAlign.Middle),
            Row(
                Card(2, "common", "stat_attack", "rifleman", "rifleman"),
                Card(4, "advanced", "info_character_aidrone", "dronepilot", "dronepilot").Showing("Selected"),
                Card(6, "superior", "stat_maxhp", "heavyshielder", "heavyshielder")).Gap(34f).Gather(LayoutAlign.Middle),
            Row(SteelButton(Icon("ui_reroll"), "free").Main().Live(), Note("ongoing")).Gather(LayoutAlign.Middle),
            Filler(),
            Row(
                MenuButton("ui_shop", "supplyshop").Live(),
                MenuButton("ui_lab", "lab").Live(),
                MenuButton("ui_workshop", "workshop").News().Live(),
                MenuButton("ui_barracks", "barracks").Live(),
                MenuButton("ui_forge", "matforge").Live(),
                MenuButton("ui_depot", "depot").News().Live(),
                MenuButton("ui_archive", "archive").Live()).Gap(9f)).Gap(24f).Cover(28f, 40f, 28f, 18f).AddTo(canvas);
    }

    private static Piece Card(int grade, string gradeKey, string icon, string troop, string name)
    {
        // The grade images and both stat rows come out while the arguments are evaluated, so they
        // can be filled in only after this statement.
        var card = ChoiceCard(
            Icon(icon, 120f),
            Headline(name),
            out var grades,
            Row(Icon("port_" + troop, 48f), Heading(troop)).Height(56f),
            Stat("actoratkdamage").As(out StatRow attack),
            Stat("actormaxhp").As(out StatRow health),
            Paragraph("tip_loading_3")).Live();
        attack.Show("+25%");
        health.Show("+120");
        // Swaps the last character of each sprite's name for the grade: with grade 4, a name
        // ending in 1 ends in 4. This needs a sprite already set and a grade of one digit.
        foreach (var image in grades)
            image.Sprite = Sprite.Find(image.Sprite!.Name[..^1] + grade);
        return card.Pinned(Small(gradeKey).Color(Ink.OfGrade(grade)).At(Pin.TopLeft, 70f, -12f));
    }
}
