namespace Content.Sounds;

/// <summary>Measures sounds as ears do: by the filter of BS.1770, for <see cref="SoundBuffer.Rate"/>.</summary>
internal static class LoudnessMeter
{
    /// <summary>The loudest stretch of a length, in LUFS.</summary>
    public static double Measure(SoundBuffer sound, double seconds)
    {
        var (left, right) = (Weigh(sound.Left), Weigh(sound.Right));
        var window = (int)(seconds * SoundBuffer.Rate);
        var (power, loudest) = (0.0, 1e-9);
        for (var i = 0; i < sound.Length; i++)
        {
            power += left[i] * left[i] + right[i] * right[i];
            if (i >= window)
                power -= left[i - window] * left[i - window] + right[i - window] * right[i - window];
            loudest = Math.Max(loudest, power);
        }

        return 10 * Math.Log10(loudest / window) - 0.691;
    }

    /// <summary>Raises what is high and takes away what is too low to hear.</summary>
    private static double[] Weigh(float[] channel)
    {
        var weighed = Array.ConvertAll(channel, static value => (double)value);
        Filter(weighed, 1.530841230050, -2.650979995155, 1.169079079922, -1.663655113256, 0.712595428073);
        Filter(weighed, 1, -2, 1, -1.989169673630, 0.989199035787);
        return weighed;
    }

    private static void Filter(double[] values, double b0, double b1, double b2, double a1, double a2)
    {
        var (first, second) = (0.0, 0.0);
        foreach (ref var value in values.AsSpan())
        {
            var result = b0 * value + first;
            first = b1 * value - a1 * result + second;
            second = b2 * value - a2 * result;
            value = result;
        }
    }
}
