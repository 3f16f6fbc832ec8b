/*
 * Pins how JsonMapper maps JSON to and from classes whose keys are declared with JsonProperty.
 * Parse turns text into tokens, FromJson fills a Reply from them, and ToJson with ToText leads
 * back to text. One theory compares the text after that round trip, the other expects values of a
 * wrong kind to throw.
 */
using System.Runtime.Serialization;
using Brannock.Serialization;
using Newtonsoft.Json;
using Xunit;

namespace Client.Tests;

public class JsonMapperTests
{
    private enum Kind
    {
        Ring = 4,
    }

    /// <summary>
    /// Without an expected text, the input must come back unchanged. Keys missing from the text
    /// keep their initial values, such as rate 0.5, whereas an explicit null sets a plain number or
    /// enum to 0. The keys of Reply come before the inherited id.
    /// </summary>
    [Theory]
    [InlineData("""{"kind":4,"time":"2020-01-02T00:00:00Z","rate":0.1,"big":9007199254740993,"maybe":null,"notes":[{"text":"a"},null],"counts":{"b":2,"a":1},"id":1}""", null)]
    [InlineData("""{"unknown":{"id":2},"rate":1,"id":5}""", """{"kind":4,"time":"none","rate":1.0,"big":-1,"maybe":3,"notes":null,"counts":null,"id":5}""")]
    [InlineData("""{"id":null,"kind":null,"maybe":null,"time":null}""", """{"kind":0,"time":null,"rate":0.5,"big":-1,"maybe":null,"notes":null,"counts":null,"id":0}""")]
    public void OnlyDeclaredKeysAreReadAndWrittenInTheirOrder(string json, string? expected)
    {
        var reply = JsonMapper.FromJson<Reply>(JsonMapper.Parse(json))!;
        Assert.Equal(expected ?? json, JsonMapper.ToText(JsonMapper.ToJson(reply)));
        // Fails if the private callback in the base class is not run, or runs before Id is set.
        Assert.Equal(reply.Id + 1, reply.Next);
    }

    [Theory]
    [InlineData("""{"id":{}}""")]
    [InlineData("""{"id":"x"}""")]
    [InlineData("""{"time":[1]}""")]
    [InlineData("""{"notes":{"text":"a"}}""")]
    [InlineData("""{"counts":[]}""")]
    [InlineData("""{"notes":[5]}""")]
    [InlineData("""{"id":99999999999999999999}""")]
    public void AValueOfAWrongKindIsAnError(string json)
        => Assert.ThrowsAny<JsonException>(() => JsonMapper.FromJson<Reply>(JsonMapper.Parse(json)));

    private class Numbered
    {
        [JsonProperty("id")]
        public int Id { get; set; }

        public int Next { get; private set; }

        [OnDeserialized]
        private void HaveRead(StreamingContext context) => Next = Id + 1;
    }

    private sealed class Reply : Numbered
    {
        [JsonProperty("kind")]
        public Kind Kind { get; set; } = Kind.Ring;

        [JsonProperty("time")]
        public string? Time { get; set; } = "none";

        [JsonProperty("rate")]
        public float Rate { get; set; } = 0.5f;

        [JsonProperty("big")]
        public long Big { get; set; } = -1;

        [JsonProperty("maybe")]
        public int? Maybe { get; set; } = 3;

        [JsonProperty("notes")]
        public List<Note?>? Notes { get; set; }

        [JsonProperty("counts")]
        public Dictionary<string, int>? Counts { get; set; }

        /// <summary>
        /// Has no JsonProperty, so it must not turn up in the written text.
        /// </summary>
        public int NotDeclared { get; set; } = 7;
    }

    private sealed class Note
    {
        [JsonProperty("text")]
        public string? Text { get; set; }
    }
}
