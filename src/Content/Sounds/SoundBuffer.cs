namespace Content.Sounds;

/// <summary>Sound in two channels, to which instruments add.</summary>
internal sealed class SoundBuffer(double seconds)
{
    public const int Rate = 44100;

    public float[] Left { get; } = new float[(int)(seconds * Rate)];

    public float[] Right { get; } = new float[(int)(seconds * Rate)];

    public int Length => Left.Length;

    /// <param name="index">May lie outside; then nothing is heard.</param>
    /// <param name="value">The sample.</param>
    /// <param name="pan">From -1, left, to 1, right.</param>
    public void Add(int index, float value, float pan = 0)
    {
        if ((uint)index >= (uint)Length)
            return;
        Left[index] += value * (1 - Math.Max(pan, 0));
        Right[index] += value * (1 + Math.Min(pan, 0));
    }

    /// <summary>Lays what goes on behind a length over the start, so that the sound can be repeated without a seam.</summary>
    public SoundBuffer Loop(double length)
    {
        var loop = new SoundBuffer(length);
        for (var i = 0; i < Length; i++)
        {
            loop.Left[i % loop.Length] += Left[i];
            loop.Right[i % loop.Length] += Right[i];
        }

        return loop;
    }

    /// <summary>Sets the loudest moment; peaks are rounded off softly.</summary>
    public SoundBuffer Normalize(float peak)
    {
        var loudest = 0.0001f;
        for (var i = 0; i < Length; i++)
            loudest = Math.Max(loudest, Math.Max(MathF.Abs(Left[i]), MathF.Abs(Right[i])));
        // A little above full, since only few samples reach it.
        var gain = 1.35f / loudest;
        for (var i = 0; i < Length; i++)
        {
            Left[i] = MathF.Tanh(Left[i] * gain) * peak / 0.874f;
            Right[i] = MathF.Tanh(Right[i] * gain) * peak / 0.874f;
        }

        return this;
    }
}
