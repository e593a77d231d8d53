/*
 * Gathers asset files by their ending, adds the fonts, and hands each to a reader that throws if
 * the file is unusable. FindFault turns an exception into a line of text and success into null,
 * and the nulls are dropped. The query is lazy, so files are read only once a caller goes through
 * the result.
 */
using Quarnel.Desktop.Interface;
using Quarnel.Desktop.World;
using Quarnel.Engine;
using Quarnel.Engine.Animation;
using SkiaSharp;

namespace Quarnel.Desktop;

/// <summary>Reads every model, font, picture and sound as the game would, without a window.</summary>
public static class AssetCheck
{
    private static readonly (string Ending, Action<string> Read)[] Kinds =
    [
        (".glb", static file => ModelShapes.Read(file)),
        (".clips.json", static file => ClipSet.Read(file, File.ReadAllText(file))),
        (".png", static file => (SKBitmap.Decode(file) ?? throw new InvalidDataException("This is no picture")).Dispose()),
        (".ogg", ReadSound),
    ];

    /// <summary>A line for each file that can't be used.</summary>
    public static IEnumerable<string> FindFaults()
    {
        var files = Kinds.SelectMany(static kind => Assets.FilesIn("", kind.Ending).Select(file => (File: file, kind.Read)));
        var fonts = FontBook.Files.Select(static font => (File: FontBook.PathOf(font), Read: (Action<string>)ReadFont));
        // Files are read on several threads at once, so a reader must not rely on shared state;
        // the lines still come out in the order of the files.
        return files.Concat(fonts).AsParallel().AsOrdered().Select(static it => FindFault(it.File, it.Read)).OfType<string>();
    }

    private static string? FindFault(string file, Action<string> read)
    {
        try
        {
            read(file);
            return null;
        }
        catch (Exception failure)
        {
            return $"{Path.GetRelativePath(Assets.Root, file)}: {failure.Message}";
        }
    }

    private static void ReadFont(string file) => _ = new FontFace(file, 0);

    private static void ReadSound(string file)
    {
        var stream = File.ReadAllBytes(file);
        // The audio is not decoded. A stream that was cut off lacks the end mark in its last
        // page's header: with that page at byte 96 of 100, its flags would be at 101, so the file
        // is refused.
        var lastPage = stream.AsSpan().LastIndexOf("OggS"u8);
        const int Flags = 5, EndOfStream = 4;
        if (!stream.AsSpan().StartsWith("OggS"u8) || lastPage + Flags >= stream.Length || (stream[lastPage + Flags] & EndOfStream) == 0)
            throw new InvalidDataException("This is no whole Ogg sound");
    }
}
