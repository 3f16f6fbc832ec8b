/*
 * Checks a store that looks for bundle files, by name and version hash, in an ordered list of
 * cache folders. The tests add files through a cache, ask the store for them, and compare the
 * answers with what lies on disk in a temporary folder that Dispose removes after each test.
 */
using Xunit;

namespace Engine.Tests;

public sealed class BundleStoreTests : IDisposable
{
    private static readonly Hash128 first = Hash128.Of("1");
    private static readonly Hash128 second = Hash128.Of("2");

    private readonly string folder = Directory.CreateTempSubdirectory("store").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    [Fact]
    public void CachesAreSearchedInOrderAndFoundAgainAfterARestart()
    {
        var store = new BundleStore();
        Assert.False(store.IsReady);
        var common = store.AddCache(Path.Combine(folder, "common"));
        var local = store.AddCache(Path.Combine(folder, "local"));
        // The path is resolved before it is compared, so a detour through ".." gives the same
        // cache and not a second one.
        Assert.Same(common, store.AddCache(Path.Combine(folder, "x", "..", "common")));
        Assert.Same(common, store.WritingCache);

        common.Add("ja/../../etc", first, "common"u8);
        common.Add("ja/../../etc", second, "newer"u8);
        local.Add("ja/../../etc", first, "local"u8);
        // Two versions in common and one in local: the "../" in the name must not lead a file out
        // of its cache folder.
        Assert.Equal(3, Directory.GetFiles(folder, "*", SearchOption.AllDirectories).Length);
        Assert.Equal("common", Read(store, first));
        store.MoveBefore(local, common);
        Assert.Equal("local", Read(store, first));
        Assert.Null(store.Find("ja/../../ETC", first));

        // A leftover ".part" file has to be gone once the folder is added again, which leaves the
        // two real files counted below.
        File.WriteAllText(Path.Combine(common.Folder, "torn.part"), "left by a crash");
        store = new BundleStore();
        common = store.AddCache(common.Folder);
        // The order of versions is not promised, so they are sorted here; false comes before true,
        // which puts first ahead.
        Assert.Equal([first, second], store.VersionsOf("ja/../../etc").OrderBy(version => version == second));
        Assert.Equal(2, Directory.GetFiles(common.Folder).Length);
        store.Detach(common);
        Assert.Null(store.Find("ja/../../etc", first));
        Assert.Null(store.WritingCache);
    }

    [Fact]
    public void VersionsAreDroppedAndEmptiedFoldersNoticed()
    {
        var store = new BundleStore();
        var cache = store.AddCache(folder);
        cache.Add("a", first, "1"u8);
        cache.Add("a", second, "2"u8);
        cache.Add("b", first, "3"u8);
        // The version given is the one to keep; without one, every version of the name goes.
        Assert.True(store.Drop("a", second));
        Assert.Equal([second], store.VersionsOf("a"));
        Assert.True(store.Drop("a"));
        Assert.True(store.Drop("unknown"));
        Assert.Empty(store.VersionsOf("a"));
        Assert.NotNull(store.Find("b", first));

        File.Delete(store.Find("b", first)!);
        // The file was deleted without the store's knowledge, so Find must look at the disk and
        // VersionsOf must forget it too.
        Assert.Null(store.Find("b", first));
        Assert.Empty(store.VersionsOf("b"));
        cache.Add("b", first, "4"u8);
        Assert.NotNull(store.Find("b", first));
        Assert.True(cache.Clear());
        Assert.Empty(Directory.GetFiles(folder));
    }

    [Theory]
    [InlineData("0123456789abcdef0123456789ABCDEF", true)]
    [InlineData("00000000000000000000000000000000", true)]
    [InlineData("123", false)]
    [InlineData("", false)]
    [InlineData(null, false)]
    [InlineData("../../../../../etc/passwd/000000", false)]
    public void AHashReadsAsItIsWritten(string? text, bool isHash)
    {
        Assert.Equal(isHash, Hash128.TryParse(text, out var hash));
        // Refused text leaves a hash that writes as 32 zeros, which is also readable text, so the
        // returned bool must be checked. The path in the last row has exactly 32 characters and
        // fails by its letters, not its length.
        Assert.Equal(isHash ? text!.ToLowerInvariant() : new string('0', 32), hash.ToString());
    }

    private static string Read(BundleStore store, Hash128 version) => File.ReadAllText(store.Find("ja/../../etc", version)!);
}
