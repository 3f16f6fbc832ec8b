namespace Engine;

/// <summary>Shows a moving picture as a texture. The sound goes to a sound player, which may have a volume and output of its own.</summary>
public sealed class VideoPlayer : Component
{
    /// <summary>The picture is ready to begin.</summary>
    [Fill]
    public EventList Prepared { get; } = new();

    /// <summary>The last picture has been shown; a looping player never says so.</summary>
    [Fill]
    public EventList Ended { get; } = new();

    /// <summary>There is no picture, or it cannot be read. Nothing else follows.</summary>
    [Fill]
    public EventList Failed { get; } = new();

    [Fill]
    public VideoClip? Clip { get; set; }

    /// <summary>A file that is played in place of the clip.</summary>
    public string? File { get; set; }

    [Fill]
    public bool Loop { get; set; }

    /// <summary>Plays the picture's sound; without one the picture is silent.</summary>
    [Fill]
    public SoundPlayer? Sound { get; set; }

    /// <summary>The present picture; null until it is prepared.</summary>
    public Texture? Texture { get; private set; }

    public bool IsPrepared => Texture is not null;

    public bool IsPlaying { get; private set; }

    /// <summary>Seconds since the start.</summary>
    public double Time { get; private set; }

    /// <summary>Reads the first picture beside the frame, then raises <see cref="Prepared"/> or <see cref="Failed"/>.</summary>
    public void Prepare() => throw new NotImplementedException();

    /// <summary>Begins, or goes on after a pause; prepares first where that is still to do.</summary>
    public void Play() => throw new NotImplementedException();

    public void Pause() => throw new NotImplementedException();

    public void Stop() => throw new NotImplementedException();
}
