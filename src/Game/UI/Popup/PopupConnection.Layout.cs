using System.Numerics;
using Quarnel.Engine;

namespace View;

[Template]
public partial class PopupConnection
{
    private const float TurnSeconds = 1.2f;

    private ElementRect _wheel = null!;

    protected override void Build()
    {
        Rect.Stretch();
        Object.Add(new Image { Color = Color.FromHex(0x060A09, 0.62f) });

        var wheel = new GameObject("Wheel", Object, isElement: true);
        wheel.Add(new Image { Sprite = Sprite.Find("icon_ui_reroll"), Color = Color.FromHex(0xF2EEDF), IsPointerTarget = false });
        _wheel = wheel.Rect;
        _wheel.Size = new Vector2(96f);
    }

    protected override void OnUpdate() => _wheel.LocalEuler = new Vector3(0f, 0f, (float)(-360 * Time.RealNow / TurnSeconds % 360));
}
