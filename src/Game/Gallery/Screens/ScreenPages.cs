using System.Reflection;

namespace Quarnel.Gallery;

/// <summary>A page for every screen, popup and element that has a template, as the game shows it.</summary>
internal static class ScreenPages
{
    public static void AddTo(List<(string Name, Action<GameObject> Build)> pages)
    {
        foreach (var type in typeof(ScreenPages).Assembly.GetTypes())
        {
            if (type.Namespace?.Split('.')[0] != nameof(View) || !type.IsDefined(typeof(ElementAttribute)))
                continue;
            foreach (var mark in type.GetCustomAttributes<TemplateAttribute>(inherit: false))
            {
                var address = mark.Address ?? type.Name;
                pages.Add((address, page => Templates.Make(nameof(ScreenStage), parent: page)!.Get<ScreenStage>()!.Address = address));
            }
        }
    }
}
