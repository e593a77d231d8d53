using Raylib_cs;

namespace Quarnel.Desktop.World;

/// <summary>A picture needs its depth only while it is painted, so all of one size take turns with one texture.</summary>
internal static class SharedDepth
{
    private static readonly Dictionary<(int Width, int Height), (uint Texture, int Users)> BySize = [];

    public static uint Take(int width, int height)
    {
        if (!BySize.TryGetValue((width, height), out var depth))
            depth.Texture = Rlgl.LoadTextureDepth(width, height, false);
        BySize[(width, height)] = (depth.Texture, depth.Users + 1);
        return depth.Texture;
    }

    public static void GiveBack(int width, int height)
    {
        BySize.Remove((width, height), out var depth);
        if (depth.Users > 1)
            BySize[(width, height)] = (depth.Texture, depth.Users - 1);
        else
            Rlgl.UnloadTexture(depth.Texture);
    }
}
