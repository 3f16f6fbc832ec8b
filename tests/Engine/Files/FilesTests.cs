/*
 * Checks on a real disk that files are written whole, replaced and moved. Each test works in its
 * own temporary folder, which is deleted afterwards.
 */
using Xunit;

namespace Engine.Tests;

public sealed class FilesTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("files").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    [Fact]
    public void AFileIsReplacedWholeOrNotAtAll()
    {
        var path = Path.Combine(folder, "new", "settings.json");
        Files.Write(path, "old and rather long", isPrivate: true);
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(path));

        // Disposed without being finished, the pending file must leave the old text as it was.
        using (var given = new PendingFile(path))
            given.Stream.WriteByte(1);
        Assert.Equal("old and rather long", File.ReadAllText(path));

        Files.Write(path, "新");
        Assert.Equal("新", File.ReadAllText(path));
        // No half-written or temporary file may stay beside the target.
        Assert.Single(Directory.GetFiles(Path.GetDirectoryName(path)!));
    }

    [Fact]
    public async Task What_a_virus_scanner_reads_for_a_moment_is_moved_and_replaced()
    {
        Assert.SkipUnless(OperatingSystem.IsWindows(), "Other systems let go of open files.");
        var path = Path.Combine(folder, "old", "settings.json");
        Files.Write(path, "old");
        await WhileScanned(() => Files.Write(path, "new"));
        await WhileScanned(() => Files.Move(Path.Combine(folder, "old"), Path.Combine(folder, "moved")));
        Assert.Equal("new", File.ReadAllText(Path.Combine(folder, "moved", "settings.json")));

        async Task WhileScanned(Action work)
        {
            // OpenRead shares the file for reading only, so replacing it or moving its folder
            // fails until the delayed task closes it after 100 ms. The work runs meanwhile and has
            // to outlast that.
            var scan = File.OpenRead(path);
            var end = Task.Delay(100).ContinueWith(_ => scan.Dispose());
            work();
            await end;
        }
    }
}
