/*
 * Marks and unmarks cards as one player through the bookmark calls, then checks the list, two
 * printings and a second player's view. ShowAsync reads both the number of copies and the mark, so
 * owning a card and having marked it are told apart.
 */
using Xunit;

namespace Server.Tests;

public sealed class CardTests
{
    [Fact]
    public async Task A_bookmark_belongs_to_one_printing_and_one_player()
    {
        await using var server = await TestServer.StartAsync(options => options with { ContentFolder = TestServer.BuiltContent });
        var (mira, noel) = (await TestClient.PrepareAsync(server, "Mira"), await TestClient.PrepareAsync(server, "Noel"));
        // Marking twice lists a card once, and unmarking one that was never marked is accepted.
        foreach (var path in (string[])["100001010/create", "100001010/create", "100003012/create", "100003012/delete", "100005012/delete"])
            await mira.CallAsync("bookmark/card/" + path);
        foreach (var path in (string[])["card/7/create", "shield/100001010/create", "deck/100001010/create"])
            Assert.NotEqual(0, (int)(await mira.AnswerAsync("bookmark/" + path))["result"]!);

        Assert.Equal("""{"card_bookmarks":[100001010],"shield_bookmarks":[]}""", (await mira.CallAsync("bookmark/index")).ToJsonString());
        Assert.Equal([(0, true), (3, false), (0, false)], [await ShowAsync(mira, 100001010), await ShowAsync(mira, 100001012), await ShowAsync(noel, 100001010)]);
    }

    private static async Task<(int Copies, bool IsMarked)> ShowAsync(TestClient player, int id)
    {
        var card = await player.CallAsync($"master_data/card/{id}/show", new { master_card_id = id });
        return ((int)card["possession_num"]!, (bool)card["bookmarked"]!);
    }
}
