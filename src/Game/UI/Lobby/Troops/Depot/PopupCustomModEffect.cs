/*
 * Adds a line for a newly gained weapon to the level-up effect, with a sound and title of its own.
 * SetNewWeapon is called apart from Show, and fills the line or hides it.
 */
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>Celebrates a rover level that brought a weapon.</summary>
[Template]
public class PopupCustomModEffect : PopupTroopLevelUpEffect
{
    private GameObject _weaponLine = null!;
    private Label _weaponTitle = null!;
    private Label _weaponName = null!;

    protected override string SoundName => "custom_mod";

    /// <param name="weaponName">Without one the line goes.</param>
    public void SetNewWeapon(string title, string? weaponName)
    {
        // Set on each call, so a line hidden for one level comes back for the next that has a
        // weapon.
        _weaponLine.SetActive(weaponName != null);
        (_weaponTitle.Text, _weaponName.Text) = (title, weaponName ?? "");
    }

    protected override void Build() =>
        Build("depot_custom_mod", Ink.Crystal,
            Well(Icon("ui_new", 36f).Color(Ink.Crystal), Body().As(out _weaponTitle).Grow(), Headline().Color(Ink.Crystal)
                .As(out _weaponName))
                .Gap(14f).Padding(18f, 0f, 24f, 0f).Height(68f).As(out _weaponLine));
}
