namespace View;

/// <summary>The face of a module that brings a weapon: it looks the same whatever its grade.</summary>
[Template]
public class CellSquadModuleWeaponView : CellSquadModuleView
{
    private static readonly Color Ember = Color.FromHex(0xFF8A4C);

    protected override void Build()
    {
        base.Build();
        _imgFrame.Sprite = Sprite.Find("panel_selection_squadmod_weapon");
        var (squares, lamp) = (_grades[1], _grades[2]);
        squares.Object.SetActive(false);
        lamp.Color = Ember;
        Kit.Icon("stat_attack", 28f).At(Pin.TopLeft, 22f, -8f).AddTo(_imgFrame.Object);
    }

    protected override void SetFrame() { }
}
