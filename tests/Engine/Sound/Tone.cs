/*
 * Encodes a sine of 440 Hz as Ogg Vorbis in memory, so that the sound tests need no files of their
 * own. The wave is computed, the headers are written, then the encoder is fed and emptied packet
 * by packet into pages; a clip is read back from those bytes.
 */
using OggVorbisEncoder;

namespace Engine.Tests;

/// <summary>Makes sound files: a tone of half the full height.</summary>
internal static class Tone
{
    public static SoundClip Clip(string name, double seconds, int rate = 22050, int channels = 1) => SoundClip.Read(name, File(seconds, rate, channels));

    public static byte[] File(double seconds, int rate = 22050, int channels = 1)
    {
        // The encoder keeps the last half block to itself.
        var wave = new float[(int)(seconds * rate) + 512];
        for (var i = 0; i < wave.Length; i++)
            wave[i] = 0.5f * MathF.Sin(i * 440 * MathF.Tau / rate);
        var info = VorbisInfo.InitVariableBitRate(channels, rate, 0.5f);
        var stream = new OggStream(1);
        stream.PacketIn(HeaderPacketBuilder.BuildInfoPacket(info));
        stream.PacketIn(HeaderPacketBuilder.BuildCommentsPacket(new Comments()));
        stream.PacketIn(HeaderPacketBuilder.BuildBooksPacket(info));
        using var file = new MemoryStream();
        // Writes the headers out even if their page isn't full, since Vorbis wants the audio to
        // begin on a fresh page.
        Write(stream, file, true);

        var state = ProcessingState.Create(info);
        // All channels share the one array, so they sound alike.
        state.WriteData([.. Enumerable.Repeat(wave, channels)], wave.Length);
        state.WriteEndOfStream();
        while (state.PacketOut(out var packet))
        {
            stream.PacketIn(packet);
            Write(stream, file, false);
        }

        // Brings out the last page, which is seldom full.
        Write(stream, file, true);
        return file.ToArray();
    }

    private static void Write(OggStream stream, MemoryStream file, bool all)
    {
        while (stream.PageOut(out var page, all))
        {
            file.Write(page.Header);
            file.Write(page.Body);
        }
    }
}
