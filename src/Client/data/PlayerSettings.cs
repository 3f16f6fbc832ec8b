using Brannock.Settings;
using Engine;
using Newtonsoft.Json;

namespace Game.Settings;

/// <summary>What the player has chosen on this device.</summary>
public sealed class PlayerSettings : SettingsDataBase
{
    [JsonProperty("currentLanguage")]
    private string? currentLanguage;

    /// <summary>"ja" or "en", for example.</summary>
    [JsonIgnore]
    public string CurrentLanguageCode
    {
        get => currentLanguage ?? "";
        set => SetProperty(ref currentLanguage, value);
    }

    public override void CreateDefault() => currentLanguage = Localization.CurrentLanguageCode;
}
