using Brannock.Settings;
using Engine;
using Newtonsoft.Json;

namespace Game.Settings;

/// <summary>What the player has chosen on this device.</summary>
public sealed class PlayerSettings : SettingsDataBase
{
    [JsonProperty("volumeBgm")]
    private float volumeBgm;

    [JsonProperty("volumeSe")]
    private float volumeSe;

    [JsonProperty("volumeVoice")]
    private float volumeVoice;

    [JsonProperty("isMute")]
    private bool isMute;

    [JsonProperty("currentLanguage")]
    private string? currentLanguage;

    /// <summary>The volume of the music, from 0 to 1.</summary>
    [JsonIgnore]
    public float VolumeBGM
    {
        get => volumeBgm;
        set => SetProperty(ref volumeBgm, value);
    }

    /// <summary>The volume of sound effects, from 0 to 1.</summary>
    [JsonIgnore]
    public float VolumeSE
    {
        get => volumeSe;
        set => SetProperty(ref volumeSe, value);
    }

    /// <summary>The volume of voices, from 0 to 1.</summary>
    [JsonIgnore]
    public float VolumeVoice
    {
        get => volumeVoice;
        set => SetProperty(ref volumeVoice, value);
    }

    /// <summary>Whether the game makes no sound at all.</summary>
    [JsonIgnore]
    public bool IsMute
    {
        get => isMute;
        set => SetProperty(ref isMute, value);
    }

    /// <summary>"ja" or "en", for example.</summary>
    [JsonIgnore]
    public string CurrentLanguageCode
    {
        get => currentLanguage ?? "";
        set => SetProperty(ref currentLanguage, value);
    }

    public override void CreateDefault()
    {
        volumeBgm = 0.8f;
        volumeSe = 1;
        volumeVoice = 1;
        currentLanguage = Localization.CurrentLanguageCode;
    }
}
