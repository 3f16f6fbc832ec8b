/*
 * Pins how JsonDataReader turns JSON text into records that offer their fields one at a time, and
 * what a field holds after null, a misfit or text that breaks off. The Values table feeds one
 * theory, which wraps a JSON value in a fixed object and lets a Probe read it through a delegate.
 * The theories on whole texts use Card, whose Deserialize tries its fields in a chain. Values that
 * are merely refused show up in the log, which LogLines captures, while those that cannot be
 * converted throw. The last two tests walk bare tokens with ReadJsonUtl and read on another thread
 * with a callback.
 */
using System.Collections.Concurrent;
using Brannock.Serialization;
using Newtonsoft.Json;
using Xunit;

namespace Client.Tests;

public class JsonDataReaderTests
{
    /// <summary>
    /// DateTime equality compares ticks and ignores Kind, so the row that cares about UTC puts
    /// v.Kind beside the value.
    /// </summary>
    private static readonly DateTime noon = new(2020, 1, 2, 12, 0, 0, DateTimeKind.Utc);

    /// <summary>
    /// The number 3 and the text "named_batting" both lead to NamedBatting, but the text only when
    /// the last argument of Read is true. With false, case is still ignored, so "ACTION" gives
    /// Action, and null gives None.
    /// </summary>
    private enum Kind
    {
        None = 0,
        Action = 2,
        NamedBatting = 3,
    }

    /// <summary>A value, how it is read, what the field holds afterwards and whether it was taken without complaint.</summary>
    public static TheoryData<string, Func<IJsonReader, (bool, object?)>, object?, bool> Values => new()
    {
        { "true", from => (from.Read("v", out bool v), v), true, true },
        { "null", from => (from.Read("v", out bool v), v), false, false },
        { "null", from => (from.Read("v", out bool? v), v), null, true },
        { "123", from => (from.Read("v", out int v), v), 123, true },
        { "\"123\"", from => (from.Read("v", out int v), v), 123, true },
        { "null", from => (from.Read("v", out int v), v), 0, false },
        { "null", from => (from.Read("v", out int? v), v), null, true },
        { "65535", from => (from.Read("v", out short v), v), (short)-1, true },
        { "null", from => (from.Read("v", out short v), v), (short)0, true },
        { "-1", from => (from.Read("v", out uint v), v), uint.MaxValue, true },
        { "4294967295", from => (from.Read("v", out uint? v), v), uint.MaxValue, true },
        { "9007199254740993", from => (from.Read("v", out long v), v), 9007199254740993, true },
        { "null", from => (from.Read("v", out long v), v), 0L, false },
        { "{\"v\":7}", from => (from.Read("v", out long v), v), 0L, false },
        { "1.5", from => (from.Read("v", out float v), v), 1.5f, true },
        { "2", from => (from.Read("v", out double v), v), 2d, true },
        { "null", from => (from.Read("v", out double v), v), 0d, false },
        { "null", from => (from.Read("v", out double? v), v), null, true },
        { "\"2020-01-02T12:00:00Z\"", from => (from.Read("v", out DateTime v), (v, v.Kind)), (noon, DateTimeKind.Utc), true },
        { "null", from => (from.Read("v", out DateTime v), v), default(DateTime), true },
        { "\"2020-01-02T12:00:00Z\"", from => (from.Read("v", out string? v), v), "2020-01-02T12:00:00Z", true },
        { "1.50", from => (from.Read("v", out string? v), v), "1.50", true },
        { "null", from => (from.Read("v", out string? v), v), null, true },

        { "\"ACTION\"", from => (from.Read("v", out Kind v, false), v), Kind.Action, true },
        { "\"named_batting\"", from => (from.Read("v", out Kind v, true), v), Kind.NamedBatting, true },
        { "3", from => (from.Read("v", out Kind v, false), v), Kind.NamedBatting, true },
        { "null", from => (from.Read("v", out Kind v, false), v), Kind.None, true },

        { "[1,null,2]", from => (from.Read("v", out int[]? v), v), new[] { 1, 2 }, true },
        { "[1,null,2]", from => (from.Read("v", out int?[]? v), v), new int?[] { 1, null, 2 }, true },
        { "[1,null,2]", from => (from.Read("v", out string?[]? v), v), new[] { "1", null, "2" }, true },
        { "[1,null,2]", from => (from.Read("v", out uint[]? v), v), new uint[] { 1, 2 }, true },
        { "[]", from => (from.Read("v", out DateTime[]? v), v), Array.Empty<DateTime>(), true },
        { "null", from => (from.Read("v", out bool[]? v), v), null, true },
        { "{\"v\":[1]}", from => (from.Read("v", out int[]? v), v), null, false },
        { "{\"x\":1,\"y\":null}", from => (from.Read("v", out Dictionary<string, int>? v), v), new Dictionary<string, int> { ["x"] = 1 }, true },
        { "{\"x\":1,\"y\":null}", from => (from.Read("v", out Dictionary<string, int?>? v), v), new Dictionary<string, int?> { ["x"] = 1, ["y"] = null }, true },
        { "[{\"v\":{}}]", from => (from.Read("v", out Dictionary<string, bool>? v), v), null, false },
        {
            "{\"x\":{\"a\":1},\"y\":null,\"z\":[{\"q\":{}}]}", from => (from.Read("v", out Dictionary<string, Dictionary<string, int>?>? v), v),
            new Dictionary<string, Dictionary<string, int>?> { ["x"] = new() { ["a"] = 1 }, ["y"] = null }, true
        },

        { "\"2020-01-02T12:00:00Z\"", from => (true, from.ReadRaw()), noon, true },
        { "12", from => (true, from.ReadRaw()), 12L, true },
        { "1.5", from => (true, from.ReadRaw()), 1.5, true },
        { "3", from => (from.Read("u", out int u, "v", out int v), (u, v)), (0, 3), true },
        { "\"z\"", from => (from.Read("v", out string? a, "b", out string? b, "c", out string? c, "d", out string? d), (a, b, c, d)), ("z", (string?)null, (string?)null, (string?)null), true },

        { "{\"v\":7}", from => Read(from, null), 7, true },
        { "null", from => Read(from, new Probe()), null, true },
        { "[{\"v\":7}]", from => Read(from, null), null, false },
        { "[{\"v\":7},{\"v\":8}]", from => (from.ReadObjectArray("v", out Probe[]? v), v?.Select(probe => probe.Value)), new object[] { 7, 8 }, true },
        { "[{\"v\":7},null]", from => (from.ReadObjectArray("v", out Probe[]? v), v), null, false },
        { "{\"a\":{\"v\":7},\"b\":null}", from => (from.ReadDictionary("v", out Dictionary<string, Probe?>? v), (v?["a"]?.Value, v?["b"])), ((object?)7, (Probe?)null), true },
        { "{\"a\":{\"v\":7},\"b\":[8],\"c\":{}}", from => (from.ReadDictionary("v", out Dictionary<string, Probe?>? v), v?.Count), 1, false },
        { "{\"a\":[{\"v\":7}],\"b\":null}", from => (from.ReadDictionaryArray("v", out Dictionary<string, Probe[]?>? v), (v?["a"]?[0].Value, v?["b"])), ((object?)7, (Probe[]?)null), true },
    };

    /// <summary>
    /// Null is taken by nullable fields, and also by short, DateTime and enums, which then hold
    /// their default; bool, int, long and double refuse it. Integers wrap rather than overflow
    /// where the table says so: 65535 keeps its low 16 bits and becomes the short -1, and -1
    /// becomes uint.MaxValue. Arrays and dictionaries of plain numbers drop null elements, so
    /// [1,null,2] is read as 1, 2, while those of nullable elements keep them.
    /// </summary>
    [Theory]
    [MemberData(nameof(Values))]
    public void EachKindOfFieldTakesWhatFits(string json, Func<IJsonReader, (bool IsTaken, object? Value)> read, object? expected, bool isTaken)
    {
        using var log = new LogLines();
        // The record is passed in ready made because one that the reader created would not carry
        // this row's delegate.
        var record = new Probe(read);
        // The value stands between two traps. Probe does not take "other", so the reader must pass
        // over it whole, or the delegate would first meet a nested "v". The same goes for a
        // refused value such as {"v":7} read as long: walking into it would read 7 over the
        // expected 0. "after" shows that the reader stands at the right place once the value is
        // done.
        JsonDataReader.Deserialize($$"""{"other":{"v":[1,{"v":0}]},"v":{{json}},"after":true}""", ref record);
        Assert.Equal(expected, record!.Value);
        // IsAfterTaken must be true in refused rows too: a misfit costs its own field and not the
        // rest of the record.
        Assert.Equal((isTaken, true), (record.IsTaken, record.IsAfterTaken));
        // A refusal has to leave a trace in the log, and a value that was taken must leave none.
        Assert.Equal(isTaken, log.Take().Length == 0);
    }

    /// <summary>
    /// The columns are id, name, the size in inner, and the exact log. Names match by case, so
    /// "Id":3 is passed over, and a second object after the first is not read. Text that breaks off
    /// keeps what was read so far, as size 5 shows. The message gives the property name met last: a
    /// null after {"id":5} in the list is reported as id, a null at its start as list.
    /// </summary>
    [Theory]
    [InlineData("""{"id":1,"zz":{"id":[1,2]},"name":"x"}""", 1, "x", 10, "")]
    [InlineData("""{"id":null,"name":"x"}""", 0, "x", 10, "Json読み込みエラー property name = id, type = Null")]
    [InlineData("""{"inner":{"id":5},"Id":3,"id":1} {"id":2}""", 1, "none", 10, "")]
    [InlineData("""{"inner":{"size":5},"list":[{"id":5},null],"id":1}""", 1, "none", 5, "Json読み込みエラー property name = id, type = Null")]
    [InlineData("""{"list":[null,{"id":5}],"name":"x"}""", 0, "x", 10, "Json読み込みエラー property name = list, type = Null")]
    [InlineData("""{"id":1,"inner":{"size":5""", 1, "none", 5, "")]
    [InlineData("""{"id":1,"name":""", 1, null, 10, "Json読み込みエラー property name = name, type = None")]
    [InlineData("{}", 0, "none", 10, "")]
    [InlineData("null", null, null, null, "")]
    [InlineData("[]", null, null, null, "")]
    [InlineData("", null, null, null, "")]
    public void WhatTheTextDoesNotNameStaysAsItWas(string json, int? id, string? name, int? innerSize, string logged)
    {
        using var log = new LogLines();
        var card = JsonDataReader.Deserialize<Card>(json);
        // A text without an object gives no card at all, which shows as null in the three values,
        // unlike {} with its 0, "none" and 10.
        Assert.Equal((id, name, innerSize), (card?.Id, card?.Name, card?.Inner?.Value));
        Assert.Equal(logged, log.Take());
    }

    /// <summary>
    /// Assert.Throws wants the exact exception type. An int field goes through the conversion of
    /// the JSON reader, which rejects fractions and numbers beyond 32 bits. A long field is cast
    /// from the token's value instead, so "123" fails here although an int accepts it, and so does
    /// a number too large for a long. A repeated dictionary key is an error, not an overwrite.
    /// </summary>
    [Theory]
    [InlineData("""{"id":1.5}""", typeof(JsonReaderException))]
    [InlineData("""{"id":[1]}""", typeof(JsonReaderException))]
    [InlineData("""{"id":3000000000}""", typeof(JsonReaderException))]
    [InlineData("""{"id":1,,"name":"x"}""", typeof(JsonReaderException))]
    [InlineData("""{"serial":"123"}""", typeof(InvalidCastException))]
    [InlineData("""{"serial":99999999999999999999}""", typeof(InvalidCastException))]
    [InlineData("""{"kind":"named_batting"}""", typeof(ArgumentException))]
    [InlineData("""{"counts":{"x":1,"x":2}}""", typeof(ArgumentException))]
    public void WhatCannotBeConvertedEndsTheReading(string json, Type error)
        => Assert.Throws(error, () => JsonDataReader.Deserialize<Card>(json));

    [Fact]
    public void APropertyIsFoundWithoutARecord()
    {
        // The name "payload" occurs twice, first deep inside "event" and then at the top level, so
        // a search that went by name alone would stop at the wrong one.
        const string Frame = """{"topic":"t","event":{"a":{"payload":1}},"payload":{"id":2}}""";
        var tokens = JsonTokens.Read(Frame);
        Assert.True(ReadJsonUtl.ReadUntil(tokens, "payload"));
        // ReadUntil leaves the tokens where a record can be read directly. Id 2 proves that the
        // outer payload was found, as the inner one is just the number 1.
        Assert.Equal(2, JsonDataReader.Deserialize<Card>(tokens)!.Id);
        // The tokens run forward only, and no further payload follows the one just read.
        Assert.False(ReadJsonUtl.ReadUntil(tokens, "payload"));

        // A fresh reader is needed because the first is used up. Unlike ReadUntil,
        // ReadNextProperty does go into nested objects and gives the names in the order of the
        // text.
        tokens = JsonTokens.Read(Frame);
        var names = new List<string>();
        while (ReadJsonUtl.ReadNextProperty(tokens, out var name))
            names.Add(name);
        Assert.Equal(["topic", "event", "a", "payload", "payload", "id"], names);
    }

    /// <summary>
    /// The callback must come whatever the text holds. An array gives an untouched card with id 0,
    /// unlike Deserialize, which gives null for []; null and broken text give no card.
    /// </summary>
    [Fact]
    public void ATableIsReadInTheBackgroundAndAlwaysAnswered()
    {
        using var stage = new SteppedStage();
        using var log = new LogLines();
        // Hands the answer from the reading thread to the test, which waits at most ten seconds,
        // so that a missing callback fails the test instead of hanging it.
        using var answers = new BlockingCollection<(Card? Card, int Thread)>();
        foreach (var (json, id) in new (string, int?)[] { ("{\"id\":3}", 3), ("[1]", 0), ("null", null), ("{\"id\":3,,", null) })
        {
            JsonDataReader.BeginDeserialize<Card>(JsonTokens.Read(json), card => answers.Add((card, Environment.CurrentManagedThreadId)));
            Assert.True(answers.TryTake(out var answer, 10_000));
            Assert.Equal(id, answer.Card?.Id);
            // The callback does not run on the thread that began the reading, so callers must not
            // rely on that.
            Assert.NotEqual(Environment.CurrentManagedThreadId, answer.Thread);
        }

        Assert.StartsWith("[JsonDataReader]: Card: ", log.Take());
    }

    /// <summary>
    /// Gives the lambdas in the table a variable to pass by ref. With null the reader has to create
    /// the Probe itself; with an existing Probe, a JSON null sets it to null. The tuple is
    /// evaluated from left to right, so Value is taken after the reading.
    /// </summary>
    private static (bool, object?) Read(IJsonReader from, Probe? record) => (from.ReadObject("v", ref record), record?.Value);

    /// <summary>Reads its property "v" as a test wants it.</summary>
    private sealed class Probe(Func<IJsonReader, (bool, object?)> read) : IJsonSerialize
    {
        /// <summary>
        /// Used for the Probes that the reader creates, as in arrays and dictionaries; these read
        /// "v" as an int.
        /// </summary>
        public Probe()
            : this(from => (from.Read("v", out int v), v))
        {
        }

        public object? Value { get; private set; }

        public bool IsTaken { get; private set; }

        public bool IsAfterTaken { get; private set; }

        public void Serialize(IJsonWriter writer)
        {
        }

        public bool Deserialize(IJsonReader reader)
        {
            // The name is checked before the delegate runs because ReadRaw takes no name and would
            // consume the value of any property.
            if (reader.Is("v"))
            {
                (IsTaken, Value) = read(reader);
                return IsTaken;
            }

            // The single equals sign is meant: it stores the value and also returns it, and it is
            // reached only if "after" was read.
            return reader.Read("after", out bool after) && (IsAfterTaken = after);
        }
    }

    /// <summary>A record as the game has them: it offers its fields one after the other.</summary>
    private sealed class Card : IJsonSerialize
    {
        private int id;
        /// <summary>
        /// Differs from null, so that a name that was read as null can be told from one that was
        /// not in the text.
        /// </summary>
        private string? name = "none";
        private long serial;
        private Kind kind;
        private Dictionary<string, int>? counts;
        private Card[]? list;
        /// <summary>
        /// Present from the start, so that ReadObject fills this instance and a size that the text
        /// leaves out stays 10.
        /// </summary>
        private Size? inner = new();

        public int Id => id;

        public string? Name => name;

        public Size? Inner => inner;

        public void Serialize(IJsonWriter writer)
        {
        }

        /// <summary>
        /// The chain runs anew for each property and stops at the first field that takes it. A Read
        /// whose name does not match must leave its out argument as it was: after "id":1, the
        /// property "name" passes through Read("id", out id) again, and id has to stay 1.
        /// </summary>
        public bool Deserialize(IJsonReader reader)
            => reader.Read("id", out id) || reader.Read("name", out name) || reader.Read("serial", out serial) || reader.Read("kind", out kind, false)
                || reader.Read("counts", out counts) || reader.ReadObjectArray("list", out list) || reader.ReadObject("inner", ref inner);
    }

    private sealed class Size : IJsonSerialize
    {
        private int size = 10;

        public int Value => size;

        public void Serialize(IJsonWriter writer)
        {
        }

        public bool Deserialize(IJsonReader reader) => reader.Read("size", out size);
    }
}
