using Brannock.Settings;
using Engine;
using Newtonsoft.Json;

namespace Game.Settings;

/// <summary>What the player has chosen on this device, and which lessons they have seen there.</summary>
public sealed class PlayerSettings : SettingsDataBase
{
    /// <summary>The volume of the music, from 0 to 1.</summary>
    [JsonProperty("volumeBgm")]
    public float VolumeBGM
    {
        get;
        set => SetProperty(ref field, value);
    }

    /// <summary>The volume of sound effects, from 0 to 1.</summary>
    [JsonProperty("volumeSe")]
    public float VolumeSE
    {
        get;
        set => SetProperty(ref field, value);
    }

    /// <summary>The volume of voices, from 0 to 1.</summary>
    [JsonProperty("volumeVoice")]
    public float VolumeVoice
    {
        get;
        set => SetProperty(ref field, value);
    }

    /// <summary>Whether the game makes no sound at all.</summary>
    [JsonProperty("isMute")]
    public bool IsMute
    {
        get;
        set => SetProperty(ref field, value);
    }

    /// <summary>"ja" or "en", for example.</summary>
    [JsonProperty("currentLanguage")]
    public string CurrentLanguageCode
    {
        get => field ?? "";
        set => SetProperty(ref field, value);
    }

    [JsonProperty("playerName")]
    public string? PlayerName
    {
        get;
        set => SetProperty(ref field, value);
    }

    /// <summary>When the player was last asked to rate the game.</summary>
    [JsonProperty("lastReviewTimeUtc")]
    public DateTime LastReviewTimeUtc
    {
        get;
        set => SetProperty(ref field, value);
    }

    [JsonProperty("finishTutorial")]
    public bool FinishTutorial
    {
        get;
        set => SetProperty(ref field, value);
    }

    [JsonProperty("finishDeckTutorial")]
    public bool FinishDeckTutorial
    {
        get;
        set => SetProperty(ref field, value);
    }

    [JsonProperty("finishSearchTutorial")]
    public bool FinishSearchTutorial
    {
        get;
        set => SetProperty(ref field, value);
    }

    [JsonProperty("finishTreasureTutorial")]
    public bool FinishTreasureTutorial
    {
        get;
        set => SetProperty(ref field, value);
    }

    [JsonProperty("finishGuildTutorial")]
    public bool FinishGuildTutorial
    {
        get;
        set => SetProperty(ref field, value);
    }

    [JsonProperty("finishWatchingHomeTutorial")]
    public bool FinishWatchingHomeTutorial
    {
        get;
        set => SetProperty(ref field, value);
    }

    [JsonProperty("finishWatchingSocialTutorial")]
    public bool FinishWatchingSocialTutorial
    {
        get;
        set => SetProperty(ref field, value);
    }

    /// <summary>Whether opponents' emotes are shown in battles.</summary>
    [JsonProperty("visibleEmote2")]
    public bool VisibleEmote
    {
        get;
        set => SetProperty(ref field, value);
    } = true;

    /// <summary>Whether the player has still to be asked for the camera.</summary>
    [JsonProperty("permissionFirstCheck")]
    public bool PermissionFirstCheck
    {
        get;
        set => SetProperty(ref field, value);
    } = true;

    public GameLanguage GetLanguage() => CurrentLanguageCode switch
    {
        "en" => GameLanguage.En,
        "zh" => GameLanguage.Zh,
        _ => GameLanguage.Ja,
    };

    public override void CreateDefault()
    {
        VolumeBGM = 0.8f;
        VolumeSE = 1;
        VolumeVoice = 1;
        CurrentLanguageCode = Localization.CurrentLanguageCode;
    }
}
