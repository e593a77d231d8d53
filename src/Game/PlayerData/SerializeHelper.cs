/*
 * Turns records into JSON text and back with a single set of options, so that what ToJson writes
 * FromJson can read. Two private converters fix the form of vectors and dates, and the ToText
 * methods give the same culture-free form to single values. Changing an option, the date format or
 * a property name affects how records already stored are read.
 */
using System.Globalization;
using System.Numerics;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace UserData;

/// <summary>
/// The one way in which records become JSON, on this machine and in the cloud. Saved is every public field and every
/// public property that can be set, under its own name.
/// </summary>
public static class SerializeHelper
{
    private const string DateFormat = "MM/dd/yyyy HH:mm:ss";

    /// <summary>
    /// Nulls are left out, so on reading such a member keeps the value its initialiser gave it.
    /// Named literals let NaN and the infinities be written as strings instead of throwing.
    /// </summary>
    public static JsonSerializerOptions SerializerSettings { get; } = new()
    {
        IncludeFields = true,
        IgnoreReadOnlyProperties = true,
        IgnoreReadOnlyFields = true,
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
        Converters = { new VectorConverter(), new DateConverter() },
    };

    public static string ToJson<T>(T value) => JsonSerializer.Serialize(value, SerializerSettings);

    public static T? FromJson<T>(string json) => JsonSerializer.Deserialize<T>(json, SerializerSettings);

    /// <summary>
    /// Fractions of a second and the kind of time are lost: a date read back has whole seconds and
    /// an unspecified kind.
    /// </summary>
    public static string ToText(DateTime value) => value.ToString(DateFormat, CultureInfo.InvariantCulture);

    /// <summary>
    /// The decimal sign is a point on every machine, so a half is "0.5" even where the system
    /// writes a comma.
    /// </summary>
    public static string ToText(float value) => value.ToString(CultureInfo.InvariantCulture);

    private sealed class VectorConverter : JsonConverter<Vector3>
    {
        public override Vector3 Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
        {
            using var value = JsonDocument.ParseValue(ref reader);
            // Members are found by their lower-case names, so their order is free and extra ones
            // are ignored, but a missing one throws.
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
        /// <summary>
        /// Text in any other format throws rather than being guessed at.
        /// </summary>
        public override DateTime Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
            => DateTime.ParseExact(reader.GetString()!, DateFormat, CultureInfo.InvariantCulture);

        public override void Write(Utf8JsonWriter writer, DateTime value, JsonSerializerOptions options) => writer.WriteStringValue(ToText(value));
    }
}
