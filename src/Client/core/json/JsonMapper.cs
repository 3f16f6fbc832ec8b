using System.Globalization;
using System.Reflection;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Newtonsoft.Json.Serialization;

namespace Brannock.Serialization;

/// <summary>
/// Turns records into JSON objects and back by the keys that their members declare with <see cref="JsonPropertyAttribute"/>; other members take no part.
/// A key that is absent leaves what the constructor has set, null gives a plain number 0, and a value of a wrong kind raises an error.
/// </summary>
public static class JsonMapper
{
    private static readonly JsonSerializer serializer = JsonSerializer.Create(new JsonSerializerSettings
    {
        ContractResolver = new DeclaredKeys(),
        Culture = CultureInfo.InvariantCulture,
        DateParseHandling = DateParseHandling.None,
    });

    /// <summary>Reads a text that must hold one whole JSON object.</summary>
    public static JObject Parse(string text)
    {
        using var reader = JsonTokens.Read(text);
        reader.DateParseHandling = DateParseHandling.None;
        var json = JObject.Load(reader);
        if (reader.Read())
            throw new JsonReaderException($"There is more than one JSON object, from line {reader.LineNumber} on.");
        return json;
    }

    public static JObject ToJson(object record) => JObject.FromObject(record, serializer);

    /// <exception cref="JsonException">A value does not fit its member.</exception>
    public static T? FromJson<T>(JToken json)
    {
        try
        {
            return json.ToObject<T>(serializer);
        }
        catch (Exception error) when (error is OverflowException or InvalidCastException or FormatException)
        {
            throw new JsonSerializationException(error.Message, error);
        }
    }

    public static string ToText(JToken json, bool isIndented = false)
    {
        var text = new StringWriter(CultureInfo.InvariantCulture);
        json.WriteTo(new TokenWriter(text) { Formatting = isIndented ? Formatting.Indented : Formatting.None });
        return text.ToString();
    }

    private sealed class DeclaredKeys : DefaultContractResolver
    {
        protected override IList<JsonProperty> CreateProperties(Type type, MemberSerialization memberSerialization)
            => base.CreateProperties(type, MemberSerialization.OptIn);

        protected override JsonProperty CreateProperty(MemberInfo member, MemberSerialization memberSerialization)
        {
            var property = base.CreateProperty(member, memberSerialization);

            // The usual provider compiles code for each member, which most records never earn back.
            property.ValueProvider = new ReflectionValueProvider(member);
            if (property.PropertyType is { IsValueType: true } type && Nullable.GetUnderlyingType(type) is null)
            {
                property.PropertyType = typeof(Nullable<>).MakeGenericType(type);
                property.ValueProvider = new NullAsDefault(property.ValueProvider, Activator.CreateInstance(type)!);
            }

            return property;
        }
    }

    private sealed class NullAsDefault(IValueProvider values, object standard) : IValueProvider
    {
        public object? GetValue(object target) => values.GetValue(target);

        public void SetValue(object target, object? value) => values.SetValue(target, value ?? standard);
    }
}
