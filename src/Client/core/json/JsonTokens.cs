using Newtonsoft.Json;

namespace Brannock.Serialization;

/// <summary>Opens JSON texts as streams of tokens, all with the same rules: texts in the form of a date come as dates, numbers with a fraction as <see cref="double"/>.</summary>
public static class JsonTokens
{
    public static JsonTextReader Read(string text) => Read(new StringReader(text));

    public static JsonTextReader Read(TextReader text) => new(text)
    {
        CloseInput = false,
        DateParseHandling = DateParseHandling.DateTime,
        DateTimeZoneHandling = DateTimeZoneHandling.RoundtripKind,
        FloatParseHandling = FloatParseHandling.Double,
    };
}
