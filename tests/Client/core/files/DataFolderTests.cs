/*
 * Checks how the client keeps records in the player's data folder: saving and loading by type or
 * by name, the encryption, and the folder seen as a tree. The test class is made anew for each
 * test, so each has an empty player folder and a log of its own, and many checks end by reading
 * that log.
 */
using Brannock.FileSystem;
using Brannock.Utility;
using Newtonsoft.Json;
using Xunit;

namespace Client.Tests;

public sealed class DataFolderTests : IDisposable
{
    /// <summary>
    /// The folder is set up before the log is caught, so nothing written during the setup appears
    /// in it.
    /// </summary>
    private readonly PlayerFolder player = new();
    private readonly LogLines log = new();

    /// <summary>
    /// Undone in reverse, so that what clearing the folder may log goes to the former sink.
    /// </summary>
    public void Dispose()
    {
        log.Dispose();
        player.Dispose();
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ARecordComesBackAsItWasSaved(bool encryption)
    {
        GameDataUtils.Save(new Note { Text = "a [EOF] within" }, encryption);
        var file = File.ReadAllText(PlayerFolder.PathOf("data", "Note.json"));
        // A plain file is exactly the JSON and an end mark, and an encrypted one must differ from
        // it. The text holds the same mark, so a load may not cut at the first one.
        Assert.Equal(!encryption, file == """{"text":"a [EOF] within"}[EOF]""");
        Assert.Equal("a [EOF] within", GameDataUtils.Load<Note>(encryption)?.Text);

        GameDataUtils.Save("plain", "カード", encryption);
        Assert.Equal((true, "カード"), (GameDataUtils.DataFileExists("plain"), GameDataUtils.Load("plain", encryption)));
        GameDataUtils.Delete("plain");
        GameDataUtils.Delete<Note>();
        // A missing record is null and, as the empty log below shows, not worth a message. A name
        // that leads out of the folder throws.
        Assert.Equal((null, null), (GameDataUtils.Load("plain", encryption), GameDataUtils.Load<Note>(encryption)));
        Assert.Throws<ArgumentException>(() => GameDataUtils.Load("../other", encryption));
        Assert.Equal("", log.Take());
    }

    [Fact]
    public void EncryptedFilesOfOldStayReadable()
    {
        // Fixed bytes hold the format in place. Both directions are checked, so the same text,
        // password and salt must always give these bytes, or files already saved could no longer
        // be read.
        var bytes = Convert.FromHexString("CE26D5CB16DC4D4DE7A0644000D8CEB6");
        Assert.Equal("火 card", Crypt.Decrypt(bytes, CryptType.AES, "password1", "saltsalt"));
        Assert.Equal(bytes, Crypt.Encrypt("火 card", CryptType.AES, "password1", "saltsalt"));
    }

    [Fact]
    public void TheFolderIsBrowsedAsATree()
    {
        var root = new FileSystemFolder(GameDataUtils.DataPath);
        Assert.Empty(root.GetAllFiles());
        var chat = root.GetOrCreateFolder("chat");
        chat.CreateOrGetFile("room").Save("""{"text":"x"}""");
        Assert.Equal("x", chat.GetFile("room")?.ToJson<Note>().Text);
        Assert.Same(chat.GetFile("room"), chat.CreateOrGetFile("room"));

        // A second root knows nothing of the objects above and has to find the room on disk.
        var again = new FileSystemFolder(GameDataUtils.DataPath);
        Assert.True(again.GetFolder("chat")!.Exists("room"));
        Assert.Null(again.GetFile("missing"));
        // Taking the log also empties it, so the next check sees only the message about the
        // folder.
        Assert.Equal("", log.Take());
        Assert.Null(again.GetFile("chat"));
        Assert.Equal("[GameDataFolder]: chat はファイルではなくて、フォルダーです", log.Take());
        // Asking for a folder as a file gives null and a message, but creating a file in its place
        // throws.
        Assert.Throws<IOException>(() => again.CreateOrGetFile("chat"));

        CacheUtils.DeleteAll();
        Assert.False(Directory.Exists(GameDataUtils.DataPath));
    }

    private sealed class Note
    {
        [JsonProperty("text")]
        public string? Text { get; set; }
    }
}
