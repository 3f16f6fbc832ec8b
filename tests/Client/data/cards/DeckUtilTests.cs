/*
 * Checks how decks, deck places and bookmarks pass between client and server, by playing them
 * through a started game with small card and shield tables. The constructor registers a player and
 * loads the user data before it subscribes to the static deck event, so the updates counter holds
 * just what the test itself caused. Send hands a completion callback to a call and steps the stage
 * until it has run; the tests then read the result from the static GameDatabase.
 */
using Game.Cards;
using Game.Decks;
using Server.Faults;
using Xunit;

namespace Client.Tests;

/// <summary>Decks on their way between the game and the server.</summary>
public sealed class DeckUtilTests : IDisposable
{
    /// <summary>
    /// The cards are numbered 1 to 9 and the one shield is 1, so a number such as 999 finds no row.
    /// </summary>
    private readonly StartedGame game = new(
        StartedGame.Table("card", string.Join(',', Enumerable.Range(1, 9).Select(id => $$"""{"card_id":{{id}},"base_id":{{id}},"is_beginner":true}"""))),
        StartedGame.Table("shield", """{"shield_id":1,"base_id":1,"life":3,"is_beginner":true}"""),
        StartedGame.Table("skill", ""),
        StartedGame.Table("card_voice", ""));

    private int updates;

    public DeckUtilTests()
    {
        game.LoadTables();
        game.Register();
        game.Make("CardManagers");
        game.Make("UIManager");
        var request = game.Users.LoadUserData(null);
        game.Stage.Await(() => request.IsDone);
        GameDatabase.OnDeckUpdated += Count;
    }

    public void Dispose()
    {
        // The event is static and outlives this object, so a handler left on it would also be
        // called during later tests.
        GameDatabase.OnDeckUpdated -= Count;
        game.Dispose();
    }

    [Fact]
    public void CardsComeBackInTheirSlots()
    {
        var deck = new Deck(new DeckEntry());
        // Card 7 goes into two slots and there are gaps between the slots, so merging equal cards
        // or closing the gaps would show in the lists below.
        foreach (var (slot, card) in new[] { (0, 7), (3, 7), (24, 9) })
            deck.SetCardAt(slot, CardManager.Instance!.CreateMasterCard(card));
        deck.SetShieldAt(4, CardManager.Instance!.CreateMasterShield(1));
        var body = DeckUtil.ConvDeckData(deck);
        body.Name = "mine";

        Send(done => DeckUtil.SendCreateDeck(5, body, done));
        Assert.Equal(1, updates);
        var saved = GameDatabase.DeckList.GetDeckByDeckNumber(5)!;
        Assert.Equal(("mine", false), (saved.Name, saved.IsNew));
        Assert.Equal([(7, 0), (7, 3), (9, 24)], saved.GetCardsExceptNull().Select(card => (card.MasterId, card.Index)));
        Assert.Equal([(1, 4)], saved.GetShieldsExceptNull().Select(shield => (shield.MasterShieldId, shield.Index)));
        Assert.NotSame(saved.Cards[0], saved.Cards[3]);

        // Slot 4 is empty, so the exchange moves the card there, and slots 0, 3, 24 must come back
        // from the server as 0, 4, 24.
        saved.ExchangeCard(3, 4);
        Send(done => DeckUtil.SendUpdateDeck(saved.ID, DeckUtil.ConvDeckData(saved), done));
        Assert.Equal([0, 4, 24], GameDatabase.DeckList.GetDeckByDeckNumber(5)!.GetCardsExceptNull().Select(card => card.Index));

        var isStillImporting = false;
        Send(done =>
        {
            DeckUtil.SendDeleteDeck(saved.ID, done);
            // This second import starts while the deletion is under way. Its callback must still
            // see IsImporting set, and the flag must be down once the deletion has called back.
            UIManager.Instance!.StartTask(DeckUtil.ImportDeckEntryOne(new() { DeckNumber = 2 }, () => isStillImporting = GameDatabase.DeckList.IsImporting));
        });
        Assert.Equal((true, false), (isStillImporting, GameDatabase.DeckList.IsImporting));
        // A deleted deck's number can still be looked up and gives a deck marked as new, not null.
        Assert.True(GameDatabase.DeckList.GetDeckByDeckNumber(5)!.IsNew);
        Assert.False(GameDatabase.DeckList.GetDeckByDeckNumber(1)!.IsNew);
    }

    [Fact]
    public void ASlotThatNoDeckHasCostsNoOtherCard()
    {
        // Deck 1 loses the card in slot 99 and the unknown card 999 but keeps card 2 at slot 2.
        // Deck 3 loses the shield at -1 and keeps its card. Number 2 has no entry and shows as
        // new.
        DeckEntry[] entries =
        [
            new() { DeckId = 1, DeckNumber = 1, Cards = [new() { Index = 99, MasterCardId = 1 }, new() { Index = 2, MasterCardId = 2 }, new() { Index = 3, MasterCardId = 999 }] },
            new() { DeckId = 3, DeckNumber = 3, Cards = [new() { Index = 0, MasterCardId = 1 }], Shields = [new() { Index = -1, MasterShieldId = 1 }] },
        ];
        Send(done => UIManager.Instance!.StartTask(DeckUtil.ImportDeckEntry(entries, done)));
        Assert.Equal("2 at 2; new; 1 at 0", string.Join("; ", Enumerable.Range(1, 3).Select(Show)));

        Send(done => UIManager.Instance!.StartTask(DeckUtil.ImportDeckEntryOne(new() { DeckNumber = 2, Cards = entries[1].Cards }, done)));
        Assert.Equal("2 at 2; 1 at 0; 1 at 0", string.Join("; ", Enumerable.Range(1, 3).Select(Show)));
        // One update for each import, not for each deck, since the first import brought two
        // entries.
        Assert.Equal(2, updates);
    }

    [Fact]
    public void ASecondClickBuysNoSecondPlace()
    {
        var price = 0;
        Send(done => DeckUtil.SendPrepareSlot(answer =>
        {
            price = answer;
            done();
        }));
        var (crystals, places) = (GameDatabase.Player.TotalCrystal, GameDatabase.DeckList.Count);
        Send(done =>
        {
            DeckUtil.SendPurchaseSlot(done);
            // Runs before the stage is stepped again, so the mask must be up as soon as
            // SendPurchaseSlot has returned.
            Assert.True(UIManager.Instance!.ScreenMask!.SceneObject.IsActive);
        });
        // Adding zero places must change nothing, so the count below is still one purchase higher.
        GameDatabase.DeckList.AddDeckSlot(0);
        Assert.Equal((crystals - price, places + 1), (GameDatabase.Player.TotalCrystal, GameDatabase.DeckList.Count));
        Assert.True(price > 0);
    }

    [Fact]
    public void TheDeckForBeginnersHasAsManyCardsAsTheServerSays()
    {
        Deck? deck = null;
        DeckUtil.GetBeginnerDeck(loaded => deck = loaded);
        game.Stage.Await(() => deck is not null);
        Assert.Equal((25, 3), (deck!.Cards.Count, deck.Shields.Count));
    }

    [Fact]
    public void OnlyAWholeAnswerChangesTheBookmarks()
    {
        var calls = 0;
        // Card 3 is bookmarked on the client alone, so an answer from the server that is taken
        // over removes it.
        GameDatabase.UserCard.SetBookmarkCard([3]);
        // The fault strikes once, which lets the retry below succeed.
        game.Server.Faults.Add("bookmark/index", new Fault(FaultKind.Status, 500) { Once = true });
        BookmarkUtil.UpdateBookmarkData(() => calls++);
        game.Stage.Await(() => game.Bundles.Dialogs == 1);
        Assert.Equal((0, true), (calls, GameDatabase.UserCard.IsCardBookmark(3)));

        game.Bundles.Retry!();
        game.Stage.Await(() => calls == 1);
        Assert.False(GameDatabase.UserCard.IsCardBookmark(3));
    }

    private static string Show(int number)
    {
        var deck = GameDatabase.DeckList.GetDeckByDeckNumber(number)!;
        return deck.IsNew ? "new" : string.Join(", ", deck.GetCardsExceptNull().Select(card => $"{card.MasterId} at {card.Index}"));
    }

    private void Count(DeckList decks) => updates++;

    private void Send(Action<Action> call)
    {
        var isDone = false;
        call(() => isDone = true);
        game.Stage.Await(() => isDone);
    }
}
