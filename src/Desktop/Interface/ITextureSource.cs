using Raylib_cs;

namespace Quarnel.Desktop.Interface;

/// <summary>What an engine texture must be able to tell to be shown in the interface.</summary>
public interface ITextureSource
{
    Texture2D Picture { get; }

    /// <summary>Whether its first row is the lowest one, as in pictures that a camera made.</summary>
    bool IsUpsideDown { get; }
}
