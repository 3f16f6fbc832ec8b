/*
 * Pins the exact text that JsonWriter produces, since others may read it by the letter. The Values
 * table pairs a text with a write action; a Note runs the action as its Serialize, and
 * JsonWriter.Serialize puts the braces of the record around it. Further tests cover writes that
 * are refused halfway and dictionaries that travel as records through Wrap and DictionaryWrapper,
 * there and back with JsonDataReader.
 */
using System.Globalization;
using Brannock.Serialization;
using Newtonsoft.Json;
using Xunit;
using JsonWriter = Brannock.Serialization.JsonWriter;

namespace Client.Tests;

public class JsonWriterTests
{
    /// <summary>
    /// Taken for the date that the row with a local time uses, because the offset may change with
    /// the season.
    /// </summary>
    private static readonly TimeSpan localOffset = TimeZoneInfo.Local.GetUtcOffset(new DateTime(2020, 1, 2));

    private enum Kind
    {
        Ring = 1,
        Shield = 5,
    }

    /// <summary>
    /// Its underlying type is byte, which WriteEnumInt refuses.
    /// </summary>
    private enum Small : byte
    {
        One = 1,
    }

    [Flags]
    private enum Sides
    {
        Left = 1,
        Right = 2,
    }

    /// <summary>
    /// A float is tried with 7 digits and a double with 15; if that does not read back as the same
    /// number, 9 or 17 are written. So 0.1 stays short, while 0.1 + 0.2 would shrink to 0.3 and
    /// needs 17. Whole numbers without an exponent get ".0". In strings, control characters,
    /// U+0085, U+2028 and U+2029 are escaped, but letters like é and the slash are not. A DateTime
    /// gets Z if it is UTC, an offset if it is local and nothing if its kind is unspecified.
    /// </summary>
    public static TheoryData<string, Action<IJsonWriter>> Values => new()
    {
        { "true", to => to.Write("v", true) },
        { "null", to => to.Write("v", (bool?)null) },
        { "-9223372036854775808", to => to.Write("v", long.MinValue) },
        { "18446744073709551615", to => to.Write("v", ulong.MaxValue) },
        { "-5", to => to.Write("v", (short?)-5) },

        // Floats have the digits that they surely have, or as many as it takes to read them back.
        { "1.0", to => to.Write("v", 1f) },
        { "1.5", to => to.Write("v", 1.5) },
        { "0.1", to => to.Write("v", 0.1f) },
        { "0.1", to => to.Write("v", 0.1) },
        { "0.30000000000000004", to => to.Write("v", 0.1 + 0.2) },
        { "0.333333343", to => to.Write("v", 1f / 3) },
        { "0.33333333333333331", to => to.Write("v", (double?)1 / 3) },
        { "16777216.0", to => to.Write("v", 16777216f) },
        { "1E+20", to => to.Write("v", 1E20) },
        { "1E+15", to => to.Write("v", 1E15) },
        { "123456789012345.0", to => to.Write("v", 123456789012345d) },
        { "1E-05", to => to.Write("v", 0.00001f) },
        { "0.0001", to => to.Write("v", 0.0001) },
        { "1.7976931348623157E+308", to => to.Write("v", double.MaxValue) },
        { "\"NaN\"", to => to.Write("v", double.NaN) },
        { "\"-Infinity\"", to => to.Write("v", (float?)float.NegativeInfinity) },

        { "null", to => to.Write("v", (string?)null) },
        { """
          "カード\"\\\b\t\n\f\r/<é\u0001\u0085\u2028\u2029"
          """, to => to.Write("v", "カード\"\\\b\t\n\f\r/<é\u0001\u0085\u2028\u2029") },

        { "\"2020-01-02T03:04:05\"", to => to.Write("v", new DateTime(2020, 1, 2, 3, 4, 5)) },
        { "\"2020-01-02T03:04:05.012Z\"", to => to.Write("v", new DateTime(2020, 1, 2, 3, 4, 5, 12, DateTimeKind.Utc)) },
        { $"\"2020-01-02T00:00:00{Text(localOffset)}\"", to => to.Write("v", (DateTime?)new DateTime(2020, 1, 2, 0, 0, 0, DateTimeKind.Local)) },
        { "\"2020-01-02T03:04:05.0000001+00:00\"", to => to.Write("v", new DateTimeOffset(2020, 1, 2, 3, 4, 5, TimeSpan.Zero).AddTicks(1)) },
        { "\"2020-01-02T03:04:05-09:30\"", to => to.Write("v", new DateTimeOffset(2020, 1, 2, 3, 4, 5, new TimeSpan(-9, -30, 0))) },
        { "\"02:03:04\"", to => to.Write("v", new TimeSpan(2, 3, 4)) },
        { "\"-1.02:03:04.5000000\"", to => to.Write("v", -new TimeSpan(1, 2, 3, 4, 500)) },
        { "\"00000000-00ab-0000-0000-000000000000\"", to => to.Write("v", new Guid(0, 0xAB, 0, 0, 0, 0, 0, 0, 0, 0, 0)) },

        { "5", to => to.WriteEnumInt("v", Kind.Shield) },
        { "7", to => to.WriteEnumInt("v", (Kind)7) },
        { "7", to => to.WriteEnumInt("v", 7) },
        { "\"Shield\"", to => to.WriteEnumString("v", Kind.Shield) },
        { "\"7\"", to => to.WriteEnumString("v", (Kind)7) },
        { "\"Left, Right\"", to => to.WriteEnumString("v", Sides.Left | Sides.Right) },

        { "[]", to => to.Write("v", new List<int>()) },
        { "[1,null,3]", to => to.Write("v", new int?[] { 1, null, 3 }) },
        { "[\"a\",null]", to => to.Write("v", new List<string?> { "a", null }) },
        { "[1.0,0.5]", to => to.Write("v", new[] { 1f, 0.5f }) },
        { "null", to => to.Write("v", (uint[]?)null) },
        { "[{\"a\":1},null,{}]", to => to.Write("v", new[] { new Note(of => of.Write("a", 1)), null, new Note() }) },
        { "{\"b\":true,\"a\":false}", to => to.Write("v", new Dictionary<string, bool> { ["b"] = true, ["a"] = false }) },
        { "{}", to => to.Write("v", new Dictionary<string, string?>()) },
        { "{\"x\":null,\"y\":{\"a\":null}}", to => to.Write("v", new Dictionary<string, Note?> { ["x"] = null, ["y"] = new(of => of.Write("a", (int?)null)) }) },
        { "{\"inner\":{\"a\":1,\"a\":2}}", to => to.Write("v", new Note(of => of.Write("inner", new Note(a =>
        {
            // The writer does not refuse a name that it has already written; both properties
            // appear in the order of the calls.
            a.Write("a", 1);
            a.Write("a", 2);
        })))) },

        { "null", to => to.WriteUnknown("v", null) },
        { "1", to => to.WriteUnknown("v", Kind.Ring) },
        { "2.0", to => to.WriteUnknown("v", 2.0) },
        { "\"x\"", to => to.WriteUnknown("v", "x") },
    };

    [Theory]
    [MemberData(nameof(Values))]
    public void EachKindOfValueHasItsExactText(string text, Action<IJsonWriter> write)
    {
        var culture = CultureInfo.CurrentCulture;
        // German writes a decimal comma, so a number formatted with the current culture would come
        // out as 1,5 and break the JSON.
        CultureInfo.CurrentCulture = new CultureInfo("de-DE");
        try
        {
            Assert.Equal($$"""{"v":{{text}}}""", JsonWriter.Serialize(new Note(write)));
        }
        finally
        {
            // Put back even after a failed assertion, or later tests on this thread would run
            // under the German culture.
            CultureInfo.CurrentCulture = culture;
        }
    }

    [Fact]
    public void APropertyIsWrittenWholeOrRefused()
    {
        Assert.Equal("""{"a\"b":1,"c":2}""", JsonWriter.Serialize(new Note(to =>
        {
            to.Write("a\"b", 1);
            // The type must be checked before the name is written. Otherwise a lone "x" would
            // stand in the text, and the expected result shows "c" directly after the first
            // property.
            Assert.Throws<InvalidCastException>(() => to.WriteEnumInt("x", Small.One));
            Assert.Throws<InvalidCastException>(() => to.WriteEnumInt("x", 1L));
            to.Write("c", 2);
        })));
        // WriteUnknown takes simple values such as numbers, strings and enums, but not a record.
        Assert.Throws<JsonWriterException>(() => JsonWriter.Serialize(new Note(to => to.WriteUnknown("x", new Note()))));
        // A property needs an open object around it, which Serialize provides and a bare writer
        // does not.
        Assert.Throws<JsonWriterException>(() => new JsonWriter(new StringWriter()).Write("x", 1));
    }

    [Fact]
    public void FreeFormValuesTravelAsARecord()
    {
        // A missing dictionary is written as an empty object, not as null.
        Assert.Equal("{}", JsonWriter.Serialize(JsonWriter.Wrap<int>(null)));
        Assert.Equal("""{"name":"x"}""", JsonWriter.Serialize(JsonWriter.Wrap(new Dictionary<string, string> { ["name"] = "x" })));

        var numbers = JsonDataReader.Deserialize<JsonWriter.DictionaryWrapper<int>>("""{"type":3,"room":-1}""");
        Assert.Equal("""{"type":3,"room":-1}""", JsonWriter.Serialize(numbers!));
        // Values are cast and not converted: the number 3 does not become "3" here, although a
        // string field of a record would accept it.
        Assert.Throws<InvalidCastException>(() => JsonDataReader.Deserialize<JsonWriter.DictionaryWrapper<string>>("""{"type":3}"""));
        Assert.Throws<ArgumentException>(() => JsonDataReader.Deserialize<JsonWriter.DictionaryWrapper<int>>("""{"a":3,"a":3}"""));
    }

    /// <summary>
    /// Custom TimeSpan formats leave out the sign, so it is put in front by hand: minus nine and a
    /// half hours gives -09:30.
    /// </summary>
    private static string Text(TimeSpan offset) => (offset < TimeSpan.Zero ? "-" : "+") + offset.ToString("hh\\:mm", CultureInfo.InvariantCulture);

    /// <summary>A record that writes what a test tells it.</summary>
    private sealed class Note(Action<IJsonWriter>? write = null) : IJsonSerialize
    {
        /// <summary>
        /// Without an action nothing is written, and the record becomes {}.
        /// </summary>
        public void Serialize(IJsonWriter writer) => write?.Invoke(writer);

        public bool Deserialize(IJsonReader reader) => false;
    }
}
