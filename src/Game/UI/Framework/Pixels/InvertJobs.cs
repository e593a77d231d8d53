/*
 * Turns channel values into their complement, in place. Flipping all bits of an unsigned value v
 * gives the maximum minus v, so running a job twice over the same pixels restores them. The index
 * counts elements of the span: pixels in the typed jobs, single bytes in InvertByteJob.
 */
namespace RawTextureDataProcessingExamples;

// One for each pixel layout. Execute is called for each pixel, in any order.

/// <summary>Inverts every byte, whatever it means.</summary>
public readonly ref struct InvertByteJob(Span<byte> data)
{
    private readonly Span<byte> _data = data;

    /// <summary>
    /// The operator works on int, so the cast back is needed: ~200 is -201, whose low byte is 55,
    /// the same as 255 - 200. Over four-channel pixels this flips opacity too.
    /// </summary>
    public void Execute(int i) => _data[i] = (byte)~_data[i];
}

public readonly ref struct InvertR16Job(Span<ushort> data)
{
    private readonly Span<ushort> _data = data;

    public void Execute(int i) => _data[i] = (ushort)~_data[i];
}

public readonly ref struct InvertRG32Job(Span<RG32> data)
{
    private readonly Span<RG32> _data = data;

    public void Execute(int i) => _data[i] = new RG32((ushort)~_data[i].R, (ushort)~_data[i].G);
}

public readonly ref struct InvertRGB24Job(Span<RGB24> data)
{
    private readonly Span<RGB24> _data = data;

    public void Execute(int i) => _data[i] = new RGB24((byte)~_data[i].R, (byte)~_data[i].G, (byte)~_data[i].B);
}

public readonly ref struct InvertRGB48Job(Span<RGB48> data)
{
    private readonly Span<RGB48> _data = data;

    public void Execute(int i) => _data[i] = new RGB48((ushort)~_data[i].R, (ushort)~_data[i].G, (ushort)~_data[i].B);
}

public readonly ref struct InvertRGB565Job(Span<RGB565> data)
{
    private readonly Span<RGB565> _data = data;

    /// <summary>
    /// The three fields fill all 16 bits, so flipping the whole value inverts them together without
    /// unpacking: 31, 0, 10 becomes 0, 63, 21.
    /// </summary>
    public void Execute(int i) => _data[i] = new RGB565((ushort)~_data[i].Value);
}

public readonly ref struct InvertRGBA32Job(Span<RGBA32> data)
{
    private readonly Span<RGBA32> _data = data;

    /// <summary>
    /// Opacity is passed on unflipped; otherwise an opaque pixel would turn fully transparent.
    /// </summary>
    public void Execute(int i) => _data[i] = new RGBA32((byte)~_data[i].R, (byte)~_data[i].G, (byte)~_data[i].B, _data[i].A);
}

public readonly ref struct InvertRGBA64Job(Span<RGBA64> data)
{
    private readonly Span<RGBA64> _data = data;

    public void Execute(int i) => _data[i] = new RGBA64((ushort)~_data[i].R, (ushort)~_data[i].G, (ushort)~_data[i].B, _data[i].A);
}
