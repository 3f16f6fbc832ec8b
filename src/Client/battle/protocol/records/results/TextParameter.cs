using Brannock.Serialization;
using Engine;

namespace Requests;

/// <summary>A text in all languages.</summary>
public sealed class TextParameter : IReceivedRecord
{
    public string? Ja;
    public string? Zh;
    public string? En;

    /// <summary>In the player's language, and in no other.</summary>
    public string? Text => Localization.CurrentLanguageCode switch
    {
        "en" => En,
        "zh" => Zh,
        _ => Ja,
    };

    public bool Deserialize(IJsonReader reader) => reader.Read("ja", out Ja, "zh", out Zh, "en", out En);
}
