/*
 * Shows the player's name, level and experience on a plate with a portrait. Build creates the
 * labels and the gauge, and OnBeforeShow fills them through Refresh, which the lobby also calls by
 * itself when the profile changes.
 */
using UserData;
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>Who the player is, and how far it is to his next level.</summary>
[Template]
public class ProfileInfoView : View<ProfileUserData>
{
    /// <summary>
    /// Counts the characters before the dots: a name of 11 stays whole, one of 12 becomes its first
    /// 11 and "...".
    /// </summary>
    private const int LongestName = 11;

    private Label _nameText = null!;
    private Label _levelText = null!;
    private Label _expText = null!;
    private Gauge _expGaugeSlider = null!;

    public void Refresh(ProfileUserData profile)
    {
        var name = profile.Name ?? "";
        _nameText.Text = name.Length > LongestName ? name[..LongestName] + "..." : name;
        // The stored level counts from zero, so 0 is shown as "01" and 9 as "10".
        _levelText.Text = $"{profile.Level + 1:00}";
        _expText.Text = profile.IsMaxLevel ? $"{profile.Exp}" : $"{profile.Exp}/{profile.MaxExp}";
        // The cast keeps the fraction: 50 of 200 gives 0.25. At the highest level MaxExp isn't
        // read and the gauge stays empty.
        _expGaugeSlider.Value = profile.IsMaxLevel ? 0f : (float)profile.Exp / profile.MaxExp;
    }

    protected override void Build()
    {
        Cell(Row(
                Face(out var portrait, 84f),
                Column(
                    Row(Plain("", 26f, TextFace.Bold).As(out _nameText).Grow(), Number(19f).Color(Ink.Second).As(out _expText))
                        .Across(LayoutAlign.End).Padding(0f, 0f, 8f, 0f),
                    Row(Number(38f).As(out _levelText), Gauge("green").As(out _expGaugeSlider).Grow()).Padding(0f, 0f, 8f, 0f))
                    .Gap(0f).Grow()).Gap(16f))
            .Padding(10f, 8f).Light(Ink.Gain).Size(428f, 104f).AsRoot(Object);
        // The portrait is that of the first entry in DefaultTroops, not something from the
        // profile, so it is set once and that list must not be empty.
        portrait.SetSprite(Table.Actors.ItemMap[Table.Config.GetIntDataList("DefaultTroops")[0]].PortraitName);
    }

    protected override async Task OnBeforeShow(ProfileUserData arg)
    {
        await base.OnBeforeShow(arg);
        Refresh(arg);
    }
}
