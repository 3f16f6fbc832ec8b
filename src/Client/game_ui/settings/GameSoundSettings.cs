using Brannock.Sound;
using Brannock.UI;
using Engine;
using Game.Cards;
using Game.Settings;

/// <summary>The volumes of music, effects and voices, and the switch for all sound.</summary>
public sealed class GameSoundSettings : Component
{
    /// <summary>The slider's steps from silence to full volume.</summary>
    private const float Steps = 10;

    [Fill]
    private SliderBase BGMSlider;

    [Fill]
    private SliderBase SESlider;

    [Fill]
    private SliderBase VoiceSlider;

    [Fill]
    private ToggleGroupBase AllSoundToggle;

    /// <summary>The sound that lets the player hear the volume of effects.</summary>
    [Fill(Names = "sound")]
    private string PlaySE = "20001";

    /// <summary>The card that lets them hear the volume of voices.</summary>
    [Fill]
    private int PlayVoice = 100005010;

    private static PlayerSettings Settings => GameDatabase.PlayerSettings;

    protected override void OnStarted()
    {
        // Only what the player changes is heard and kept.
        BGMSlider.SetValue(Settings.VolumeBGM * Steps);
        SESlider.SetValue(Settings.VolumeSE * Steps);
        VoiceSlider.SetValue(Settings.VolumeVoice * Steps);
        BGMSlider.SetValueChangedCallback(value => ChangeBGM(value / Steps));
        SESlider.SetValueChangedCallback(value => ChangeSE(value / Steps));
        VoiceSlider.SetValueChangedCallback(value => ChangeVoice(value / Steps));
        OnOffToggles.SetUp(AllSoundToggle, () => !Settings.IsMute, Mute);
    }

    private static void ChangeBGM(float volume)
    {
        if (SoundManager.Instance is { } sounds)
            sounds.BGMVolume = volume;
        Settings.VolumeBGM = volume;
    }

    private static void Mute(bool isOn)
    {
        if (SoundManager.Instance is { } sounds)
            sounds.isMute = !isOn;
        Settings.IsMute = !isOn;
    }

    private void ChangeSE(float volume)
    {
        Settings.VolumeSE = volume;
        if (SoundManager.Instance is not { } sounds)
            return;
        sounds.SEVolume.ChangeVolume(volume);
        sounds.StopSE();
        sounds.PlaySE(PlaySE);
    }

    private void ChangeVoice(float volume)
    {
        Settings.VolumeVoice = volume;
        SoundManager.Instance?.VoiceVolume.ChangeVolume(volume);
        GameUtility.CardVoicePlay(PlayVoice, CardVoiceType.Speech);
    }
}
