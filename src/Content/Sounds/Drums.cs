/*
 * Turns a drum's letter into layers of falling tones and swept noise, added to the buffer at the
 * given time. Play picks the layers by letter, and the three toms share Tom, differing only in
 * pitch. Force scales the volume of each layer alike, so a soft stroke keeps the balance of a loud
 * one.
 */
namespace Content.Sounds;

/// <summary>The drums of the band, each with a letter.</summary>
internal static class Drums
{
    /// <param name="sound">What the stroke is added to.</param>
    /// <param name="drum">Kick, snare, high, middle or low tom, hat, open hat, cymbal or wood.</param>
    /// <param name="start">Seconds.</param>
    /// <param name="force">From 0 to 1.</param>
    public static void Play(SoundBuffer sound, char drum, double start, float force)
    {
        switch (drum)
        {
            // Noise.Drum starts at 2.6 times its pitch and falls to it: the 56 Hz layer begins
            // near 146 Hz. The 20 ms sweep adds the click on top.
            case 'k':
                Noise.Drum(sound, start, 56, 0.7f * force, 0.35, 0.1f);
                Noise.Drum(sound, start, 130, 0.35f * force, 0.12, 0.3f);
                Noise.Sweep(sound, start, 0.02, 3200, 1800, 0.5f * force, 0.02f, 0.9f);
                break;
            case 's':
                Noise.Drum(sound, start, 185, 0.4f * force, 0.16, 0.3f);
                Noise.Drum(sound, start, 330, 0.25f * force, 0.1, 0.3f);
                Noise.Sweep(sound, start, 0.19, 1300, 950, 0.6f * force, 0.01f, 0.9f);
                Noise.Sweep(sound, start, 0.15, 4200, 2800, 0.45f * force, 0.01f, 0.6f);
                break;
            case 'u':
                Tom(sound, start, 165, force);
                break;
            case 't':
                Tom(sound, start, 120, force);
                break;
            case 'l':
                Tom(sound, start, 84, force);
                break;
            case 'h':
                Noise.Sweep(sound, start, 0.05, 6800, 6000, 0.19f * force, 0.03f, 0.45f);
                break;
            // Nothing cuts a stroke short: this one rings its 0.24 seconds even if a closed hat
            // follows sooner.
            case 'o':
                Noise.Sweep(sound, start, 0.24, 6600, 5600, 0.19f * force, 0.02f, 0.45f);
                break;
            case 'c':
                Noise.Sweep(sound, start, 1.6, 6000, 3600, 0.36f * force, 0.01f, 0.4f);
                Noise.Sweep(sound, start, 0.5, 3600, 2600, 0.25f * force, 0.01f, 0.8f);
                break;
            case 'w':
                Noise.Drum(sound, start, 880, 0.3f * force, 0.07, 0.2f);
                break;
            // Letters are case-sensitive, and an unknown one throws instead of leaving a silent
            // gap.
            default:
                throw new FormatException($"There is no drum {drum}.");
        }
    }

    /// <summary>
    /// The second tone lies 1.6 times higher and ends sooner: for 120 Hz, 192 Hz over 0.14 seconds.
    /// </summary>
    private static void Tom(SoundBuffer sound, double start, float pitch, float force)
    {
        Noise.Drum(sound, start, pitch, 0.6f * force, 0.32, 0.3f);
        Noise.Drum(sound, start, pitch * 1.6f, 0.25f * force, 0.14, 0.3f);
        Noise.Sweep(sound, start, 0.06, 1800, 900, 0.35f * force, 0.02f, 0.8f);
    }
}
