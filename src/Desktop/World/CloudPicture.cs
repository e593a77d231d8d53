using Raylib_cs;

namespace Quarnel.Desktop.World;

/// <summary>Soft patches of light and shade that pass over the ground, as a small picture that fits its own edges.</summary>
internal sealed unsafe class CloudPicture : IDisposable
{
    private const int Side = 64;
    private const int Waves = 4;

    public CloudPicture()
    {
        var pixels = stackalloc byte[Side * Side];
        for (var y = 0; y < Side; y++)
        {
            for (var x = 0; x < Side; x++)
                pixels[(y * Side) + x] = (byte)(255f * Thickness(x * MathF.Tau / Side, y * MathF.Tau / Side));
        }
        var image = new Image { Data = pixels, Width = Side, Height = Side, Mipmaps = 1, Format = PixelFormat.UncompressedGrayscale };
        Texture = Raylib.LoadTextureFromImage(image);
        Raylib.SetTextureFilter(Texture, TextureFilter.Bilinear);
        Raylib.SetTextureWrap(Texture, TextureWrap.Repeat);
    }

    public Texture2D Texture { get; }

    public void Dispose() => Raylib.UnloadTexture(Texture);

    /// <summary>Whole waves in both directions, each bent by the one before.</summary>
    private static float Thickness(float x, float y)
    {
        var (sum, bend) = (0f, 0f);
        for (var wave = 1; wave <= Waves; wave++)
        {
            bend = MathF.Sin((wave * x) + (2f * bend) + wave) * MathF.Cos((wave * y) - bend + (wave * wave));
            sum += bend / wave;
        }
        return Math.Clamp(0.5f + (0.45f * sum), 0f, 1f);
    }
}
