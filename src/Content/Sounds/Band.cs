/*
 * Renders a score into one sound buffer. PlayAll walks through the parts of the form, shifts their
 * chords, and lets each player add its notes to the shared buffer from the part's start; the room
 * is added once, when everything has been played. Play then loops the result and PlayOnce leaves
 * it with its tail. Times are in seconds, positions within a part in eighths, and each chord lasts
 * one bar.
 */
using System.Globalization;

namespace Content.Sounds;

/// <summary>Plays a <see cref="Score"/>.</summary>
internal sealed class Band
{
    /// <summary>
    /// Seconds kept after the last bar for notes that are still sounding. Play gives Loop the
    /// length without them.
    /// </summary>
    private const double Tail = 3;

    /// <summary>In LUFS, over the loudest stretch of so many seconds.</summary>
    private const double MusicLoudness = -16, Stretch = 3;

    private const int BarsPerFill = 8;

    private static readonly Dictionary<string, Instrument> instruments = new()
    {
        ["Harp"] = Instrument.Harp, ["Bell"] = Instrument.Bell, ["Piano"] = Instrument.Piano, ["Flute"] = Instrument.Flute,
        ["Violins"] = Instrument.Violins, ["Cellos"] = Instrument.Cellos, ["Spiccato"] = Instrument.Spiccato, ["Horn"] = Instrument.Horn,
    };

    private readonly Score score;
    private readonly double eighth;
    /// <summary>
    /// The fixed seed makes a score sound the same on every run. All players draw from it in turn,
    /// so a note more or less changes the timing of those after it.
    /// </summary>
    private readonly Random dice = new(1);
    private readonly SoundBuffer sound;
    private readonly double length;

    private Band(Score score)
    {
        this.score = score;
        // A minute has 60 / Tempo seconds for a quarter, and half of that for an eighth: 0.25 at a
        // tempo of 120.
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
        foreach (var part in score.Form)
        {
            // The chords are shifted here for all players; tunes come from the score unshifted and
            // add part.Shift themselves.
            var chords = score.ChordsOf(part.Section).Select(chord => new Chord([.. chord.Tones.Select(tone => tone + part.Shift)], chord.Bass + part.Shift)).ToList();
            // Must be set before the players begin, since it is state of the buffer they share.
            band.sound.Force = part.Force;
            foreach (var player in part.Players)
                band.Play(player, part, chords, start);
            start += chords.Count * score.EighthsPerBar * band.eighth;
        }

        Room.Fill(band.sound, 0.35f);
        return band;
    }

    /// <summary>Puts a tone into the octave above a pitch.</summary>
    private static int Above(int lowest, int tone) => lowest + ((tone - lowest) % 12 + 12) % 12;

    private void Play(string player, Part part, List<Chord> chords, double start)
    {
        // Looked up for every player, so a section needs a lead line that begins with a known
        // instrument even where only drums play.
        var lead = instruments[score.Line(part.Section, "lead")[0]];
        switch (player)
        {
            case "pad":
                PlayPad(chords, start);
                break;
            case "pattern":
                PlayPattern(score.Line(part.Section, "pattern"), chords, start);
                break;
            case "bass":
                PlayBass(score.Line(part.Section, "bass"), chords, start);
                break;
            case "drums":
                PlayDrums(part.Section, chords.Count, start);
                break;
            case "lead":
                PlayTune(lead);
                break;
            case "second":
                PlaySecond(part, chords, start, lead);
                break;
            case "counter":
                PlayMelody("counter", part, chords.Count, start, Instrument.Violins, 0.26f, -0.35f);
                break;
            case "bells":
                PlayMelody("melody", part, chords.Count, start, Instrument.Bell, 0.13f, -0.45f);
                break;
            // Beside a lead, the low strings only double the tune softly; without one they carry
            // it, in the case below.
            case "low" when part.Players.Contains("lead"):
                PlayMelody("melody", part, chords.Count, start, Instrument.LowCellos, 0.3f, -0.2f);
                break;
            case "low":
                PlayTune(Instrument.Cellos);
                break;
            default:
                throw new FormatException($"The band has no {player}.");
        }

        void PlayTune(Instrument instrument) => PlayMelody("melody", part, chords.Count, start, instrument, 0.42f * instrument.Solo, 0.1f);
    }

    private void PlayPad(List<Chord> chords, double start)
    {
        var bar = score.EighthsPerBar * eighth;
        for (var i = 0; i < chords.Count; i++)
        {
            foreach (var tone in chords[i].Tones)
                Instrument.Strings.Play(sound, start + i * bar, bar, Above(55, tone), 0.15f);
        }
    }

    private void PlayPattern(string[] pattern, List<Chord> chords, double start)
    {
        var instrument = instruments[pattern[0]];
        for (var i = 0; i < chords.Count * score.EighthsPerBar; i++)
        {
            // The first entry is the instrument, and the others repeat for the whole part.
            // Whatever isn't a number is a rest.
            if (!int.TryParse(pattern[1 + i % (pattern.Length - 1)], CultureInfo.InvariantCulture, out var step))
                continue;
            var tones = chords[i / score.EighthsPerBar].Tones;
            // Steps count as in a scale: 3 and 5 are the chord's second and third tones, and from
            // 8 on an octave is added. With tones 60, 64, 67 the root is 60, step 5 gives 67 and
            // step 10 gives 76. Other numbers play the root.
            var pitch = Above(52, tones[0]) + step switch { 3 or 10 => tones[1] - tones[0], 5 or 12 => tones[2] - tones[0], _ => 0 } + (step >= 8 ? 12 : 0);
            var accent = i % 4 == 0 ? 1 : 0.78f;
            instrument.Play(sound, Loosely(start + i * eighth), eighth * 0.9, pitch, 0.32f * accent, i % 2 == 0 ? -0.3f : 0.3f);
        }
    }

    private void PlayBass(string[] line, List<Chord> chords, double start) =>
        ForEachNote(line, chords.Count * score.EighthsPerBar, (at, held, step) =>
        {
            // The chord is that of the bar where the note begins, even if it is held into the
            // next.
            var chord = chords[at / score.EighthsPerBar];
            var pitch = Above(34, chord.Bass);
            // For a bass of 36 and a third tone of 67, "5" gives 43 and "8" gives 48; any other
            // step plays 36.
            if (step == "5")
                pitch = Above(pitch, chord.Tones[2]);
            else if (step == "8")
                pitch += 12;
            Instrument.Bass.Play(sound, start + at * eighth, held * eighth * 0.95, pitch, 0.25f);
        });

    /// <summary>Plays a tune in the octave that suits the instrument.</summary>
    private void PlayMelody(string line, Part part, int bars, double start, Instrument instrument, float volume, float pan)
    {
        var melody = score.Line(part.Section, line);
        // A tune isn't repeated to fill a part, as a bass line is, so its length must fit exactly.
        if (melody.Length != bars * score.EighthsPerBar)
            throw new FormatException($"The {line} of {part.Section} has {melody.Length} eighths for {bars} bars.");
        var shift = OctaveFor(instrument, line) + part.Shift;
        ForEachNote(melody, melody.Length, (at, held, step) =>
        {
            var accent = at % score.EighthsPerBar == 0 ? 1 : 0.88f;
            instrument.Play(sound, Loosely(start + at * eighth), held * eighth * 0.96, score.PitchOf(step) + shift, volume * accent, pan);
        });
    }

    /// <summary>Goes with the tune, on the next tone of the chord that is at least a third lower.</summary>
    private void PlaySecond(Part part, List<Chord> chords, double start, Instrument instrument)
    {
        const int Third = 3;
        var melody = score.Line(part.Section, "melody");
        var shift = OctaveFor(instrument, "melody") + part.Shift;
        ForEachNote(melody, melody.Length, (at, held, step) =>
        {
            var highest = score.PitchOf(step) + shift - Third;
            // Each tone is put into the twelve semitones that end at highest, and the top one is
            // taken. For a tune at 72 over 60, 64, 67, highest is 69 and the result 67. Every bar
            // of the melody needs a chord.
            var pitch = chords[at / score.EighthsPerBar].Tones.Max(tone => Above(highest - 11, tone));
            instrument.Play(sound, Loosely(start + at * eighth), held * eighth * 0.96, pitch, 0.2f, -0.3f);
        });
    }

    /// <summary>
    /// Moves by whole octaves only, so the key stays. With a middle of 79 and an average of 66, 13
    /// / 12 rounds to 1 and the tune goes up 12. No section is asked for, so a line keeps its
    /// octave throughout the piece.
    /// </summary>
    private int OctaveFor(Instrument instrument, string line) => 12 * (int)Math.Round((instrument.Middle - score.PitchesOf(line).Average()) / 12);

    private void PlayDrums(string section, int bars, double start)
    {
        var (strokes, fill) = (score.Line(section, "drums"), score.Line(section, "fill"));
        if (fill.Length > 0)
            Drums.Play(sound, 'c', start, 1);
        for (var i = 0; i < bars * score.EighthsPerBar; i++)
        {
            // Counts the eighths left in a group of eight bars, from 64 down to 1 with eight to a
            // bar. A fill of four takes over when four are left, beginning with its first entry;
            // an empty one never does.
            var left = score.EighthsPerBar * BarsPerFill - i % (score.EighthsPerBar * BarsPerFill);
            var stroke = left <= fill.Length ? fill[^left] : strokes[i % strokes.Length];
            foreach (var drum in stroke.Where(letter => letter != '.').GroupBy(letter => letter))
            {
                // Different letters sound together, while a repeated one divides the eighth: "aab"
                // plays a at the start and halfway, and b at the start.
                for (var part = 0; part < drum.Count(); part++)
                    Drums.Play(sound, drum.Key, start + (i + (double)part / drum.Count()) * eighth, i % 4 == 0 && part == 0 ? 1.9f : 1.4f);
            }
        }
    }

    /// <summary>Nobody plays like a clock.</summary>
    private double Loosely(double time) => time + dice.NextDouble() * 0.008;

    /// <summary>
    /// "-" holds the note before it and "." is silence. The steps 1 - . 5 over a count of 8 give
    /// notes at 0, 3, 4 and 7, held for 2, 1, 2 and 1. Holding goes on across a repeat but stops at
    /// count, so no note is held beyond the part.
    /// </summary>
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
