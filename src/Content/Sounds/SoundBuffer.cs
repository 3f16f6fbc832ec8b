namespace Content.Sounds;

/// <summary>Sound in two channels, to which instruments add.</summary>
internal sealed class SoundBuffer(double seconds)
{
    public const int Rate = 44100;

    public float[] Left { get; } = new float[(int)(seconds * Rate)];

    public float[] Right { get; } = new float[(int)(seconds * Rate)];

    public int Length => Left.Length;

    /// <summary>How loud all is that is added from now on.</summary>
    public float Force { get; set; } = 1;

    /// <param name="index">May lie outside; then nothing is heard.</param>
    /// <param name="value">The sample.</param>
    /// <param name="pan">From -1, left, to 1, right.</param>
    public void Add(int index, float value, float pan = 0)
    {
        if ((uint)index >= (uint)Length)
            return;
        value *= Force;
        Left[index] += value * (1 - Math.Max(pan, 0));
        Right[index] += value * (1 + Math.Min(pan, 0));
    }

    /// <summary>Its first seconds.</summary>
    public SoundBuffer Cut(double seconds)
    {
        var start = new SoundBuffer(seconds);
        Left.AsSpan(0, start.Length).CopyTo(start.Left);
        Right.AsSpan(0, start.Length).CopyTo(start.Right);
        return start;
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

    /// <summary>Sets how loud the loudest stretch of a length is, in LUFS; peaks are rounded off softly before they clip.</summary>
    public SoundBuffer SetLoudness(double loudness, double seconds)
    {
        // Rounding takes a little away, which the next round gives back.
        for (var round = 0; round < 3; round++)
        {
            var gain = (float)Math.Pow(10, (loudness - LoudnessMeter.Measure(this, seconds)) / 20);
            for (var i = 0; i < Length; i++)
            {
                Left[i] = Round(Left[i] * gain);
                Right[i] = Round(Right[i] * gain);
            }
        }

        return this;
    }

    private static float Round(float value)
    {
        const float Straight = 0.55f;
        const float Rest = 0.27f;
        var over = MathF.Abs(value) - Straight;
        return over <= 0 ? value : MathF.CopySign(Straight + Rest * MathF.Tanh(over / Rest), value);
    }
}
