namespace Engine;

/// <summary>
/// Shows a moving picture as a texture. It stops when its object is switched off. The sound goes to a sound player,
/// which may have a volume and output of its own.
/// </summary>
public sealed class VideoPlayer : Component
{
    private VideoDecoder? decoder;
    private int run;
    private int shown;
    private bool isPreparing;
    private bool isReading;
    private bool playsWhenPrepared;
    private double lastUpdate;

    /// <summary>Seconds since the start.</summary>
    private double time;

    /// <summary>The first picture is there.</summary>
    [Fill]
    public EventList Prepared { get; } = new();

    /// <summary>There is no moving picture, or it cannot be read. Nothing else follows.</summary>
    [Fill]
    public EventList Failed { get; } = new();

    [Fill]
    public VideoClip? Clip { get; set; }

    /// <summary>A file that is played in place of the clip.</summary>
    public string? File { get; set; }

    [Fill]
    public bool Loop { get; set; }

    /// <summary>Plays the sound, and has it as its clip once the picture is prepared; without one the picture is silent.</summary>
    [Fill]
    public SoundPlayer? Sound { get; set; }

    /// <summary>The present picture; null until it is prepared.</summary>
    public Texture? Texture { get; private set; }

    public bool IsPrepared => Texture is not null;

    public bool IsPlaying { get; private set; }

    private double Now => SceneObject.Stage!.Clock.FrameStart;

    /// <summary>Reads the first picture beside the frame, then raises <see cref="Prepared"/> or <see cref="Failed"/>. What was played before ends.</summary>
    public void Prepare()
    {
        if (IsDestroyed)
            return;
        Stop();
        Close();
        isPreparing = true;
        var (clip, file, mine) = (Clip, File, run);
        Background.Run(() => Open(clip, file), Begin, error => Fail(mine, error));

        void Begin((VideoDecoder Decoder, byte[] Picture) opened)
        {
            if (mine == run)
                Show(opened.Decoder, opened.Picture);
            else
                opened.Decoder.Dispose();
        }
    }

    /// <summary>Begins, or goes on after a pause; prepares first where that is still to do.</summary>
    public void Play()
    {
        if (IsPlaying || IsDestroyed)
            return;
        if (decoder is null)
        {
            if (!isPreparing)
                Prepare();
            playsWhenPrepared = true;
            return;
        }

        IsPlaying = true;
        lastUpdate = Now;
        if (time > 0)
            Sound?.Resume();
        else
            Sound?.Play();
    }

    public void Pause()
    {
        playsWhenPrepared = false;
        if (!IsPlaying)
            return;
        IsPlaying = false;
        Sound?.Pause();
    }

    protected internal override void OnEnabled() => lastUpdate = Now;

    protected internal override void OnUpdated()
    {
        if (!IsPlaying)
            return;
        var length = decoder!.Clip.Length;
        time = Math.Round(time + Now - lastUpdate, 6);
        lastUpdate = Now;
        if (time >= length && (!Loop || length <= 0))
        {
            IsPlaying = false;
            time = 0;
            return;
        }

        if (time >= length)
        {
            time %= length;
            Sound?.Play();
        }

        var due = decoder.Clip.PictureAt(time);
        if (due != shown && !isReading)
            Read(decoder, due);
    }

    protected internal override void OnDisabled() => Stop();

    protected internal override void OnDestroyed() => Close();

    private static (VideoDecoder Decoder, byte[] Picture) Open(VideoClip? clip, string? file)
    {
        if (file is not null)
            clip = VideoClip.Read(Path.GetFileName(file), System.IO.File.ReadAllBytes(file));
        if (!clip.Exists())
            throw new InvalidDataException("There is no moving picture.");
        var decoder = new VideoDecoder(clip);
        return (decoder, decoder.Read(0));
    }

    /// <summary>Ends the playing; the picture stays, and the next start is from the beginning.</summary>
    private void Stop()
    {
        playsWhenPrepared = false;
        if (IsPlaying || time > 0)
            Sound?.Stop();
        IsPlaying = false;
        time = 0;
    }

    private void Show(VideoDecoder opened, byte[] picture)
    {
        var clip = opened.Clip;
        isPreparing = false;
        decoder = opened;
        shown = 0;
        Texture = new Texture(clip.Name, clip.Width, clip.Height);
        Texture.Update(0, 0, clip.Width, clip.Height, picture);
        if (Sound.Exists())
            Sound.Clip = clip.Sound;
        var plays = playsWhenPrepared;
        Prepared.Raise();
        if (plays)
            Play();
    }

    private void Read(VideoDecoder from, int index)
    {
        isReading = true;
        var mine = run;
        Background.Run(() => from.Read(index), Take, error => Fail(mine, error));

        void Take(byte[] picture)
        {
            if (mine != run)
            {
                from.Dispose();
                return;
            }

            isReading = false;
            shown = index;
            Texture!.Update(0, 0, from.Clip.Width, from.Clip.Height, picture);
        }
    }

    private void Fail(int failedRun, Exception error)
    {
        if (failedRun != run)
            return;
        Log.Error(ToString(), error);
        Stop();
        isReading = false;
        Close();
        Failed.Raise();
    }

    /// <summary>Lets go of all that was opened. What is still being read finds that it is no longer wanted.</summary>
    private void Close()
    {
        run++;
        if (!isReading)
            decoder?.Dispose();
        decoder = null;
        isPreparing = false;
        isReading = false;
        Texture?.Destroy();
        Texture = null;
    }
}
