using System.Buffers.Binary;
using SkiaSharp;

namespace Engine;

/// <summary>A moving picture with its sound: an animated WebP or GIF file. An Ogg Vorbis file may follow a WebP in the same file.</summary>
public sealed class VideoClip : EngineObject
{
    private readonly SKData pictures;

    /// <summary>The time at which each picture ends, in seconds.</summary>
    private readonly double[] ends;

    private VideoClip(string name, SKData pictures, SKCodec codec, SoundClip? sound)
    {
        this.pictures = pictures;
        Name = name;
        Width = codec.Info.Width;
        Height = codec.Info.Height;
        Sound = sound;
        ends = new double[Math.Max(1, codec.FrameCount)];
        for (var i = 0; i < codec.FrameCount; i++)
            ends[i] = Length = Math.Round(Length + codec.FrameInfo[i].Duration / 1000.0, 3);
    }

    public string Name { get; }

    public int Width { get; }

    public int Height { get; }

    /// <summary>Seconds.</summary>
    public double Length { get; }

    public SoundClip? Sound { get; }

    /// <summary>Call it beside the frame.</summary>
    /// <exception cref="InvalidDataException">It is no such file.</exception>
    public static VideoClip Read(string name, byte[] file)
    {
        var size = PictureSize(file);
        var pictures = SKData.CreateCopy(file.AsSpan(0, size));
        using var codec = SKCodec.Create(pictures) ?? throw new InvalidDataException($"The moving picture \"{name}\" cannot be read.");
        return new VideoClip(name, pictures, codec, size < file.Length ? SoundClip.Read(name, file[size..]) : null);
    }

    public void Destroy() => IsDestroyed = true;

    internal SKCodec OpenCodec() => SKCodec.Create(pictures);

    /// <summary>The picture that is shown at a time.</summary>
    internal int PictureAt(double time)
    {
        var index = Array.BinarySearch(ends, time);
        return Math.Min(index < 0 ? ~index : index + 1, ends.Length - 1);
    }

    /// <summary>A WebP file says itself where it ends.</summary>
    private static int PictureSize(byte[] file)
    {
        if (file.Length < 12 || !file.AsSpan(0, 4).SequenceEqual("RIFF"u8))
            return file.Length;
        return (int)Math.Min(file.Length, BinaryPrimitives.ReadUInt32LittleEndian(file.AsSpan(4)) + 8L);
    }
}
