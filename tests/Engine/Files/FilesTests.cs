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

        using (var given = new PendingFile(path))
            given.Stream.WriteByte(1);
        Assert.Equal("old and rather long", File.ReadAllText(path));

        Files.Write(path, "新");
        Assert.Equal("新", File.ReadAllText(path));
        Assert.Single(Directory.GetFiles(Path.GetDirectoryName(path)!));
    }
}
