using NVorbis;

namespace Engine;

/// <summary>The samples of a clip around the place that is being played: all of one that is decoded, else a moving window.</summary>
internal sealed class SoundSamples : IDisposable
{
    private const int WindowFrames = 4096;

    private readonly SoundClip clip;
    private VorbisReader? reader;
    private readonly float[] samples;
    private int first;
    private int count;

    public SoundSamples(SoundClip clip)
    {
        this.clip = clip;
        if (clip.FindSamples() is { } whole)
        {
            samples = whole;
            count = clip.Frames;
            return;
        }

        reader = clip.OpenReader();
        samples = new float[WindowFrames * clip.Channels];
    }

    /// <summary>The left and right value at a place between two frames. Places must be asked for one after the other, but for a return to the start.</summary>
    public (float Left, float Right) At(double place)
    {
        var frame = (int)place;
        var next = Math.Min(frame + 1, clip.Frames - 1);
        while (frame < first || next >= first + count)
            Read(frame);
        var share = (float)(place - frame);
        var at = (frame - first) * clip.Channels;
        var after = (next - first) * clip.Channels;
        var left = samples[at] + (samples[after] - samples[at]) * share;
        if (clip.Channels == 1)
            return (left, left);
        return (left, samples[at + 1] + (samples[after + 1] - samples[at + 1]) * share);
    }

    public void Dispose() => reader?.Dispose();

    /// <summary>Moves the window on to a frame, or back to the start.</summary>
    private void Read(int frame)
    {
        if (frame < first)
        {
            // The decoder's own way to a place may miss it, and from some places it never returns.
            reader!.Dispose();
            reader = clip.OpenReader();
            first = count = 0;
        }

        frame = Math.Min(frame, first + count);
        var kept = first + count - frame;
        Array.Copy(samples, (frame - first) * clip.Channels, samples, 0, kept * clip.Channels);
        first = frame;
        count = kept;
        while (count < WindowFrames)
        {
            var read = reader!.ReadSamples(samples.AsSpan(count * clip.Channels)) / clip.Channels;
            if (read == 0)
                break;
            count += read;
        }

        // A file that is shorter than it says ends in silence.
        samples.AsSpan(count * clip.Channels).Clear();
        count = WindowFrames;
    }
}
