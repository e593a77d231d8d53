using System.Buffers.Binary;

namespace Quarnel.Engine.Sound;

/// <summary>
/// How long an Ogg Vorbis file plays: its first page tells the rate, its last one the number of samples. Battles without
/// a sound device need the length too.
/// </summary>
internal static class OggLength
{
    private const int PageHeader = 27;
    private const int SamplesAt = 6;

    // Behind the first page's header lie one entry of its table and "\x01vorbis", version and channels.
    private const int RateAt = PageHeader + 1 + 12;

    private const int LongestPage = 65_307;

    public static float Read(string file)
    {
        using var stream = File.OpenRead(file);
        Span<byte> start = stackalloc byte[RateAt + 4];
        if (stream.ReadAtLeast(start, start.Length, throwOnEndOfStream: false) < start.Length || !start.StartsWith("OggS"u8))
            return Unreadable(file);
        var rate = BinaryPrimitives.ReadInt32LittleEndian(start[RateAt..]);

        Span<byte> end = stackalloc byte[(int)Math.Min(stream.Length, LongestPage)];
        stream.Seek(-end.Length, SeekOrigin.End);
        stream.ReadExactly(end);
        var last = end.LastIndexOf("OggS"u8);
        if (last < 0 || last + PageHeader > end.Length || rate <= 0)
            return Unreadable(file);
        return BinaryPrimitives.ReadInt64LittleEndian(end[(last + SamplesAt)..]) / (float)rate;
    }

    private static float Unreadable(string file)
    {
        Log.Error($"{file} is no Ogg Vorbis sound");
        return 0f;
    }
}
