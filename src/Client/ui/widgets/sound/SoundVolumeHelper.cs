using Engine;

namespace Brannock.Sound;

/// <summary>The volume of one kind of sounds, from 0 to 1, and the mixer's levels that follow from it.</summary>
public abstract class SoundVolumeHelper(SoundMixer? audioMixer)
{
    /// <summary>What the mixer takes for silence, in decibels.</summary>
    protected const float Silence = -80;

    public SoundMixer? AudioMixer { get; private set; } = audioMixer;

    public float Volume { get; private set; } = 1;

    public virtual void Initialize(SoundMixer? mixer) => AudioMixer = mixer;

    public virtual void SetVolume(float value) => Volume = value;

    public abstract void ChangeVolume(float value);
}
