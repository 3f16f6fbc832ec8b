/*
 * Adds an echo to each channel on its own, in place. The combs run side by side on the dry channel
 * and sum into one echo, which the blurs then pass through in turn before it is mixed back. The
 * buffer doesn't grow, so an echo still ringing at its end is cut off.
 */
namespace Content.Sounds;

/// <summary>The echo of a hall: many delays that feed back, then a few that blur them.</summary>
internal static class Room
{
    private static readonly int[] combs = [1557, 1617, 1491, 1422, 1277, 1356];
    private static readonly int[] blurs = [556, 441, 341];

    /// <param name="sound">Gets its own echo added.</param>
    /// <param name="amount">From 0, none, to 1.</param>
    /// <param name="size">From 0 to 1.</param>
    public static void Fill(SoundBuffer sound, float amount, float size = 0.8f)
    {
        Fill(sound.Left, amount, size, 0);
        // Delays 23 samples longer make the right echo differ from the left.
        Fill(sound.Right, amount, size, 23);
    }

    private static void Fill(float[] channel, float amount, float size, int spread)
    {
        var echo = new float[channel.Length];
        foreach (var delay in combs)
        {
            var line = new float[delay + spread];
            var (at, dull) = (0, 0f);
            for (var i = 0; i < channel.Length; i++)
            {
                var heard = line[at];
                dull += (heard - dull) * 0.7f;
                // Feedback must stay below 1 or the echo grows: size 0.55 gives 0.854, size 1
                // gives 0.98.
                line[at] = channel[i] + dull * (0.7f + 0.28f * size);
                echo[i] += heard;
                if (++at == line.Length)
                    at = 0;
            }
        }

        foreach (var delay in blurs)
        {
            var line = new float[delay + spread];
            var at = 0;
            for (var i = 0; i < echo.Length; i++)
            {
                var heard = line[at];
                // Stored before the next line overwrites echo[i], which both need.
                line[at] = echo[i] + heard * 0.5f;
                echo[i] = heard - echo[i];
                if (++at == line.Length)
                    at = 0;
            }
        }

        for (var i = 0; i < channel.Length; i++)
            channel[i] += echo[i] * amount / combs.Length;
    }
}
