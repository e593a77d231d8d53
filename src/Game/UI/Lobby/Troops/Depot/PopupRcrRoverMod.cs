using UserData;

namespace View.Lobby;

/// <summary>A rover level that only has to be paid for.</summary>
[Template]
public class PopupRcrRoverMod : PopupRcrMod<RcrData>
{
    protected override RcrData Current => Rover.RcrData;

    protected override void Build() => Build("depot_rover_mod", Kit.Paragraph("depot_rover_mod_desc"));

    protected override async Task OnBeforeShow(RcrData data)
    {
        await base.OnBeforeShow(data);
        await Refresh(data);
    }

    protected override void Celebrate(PopupTroopLevelUpEffect.Data data)
    {
        var effect = GameSystem.Popup.GetOrSpawn<PopupTroopLevelUpEffect>();
        effect?.SetCloseCallback(); // a troop's may be left from its last use
        effect?.Show(data).Forget();
    }
}
