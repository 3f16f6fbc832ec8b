/*
 * Checks over HTTP how bundles, pictures and web pages are delivered. Each test starts its own
 * TestServer, fills its content with AddContent and then asks as a TestClient, taking addresses
 * from the server's answers where those are what is tested. Entries in server.Faults make chosen
 * downloads go wrong on purpose.
 */
using System.Text;
using Xunit;

namespace Server.Tests;

public sealed class ResourceTests
{
    [Fact]
    public async Task Games_are_told_of_new_data_as_soon_as_it_is_there()
    {
        await using var server = await TestServer.StartAsync();
        var client = new TestClient(server);
        // Going from 9 to 10 tells a comparison of numbers from one of text: as text, "10" comes
        // before "9", and the second read would still give "9 nine".
        server.AddContent("bundles/9/Android/master/card", "nine"u8.ToArray());
        Assert.Equal("9 nine", await ReadBundleAsync(client));
        server.AddContent("bundles/10/Android/master/card", "ten"u8.ToArray());
        Assert.Equal("10 ten", await ReadBundleAsync(client));
    }

    [Fact]
    public async Task Files_can_arrive_damaged_short_broken_off_slowly_or_not_at_all()
    {
        await using var server = await TestServer.StartAsync();
        var whole = Enumerable.Range(0, 100_000).Select(i => (byte)i).ToArray();
        server.AddContent("bundles/1/Android/big", whole);
        var client = new TestClient(server);
        async Task<byte[]> GetAsync(string fault)
        {
            // The key is path, space and fault, such as "content/bundles/1/Android/big short". It
            // has to be in place before the request, and TryAdd fails if the same key is still
            // there.
            Assert.True(server.Faults.TryAdd($"content/bundles/1/Android/big {fault}", out _));
            return await client.GetAsync($"{server.Game.Address}content/bundles/1/Android/big");
        }

        var damaged = await GetAsync("damaged");
        Assert.Equal(whole.Length, damaged.Length);
        Assert.NotEqual(whole, damaged);
        // A short answer passes for a complete one: the client gets the first 50,000 bytes and no
        // exception, unlike "cut" below.
        Assert.Equal(whole[..50_000], await GetAsync("short"));
        Assert.Equal(whole, await GetAsync("slow=40"));
        await Assert.ThrowsAsync<HttpRequestException>(() => GetAsync("cut"));
        await Assert.ThrowsAsync<HttpRequestException>(() => GetAsync("missing"));
        Assert.Equal(whole, await GetAsync("clear"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task Pictures_and_pages_come_from_the_addresses_that_the_distributor_tells(bool isOpen)
    {
        await using var server = await TestServer.StartAsync(options => options with { IsOpen = isOpen });
        server.AddContent("pictures/shield/7.png", [1, 2, 3]);
        // This file exists, so the refusal below does not come from a mere lack of it.
        server.AddContent("../data.txt", [4]);
        var client = new TestClient(server);
        var addresses = await client.CallAsync("client/distributor", new { platform = 2, client_version = "1.0.0" });

        Assert.Equal([1, 2, 3], await client.GetAsync($"{addresses["resource_url"]}/shield/7.png"));
        // The slashes are written as %2f because the client would fold away a plain "../" before
        // sending it.
        await Assert.ThrowsAsync<HttpRequestException>(() => client.GetAsync($"{addresses["resource_url"]}/..%2f..%2fdata.txt"));
        var pages = new[]
        {
            "credit/index", "help/index", "battle/index", "beginner/pre_beginner", "initial_deck/index", "guide/guide_card", "world/index",
            "tournament/index", "vorsel_gp/index",
        };
        var web = (string)addresses["webview_url"]!;
        foreach (var address in pages.SelectMany(page => new[] { $"{web}/ja/2/{page}.html", $"{web}/en/2/{page}.html" })
            .Concat([$"{web}/info/index/2/ja/info", $"{web}/info/index/2/en/info", (string)addresses["inquiry_url_detail"]!["uploadable"]!])
            .Append((string)addresses["official_url"]!))
        {
            var page = Encoding.UTF8.GetString(await client.GetAsync(address));
            Assert.Contains("<title>", page);
            Assert.DoesNotContain("{", page);
            // The piece before the first picture is skipped; each later piece begins with a
            // picture's address.
            foreach (var picture in page.Split("<img src=\"").Skip(1))
                Assert.StartsWith($"{addresses["resource_url"]}/", picture);
        }

        // Whoever makes up a code could otherwise write into a command that the page asks to run. At a closed server a friend would be turned away.
        foreach (var (code, isCode) in new[] { ("0000000012", true), ("0000000012%22;reboot", false), ("12", false), ("", false) })
        {
            var invitation = Encoding.UTF8.GetString(await client.GetAsync($"{addresses["official_url"]}/shotai/invitation?code={code}"));
            Assert.Equal(isCode && isOpen, invitation.Contains($"ninefold://invite?code={code}\"", StringComparison.Ordinal));
            // The check above looks for the code as it was sent, with %22. A page that decoded it
            // would hold a quote there and pass, so the command is looked for as well.
            Assert.DoesNotContain("reboot", invitation);
        }
    }

    private static async Task<string> ReadBundleAsync(TestClient client)
    {
        var bundles = (await client.CallAsync("client/assetbundle_version"))["assetbundle"]!;
        return $"{bundles["version"]} {Encoding.UTF8.GetString(await client.GetAsync($"{bundles["url"]}/Android/master/card"))}";
    }
}
