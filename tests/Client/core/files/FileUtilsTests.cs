/*
 * Checks the file helpers: saving that survives an interruption, compression, the JSON forms,
 * names that must stay in a folder, and reads in the background. Tests work in a temporary folder
 * of their own, mostly on one target file. A safe save writes a copy beside the target and then
 * puts it in the target's place, and a safe load looks at both, which is why Copy appears in
 * several tests.
 */
using System.IO.Compression;
using System.Text;
using Brannock.Serialization;
using Brannock.Utility;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Xunit;

namespace Client.Tests;

public sealed class FileUtilsTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("client").FullName;

    private string Target => Path.Combine(folder, "player.json");

    /// <summary>
    /// Has to be the name that the safe save and load use for their copy, or the tests would look
    /// at the wrong file.
    /// </summary>
    private string Copy => Path.Combine(folder, "player.tmp");

    public void Dispose() => Directory.Delete(folder, true);

    /// <summary>What lies in the file and in its copy, and what a load makes of it: the object's "n", whether it failed, whether the copy is still there.</summary>
    [Theory]
    [InlineData("""{"n":1}""", null, 1, false, false)]
    [InlineData("""{"n":1}""", """{"n":2}""", 2, false, true)]
    [InlineData(null, """{"n":2}""", 2, false, true)]
    [InlineData("""{"n":1}""", """{"n":2""", 1, false, false)]
    [InlineData("""{"n":1}""", "", 1, false, false)]
    [InlineData(null, "[]", null, false, false)]
    [InlineData("""{"n":1""", null, null, true, false)]
    [InlineData("""{"n":1}{""", null, null, true, false)]
    [InlineData(null, null, null, false, false)]
    public void ALoadTakesTheNewestWholeObject(string? file, string? copy, int? number, bool fails, bool keepsCopy)
    {
        if (file is not null)
            File.WriteAllText(Target, file);
        if (copy is not null)
            File.WriteAllText(Copy, copy);

        // A whole copy wins over the file and stays. A broken, empty or non-object copy is deleted
        // without an error, and the file counts. Only a broken file with no good copy is an error;
        // no file at all is just null. In the fourth case the cut-off copy with 2 is dropped and 1
        // is loaded.
        Assert.Equal(number, (int?)FileUtils.SafeLoadJson(Target, out var error)?["n"]);
        Assert.Equal((fails, keepsCopy), (error is not null, File.Exists(Copy)));
    }

    [Fact]
    public void ASaveLeavesOneWholeFileOrTheOldOne()
    {
        Assert.True(FileUtils.SafeSaveJson(Target, JObject.Parse("""{"long":"and soon gone"}"""), out _));
        // Shorter than the text before, so anything left of the longer one would show in the
        // bytes.
        Assert.True(FileUtils.SafeSaveJson(Target, new JObject { ["n"] = 0.5f, ["t"] = "新" }, out _));
        // Pins the form: line feeds only, two spaces, no byte order mark, and characters outside
        // ASCII written as they are.
        Assert.Equal("{\n  \"n\": 0.5,\n  \"t\": \"新\"\n}"u8, File.ReadAllBytes(Target));
        Assert.Equal([Target], Directory.GetFiles(folder));

        // What cannot take its place is found by the next load.
        File.Delete(Target);
        // A folder under the target's name cannot be replaced by a file, so the save fails after
        // its copy is written. That copy must stay, as the load then gets the 3 from it.
        Directory.CreateDirectory(Target);
        Assert.False(FileUtils.SafeSaveJson(Target, new JObject { ["n"] = 3 }, out var error));
        Assert.NotNull(error);
        Assert.Equal(3, (int?)FileUtils.SafeLoadJson(Target, out _)?["n"]);
    }

    [Theory]
    [InlineData("")]
    [InlineData("カード, with \"quotes\" and 😀")]
    public void ACompressedTextIsOneGzipOfItsBase64(string text)
    {
        var bytes = StringUtil.Compress(text);
        // These two bytes open every gzip stream. The text inside is Base64 of the UTF-8 bytes,
        // and an empty text still makes a whole stream.
        Assert.Equal([0x1F, 0x8B], bytes[..2]);
        using var plain = new StreamReader(new GZipStream(new MemoryStream(bytes), CompressionMode.Decompress));
        Assert.Equal(Convert.ToBase64String(Encoding.UTF8.GetBytes(text)), plain.ReadToEnd());
        Assert.Equal(text, StringUtil.CreateFromCompressedStream(new MemoryStream(bytes)));
    }

    [Fact]
    public void RecordsAreKeptInEveryForm()
    {
        using var log = new LogLines();
        var record = new Score { Name = "x", Points = 7 };

        // A longer file lies there first, so a writer that does not cut it off would leave spaces
        // behind the record.
        File.WriteAllText(Target, new string(' ', 1000));
        FileUtils.SerializeJsonFile(Target, record);
        // This form is compact and begins with a byte order mark, unlike that of the safe save.
        Assert.Equal("\uFEFF{\"name\":\"x\",\"points\":7}", Encoding.UTF8.GetString(File.ReadAllBytes(Target)));
        Assert.Equal(7, FileUtils.DeserializeJsonFile<Score>(Target)?.Points);

        FileUtils.SaveJsonFile(Target, record);
        Assert.Equal(7, FileUtils.LoadJsonFile<Score>(Target)?.Points);
        Assert.True(FileUtils.SaveCompressedJson(Target, record, out _));
        Assert.Equal(7, FileUtils.LoadCompressedJson<Score>(Target, out _)?.Points);
        // The target is compressed by now, so the plain load cannot read it. It answers null
        // without a message, whereas DeserializeJsonFile below logs its failure.
        Assert.Null(FileUtils.LoadJsonFile<Score>(Target));
        Assert.Equal("", log.Take());

        Assert.Null(FileUtils.DeserializeJsonFile<Score>(Copy));
        Assert.StartsWith("[DeserializeJsonFile]: エラー：　", log.Take());
    }

    [Theory]
    [InlineData("chat", true)]
    [InlineData("ja/tex_cards", true)]
    [InlineData("..name..", true)]
    [InlineData("", false)]
    [InlineData(".", false)]
    [InlineData("../data2/x", false)]
    [InlineData("a/../../x", false)]
    [InlineData("a\\..\\..\\x", false)]
    [InlineData("/etc/passwd", false)]
    public void ANameFromOutsideNeverLeavesItsFolder(string name, bool isInside)
    {
        // The folder's name matters: "../data2/x" leads to a sibling whose path also begins with
        // "data", so comparing the beginnings of paths would not be enough. Backslashes count as
        // separators too, and an empty name or "." would mean the folder itself.
        var data = Path.Combine(folder, "data");
        if (isInside)
            Assert.Equal(Path.Combine(data, name), FileUtils.CombinePathInside(data, name));
        else
            Assert.Throws<ArgumentException>(() => FileUtils.CombinePathInside(data, name));
    }

    [Fact]
    public void BackgroundReadsAnswerOnTheThreadThatIsWanted()
    {
        using var stage = new SteppedStage();
        File.WriteAllText(Target, """{"name":"x","points":7}""");
        var answers = new List<string?>();
        var thread = Environment.CurrentManagedThreadId;
        var read = FileUtils.LoadFileAsync(Target, operation => answers.Add(operation.GetData()));
        var missing = FileUtils.LoadFileAsync(Copy, operation => answers.Add(operation.GetException()?.GetType().Name));
        FileUtilsAsync.ReadFileAsCustomJson<Score>(Target, result => answers.Add($"{result.GetResult<Score>()?.Points} {thread == Environment.CurrentManagedThreadId}"), true);
        // Nothing may be answered before the stage steps, however fast the reads are.
        Assert.Empty(answers);

        stage.Await(() => answers.Count == 3);
        Assert.True(read.IsDone && !read.IsError && missing.IsError);
        // The reads may end in any order, so the answers are sorted by character code: "7", "F",
        // "{". The "True" says that the answer came on the test's own thread.
        Assert.Equal(["7 True", "FileNotFoundException", "{\"name\":\"x\",\"points\":7}"], answers.Order(StringComparer.Ordinal));

        // With false the answer does not wait for the stage, so the test blocks on an event
        // instead of stepping. The failure is stored before the event is set, so it is there once
        // the wait ends.
        using var answered = new ManualResetEventSlim();
        File.WriteAllText(Target, "[]");
        Exception? failure = null;
        FileUtilsAsync.ReadFileAsCustomJson<Score>(Target, result =>
        {
            failure = result.Ex;
            answered.Set();
        }, false);
        Assert.True(answered.Wait(10_000));
        Assert.Equal("Json読み込みエラー", failure?.Message);
    }

    /// <summary>
    /// A folder goes when one above it is in the list: "/a/x/deep" lies in "/a/x" and "/b/c" in
    /// "/b". The shorter path comes first in the result.
    /// </summary>
    [Fact]
    public void OnlyTheTopmostFoldersAreLeft()
        => Assert.Equal(["/b", "/a/x"], FileUtils.FilterSubfolders(["/a/x/deep", "/a/x", "/b", "/b/c"]));

    private sealed class Score : IJsonSerialize
    {
        /// <summary>
        /// Fields and not auto-properties, because Deserialize passes them as out arguments.
        /// </summary>
        private string? name;
        private int points;

        [JsonProperty("name")]
        public string? Name
        {
            get => name;
            set => name = value;
        }

        [JsonProperty("points")]
        public int Points
        {
            get => points;
            set => points = value;
        }

        public void Serialize(IJsonWriter writer)
        {
            writer.Write("name", name);
            writer.Write("points", points);
        }

        /// <summary>
        /// Stops at the first name that fits, so one call takes at most one value and the reader
        /// has to call again for the next.
        /// </summary>
        public bool Deserialize(IJsonReader reader) => reader.Read("name", out name) || reader.Read("points", out points);
    }
}
