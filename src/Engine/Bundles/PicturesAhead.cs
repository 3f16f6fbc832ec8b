namespace Engine;

/// <summary>
/// A program begins with the same pictures each time. They are kept in a file, from which the next start decodes them on another thread while its window opens.
/// A picture is only taken for one with the same name and bytes, so an old or damaged file costs time and nothing else.
/// </summary>
public sealed class PicturesAhead : IDisposable
{
    /// <summary>Decoded, a pixel takes four bytes.</summary>
    private const int MostPixels = 32 << 20;

    /// <summary>A bundle is sorted by name, so in the file each name follows its number.</summary>
    private const int OrderLength = 6;

    private static PicturesAhead? running;

    private readonly Lock gate = new();
    private readonly string file;
    private readonly List<Picture> expected;
    private readonly List<Picture> seen = [];
    private readonly Thread decoding;
    private long pixels;
    private volatile bool isOver;

    /// <summary>Begins to decode what the file holds, and to note the pictures of this start.</summary>
    public PicturesAhead(string file)
    {
        this.file = file;
        expected = Read();
        var waiting = new Queue<Picture>(expected);

        // More threads would slow the window's opening down: all of them wait for fresh memory.
        decoding = new Thread(() => DecodeAll(waiting)) { IsBackground = true, Name = "Pictures ahead" };
        decoding.Start();
        running = this;
    }

    /// <summary>Keeps this start's pictures for the next, where it has not come to enough of them before.</summary>
    public void Dispose()
    {
        lock (gate)
        {
            if (Interlocked.CompareExchange(ref running, null, this) == this && seen.Exists(picture => !picture.WasExpected))
                Write();
            expected.Clear();
            seen.Clear();
        }

        // The program may be about to end, and the library with it.
        isOver = true;
        decoding.Join();
    }

    /// <inheritdoc cref="PictureDecoder.Decode"/>
    internal static Texture Decode(string name, byte[] bytes) => running?.Take(name, bytes) ?? PictureDecoder.Decode(name, bytes);

    private void DecodeAll(Queue<Picture> waiting)
    {
        try
        {
            while (!isOver && waiting.TryDequeue(out var picture))
                _ = picture.Texture.Value;
        }
        catch (InvalidDataException error)
        {
            Log.Warning($"A picture of the last start is left out: {error.Message}");
        }
    }

    private Texture Take(string name, byte[] bytes)
    {
        Picture picture;
        lock (gate)
        {
            picture = expected.Find(known => known.Name == name && known.Bytes.AsSpan().SequenceEqual(bytes)) ?? new Picture(name, bytes, false);
            expected.Remove(picture);
            seen.Add(picture);
        }

        var texture = picture.Texture.Value;
        if (Interlocked.Add(ref pixels, texture.Width * texture.Height) > MostPixels)
            Task.Run(Dispose);
        return texture;
    }

    private List<Picture> Read()
    {
        try
        {
            using var kept = new BundleFile(file);
            return [.. kept.Entries.Select(entry => new Picture(entry.Name[OrderLength..], kept.Read(entry), true))];
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or InvalidDataException or ArgumentException)
        {
            return [];
        }
    }

    private void Write()
    {
        var kept = new BundleWriter();
        foreach (var (order, picture) in seen.Index())
            kept.Add($"{order}".PadLeft(OrderLength, '0') + picture.Name, AssetKinds.Texture, picture.Bytes);
        try
        {
            kept.Write(file);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The pictures of this start are not kept: {error.Message}");
        }
    }

    private sealed record Picture(string Name, byte[] Bytes, bool WasExpected)
    {
        public Lazy<Texture> Texture { get; } = new(() => PictureDecoder.Decode(Name, Bytes));
    }
}
