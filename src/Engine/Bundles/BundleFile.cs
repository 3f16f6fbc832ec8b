using System.Text;
using Microsoft.Win32.SafeHandles;

namespace Engine;

/// <summary>
/// A bundle's bytes, in memory or in a file that stays open: a mark, the length of the table, the table, then the assets one after another.
/// </summary>
internal sealed class BundleFile : IDisposable
{
    public const int HeadLength = 8;

    private readonly SafeFileHandle? file;
    private readonly ReadOnlyMemory<byte> memory;
    private readonly long dataStart;

    public BundleFile(string path)
    {
        file = File.OpenHandle(path, share: FileShare.Read | FileShare.Delete, options: FileOptions.RandomAccess);
        try
        {
            (Entries, dataStart) = ReadTable(RandomAccess.GetLength(file));
        }
        catch
        {
            file.Dispose();
            throw;
        }
    }

    public BundleFile(ReadOnlyMemory<byte> content)
    {
        memory = content;
        (Entries, dataStart) = ReadTable(content.Length);
    }

    /// <summary>How every bundle begins.</summary>
    public static ReadOnlySpan<byte> Mark => "BNL1"u8;

    public BundleEntry[] Entries { get; }

    public byte[] Read(BundleEntry entry) => Read(dataStart + entry.Offset, entry.Length);

    public void Dispose() => file?.Dispose();

    private (BundleEntry[] Entries, long DataStart) ReadTable(long length)
    {
        if (length < HeadLength || Read(0, HeadLength) is var head && !head.AsSpan().StartsWith(Mark))
            throw new InvalidDataException("This is no bundle.");
        var tableLength = BitConverter.ToInt32(head, Mark.Length);
        var start = HeadLength + (long)tableLength;
        if (tableLength < 0 || start > length)
            throw new InvalidDataException("The bundle is cut off.");
        try
        {
            using var reader = new BinaryReader(new MemoryStream(Read(HeadLength, tableLength)), Encoding.UTF8);
            var entries = new List<BundleEntry>();
            for (var left = reader.ReadInt32(); left > 0; left--)
                entries.Add(BundleEntry.Read(reader));
            if (entries.Exists(entry => entry.Offset < 0 || entry.Length < 0 || entry.Offset > length - start - entry.Length))
                throw new InvalidDataException("The bundle is cut off.");
            return ([.. entries], start);
        }
        catch (Exception error) when (error is EndOfStreamException or FormatException or ArgumentException)
        {
            throw new InvalidDataException("The bundle's table is damaged.", error);
        }
    }

    private byte[] Read(long start, int length)
    {
        if (file is null)
            return memory.Slice((int)start, length).ToArray();
        var bytes = new byte[length];
        for (var done = 0; done < length;)
        {
            var read = RandomAccess.Read(file, bytes.AsSpan(done), start + done);
            if (read == 0)
                throw new InvalidDataException("The bundle has become shorter.");
            done += read;
        }

        return bytes;
    }
}
