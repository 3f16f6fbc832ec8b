using Engine;

namespace Brannock.Sound;

/// <summary>The volume of sound effects and jingles. Their players have it themselves, so no group may add the mixer's levels to it.</summary>
public sealed class SeVolumeHelper(SoundMixer? audioMixer) : SoundVolumeHelper(audioMixer)
{
    public override void SetVolume(float value)
    {
        base.SetVolume(value);
        AudioMixer?.SetLevel("SeThreshold", value == 0 ? Silence : -((1 - value) * 20 + 20));
        AudioMixer?.SetLevel("SeGain", 20);
        AudioMixer?.SetLevel("SeLowVolume", 1);
    }

    public override void ChangeVolume(float value) => SetVolume(value);
}
