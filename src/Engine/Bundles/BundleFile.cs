/*
 * Reads a bundle's table once, on construction, and an asset's bytes anew at each request. Both
 * constructors set their source first and then run ReadTable, which checks the head and every
 * entry's range before an entry can be used. All access goes through the private Read, which hides
 * whether the bytes come from memory or from the open handle.
 */
using System.Text;
using K4os.Compression.LZ4;
using Microsoft.Win32.SafeHandles;

namespace Engine;

/// <summary>
/// A bundle's bytes, in memory or in a file that stays open: a mark, the length of the table, the table, then the assets one after another.
/// Each may be packed with LZ4, which the mark says.
/// </summary>
internal sealed class BundleFile : IDisposable
{
    /// <summary>
    /// Four bytes of mark and four of table length.
    /// </summary>
    public const int HeadLength = 8;

    private readonly SafeFileHandle? file;
    private readonly ReadOnlyMemory<byte> memory;
    /// <summary>
    /// Entry offsets count from here, the first byte behind the table.
    /// </summary>
    private readonly long dataStart;
    private readonly bool isPacked;

    public BundleFile(string path)
    {
        // Sharing for deletion lets the file be deleted while the bundle is open.
        file = File.OpenHandle(path, share: FileShare.Read | FileShare.Delete, options: FileOptions.RandomAccess);
        try
        {
            (Entries, dataStart, isPacked) = ReadTable(RandomAccess.GetLength(file));
        }
        catch
        {
            // A constructor that throws leaves the caller nothing to dispose, so the handle is
            // closed here.
            file.Dispose();
            throw;
        }
    }

    public BundleFile(ReadOnlyMemory<byte> content)
    {
        memory = content;
        (Entries, dataStart, isPacked) = ReadTable(content.Length);
    }

    public static ReadOnlySpan<byte> Mark => "BNL1"u8;

    public static ReadOnlySpan<byte> PackedMark => "BNL4"u8;

    public BundleEntry[] Entries { get; }

    public byte[] Read(BundleEntry entry)
    {
        // The entry's length is that of the stored bytes, before unpacking.
        var data = Read(dataStart + entry.Offset, entry.Length);
        return isPacked ? LZ4Pickler.Unpickle(data) : data;
    }

    public void Dispose() => file?.Dispose();

    private (BundleEntry[] Entries, long DataStart, bool IsPacked) ReadTable(long length)
    {
        // A source shorter than the head is read only as far as it goes, so that the check below
        // can reject it.
        var head = Read(0, (int)Math.Min(length, HeadLength));
        var isPacked = head.AsSpan().StartsWith(PackedMark);
        if (length < HeadLength || !(isPacked || head.AsSpan().StartsWith(Mark)))
            throw new InvalidDataException("This is no bundle.");
        var tableLength = BitConverter.ToInt32(head, Mark.Length);
        // Added as long, since a table length near the int limit would overflow.
        var start = HeadLength + (long)tableLength;
        if (tableLength < 0 || start > length)
            throw new InvalidDataException("The bundle is cut off.");
        try
        {
            using var reader = new BinaryReader(new MemoryStream(Read(HeadLength, tableLength)), Encoding.UTF8);
            var entries = new List<BundleEntry>();
            for (var left = reader.ReadInt32(); left > 0; left--)
                entries.Add(BundleEntry.Read(reader));
            // Subtracting avoids the overflow that a huge offset plus length would cause. With
            // length 100, start 40 and 20 bytes, the last valid offset is 40.
            if (entries.Exists(entry => entry.Offset < 0 || entry.Length < 0 || entry.Offset > length - start - entry.Length))
                throw new InvalidDataException("The bundle is cut off.");
            return ([.. entries], start, isPacked);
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
        // One read may return fewer bytes than asked for, so it repeats until all are there. Each
        // names its own position, so parallel loads share no file pointer.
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
