/*
 * Checks what the server accepts, keeps and refuses when players receive, edit, copy and delete
 * decks, and what they pay for deck places and names. Each test starts its own server and prepares
 * its own player, so none depends on another. Refused calls are read with AnswerAsync, which shows
 * the result code, 700000 here, while CallAsync hands back the content of a successful answer.
 * Body builds the request for a deck and Find picks one out of the answer by its number.
 */
using System.Text.Json.Nodes;
using Xunit;

namespace Server.Tests;

public sealed class DeckTests
{
    [Fact]
    public async Task The_starter_deck_of_each_element_is_full_and_made_of_beginner_cards()
    {
        await using var server = await TestServer.StartAsync();
        var player = await (await TestClient.PrepareAsync(server, "Mira")).CallAsync("home/prepare");

        // Copies owned by card id. ToDictionary throws if a card is listed twice, so this also
        // demands one entry per card.
        var owned = player["user_cards"]!.AsArray().ToDictionary(card => (int)card!["master_card_id"]!, card => (int)card!["num"]!);
        Assert.Equal(4, player["decks"]!.AsArray().Count);
        foreach (var deck in player["decks"]!.AsArray())
        {
            Assert.True((bool)deck!["battle_ready"]!);
            // A full deck fills slots 0 to 24 with cards and 0 to 4 with shields, listed in slot
            // order.
            Assert.Equal(Enumerable.Range(0, 25), deck["cards"]!.AsArray().Select(card => (int)card!["index"]!));
            Assert.Equal(Enumerable.Range(0, 5), deck["shields"]!.AsArray().Select(shield => (int)shield!["index"]!));
            // Counted for each deck by itself: two decks may use the same copies, but one deck may
            // not use more than the player owns. A card missing from the collection fails on the
            // lookup.
            Assert.All(deck["cards"]!.AsArray().CountBy(card => (int)card!["master_card_id"]!), card => Assert.InRange(card.Value, 1, owned[card.Key]));
        }
    }

    [Fact]
    public async Task A_starter_deck_is_given_as_it_was_shown_and_only_once()
    {
        await using var server = await TestServer.StartAsync();
        var client = await TestClient.PrepareAsync(server, "Mika", PreparedPlayer.Pupil);
        var offers = (await client.CallAsync("initial_deck/show_list"))["decks"]!.AsArray();
        // The order matters below, where offers[1] is taken as the offer of element 1.
        Assert.Equal([0, 1, 2, 3], offers.Select(offer => (int)offer!["element"]!));
        // Element 4 is just past the last offer. The state read next is still 3, so a refused
        // choice does not use up the gift.
        Assert.Equal(700000, (int)(await client.AnswerAsync("initial_deck/give", new { element = 4 }))["result"]!);
        Assert.Equal(3, (int)(await client.CallAsync("tutorial/initial_check"))["state"]!);

        await client.CallAsync("initial_deck/give", new { element = 1 });
        var deck = Assert.Single((await client.CallAsync("deck/index"))["decks"]!.AsArray())!;
        Assert.True((bool)deck["battle_ready"]!);
        Assert.Equal(offers[1]!["cards"]!.ToJsonString(), deck["cards"]!.ToJsonString());
        Assert.Equal(deck["cards"]!.ToJsonString(), (await client.CallAsync("deck/initial_deck"))["cards"]!.ToJsonString());

        // Deleting the deck must not open the way to a second one: the gift stays spent even when
        // the player has no deck left.
        await client.CallAsync($"deck/{deck["deck_id"]}/delete");
        Assert.Equal(700000, (int)(await client.AnswerAsync("initial_deck/give", new { element = 2 }))["result"]!);
        Assert.Equal(0, (int)(await client.CallAsync("tutorial/initial_check"))["state"]!);
    }

    [Fact]
    public async Task Decks_stay_as_they_were_left()
    {
        await using var server = await TestServer.StartAsync();
        var client = await TestClient.PrepareAsync(server, "Mira");
        await client.CallAsync("deck/create", Body([(0, 1010), (3, 1010), (24, 2020)], deckNumber: 7));
        // The same deck is created twice on purpose. Find accepts exactly one deck of number 7, so
        // the second call has to replace the first deck and not add another.
        var deck = Find(await client.CallAsync("deck/create", Body([(0, 1010), (3, 1010), (24, 2020)], deckNumber: 7)), 7);
        await server.RestartAsync();

        var index = await client.CallAsync("deck/index");
        Assert.Equal(deck.ToJsonString(), Find(index, 7).ToJsonString());
        // Slots 0, 3 and 24 keep their gaps; cards are not moved together. An empty name comes
        // back as "Deck 7", and three cards are stored but not ready for battle.
        Assert.Equal("""[{"index":0,"master_card_id":1010},{"index":3,"master_card_id":1010},{"index":24,"master_card_id":2020}]""", deck["cards"]!.ToJsonString());
        Assert.Equal("Deck 7", (string)deck["name"]!);
        Assert.False((bool)deck["battle_ready"]!);

        // This body carries deck number 0, yet the deck is still found under 7: an update goes by
        // the id in the path and leaves the number alone.
        var renamed = Find(await client.CallAsync($"deck/{deck["deck_id"]}/update", Body([(1, 1010)], name: "One")), 7);
        Assert.Equal("One", (string)renamed["name"]!);
        Assert.Single(renamed["cards"]!.AsArray());
        // A name of 25 characters and one with a line break are both refused.
        foreach (var name in new[] { new string('x', 25), "two\nlines" })
            Assert.Equal(700000, (int)(await client.AnswerAsync($"deck/{deck["deck_id"]}/update", Body([], name: name)))["result"]!);
        var left = await client.CallAsync($"deck/{deck["deck_id"]}/delete");
        Assert.DoesNotContain(left["decks"]!.AsArray(), other => (int)other!["deck_number"]! == 7);
    }

    /// <summary>
    /// The numbers are pairs of slot and card, so 5, 1010, 5, 1020 puts two cards into slot 5. Slot
    /// 25 is one past the last, and the last row asks for four copies of 1010.
    /// </summary>
    [Theory]
    [InlineData("wrong slot", 25, 1010)]
    [InlineData("slot taken twice", 5, 1010, 5, 1020)]
    [InlineData("no such card", 0, 7)]
    [InlineData("not owned", 0, 1100)]
    [InlineData("more than three", 0, 1010, 1, 1010, 2, 1010, 3, 1010)]
    public async Task Impossible_decks_change_nothing(string reason, params int[] slots)
    {
        await using var server = await TestServer.StartAsync();
        var client = await TestClient.PrepareAsync(server, "Mira");
        var before = await client.CallAsync("deck/index");
        var cards = slots.Chunk(2).Select(slot => (slot[0], slot[1])).ToArray();

        var answer = await client.AnswerAsync("deck/create", Body(cards, deckNumber: 1));
        // The reason serves only as the message shown when the case fails.
        Assert.True((int)answer["result"]! == 700000, reason);
        Assert.NotEmpty((string)answer["error_message"]!);
        Assert.Equal(before.ToJsonString(), (await client.CallAsync("deck/index")).ToJsonString());
    }

    [Fact]
    public async Task A_deck_copied_from_others_takes_what_the_player_has()
    {
        await using var server = await TestServer.StartAsync();
        var client = await TestClient.PrepareAsync(server, "Mira");

        // A foil that only its plain printing can stand for, a card that nothing can, and one copy too many.
        var deck = Find(
            await client.CallAsync("deck/create", Body([(0, 1051), (1, 1100), (2, 1050), (3, 1050), (4, 1050)], deckNumber: 9, replace: true)), 9);
        Assert.Equal("0:1050 2:1050 3:1050", string.Join(' ', deck["cards"]!.AsArray().Select(card => $"{card!["index"]}:{card["master_card_id"]}")));
    }

    [Fact]
    public async Task Places_for_decks_and_new_names_are_paid_in_crystals()
    {
        await using var server = await TestServer.StartAsync();
        var client = await TestClient.PrepareAsync(server, "Mira");
        var before = await client.CallAsync("deck/extend/prepare");
        var after = await client.CallAsync("deck/extend/purchase");
        Assert.Equal((int)before["max_deck_num"]! + 1, (int)after["max_deck_num"]!);
        Assert.Equal((int)before["free_crystal"]! - (int)before["price"]!, (int)after["free_crystal"]!);

        var crystals = (int)after["free_crystal"]!;
        // Each new name costs 150. The name holds the amount before paying: with 250 left the
        // player becomes M250 and has 100, and the loop ends.
        while (crystals >= 150)
        {
            var answer = await client.CallAsync("profile/update_name", new { name = $"M{crystals}" });
            Assert.Equal(crystals -= 150, (int)answer["crystal"]!["free_amount"]!);
        }

        Assert.Equal(700000, (int)(await client.AnswerAsync("profile/update_name", new { name = "Broke" }))["result"]!);
        // Adding 150 gives back the amount in the last name paid for, which shows that the refused
        // "Broke" changed nothing.
        Assert.Equal($"M{crystals + 150}", (string)(await client.CallAsync("home/index"))["user_profile"]!["name"]!);
    }

    /// <summary>
    /// The member names are those of the request itself, so renaming one changes what is sent.
    /// Shields are left empty, so no deck built here is complete.
    /// </summary>
    private static object Body((int Index, int Id)[] cards, int deckNumber = 0, string name = "", bool replace = false) => new
    {
        deck_number = deckNumber,
        name,
        auto_replace = replace,
        cards = cards.Select(card => new { master_card_id = card.Id, index = card.Index }),
        shields = Array.Empty<object>(),
    };

    /// <summary>
    /// Single throws when no deck or more than one has the number, so each use also checks that it
    /// is unique.
    /// </summary>
    private static JsonNode Find(JsonNode index, int number) => index["decks"]!.AsArray().Single(deck => (int)deck!["deck_number"]! == number)!;
}
