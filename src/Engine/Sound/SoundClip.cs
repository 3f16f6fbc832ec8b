using NVorbis;

namespace Engine;

/// <summary>A sound that can be played, by many players at once.</summary>
public sealed class SoundClip : EngineObject
{
    /// <summary>Sounds up to so many seconds are kept decoded once they have been heard; longer ones are decoded while they play.</summary>
    private const double ShortLength = 5;

    private readonly byte[] file;
    private Task<float[]>? decoding;

    private SoundClip(string name, byte[] file, VorbisReader reader)
    {
        this.file = file;
        Name = name;
        Channels = reader.Channels;
        Rate = reader.SampleRate;
        Frames = (int)reader.TotalSamples;
        Length = (double)Frames / Rate;
    }

    public string Name { get; }

    /// <summary>Seconds.</summary>
    public double Length { get; }

    internal int Channels { get; }

    /// <summary>Frames a second; a frame is one sample of each channel.</summary>
    internal int Rate { get; }

    internal int Frames { get; }

    /// <summary>Reads the head of an Ogg Vorbis file. Nothing is decoded yet, so a frame can afford it.</summary>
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

    /// <summary>The whole sound, where it is short and has been decoded; the first call starts that on another thread.</summary>
    internal float[]? FindSamples()
    {
        if (Length <= ShortLength)
            decoding ??= Task.Run(Decode);
        return decoding is { IsCompletedSuccessfully: true } ? decoding.Result : null;
    }

    private float[] Decode()
    {
        using var reader = OpenReader();
        var samples = new float[Frames * Channels];
        for (int at = 0, read; at < samples.Length && (read = reader.ReadSamples(samples.AsSpan(at))) > 0;)
            at += read;
        return samples;
    }
}
