using Engine;

namespace Brannock.Sound;

/// <summary>Plays the game's sounds.</summary>
public class SoundManager : Component
{
    public static SoundManager? Instance { get; private set; }

    /// <summary>Plays a sound effect over those that still sound.</summary>
    public void PlaySE(string name)
    {
    }

    /// <summary>Lets a voice speak in place of the one that speaks now.</summary>
    public void PlayVoice(string name)
    {
    }

    /// <summary>Lets a voice speak together with the one that speaks now.</summary>
    public void PlayOnshotVoice(string name)
    {
    }

    public void StopVoice()
    {
    }

    protected override void OnCreated() => Instance = this;

    protected override void OnDestroyed()
    {
        if (ReferenceEquals(Instance, this))
            Instance = null;
    }
}
