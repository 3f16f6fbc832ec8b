using Engine;

namespace Brannock.Sound;

/// <summary>Plays one piece of music that can come and go softly. Its object ends with it when it was stopped, or when it played only once.</summary>
public sealed class SoundSource : Component
{
    private SoundPlayer? source;
    private OnFinished? onFinished;
    private float from = 1;
    private float to = 1;
    private float duration = 1;
    private double startTime;
    private FADE fade;
    private bool delete;
    private bool oneshot;

    public delegate void OnFinished();

    private enum FADE
    {
        NONE = 0,
        IN = 1,
        OUT = 2,
    }

    public SoundClip? clip
    {
        get => Source.Clip;
        set => Source.Clip = value;
    }

    /// <summary>How loud it is now, from 0 to 1. What is set while the sound rises is also where the rise ends.</summary>
    public float volume
    {
        get => Source.Volume;
        set
        {
            Source.Volume = value;
            if (fade == FADE.IN)
                to = value;
        }
    }

    public bool loop
    {
        get => Source.Loop;
        set => Source.Loop = value;
    }

    public bool mute
    {
        get => Source.Mute;
        set => Source.Mute = value;
    }

    /// <summary>Whether nothing of it has been heard yet.</summary>
    public bool HasJustBegun => Source.Time == 0;

    private SoundPlayer Source => source ??= GetComponent<SoundPlayer>() ?? SceneObject.AddComponent<SoundPlayer>();

    private static double Now => Stage.Current.Clock.Time;

    public void SetOutput(SoundGroup? output) => Source.Output = output;

    /// <summary>Plays the clip from its start.</summary>
    /// <param name="from">The volume at first.</param>
    /// <param name="to">The volume at the end of the rise.</param>
    /// <param name="duration">The seconds of the rise; without any the volume stays as it is.</param>
    public void Play(float from, float to, float duration)
    {
        if (!clip.Exists())
            return;
        if (duration > 0)
            BeginFade(FADE.IN, from, to, duration);
        else
            fade = FADE.NONE;
        Source.Play();
    }

    public void Play() => Play(0, 0, 0);

    /// <summary>Plays the clip once and then ends.</summary>
    public void PlayOnshot(OnFinished? callback)
    {
        oneshot = true;
        onFinished = callback;
        loop = false;
        Play();
    }

    /// <summary>Ends, after a fall of the volume where it is given time.</summary>
    public void Stop(float from, float to, float duration)
    {
        delete = true;
        if (duration > 0)
            BeginFade(FADE.OUT, from, to, duration);
        else
            End();
    }

    public void Stop() => Stop(0, 0, 0);

    /// <summary>Lets the volume rise, unless it does so already.</summary>
    public void FadeIn(float from, float to, float duration)
    {
        if (clip.Exists() && fade != FADE.IN)
            BeginFade(FADE.IN, from, to, duration);
    }

    /// <summary>Lets the volume fall, unless it does so already. The sound plays on.</summary>
    public void FadeOut(float from, float to, float duration)
    {
        if (clip.Exists() && fade != FADE.OUT)
            BeginFade(FADE.OUT, from, to, duration);
    }

    protected override void OnUpdated()
    {
        if (oneshot && !Source.IsPlaying)
        {
            onFinished?.Invoke();
            SceneObject.Destroy();
            return;
        }

        if (fade == FADE.NONE)
            return;
        var share = duration > 0 ? Math.Clamp((float)(Now - startTime) / duration, 0, 1) : 1;
        Source.Volume = Math.Clamp(from + (to - from) * share, 0, 1);
        if (share < 1)
            return;
        var isOver = fade == FADE.OUT && delete;
        fade = FADE.NONE;
        if (isOver)
            End();
    }

    private void BeginFade(FADE direction, float from, float to, float duration)
    {
        this.from = from;
        this.to = to;
        this.duration = duration;
        startTime = Now;
        fade = direction;

        // At once: music that has only just begun would sound in full until the next frame.
        Source.Volume = from;
    }

    private void End()
    {
        Source.Stop();
        SceneObject.Destroy();
    }
}
