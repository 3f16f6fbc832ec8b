using Brannock.Settings;
using Newtonsoft.Json;

namespace Client.Tests;

/// <summary>Settings whose text follows from their number, so that a mixture of two states shows.</summary>
internal sealed class CountedSettings : SettingsDataBase
{
    private const int Length = 50_000;

    [JsonProperty("count")]
    private int count;

    [JsonProperty("text")]
    private string text = "";

    public int Count
    {
        get => count;
        set
        {
            SetProperty(ref count, value);
            SetProperty(ref text, TextOf(value));
        }
    }

    public bool IsWhole => text == TextOf(count);

    public override void CreateDefault() => Count = 1;

    private static string TextOf(int count) => new((char)('a' + (count % 26)), Length);
}
