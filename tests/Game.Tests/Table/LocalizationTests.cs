/*
 * Checks the lookup of texts by language and the filling of numbered places in a text. Both tests
 * change state that the whole process shares, the system language or the log's sink, and put it
 * back in a finally block so that a failed assertion can't disturb later tests.
 */
namespace Quarnel.Game.Tests;

public class LocalizationTests
{
    [Fact]
    public void TextsComeInThePlayersLanguage()
    {
        TestTables.Load();
        var systemLanguage = Application.SystemLanguage;
        try
        {
            Application.SystemLanguage = "ko";
            Assert.Equal("날카로운 눈", LocalizationManager.L("ability_name_sharp_eyes"));
            // No German texts are expected: the lookup falls back to English.
            Application.SystemLanguage = "de";
            Assert.Equal("Sharp Eyes", LocalizationManager.L("ability_name_sharp_eyes"));
        }
        finally
        {
            Application.SystemLanguage = systemLanguage;
        }
        Assert.Equal("!Ability_name_sharp_eyes", LocalizationManager.L("Ability_name_sharp_eyes", 1)); // letter case counts
        Assert.Equal(6, LocalizationManager.GetAllLocalText("ability_name_sharp_eyes").Values.Distinct().Count());
    }

    [Theory]
    [InlineData("{0} of {1}", "3 of 4", true)]
    [InlineData("no place", "no place", true)]
    [InlineData("{0} of {2}", "{0} of {2}", false)] // better a strange text than none
    public void ArgumentsGoIntoTheirPlaces(string text, string expected, bool fits)
    {
        Log.Sink = (_, _) => { };
        try
        {
            // "{2}" would need a third argument, so with two the call returns false and leaves the
            // text as it was.
            Assert.Equal(fits, LocalizationManager.TrySetFormat(ref text!, [3, 4]));
        }
        finally
        {
            Log.Sink = null;
        }
        Assert.Equal(expected, text);
    }
}
