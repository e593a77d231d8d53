using System.Globalization;
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace UserData;

/// <summary>
/// The one way in which records become JSON, on this machine and in the cloud. Saved is every public field and every
/// public property that can be set, under its own name. What can only be read is derived: it is left out, or written for
/// others to see if it is marked with <see cref="JsonIncludeAttribute"/>.
/// </summary>
public static class SerializeHelper
{
    private const string DateFormat = "MM/dd/yyyy HH:mm:ss";

    public static JsonSerializerOptions SerializerSettings { get; } = new()
    {
        IncludeFields = true,
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
        Converters = { new VectorConverter(), new DateConverter(), new UntypedConverter() },
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { ChooseProperties } },
    };

    public static string ToJson<T>(T value) => JsonSerializer.Serialize(value, SerializerSettings);

    /// <summary>A member that the text lacks, or that is null there, keeps what the constructor gave it.</summary>
    public static T? FromJson<T>(string json, JsonSerializerOptions? settings = null)
    {
        var root = JsonNode.Parse(json);
        DropNullMembers(root);
        return root.Deserialize<T>(settings ?? SerializerSettings);
    }

    public static string ToText(DateTime value) => value.ToString(DateFormat, CultureInfo.InvariantCulture);

    private static void ChooseProperties(JsonTypeInfo type)
    {
        for (var i = type.Properties.Count - 1; i >= 0; i--)
        {
            var member = type.Properties[i];
            if (member.AttributeProvider is not PropertyInfo { GetMethod.IsPublic: true, SetMethod: not { IsPublic: true } } property)
                continue;
            if (property.IsDefined(typeof(JsonIncludeAttribute)))
                member.Set = null;
            else
                type.Properties.RemoveAt(i);
        }
    }

    private static void DropNullMembers(JsonNode? node)
    {
        if (node is JsonObject members)
        {
            foreach (var (name, value) in members.ToArray())
            {
                if (value == null)
                    members.Remove(name);
                DropNullMembers(value);
            }
        }
        else if (node is JsonArray items)
        {
            foreach (var item in items)
                DropNullMembers(item);
        }
    }

    /// <summary>Numbers in members of no type come back as numbers, not as pieces of JSON.</summary>
    private sealed class UntypedConverter : JsonConverter<object>
    {
        public override object? Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) =>
            reader.TokenType switch
            {
                JsonTokenType.Number when reader.TryGetInt32(out var whole) => whole,
                JsonTokenType.Number => reader.GetDouble(),
                JsonTokenType.String => reader.GetString(),
                JsonTokenType.True => true,
                JsonTokenType.False => false,
                _ => JsonElement.ParseValue(ref reader),
            };

        public override void Write(Utf8JsonWriter writer, object value, JsonSerializerOptions options)
            => JsonSerializer.Serialize(writer, value, value.GetType(), options);
    }

    private sealed class VectorConverter : JsonConverter<Vector3>
    {
        public override Vector3 Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
        {
            using var value = JsonDocument.ParseValue(ref reader);
            return new Vector3(Number("x"), Number("y"), Number("z"));

            float Number(string name) => value.RootElement.GetProperty(name).GetSingle();
        }

        public override void Write(Utf8JsonWriter writer, Vector3 value, JsonSerializerOptions options)
        {
            writer.WriteStartObject();
            writer.WriteNumber("x", value.X);
            writer.WriteNumber("y", value.Y);
            writer.WriteNumber("z", value.Z);
            writer.WriteEndObject();
        }
    }

    private sealed class DateConverter : JsonConverter<DateTime>
    {
        public override DateTime Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
            => DateTime.ParseExact(reader.GetString()!, DateFormat, CultureInfo.InvariantCulture);

        public override void Write(Utf8JsonWriter writer, DateTime value, JsonSerializerOptions options) =>
            writer.WriteStringValue(ToText(value));
    }
}
