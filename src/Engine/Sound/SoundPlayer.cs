using System.Collections.Concurrent;

namespace Engine;

/// <summary>
/// Plays sounds: one clip that can be looped and held, and any number of others over it. What it plays ends with its object
/// or when that is switched off. Its clock follows the stage, with or without a sound device.
/// </summary>
public sealed class SoundPlayer : Component
{
    /// <summary>Two starts of a clip within so many seconds are heard as one, only louder.</summary>
    private const double Together = 0.06;

    /// <summary>The sounds played over the clip, with the times at which they end.</summary>
    private readonly List<(PlayingSound Sound, double End)> over = [];
    private PlayingSound? main;
    private double mainStart;
    private double pausedAt = -1;
    private bool loop;

    [Fill]
    public SoundClip? Clip { get; set; }

    /// <summary>From 0 to 1.</summary>
    [Fill]
    public float Volume { get; set; } = 1;

    [Fill]
    public bool Loop
    {
        get => loop;
        set
        {
            if (loop == value)
                return;
            var time = Time;
            loop = value;
            if (main is null)
                return;
            main.Loops = value;
            mainStart = Now - time;
        }
    }

    /// <summary>A muted player runs on in silence.</summary>
    [Fill]
    public bool Mute { get; set; }

    /// <summary>The group whose level counts too.</summary>
    [Fill]
    public SoundGroup? Output { get; set; }

    /// <summary>Whether anything sounds, the clip or one that was played over it.</summary>
    public bool IsPlaying
    {
        get
        {
            foreach (var sound in over)
            {
                if (IsSounding(sound))
                    return true;
            }

            return IsMainPlaying;
        }
    }

    /// <summary>The place in the clip, in seconds; 0 when it does not play.</summary>
    public double Time
    {
        get
        {
            if (pausedAt >= 0)
                return pausedAt;
            if (!IsMainPlaying)
                return 0;
            return loop ? (Now - mainStart) % main!.Clip.Length : Now - mainStart;
        }
    }

    private bool IsMainPlaying => main is not null && pausedAt < 0 && ((loop && main.Clip.Length > 0) || Now - mainStart < main.Clip.Length);

    private static double Now => Stage.Current.Clock.FrameStart;

    /// <summary>Plays the clip from its start.</summary>
    public void Play()
    {
        StopMain();
        if (!Clip.Exists() || IsDestroyed)
            return;
        main = Start(Clip, loop);
        mainStart = Now;
    }

    /// <summary>Plays a clip once, over whatever sounds; one that has only just begun counts for both.</summary>
    public void PlayOver(SoundClip clip)
    {
        if (!IsDestroyed && !over.Exists(sound => sound.Sound.Clip == clip && HasJustBegun(sound)))
            over.Add((Start(clip, false), Now + clip.Length));
    }

    /// <summary>Holds the clip where it is; <see cref="Resume"/> goes on.</summary>
    public void Pause()
    {
        if (!IsMainPlaying)
            return;
        pausedAt = Time;
        main!.IsHeld = true;
    }

    public void Resume()
    {
        if (pausedAt < 0)
            return;
        mainStart = Now - pausedAt;
        pausedAt = -1;
        main!.IsHeld = false;
    }

    /// <summary>Ends all that it plays.</summary>
    public void Stop()
    {
        StopMain();
        foreach (var sound in over)
        {
            if (IsSounding(sound))
                sound.Sound.Stop();
        }

        over.Clear();
    }

    /// <summary>Ends the sounds over the clip, but for those that have only just begun.</summary>
    public void StopEarlier() => over.RemoveAll(static sound =>
    {
        if (HasJustBegun(sound))
            return false;
        sound.Sound.Stop();
        return true;
    });

    protected internal override void OnDisabled() => Stop();

    /// <summary>Hands the present volume on. False when nothing will sound any more.</summary>
    internal bool UpdateLevels()
    {
        if (IsDestroyed)
            Stop();
        over.RemoveAll(static sound => !IsSounding(sound));
        if (!IsPlaying && pausedAt < 0)
            return false;
        var gain = Gain();
        if (main is not null)
            main.Gain = gain;
        foreach (var (sound, _) in over)
            sound.Gain = gain;
        return true;
    }

    /// <summary>Hands over all that it plays, moved on to where it is by now: until then nobody has mixed it.</summary>
    internal void JoinIn(ConcurrentQueue<PlayingSound> mixed)
    {
        if (main is not null && (IsMainPlaying || pausedAt >= 0))
            mixed.Enqueue(main.From(Time));
        foreach (var (sound, end) in over)
            mixed.Enqueue(sound.From(sound.Clip.Length - (end - Now)));
    }

    private static bool IsSounding((PlayingSound Sound, double End) sound) => Now < sound.End;

    private static bool HasJustBegun((PlayingSound Sound, double End) sound) => sound.End - sound.Sound.Clip.Length > Now - Together;

    private float Gain() => Mute ? 0 : Math.Clamp(Volume, 0, 1) * (Output.Exists() ? Output.Level : 1);

    private PlayingSound Start(SoundClip clip, bool loops)
    {
        var sound = new PlayingSound(clip, loops) { Gain = Gain() };
        Stage.Current.Service<SoundSystem>().Start(this, sound);
        return sound;
    }

    /// <summary>What has ended by the stage's clock may still be heard to its end: the speakers are a little behind.</summary>
    private void StopMain()
    {
        if (IsMainPlaying || pausedAt >= 0)
            main!.Stop();
        main = null;
        pausedAt = -1;
    }
}
