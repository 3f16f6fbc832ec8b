using System.Buffers.Binary;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Writes all that is mixed as a WAV file, so that it can be measured.</summary>
public sealed class SoundTape : IDisposable
{
    private const int HeaderSize = 44;
    private const int FrameSize = 2 * sizeof(short);

    private readonly FileStream file;
    private int frames;
    private int limited;

    public SoundTape(string path)
    {
        file = File.Create(path);
        file.Write(new byte[HeaderSize]);
    }

    public double Seconds => (double)frames / SoundSystem.Rate;

    /// <summary>For how long the mix was turned down by more than 3 dB.</summary>
    public double LimitedSeconds => (double)limited / SoundSystem.Rate;

    public void Dispose()
    {
        // A device mixes on a thread of its own.
        lock (file)
        {
            var size = frames * FrameSize;
            Span<int> header =
            [
                Word("RIFF"u8), HeaderSize - 8 + size, Word("WAVE"u8),
                Word("fmt "u8), 16, 1 | 2 << 16, SoundSystem.Rate, SoundSystem.Rate * FrameSize, FrameSize | 16 << 16,
                Word("data"u8), size,
            ];
            file.Position = 0;
            file.Write(MemoryMarshal.AsBytes(header));
            file.Dispose();
        }
    }

    /// <param name="mix">Left and right in turn.</param>
    /// <param name="limited">How many frames of it were turned down by more than 3 dB.</param>
    internal void Write(ReadOnlySpan<float> mix, int limited)
    {
        Span<short> samples = new short[mix.Length];
        for (var i = 0; i < mix.Length; i++)
            samples[i] = (short)(mix[i] * short.MaxValue);
        lock (file)
        {
            if (!file.CanWrite)
                return;
            file.Write(MemoryMarshal.AsBytes(samples));
            frames += mix.Length / 2;
            this.limited += limited;
        }
    }

    private static int Word(ReadOnlySpan<byte> letters) => BinaryPrimitives.ReadInt32LittleEndian(letters);
}
