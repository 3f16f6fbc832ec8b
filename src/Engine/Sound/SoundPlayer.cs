namespace Engine;

/// <summary>
/// Plays sounds: one clip that can be looped and moved about in, and any number of others over it. What it plays ends with its object
/// or when that is switched off. Its clock follows the stage, with or without a sound device.
/// </summary>
public sealed class SoundPlayer : Component
{
    [Fill]
    public SoundClip? Clip { get; set; }

    /// <summary>From 0 to 1.</summary>
    [Fill]
    public float Volume { get; set; } = 1;

    [Fill]
    public bool Loop { get; set; }

    /// <summary>A muted player runs on in silence.</summary>
    [Fill]
    public bool Mute { get; set; }

    /// <summary>The group whose level counts too.</summary>
    [Fill]
    public SoundGroup? Output { get; set; }

    /// <summary>Whether anything sounds, the clip or one that was played over it.</summary>
    public bool IsPlaying => throw new NotImplementedException();

    /// <summary>The place in the clip, in seconds.</summary>
    public double Time { get; set; }

    /// <summary>Plays the clip from its start.</summary>
    public void Play() => throw new NotImplementedException();

    /// <summary>Plays a clip once, over whatever sounds.</summary>
    public void PlayOver(SoundClip clip) => throw new NotImplementedException();

    /// <summary>Holds the clip where it is; <see cref="Resume"/> goes on.</summary>
    public void Pause() => throw new NotImplementedException();

    public void Resume() => throw new NotImplementedException();

    /// <summary>Ends all that it plays.</summary>
    public void Stop() => throw new NotImplementedException();
}
