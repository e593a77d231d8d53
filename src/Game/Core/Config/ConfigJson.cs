/*
 * Turns a JSON text asset into a typed configuration object. Load hands the text to the serializer
 * with the shared Options, whose Reader converters pass colours, curves, gradients and text
 * colours to small functions that work on a parsed JsonNode. When such a function meets a
 * malformed value, Reader raises a JsonException, and Load rethrows it with the asset's address in
 * front.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;

namespace Config;

/// <summary>
/// Reads the configuration files. Colours stand there as "#RRGGBB", curves as [[time, value], …], gradients as
/// [[place, "#RRGGBB"], …], text colours as one colour or as four of them (top left, top right, bottom left, bottom right).
/// </summary>
internal static class ConfigJson
{
    private static readonly JsonSerializerOptions Options = new()
    {
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow, // a misspelt name would silently change nothing
        Converters =
        {
            new JsonStringEnumConverter(),
            new Reader<Color>(ReadColor),
            new Reader<Curve>(static json => new Curve([.. json.AsArray().Select(static key => (Number(key!, 0), Number(key!, 1)))])),
            new Reader<Gradient>(
                static json => new Gradient([.. json.AsArray().Select(static key => (Number(key!, 0), ReadColor(key![1]!)))])),
            new Reader<ITmpColor>(ReadTextColor),
        },
    };

    public static T Load<T>(string address)
    {
        try
        {
            return JsonSerializer.Deserialize<T>(TextAssets.Read(address), Options)!;
        }
        catch (JsonException failure)
        {
            throw new InvalidDataException($"{address}: {failure.Message}", failure);
        }
    }

    private static float Number(JsonNode key, int index) => key[index]!.GetValue<float>();

    /// <summary>
    /// The leading # is dropped and the rest is read in base 16: "#FF8000" gives 0xFF8000, or
    /// 16744448.
    /// </summary>
    private static Color ReadColor(JsonNode json) => Color.FromHex(Convert.ToUInt32(json.GetValue<string>().TrimStart('#'), 16));

    private static ITmpColor ReadTextColor(JsonNode json)
    {
        if (json is not JsonArray corners)
            return new TmpColor(ReadColor(json));
        var colors = corners.Select(static corner => ReadColor(corner!)).ToArray();
        // With fewer than four corners the indexing throws, which Reader turns into a
        // JsonException; entries after the fourth are not used.
        return new FourCornersTmpGradient(colors[0], colors[1], colors[2], colors[3]);
    }

    private sealed class Reader<T>(Func<JsonNode, T> read) : JsonConverter<T>
    {
        public override T Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
        {
            // Parsing takes exactly one whole value off the reader, as the serializer requires of
            // a converter, so the read functions need not move the reader themselves.
            var json = JsonNode.Parse(ref reader) ?? throw new JsonException($"A {typeof(T).Name} is missing");
            try
            {
                return read(json);
            }
            catch (Exception failure) when (failure is FormatException or InvalidOperationException or ArgumentException
                or NullReferenceException or IndexOutOfRangeException)
            {
                // Quotes the offending JSON, since a bare format or index error would not tell
                // which value was wrong.
                throw new JsonException($"{json.ToJsonString()} is no {typeof(T).Name}", failure);
            }
        }

        public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) => throw new NotSupportedException();
    }
}
