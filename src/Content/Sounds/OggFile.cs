using OggVorbisEncoder;

namespace Content.Sounds;

/// <summary>Packs sounds as Ogg Vorbis.</summary>
internal static class OggFile
{
    private const int BlockLength = 4096;

    /// <summary>From 0 to 1. All sounds have the same, and two channels: the encoder's runs share tables that follow from these.</summary>
    private const float Quality = 0.3f;

    /// <summary>Decoders leave out so many samples at the start.</summary>
    private const int LeadIn = 1024;

    public static byte[] Encode(SoundBuffer sound)
    {
        float[][] channels = [WithLeadIn(sound.Left), WithLeadIn(sound.Right)];
        var length = channels[0].Length;
        var info = VorbisInfo.InitVariableBitRate(channels.Length, SoundBuffer.Rate, Quality);
        // The number only has to differ between streams of one file.
        var stream = new OggStream(1);
        stream.PacketIn(HeaderPacketBuilder.BuildInfoPacket(info));
        stream.PacketIn(HeaderPacketBuilder.BuildCommentsPacket(new Comments()));
        stream.PacketIn(HeaderPacketBuilder.BuildBooksPacket(info));

        using var file = new MemoryStream();
        Flush(true);
        var state = ProcessingState.Create(info);
        for (var start = 0; start < length; start += BlockLength)
        {
            state.WriteData(channels, Math.Min(BlockLength, length - start), start);
            TakePackets();
        }

        state.WriteEndOfStream();
        TakePackets();
        Flush(true);
        return file.ToArray();

        void TakePackets()
        {
            while (state.PacketOut(out var packet))
            {
                stream.PacketIn(packet);
                Flush(false);
            }
        }

        void Flush(bool isForced)
        {
            while (stream.PageOut(out var page, isForced))
            {
                file.Write(page.Header);
                file.Write(page.Body);
            }
        }
    }

    /// <summary>The end leads to the start: a sound that is repeated runs on, and others have nothing there.</summary>
    private static float[] WithLeadIn(float[] channel) => [.. channel.AsSpan(channel.Length - LeadIn), .. channel];
}
