/*
 * Builds one syllable into a buffer that the caller owns: Fold adds the paper noise and tells how
 * long the vowel waits, then Sing adds the vowel sample by sample. Sing lets SetOvertones shape
 * the tone every Moment samples and Overtones sum it for each sample. Tongue chains syllables by
 * passing the end that Say returns, plus any rest, as the next start. It also picks letters with
 * the same dice, so one more or one fewer draw here changes all that follows.
 */
namespace Content.Sounds.Voices;

/// <summary>Makes syllables: something that paper does, and a vowel after it.</summary>
internal static class Throat
{
    private const int Rate = SoundBuffer.Rate;

    /// <summary>What the throat looks like is taken anew after so many samples.</summary>
    private const int Moment = 128;

    private const int MostOvertones = 48;
    private const float HighestTone = 6500;

    /// <summary>What of a vowel is loudest, in hertz, for a human throat.</summary>
    private static readonly Dictionary<char, float[]> vowels = new()
    {
        ['a'] = [800, 1150, 2800], ['e'] = [450, 1900, 2600], ['i'] = [300, 2200, 3000], ['o'] = [450, 800, 2700], ['u'] = [330, 750, 2400],
    };

    /// <returns>When the syllable ends.</returns>
    public static double Say(SoundBuffer sound, Voice voice, Syllable syllable, double start, Random dice)
    {
        var begin = start + Fold(sound, syllable.Fold, start, voice.Size, syllable.Force);
        Sing(sound, voice, syllable, begin, dice);
        return begin + syllable.Length;
    }

    /// <returns>How long the vowel waits for it.</returns>
    private static double Fold(SoundBuffer sound, char fold, double start, float size, float force)
    {
        // The wait can be shorter than the noise, so that the vowel grows out of it: 'h' sweeps
        // for 0.09 seconds but holds the vowel back for only 0.05.
        switch (fold)
        {
            case 't':
                Noise.Drum(sound, start, 1300 / size, 0.3f * force, 0.035, 0.5f);
                return 0.02;
            case 'k':
                Noise.Sweep(sound, start, 0.035, 2600 / size, 1700 / size, 0.9f * force, 0.05f, 0.6f);
                return 0.025;
            case 'p':
                Noise.Drum(sound, start, 210 / size, 0.5f * force, 0.07, 0.3f);
                return 0.03;
            case 'h':
                Noise.Sweep(sound, start, 0.09, 900 / size, 1500 / size, 0.5f * force, 0.6f, 0.5f);
                return 0.05;
            case 's':
                Noise.Sweep(sound, start, 0.11, 3600, 4600, 0.35f * force, 0.6f, 0.4f);
                return 0.07;
            case 'f':
                for (var flap = 0; flap < 3; flap++)
                    Noise.Sweep(sound, start + flap * 0.024, 0.022, 2400, 1600, 0.5f * force, 0.2f, 0.6f);
                return 0.06;
            case 'r':
                for (var leaf = 0; leaf < 5; leaf++)
                    Noise.Drum(sound, start + leaf * 0.014, 700 / size + leaf * 60, 0.2f * force, 0.02, 0.7f);
                return 0.06;
            // Any other letter is a syllable without paper, whose vowel starts at once.
            default:
                return 0;
        }
    }

    private static void Sing(SoundBuffer sound, Voice voice, Syllable syllable, double start, Random dice)
    {
        var (first, count) = ((int)(start * Rate), (int)(syllable.Length * Rate));
        // A larger head lowers the peaks: at size 1.1 the 800 of 'a' becomes about 727. A vowel
        // missing from the table throws.
        var peaks = Array.ConvertAll(vowels[syllable.Vowel], peak => peak / voice.Size);
        var strengths = new float[MostOvertones];
        var (turn, step, spark, low, band) = (0.0, 0.0, 0f, 0f, 0f);
        // Tunes the noise filter below to the vowel's second peak; the limit of 5000 keeps the
        // factor under 0.7, however small the head.
        var narrow = 2 * MathF.Sin(MathF.PI * MathF.Min(peaks[1], 5000) / Rate);
        for (var i = 0; i < count; i++)
        {
            var (way, time) = ((float)i / count, (float)i / Rate);
            // True at the first sample too, which sets step and strengths before they are used;
            // after that about every 2.9 milliseconds.
            if (i % Moment == 0)
            {
                var height = float.Lerp(syllable.From, syllable.To, Smooth(way)) + voice.Wave * MathF.Sin(time * MathF.Tau * 6);
                var pitch = voice.Pitch * MathF.Pow(2, height / 12);
                step = pitch / Rate;
                SetOvertones(strengths, pitch, voice.Dullness, peaks);
            }

            // Adding up steps keeps the wave unbroken when the pitch changes. Dropping whole turns
            // is not heard, since everything that uses turn multiplies it by a whole number.
            turn += step;
            turn -= Math.Floor(turn);
            // On average 40 sparks a second, each fading to half within about 86 samples. The
            // number is drawn even for voices without sparks.
            if (dice.NextSingle() < 40f / Rate)
                spark = voice.Sparks;
            spark *= 0.992f;
            var noise = dice.NextSingle() * 2 - 1;
            // A band-pass filter over the noise: low and band carry over from sample to sample,
            // and band needs the low just updated.
            low += narrow * band;
            band += narrow * (noise - low - 0.5f * band);
            // Swings between 1 and 1 - Rough, so at Rough 1 the overtones fall silent once in each
            // flutter.
            var flutter = 1 - voice.Rough * 0.5f * (1 + MathF.Sin(time * MathF.Tau * voice.Flutter));
            // Rises from zero in 25 milliseconds and falls over the last 40 percent, so that
            // neither end clicks.
            var force = syllable.Force * Smooth(MathF.Min(1, time / 0.025f)) * Smooth(MathF.Min(1, (1 - way) / 0.4f));
            sound.Add(first + i, (Overtones(strengths, turn) * flutter + voice.Gleam * 0.3f * MathF.Sin((float)turn * 4 * MathF.Tau) + band * voice.Air * 0.5f + noise * spark * 0.5f) * force * 0.5f);
        }
    }

    /// <summary>
    /// Eases from 0 to 1 with level ends: 0.25 gives about 0.16, and 0.5 stays 0.5. Callers keep
    /// way within 0 and 1.
    /// </summary>
    private static float Smooth(float way) => way * way * (3 - 2 * way);

    private static void SetOvertones(float[] strengths, float pitch, float dullness, float[] peaks)
    {
        const float Width = 120;
        var sum = 0f;
        for (var i = 0; i < strengths.Length; i++)
        {
            var tone = pitch * (i + 1);
            var heard = 0.08f;
            // Each peak adds less but reaches wider than the one before: the first adds 1 at its
            // centre and half that 120 hertz away, the second 0.5 at its centre.
            foreach (var (order, peak) in peaks.Index())
                heard += 1f / (order + 1) / (1 + (tone - peak) * (tone - peak) / (Width * Width * (order + 1)));
            // At a pitch of 200 the 32nd tone, 6400, is the last one heard.
            strengths[i] = tone > HighestTone ? 0 : heard * MathF.Pow(i + 1, -dullness);
            sum += strengths[i] * strengths[i];
        }

        // Brings the sum of squares to 1, so that vowel and pitch do not change the strength.
        var whole = 1 / MathF.Sqrt(sum);
        for (var i = 0; i < strengths.Length; i++)
            strengths[i] *= whole;
    }

    /// <summary>The sum of all at a part of a turn; each sine follows from the two before it.</summary>
    private static float Overtones(float[] strengths, double turn)
    {
        // Starts from the sines of zero and one turn part, so no further sine is computed: at turn
        // 0.25 present runs 1, 0, -1, 0.
        var (last, present, twice, sum) = (0.0, Math.Sin(turn * Math.Tau), 2 * Math.Cos(turn * Math.Tau), 0.0);
        foreach (var strength in strengths)
        {
            sum += strength * present;
            (last, present) = (present, twice * present - last);
        }

        return (float)sum;
    }
}

/// <param name="Fold">What paper does at its start.</param>
/// <param name="Vowel">One of a, e, i, o and u.</param>
/// <param name="From">Half tones above the voice's pitch at the start.</param>
/// <param name="To">The same for the end.</param>
/// <param name="Length">Seconds.</param>
/// <param name="Force">From 0 to 1.</param>
internal readonly record struct Syllable(char Fold, char Vowel, float From, float To, double Length, float Force);
