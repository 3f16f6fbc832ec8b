namespace Engine;

/// <summary>
/// Turns a whole mix down before it would clip, and slowly up again. It hears everything a moment before it is played, so that the level
/// glides: a sudden one would make peaks between the samples, which speakers cannot play.
/// </summary>
internal sealed class Limiter
{
    /// <summary>What lies between the samples may reach a little more.</summary>
    private const float Ceiling = 0.8f;

    /// <summary>The frames by which it hears ahead: two thousandths of a second.</summary>
    private const int Ahead = SoundSystem.Rate / 500;

    /// <summary>From silence to full level in half a second.</summary>
    private const float Recovery = 2f / SoundSystem.Rate;

    private const float ThreeDecibelsLess = 0.708f;

    private readonly float[] coming = new float[Ahead * 2];
    private int next;
    private float gain = 1;
    private float target = 1;
    private float fall;

    /// <summary>How many more frames the target holds: until the peak that asked for it has been played.</summary>
    private int held;

    /// <param name="mix">Left and right in turn; it comes out as much later as the limiter hears ahead.</param>
    /// <returns>How many frames were turned down by more than 3 dB.</returns>
    public int Limit(Span<float> mix)
    {
        var limited = 0;
        for (var i = 0; i < mix.Length; i += 2)
        {
            var needed = Ceiling / Math.Max(Math.Abs(mix[i]), Math.Abs(mix[i + 1]));
            if (needed <= target)
            {
                (target, held) = (needed, Ahead);
                fall = Math.Max(fall, (gain - needed) / Ahead);
            }
            else if (held > 0)
            {
                held--;
            }
            else
            {
                (target, fall) = (Math.Min(1, target + Recovery), 0);
            }

            gain = fall > 0 ? Math.Max(target, gain - fall) : target;
            if (gain < ThreeDecibelsLess)
                limited++;
            for (var channel = i; channel < i + 2; channel++)
            {
                (coming[next], mix[channel]) = (mix[channel], coming[next] * gain);
                next = (next + 1) % coming.Length;
            }
        }

        return limited;
    }
}
