using System.Globalization;

namespace Content.Sounds;

/// <summary>Plays a <see cref="Score"/>.</summary>
internal sealed class Band
{
    private const double Tail = 3;

    /// <summary>In LUFS, over the loudest stretch of so many seconds.</summary>
    private const double MusicLoudness = -16, Stretch = 3;

    private static readonly Dictionary<string, Instrument> instruments = new()
    {
        ["Harp"] = Instrument.Harp, ["Bell"] = Instrument.Bell, ["Piano"] = Instrument.Piano, ["Flute"] = Instrument.Flute,
        ["Strings"] = Instrument.Strings, ["Spiccato"] = Instrument.Spiccato, ["Horn"] = Instrument.Horn,
    };

    private readonly Score score;
    private readonly double eighth;
    private readonly Random dice = new(1);
    private readonly SoundBuffer sound;
    private readonly double length;

    private Band(Score score)
    {
        this.score = score;
        eighth = 30 / score.Tempo;
        length = score.Form.Sum(part => score.ChordsOf(part.Section).Count) * score.EighthsPerBar * eighth;
        sound = new SoundBuffer(length + Tail);
    }

    /// <returns>The whole piece, which can be repeated without a seam.</returns>
    public static SoundBuffer Play(Score score)
    {
        var band = PlayAll(score);
        return band.sound.Loop(band.length).SetLoudness(MusicLoudness, Stretch);
    }

    /// <returns>The whole piece, until its last note is gone.</returns>
    public static SoundBuffer PlayOnce(Score score) => PlayAll(score).sound.SetLoudness(MusicLoudness, Stretch);

    private static Band PlayAll(Score score)
    {
        var band = new Band(score);
        var start = 0.0;
        foreach (var (section, players) in score.Form)
        {
            var chords = score.ChordsOf(section);
            foreach (var player in players)
                band.Play(player, section, chords, start);
            start += chords.Count * score.EighthsPerBar * band.eighth;
        }

        Room.Fill(band.sound, 0.35f);
        return band;
    }

    /// <summary>Puts a tone into the octave above a pitch.</summary>
    private static int Above(int lowest, int tone) => lowest + ((tone - lowest) % 12 + 12) % 12;

    private void Play(string player, string section, IReadOnlyList<Chord> chords, double start)
    {
        switch (player)
        {
            case "pad":
                PlayPad(chords, start);
                break;
            case "pattern":
                PlayPattern(chords, start);
                break;
            case "bass":
                PlayBass(chords, start);
                break;
            case "drums":
                PlayDrums(chords.Count, start);
                break;
            case "lead":
                PlayMelody(section, start, instruments[score.Lead], 0, 0.42f, 0.1f);
                break;
            case "bells":
                PlayMelody(section, start, Instrument.Bell, 12, 0.13f, -0.45f);
                break;
            case "low":
                PlayMelody(section, start, Instrument.Strings, -12, 0.3f, -0.2f);
                break;
            default:
                throw new FormatException($"The band has no {player}.");
        }
    }

    private void PlayPad(IReadOnlyList<Chord> chords, double start)
    {
        var bar = score.EighthsPerBar * eighth;
        for (var i = 0; i < chords.Count; i++)
        {
            foreach (var tone in chords[i].Tones)
                Instrument.Strings.Play(sound, start + i * bar, bar, Above(55, tone), 0.13f);
        }
    }

    private void PlayPattern(IReadOnlyList<Chord> chords, double start)
    {
        var instrument = instruments[score.PatternInstrument];
        for (var i = 0; i < chords.Count * score.EighthsPerBar; i++)
        {
            if (!int.TryParse(score.Pattern[i % score.Pattern.Length], CultureInfo.InvariantCulture, out var step))
                continue;
            var tones = chords[i / score.EighthsPerBar].Tones;
            var pitch = Above(52, tones[0]) + step switch { 3 or 10 => tones[1] - tones[0], 5 or 12 => tones[2] - tones[0], _ => 0 } + (step >= 8 ? 12 : 0);
            var accent = i % 4 == 0 ? 1 : 0.78f;
            instrument.Play(sound, Loosely(start + i * eighth), eighth * 0.9, pitch, 0.21f * accent, i % 2 == 0 ? -0.3f : 0.3f);
        }
    }

    private void PlayBass(IReadOnlyList<Chord> chords, double start)
    {
        ForEachNote(score.Bass, chords.Count * score.EighthsPerBar, (at, held, step) =>
        {
            var chord = chords[at / score.EighthsPerBar];
            var pitch = Above(34, chord.Bass) + (step == "5" ? 7 : step == "8" ? 12 : 0);
            Instrument.Bass.Play(sound, start + at * eighth, held * eighth * 0.95, pitch, 0.42f);
        });
    }

    private void PlayMelody(string section, double start, Instrument instrument, int shift, float volume, float pan)
    {
        var melody = score.MelodyOf(section);
        if (melody.Length != score.ChordsOf(section).Count * score.EighthsPerBar)
            throw new FormatException($"The melody of {section} has {melody.Length} eighths for {score.ChordsOf(section).Count} bars.");
        ForEachNote(melody, melody.Length, (at, held, step) =>
        {
            var accent = at % score.EighthsPerBar == 0 ? 1 : 0.88f;
            instrument.Play(sound, Loosely(start + at * eighth), held * eighth * 0.96, score.PitchOf(step) + shift, volume * accent, pan);
        });
    }

    private void PlayDrums(int bars, double start)
    {
        for (var i = 0; i < bars * score.EighthsPerBar; i++)
        {
            var at = start + i * eighth;
            switch (score.Drums[i % score.Drums.Length])
            {
                case "k":
                    Noise.Drum(sound, at, 58, 0.5f, 0.4, 0.15f);
                    break;
                case "s":
                    Noise.Drum(sound, at, 170, 0.2f, 0.16, 0.9f);
                    Noise.Sweep(sound, at, 0.14, 2600, 1500, 0.16f, 0.02f, 0.9f);
                    break;
                case "t":
                    Noise.Drum(sound, at, 96, 0.34f, 0.3, 0.25f);
                    break;
                case "h":
                    Noise.Sweep(sound, at, 0.06, 7500, 6500, 0.09f, 0.05f, 0.7f);
                    break;
            }
        }
    }

    /// <summary>Nobody plays like a clock.</summary>
    private double Loosely(double time) => time + dice.NextDouble() * 0.008;

    private static void ForEachNote(string[] steps, int count, Action<int, int, string> play)
    {
        for (var at = 0; at < count; at++)
        {
            var step = steps[at % steps.Length];
            if (step is "-" or ".")
                continue;
            var held = 1;
            while (at + held < count && steps[(at + held) % steps.Length] == "-")
                held++;
            play(at, held, step);
        }
    }
}
