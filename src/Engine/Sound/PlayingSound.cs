namespace Engine;

/// <summary>One playing of a clip. The main thread says how loud and how long; the mixing thread does the rest.</summary>
internal sealed class PlayingSound(SoundClip clip, bool loops)
{
    private SoundSamples? samples;
    private double place;
    private float presentGain = -1;
    private volatile bool isStopped;

    /// <summary>1 is as loud as the file.</summary>
    public volatile float Gain;

    public volatile bool Loops = loops;

    /// <summary>Whether it stands still, in silence.</summary>
    public volatile bool IsHeld;

    public SoundClip Clip { get; } = clip;

    public void Stop() => isStopped = true;

    /// <summary>Has it begin later than at its start, before it is mixed for the first time.</summary>
    public PlayingSound From(double seconds)
    {
        place = seconds * Clip.Rate;
        return this;
    }

    /// <summary>Adds the next stretch to what others play. False when that was the last.</summary>
    /// <param name="output">Left and right in turn.</param>
    public bool AddTo(Span<float> output)
    {
        samples ??= new SoundSamples(Clip);

        // A new level is reached by and by within the stretch: a jump would be heard as a click.
        var target = isStopped || IsHeld ? 0 : Gain;
        if (presentGain < 0)
            presentGain = target;
        if (IsHeld && presentGain == 0)
            return !isStopped || End();
        var rise = (target - presentGain) / (output.Length / 2);
        var step = (double)Clip.Rate / SoundSystem.Rate;
        for (var i = 0; i < output.Length; i += 2)
        {
            if (place >= Clip.Frames)
            {
                if (!Loops || Clip.Frames == 0)
                    return End();
                place %= Clip.Frames;
            }

            // In silence too, since the samples can only be had one after the other.
            var (left, right) = samples.At(place);
            presentGain += rise;
            output[i] += left * presentGain;
            output[i + 1] += right * presentGain;
            place += step;
        }

        presentGain = target;
        return !isStopped || End();
    }

    private bool End()
    {
        samples!.Dispose();
        return false;
    }
}
