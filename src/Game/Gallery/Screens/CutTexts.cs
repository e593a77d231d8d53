namespace Quarnel.Gallery;

/// <summary>Names the texts of a page that don't fit in the present language: try --language es and th.</summary>
internal static class CutTexts
{
    public static void Report(string page)
    {
        foreach (var element in InterfaceSystem.Current.Elements)
        {
            if (element.Graphic is Label { Layout.IsCut: true } label)
                Log.Warning($"{page}: no room for '{label.Text}' ({label.Object.Parent?.Name}/{label.Object.Name})");
        }
    }
}
