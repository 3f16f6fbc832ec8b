/*
 * Keeps the voice volume and derives the mixer's "VoiceThreshold" level from it.
 */
using Engine;

namespace Brannock.Sound;

/// <summary>The volume of voices.</summary>
public sealed class VoiceVolumeHelper(SoundMixer? audioMixer) : SoundVolumeHelper(audioMixer)
{
    public override void SetVolume(float value)
    {
        base.SetVolume(value);
        // Full volume gives 0, 0.5 gives -10 and values just above 0 come near -20; exactly 0
        // drops to Silence.
        AudioMixer?.SetLevel("VoiceThreshold", value == 0 ? Silence : -((1 - value) * 20));
    }

    public override void ChangeVolume(float value) => SetVolume(value);
}
