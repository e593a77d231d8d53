/*
 * Builds a settings popup from the shared kit pieces, as a gallery element to judge the look by.
 * The backdrop and the dimming layer are added before the popup, and Setting gives each row the
 * same frame.
 */
using static Quarnel.Kit;

namespace Quarnel.Gallery;

/// <summary>A popup as most are: rows with a name and something to set, buttons below.</summary>
internal static class SettingsPage
{
    [Template("Gallery.Settings", IsElement = true)]
    private static void Build(GameObject page)
    {
        page.Add<Canvas>();
        Block(Color.FromHex(0x2A3533)).Cover().AddTo(page);
        Dim().AddTo(page);
        // As hands the two step marks out of the nested call, so that their values can be set once
        // the popup stands on the page.
        Popup("settings", 860f,
            Setting("ui_music", "settings_music", Marks(3).As(out StepMarks music)),
            Setting("ui_sound", "settings_sounds", Marks(3).As(out StepMarks sounds)),
            Setting("ui_language", "settings_language", SteelButton("language").Live()),
            Setting("ui_cloud", "settings_datasave_on", Switch().Chosen().Live()),
            Setting("ui_account", "settings_copyid", Note("completion"), IconButton("ui_save").Live()),
            Divider(),
            Paragraph("tip_loading_1"),
            Buttons(
                SteelButton("settings_community").Live(),
                SteelButton("settings_sources").Live(),
                SteelButton("settings_mail").Live(),
                GreenButton("ok").Live())).AddTo(page);
        (music.Value, sounds.Value) = (2, 3);
    }

    /// <summary>
    /// The name takes the spare width, which pushes the values to the row's end. There may be
    /// several: the account row has a note and a button.
    /// </summary>
    private static Piece Setting(string icon, string nameKey, params ReadOnlySpan<Piece> values)
        => Well(Icon(icon, 34f).Color(Ink.Second), Body(nameKey).Grow(), Row(values)).Gap(14f).Padding(18f, 0f, 14f, 0f).Height(66f);
}
