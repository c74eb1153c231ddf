using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Norv.Utilities;

/// <summary>
/// The JSON of the designers' data files: public fields only, in their order, enumerations as numbers. The files join
/// records by ";", "#" and "%", so those three never stand in the JSON itself.
/// </summary>
public static class RecordText
{
    private static readonly JsonSerializerOptions Options = new(PlainJson.CreateOptions())
    {
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        // A null where a record has none is a damaged file, not an empty text.
        RespectNullableAnnotations = true,
        Converters = { new Vector3Converter() },
    };

    public static string Write<T>(T record) =>
        JsonSerializer.Serialize(record, Options).Replace(";", @"\u003b").Replace("#", @"\u0023").Replace("%", @"\u0025");

    /// <summary>Keys that the text lacks keep the values of a new record.</summary>
    public static bool TryRead<T>(string text, [NotNullWhen(true)] out T? record, out string error)
        where T : class
    {
        error = "";
        try
        {
            record = JsonSerializer.Deserialize<T>(text, Options);
        }
        catch (JsonException exception)
        {
            record = null;
            error = exception.Message;
        }
        return record != null;
    }

    private class Vector3Converter : JsonConverter<Vector3>
    {
        public override Vector3 Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
        {
            var vector = default(Vector3);
            if (reader.TokenType != JsonTokenType.StartObject)
                throw new JsonException("A vector is an object of x, y and z.");
            while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
            {
                var key = reader.GetString();
                reader.Read();
                switch (key)
                {
                    case "x": vector.X = reader.GetSingle(); break;
                    case "y": vector.Y = reader.GetSingle(); break;
                    case "z": vector.Z = reader.GetSingle(); break;
                    default: reader.Skip(); break;
                }
            }
            return vector;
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
}
