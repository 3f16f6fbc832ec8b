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

    protected override void OnCreated() => Instance = this;

    protected override void OnDestroyed()
    {
        if (ReferenceEquals(Instance, this))
            Instance = null;
    }
}
