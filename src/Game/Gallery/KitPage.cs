using Quarnel.Engine;
using static Quarnel.Kit;

namespace Quarnel.Gallery;

/// <summary>Every element of the interface in its states.</summary>
internal static class KitPage
{
    [Template("Gallery.Kit", IsElement = true)]
    private static void Build(GameObject page)
    {
        page.Add<Canvas>();
        Picture("kit_bar").Color(Color.FromHex(0x18201F)).Cover().AddTo(page);
        Column(
            Plain("Buttons", 24f, TextFace.Bold),
            Row(GreenButton(Plain("Confirm", 24f, TextFace.Bold)), SteelButton(Plain("Detail", 24f, TextFace.Bold)), RedButton(Plain("Give up", 24f, TextFace.Bold)), IconButton("ui_settings"))).Box(40f, 40f, 900f, 400f).AddTo(page);
    }
}
