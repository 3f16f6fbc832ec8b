using System.IO.Hashing;

namespace Engine;

/// <summary>Turns a request for a bundle into an open one, by way of the store. Made on the main thread, used on others.</summary>
/// <param name="isAtHand">Whether the bundle comes from this machine, where it can be read again.</param>
internal sealed class BundleSource(string name, Hash128 version, uint crc, long length, bool isAtHand)
{
    private readonly OpenBundles openBundles = Stage.Current.Service<OpenBundles>();
    private readonly BundleCache? cache = BundleStore.Current.WritingCache;
    private readonly string? stored = version.IsZero ? null : BundleStore.Current.Find(name, version);

    public bool WasStored => stored is not null;

    /// <summary>The bundle as the store has it, or null.</summary>
    public WebReply? FromStore()
    {
        if (stored is null)
            return null;
        try
        {
            if (crc != 0 && CrcOf(stored) != crc)
                throw new InvalidDataException("Its checksum differs.");
            return Reply(new Bundle(name, new BundleFile(stored), openBundles));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            // It is fetched anew.
            Log.Warning($"The stored bundle \"{name}\" is damaged: {error.Message}");
            BundleCache.Delete(stored);
            return null;
        }
    }

    /// <summary>Checks and stores what has come, so that a damaged file never counts as this version.</summary>
    public WebReply FromReply(WebReply reply)
    {
        if ((length != 0 && reply.Body.Length != length) || (crc != 0 && Crc32.HashToUInt32(reply.Body) != crc))
            throw new InvalidDataException($"The bundle \"{name}\" has arrived damaged.");
        var file = new BundleFile(reply.Body);
        if (!version.IsZero && cache is not null && TryStore(cache, reply.Body))
            file = new BundleFile(cache.Find(name, version)!);
        return Reply(new Bundle(name, file, openBundles));
    }

    private bool TryStore(BundleCache cache, byte[] content)
    {
        try
        {
            cache.Add(name, version, content);
            return true;
        }
        catch (Exception error) when (isAtHand && error is (IOException or UnauthorizedAccessException))
        {
            Log.Warning($"The bundle \"{name}\" is used without being stored: {error.Message}");
            return false;
        }
    }

    private static uint CrcOf(string path)
    {
        using var file = File.OpenRead(path);
        var sum = new Crc32();
        sum.Append(file);
        return sum.GetCurrentHashAsUInt32();
    }

    private static WebReply Reply(Bundle bundle) => new() { Status = 200, Asset = bundle };
}
