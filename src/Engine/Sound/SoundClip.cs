using NVorbis;

namespace Engine;

/// <summary>A sound that can be played, by many players at once.</summary>
public sealed class SoundClip : EngineObject
{
    /// <summary>Sounds up to so many seconds are kept decoded; longer ones are decoded while they play.</summary>
    private const double ShortLength = 5;

    private readonly byte[] file;

    private SoundClip(string name, byte[] file, VorbisReader reader)
    {
        this.file = file;
        Name = name;
        Channels = reader.Channels;
        Rate = reader.SampleRate;
        Frames = (int)reader.TotalSamples;
        Length = (double)Frames / Rate;
        if (Length > ShortLength)
            return;
        Samples = new float[Frames * Channels];
        for (int at = 0, read; at < Samples.Length && (read = reader.ReadSamples(Samples.AsSpan(at))) > 0;)
            at += read;
    }

    public string Name { get; }

    /// <summary>Seconds.</summary>
    public double Length { get; }

    internal int Channels { get; }

    /// <summary>Frames a second; a frame is one sample of each channel.</summary>
    internal int Rate { get; }

    internal int Frames { get; }

    /// <summary>The whole sound, where it is short.</summary>
    internal float[]? Samples { get; }

    /// <summary>Reads an Ogg Vorbis file. Short sounds are decoded here, so call it beside the frame.</summary>
    /// <exception cref="InvalidDataException">It is no such file.</exception>
    public static SoundClip Read(string name, byte[] file)
    {
        try
        {
            using var reader = new VorbisReader(new MemoryStream(file));
            return new SoundClip(name, file, reader);
        }
        catch (Exception error) when (error is ArgumentException or InvalidOperationException or EndOfStreamException)
        {
            throw new InvalidDataException($"The sound \"{name}\" cannot be read.", error);
        }
    }

    public void Destroy() => IsDestroyed = true;

    internal VorbisReader OpenReader() => new(new MemoryStream(file));
}
