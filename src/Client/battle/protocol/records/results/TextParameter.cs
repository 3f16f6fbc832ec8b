using Brannock.Serialization;
using Game.Settings;

namespace Requests;

/// <summary>A text in all languages.</summary>
public sealed class TextParameter : IReceivedRecord
{
    public string? Ja;
    public string? Zh;
    public string? En;

    /// <summary>In the player's language, and in no other.</summary>
    public string? Text => GameDatabase.PlayerSettings.GetLanguage() switch
    {
        GameLanguage.En => En,
        GameLanguage.Zh => Zh,
        _ => Ja,
    };

    public bool Deserialize(IJsonReader reader) => reader.Read("ja", out Ja, "zh", out Zh, "en", out En);
}
