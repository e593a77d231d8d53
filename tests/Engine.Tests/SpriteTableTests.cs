/*
 * Checks how SpriteTable finds a recipe by name: sections add a prefix and defaults, a star
 * carries the matched text into the subject, and a row with @ borrows from another sprite.
 */
namespace Quarnel.Engine.Tests;

public class SpriteTableTests
{
    private static readonly SpriteTable Table = new(
    [
        "# signs",
        "[icon_] size=56",
        "crystal      gem tint=7FE0FF",
        "*_big        @icon_* size=104 pale",
        "chip_*       :slot grade=*",
        "[]",
        "level_*      digit-*",
    ]);

    /// <summary>
    /// Traced: "icon_chip_4_big" fits "*_big", which leads to "icon_chip_4" and its subject
    /// ":slot", while 104 wins over the section's 56. A star needs at least one character, so
    /// "level_" finds nothing.
    /// </summary>
    [Theory]
    [InlineData("icon_crystal", "gem", "56")]
    [InlineData("Icon_Crystal", "gem", "56")]
    [InlineData("icon_crystal_big", "gem", "104")] // its own size before that of the sprite it resembles
    [InlineData("icon_chip_4", ":slot", "56")]
    [InlineData("icon_chip_4_big", ":slot", "104")]
    [InlineData("level_12", "digit-12", null)]
    [InlineData("icon_coal_big", null, null)] // like a sprite that doesn't exist
    [InlineData("level_", null, null)]
    public void FindsTheRecipeThatSaysMost(string name, string? subject, string? size)
    {
        var recipe = Table.Find(name);

        Assert.Equal(subject, recipe?.Subject);
        Assert.Equal(size, recipe?.Text("size"));
    }

    [Fact]
    public void SpritesThatOnlyResembleEachOtherAreRefused()
    {
        // Each row leads only to the other, so the search has to notice the circle. Building the
        // table must still succeed, as it happens outside the check.
        var table = new SpriteTable(["back  @home", "home  @back turn=90"]);

        Assert.Throws<FormatException>(() => table.Find("back"));
    }
}
