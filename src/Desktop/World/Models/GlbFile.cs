/*
 * Splits a binary glTF file into its JSON and the bytes behind it, and decodes numbers on demand.
 * Read is the only way to get an instance. Accessors are looked up in the JSON, which says where
 * in the bytes their values lie and of what kind they are; Numbers turns them into one flat array,
 * which WidthOf tells how to group. The bytes are not copied, so the array given to Read must stay
 * unchanged while the instance is in use.
 */
using System.Buffers.Binary;
using System.Numerics;
using System.Runtime.InteropServices;
using System.Text.Json;

namespace Quarnel.Desktop.World;

/// <summary>Reads what our models use of binary glTF: one or more meshes with vertex colours, one skin, clips.</summary>
internal sealed class GlbFile
{
    private const int HeaderLength = 12;
    private const uint Magic = 0x46546C67;

    private readonly JsonElement _json;
    private readonly ReadOnlyMemory<byte> _data;

    private GlbFile(JsonElement json, ReadOnlyMemory<byte> data) => (_json, _data) = (json, data);

    public JsonElement Root => _json;

    /// <exception cref="InvalidDataException">It is no model.</exception>
    public static GlbFile Read(byte[] file)
    {
        // The header and the 8 bytes that open the first chunk must be there. The length is tested
        // first, as reading the magic number needs four bytes.
        if (file.Length < HeaderLength + 8 || BinaryPrimitives.ReadUInt32LittleEndian(file) != Magic)
            throw new InvalidDataException("This is no binary glTF file");
        var jsonLength = BinaryPrimitives.ReadInt32LittleEndian(file.AsSpan(HeaderLength));
        var json = JsonSerializer.Deserialize<JsonElement>(file.AsSpan(HeaderLength + 8, jsonLength));
        // Skips the JSON and the 8 bytes that open the next chunk: JSON of 100 bytes puts the data
        // at 12 + 8 + 100 + 8 = 128. A file that ends with its JSON gets empty data.
        var data = file.AsMemory(Math.Min(file.Length, HeaderLength + 8 + jsonLength + 8));
        return new GlbFile(json, data);
    }

    public IEnumerable<JsonElement> All(string list)
        => _json.TryGetProperty(list, out var items) ? items.EnumerateArray() : [];

    /// <summary>All numbers of an accessor, one after the other; whole ones that stand for shares become 0 to 1.</summary>
    public float[] Numbers(int accessor)
    {
        var entry = _json.GetProperty("accessors")[accessor];
        var view = _json.GetProperty("bufferViews")[entry.GetProperty("bufferView").GetInt32()];
        var kind = entry.GetProperty("componentType").GetInt32();
        // Bytes per number, and the value that counts as a whole when the numbers are shares.
        var (size, share) = kind switch
        {
            5120 => (1, 127f),
            5121 => (1, 255f),
            5122 => (2, 32767f),
            5123 => (2, 65535f),
            5125 => (4, 1f),
            _ => (4, 1f),
        };
        var isShare = entry.TryGetProperty("normalized", out var normalized) && normalized.GetBoolean();
        var width = Width(entry.GetProperty("type").GetString()!);
        var count = entry.GetProperty("count").GetInt32();
        // Bytes from one element to the next. Without a stride of their own they are packed
        // tightly; with one, other values may lie between them.
        var stride = Number(view, "byteStride", width * size);
        // The view's offset counts from the start of the data, the accessor's from the start of
        // the view.
        var bytes = _data.Span[(Number(view, "byteOffset", 0) + Number(entry, "byteOffset", 0))..];

        var numbers = new float[count * width];
        for (var i = 0; i < numbers.Length; i++)
        {
            // Splits the index into element and part: with width 3, size 2 and stride 8, number 4
            // is part 1 of element 1, at byte 8 + 2 = 10.
            var at = bytes[((i / width * stride) + (i % width * size))..];
            var value = kind switch
            {
                5120 => (sbyte)at[0],
                5121 => at[0],
                5122 => BinaryPrimitives.ReadInt16LittleEndian(at),
                5123 => BinaryPrimitives.ReadUInt16LittleEndian(at),
                5125 => BinaryPrimitives.ReadUInt32LittleEndian(at),
                _ => BinaryPrimitives.ReadSingleLittleEndian(at),
            };
            // A byte of 51 becomes 0.2 as a share and stays 51 otherwise. Signed kinds go below
            // zero: -127 becomes -1.
            numbers[i] = isShare ? value / share : value;
        }
        return numbers;
    }

    /// <summary>
    /// Takes the numbers three at a time, so it suits accessors of VEC3 only; with other widths the
    /// points would mix neighbouring elements.
    /// </summary>
    public Vector3[] Points(int accessor) => MemoryMarshal.Cast<float, Vector3>(Numbers(accessor)).ToArray();

    public int WidthOf(int accessor) => Width(_json.GetProperty("accessors")[accessor].GetProperty("type").GetString()!);

    public static int Number(JsonElement of, string name, int otherwise)
        => of.TryGetProperty(name, out var value) ? value.GetInt32() : otherwise;

    /// <summary>
    /// Null tells a missing list from an empty one.
    /// </summary>
    public static float[]? Floats(JsonElement of, string name)
        => of.TryGetProperty(name, out var values) ? [.. values.EnumerateArray().Select(static it => it.GetSingle())] : null;

    /// <summary>
    /// Throws on other types, as a guessed width would misplace every number after the first
    /// element.
    /// </summary>
    private static int Width(string type) => type switch
    {
        "SCALAR" => 1,
        "VEC2" => 2,
        "VEC3" => 3,
        "VEC4" => 4,
        "MAT4" => 16,
        _ => throw new InvalidDataException($"Unknown kind of values: {type}"),
    };
}
