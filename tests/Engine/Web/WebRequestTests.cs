/*
 * Checks web requests against local hosts: what is sent, which replies count as whole, when a
 * transfer is given up, which addresses are refused and how bundles are stored. Most tests make a
 * request, hand it to Finish and compare its status, error flags and content. Finish sends, waits
 * up to ten real seconds for the end and then runs a frame. The request's own sense of time comes
 * from the stepped clock, which moves only when a test advances it.
 */
using System.Text;
using Xunit;

namespace Engine.Tests;

public sealed class WebRequestTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("web").FullName;
    private readonly SteppedTime time = new();
    private readonly Stage stage;

    public WebRequestTests() => stage = new Stage(time);

    public void Dispose() => Directory.Delete(folder, true);

    [Fact]
    public void HeadersAndBodyArriveExactlyAsGiven()
    {
        using var host = RawHost.Answering("200 OK", "{\"result\":0}", "Set-Cookie: SESSIONID=other", "X-Version: 7");
        var request = WebRequest.Post(host.Url + "/api/home", "{\"名\":1}");
        // The unusual blanks are meant: the value must arrive as written, not tidied up or turned
        // down.
        request.SetHeader("Content-Type", "application / json");
        request.SetHeader("Cookie", "SESSIONID=abc");
        Assert.Equal((false, 0, 0f), (request.IsDone, request.Status, request.Progress));
        request.Send();
        // A second Send, and the third in Finish, must not send again; the count of two requests
        // below includes the one to /second.
        request.Send();
        Finish(request);
        Assert.Equal((200, "{\"result\":0}", "7", null), (request.Status, request.Text, request.Headers!["x-version"], request.Error));

        // The first reply has set a cookie; this request shows that it is not kept and sent along.
        Finish(WebRequest.Get(host.Url + "/second"));
        Assert.Equal(2, host.Requests.Count);
        var sent = host.Requests.First();
        Assert.StartsWith("POST /api/home HTTP/1.1\r\n", sent);
        Assert.Contains("\r\nContent-Type: application / json\r\n", sent);
        Assert.Contains("\r\nCookie: SESSIONID=abc\r\n", sent);
        // The host keeps a request as Latin1, one character per byte, so the expected UTF-8 body
        // is read the same way: the one Japanese sign becomes three characters.
        Assert.EndsWith("\r\n\r\n" + Encoding.Latin1.GetString("{\"名\":1}"u8), sent);
        Assert.DoesNotContain("Accept-Encoding", sent);
        Assert.DoesNotContain("Cookie", host.Requests.Last());
        // A line break within a value would begin a header of its own, so SetHeader throws.
        Assert.Throws<ArgumentException>(() => request.SetHeader("Cookie", "a\r\nHost: b"));
    }

    /// <summary>
    /// In turn: a whole reply without a body, a whole one with an error status, a body of 2 bytes
    /// where 9 were promised, chunks without the closing one, nothing at all, and something that is
    /// not HTTP. A reply cut short gives status 0 even if its head said 200.
    /// </summary>
    [Theory]
    [InlineData("HTTP/1.1 204 No Content\r\n\r\n", 204, false, false)]
    [InlineData("HTTP/1.1 500 Oops\r\nContent-Length: 2\r\n\r\n{}", 500, false, true)]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Length: 9\r\n\r\n{}", 0, true, false)]
    [InlineData("HTTP/1.1 200 OK\r\nTransfer-Encoding: chunked\r\n\r\n2\r\n{}\r\n", 0, true, false)]
    [InlineData("", 0, true, false)]
    [InlineData("SSH-2.0\r\n", 0, true, false)]
    public void AReplyCountsOnlyWhenItIsWhole(string reply, int status, bool isNetworkError, bool isHttpError)
    {
        using var host = new RawHost(async (_, stream) => await stream.WriteAsync(Encoding.ASCII.GetBytes(reply)));
        var path = Path.Combine(folder, "saved");
        var request = WebRequest.Get(host.Url);
        request.SaveTo = path;
        Finish(request);
        Assert.Equal((status, isNetworkError, isHttpError), (request.Status, request.IsNetworkError, request.IsHttpError));
        Assert.Equal(isNetworkError || isHttpError, request.Error is not null);
        Assert.Equal(request.Error is null, File.Exists(path));
        // Besides the saved file nothing may be left in the folder, such as a part of a broken
        // download.
        Assert.True(Directory.GetFiles(folder).Length <= 1);
    }

    [Fact]
    public void ARedirectIsNotFollowed()
    {
        using var other = RawHost.Answering("200 OK", "there");
        using var host = RawHost.Answering("302 Found", "moved", $"Location: {other.Url}/");
        var request = WebRequest.Get(host.Url);
        Finish(request);
        // The redirect is reported as it came, with its status line as the error, and the other
        // host hears nothing.
        Assert.Equal((302, "302 Found"), (request.Status, request.Error));
        Assert.Empty(other.Requests);
    }

    [Fact]
    public void OnlySilenceEndsATransferHoweverLongItTakes()
    {
        // Each permit lets the host write one more byte, so the test decides when something
        // arrives.
        using var next = new SemaphoreSlim(0);
        using var host = new RawHost(async (path, stream) =>
        {
            await stream.WriteAsync("HTTP/1.1 200 OK\r\nContent-Length: 4\r\n\r\n"u8.ToArray());
            for (var i = 0; i < (path == "/slow" ? 4 : 2); i++)
            {
                await next.WaitAsync();
                await stream.WriteAsync("."u8.ToArray());
            }

            // Keeps the connection open after the last byte, so that a short reply looks silent
            // rather than cut off.
            await next.WaitAsync();
        });
        var slow = WebRequest.Get(host.Url + "/slow");
        slow.Send();
        for (var i = 0; i < 4; i++)
        {
            // Four times 20 seconds make 80 in all, far more than the 31 that end the silent
            // transfer below, but a byte arrives after each 20.
            time.Advance(TimeSpan.FromSeconds(20));
            Assert.False(slow.IsDone);
            next.Release();
            // The byte must have arrived before the clock moves on, or two steps would add up to
            // 40 seconds of silence. After byte i + 1 of 4, the progress is above i / 4.
            Assert.True(SpinWait.SpinUntil(() => slow.Progress > i / 4f, TimeSpan.FromSeconds(10)));
        }

        Finish(slow);
        Assert.Equal("....", slow.Text);
        // This permit is for the host's answer to /slow, which still waits after its last byte;
        // left waiting, it could take one meant for /silent.
        next.Release();

        var silent = WebRequest.Get(host.Url + "/silent");
        next.Release(2);
        silent.Send();
        // Two of the four promised bytes are there, so the silence counted from here lies in the
        // middle of a body.
        Assert.True(SpinWait.SpinUntil(() => silent.Progress >= 0.5f, TimeSpan.FromSeconds(10)));
        Assert.Equal(1, Background.Count);
        time.Advance(TimeSpan.FromSeconds(31));
        Finish(silent);
        Assert.Equal((0, true), (silent.Status, silent.IsNetworkError));
        next.Release();
    }

    [Fact]
    public void AnAbortedRequestEndsAtOnce()
    {
        using var gate = new SemaphoreSlim(0);
        // The host does not answer before the gate opens, so only Abort can have ended the
        // request.
        using var host = new RawHost((_, _) => gate.WaitAsync());
        var request = WebRequest.Get(host.Url);
        request.Send();
        request.Abort();
        Assert.True(request.IsDone && request.IsNetworkError);
        // IsDone is set at once, but the work behind it ends a little later and must not wait for
        // the host.
        Assert.True(SpinWait.SpinUntil(() => Background.Count == 0, TimeSpan.FromSeconds(10)));
        gate.Release(10);

        var unsent = WebRequest.Get(host.Url);
        unsent.Dispose();
        // Sending after Dispose does not throw, and the request counts as done.
        unsent.Send();
        Assert.True(unsent.IsDone);
    }

    [Theory]
    [InlineData("http://192.0.2.1/")]
    [InlineData("ftp://127.0.0.1/")]
    [InlineData("file:///etc/hostname")]
    [InlineData("/etc/hostname")]
    [InlineData("home/index")]
    [InlineData("")]
    public void UnsafeAndUnreadableAddressesAreRefused(string url)
    {
        var request = WebRequest.Get(url);
        // The clock stands still, so the limit on silence cannot be what ends these requests.
        Finish(request);
        Assert.Equal((0, true, 0), (request.Status, request.IsNetworkError, request.Bytes.Length));
    }

    [Fact]
    public void ShippedFilesAreReadLikePages()
    {
        // The blank and the Japanese sign are escaped in the file's address, so reading it works
        // only if they are turned back.
        var file = Path.Combine(Files.Shipped, $"{Guid.NewGuid():N} 名.txt");
        Files.Write(file, "shipped");
        var request = WebRequest.Get(new Uri(file).AbsoluteUri);
        var missing = WebRequest.Get(new Uri(file + ".none").AbsoluteUri);
        Finish(request);
        Finish(missing);
        File.Delete(file);
        Assert.Equal((200, "shipped"), (request.Status, request.Text));
        Assert.Equal((404, true), (missing.Status, missing.IsHttpError));
    }

    [Fact]
    public void The_name_of_an_asset_does_not_tell_where_its_host_is()
    {
        using var host = new RawHost((_, stream) => RawHost.Reply(stream, "200 OK", "hello"u8.ToArray()));
        var request = WebRequest.GetAsset<TextAsset>($"{host.Url}/secret/note");
        Finish(request);
        // Only the last part of the path becomes the name. Without a text asset the default pair
        // of nulls is compared, so the test fails with a plain difference.
        Assert.Equal(("note", "hello"), request.Asset is TextAsset note ? (note.Name, note.Text) : default);
    }

    [Fact]
    public void ABundleOfThisMachineNeedsNoRoomInTheStoreAsOthersDo()
    {
        Files.Cache = folder;
        var file = Path.Combine(folder, "shipped.bundle");
        var writer = new BundleWriter();
        writer.AddText("note", "hello");
        var whole = writer.ToArray();
        Files.Write(file, whole);
        using var host = new RawHost((_, stream) => RawHost.Reply(stream, "200 OK", whole));
        // The cache would have to lie below a file, where no folder can be made, so storing has to
        // fail. The bundle from this machine loads all the same; the one from the host does not.
        var cache = BundleStore.Current.AddCache(Path.Combine(file, "cache"));

        foreach (var (address, isHad) in new[] { (new Uri(file).AbsoluteUri, true), (host.Url + "/bundle", false) })
        {
            var request = WebRequest.GetBundle(address, "texts", BundleInfo.Of(whole).Hash);
            Finish(request);
            Assert.Equal((isHad, true), ((request.Asset as Bundle)?.Load<TextAsset>("note")?.Text == "hello", cache.HasFailed));
        }
    }

    [Fact]
    public void ABundleIsStoredOnlyUndamagedAndThenNeedsNoHost()
    {
        BundleStore.Current.AddCache(folder);
        var writer = new BundleWriter();
        writer.AddText("note", "hello");
        var whole = writer.ToArray();
        var info = BundleInfo.Of(whole);
        var damaged = whole.ToArray();
        // One flipped bit leaves the length as it was, so only the content can show the damage.
        damaged[^1] ^= 1;
        using var host = new RawHost((path, stream) => RawHost.Reply(stream, "200 OK", path == "/good" ? whole : damaged));

        // With no address and nothing stored yet, there is nowhere to get the bundle from.
        var missing = WebRequest.GetBundle(null, "ja/texts", info.Hash);
        var bad = WebRequest.GetBundle(host.Url + "/bad", "ja/texts", info.Hash, info.Crc, info.Length);
        Finish(missing);
        Finish(bad);
        Assert.True(missing.IsNetworkError && bad.IsNetworkError);
        Assert.Empty(BundleStore.Current.VersionsOf("ja/texts"));

        // The first round loads and stores the bundle. The other two find it in the store, so
        // neither the damaged copy nor the missing address matters.
        string?[] addresses = [host.Url + "/good", host.Url + "/bad", null];
        foreach (var address in addresses)
        {
            var request = WebRequest.GetBundle(address, "ja/texts", info.Hash, info.Crc, info.Length);
            Finish(request);
            Assert.Equal(200, request.Status);
            var bundle = Assert.IsType<Bundle>(request.Asset);
            Assert.Equal(("ja/texts", "hello"), (bundle.Name, bundle.Load<TextAsset>("note")!.Text));
            bundle.Unload(true);
        }

        // One request for the damaged bundle and one for the good one; the later rounds have asked
        // for nothing.
        Assert.Equal(2, host.Requests.Count);
        // A stored file that has become unreadable must not block the bundle: it is fetched again,
        // here without a checksum or length given.
        File.WriteAllText(BundleStore.Current.Find("ja/texts", info.Hash)!, "torn");
        var again = WebRequest.GetBundle(host.Url + "/good", "ja/texts", info.Hash);
        Finish(again);
        Assert.NotNull(again.Asset);
    }

    private void Finish(WebRequest request)
    {
        request.Send();
        Assert.True(SpinWait.SpinUntil(() => request.IsDone, TimeSpan.FromSeconds(10)), "The request has not ended.");
        stage.Frame();
    }
}
