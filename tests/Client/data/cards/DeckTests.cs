/*
 * Tests Deck as a set of fixed slots and as the zones that cards pass through in a battle, then
 * DeckList, which holds the player's decks. A card's Condition and the zone lists describe the
 * same thing twice: the deck's own methods change both, while a condition set on the card reaches
 * the lists only through ReloadDeck.
 */
using Game.Cards;
using Game.Master;
using R3;
using Xunit;

namespace Client.Tests;

public class DeckTests
{
    [Fact]
    public void CardsStayInTheirSlots()
    {
        var deck = new Deck(new DeckEntry { DeckId = 4, Name = "mine", Win = 3, Lose = 2, Draw = 1 });
        // The first slot, one in the middle and the last of 25. Each id is the slot plus one, so
        // ids and indices cannot be confused.
        foreach (var slot in new[] { 0, 3, 24 })
            deck.SetCardAt(slot, Make(slot + 1));
        deck.SetShieldAt(4, new Shield());
        deck.RenumberIndex();

        // The clone must keep the gaps as well as the cards.
        foreach (var shown in new[] { deck, (Deck)deck.Clone() })
        {
            Assert.Equal((25, 5, 1, 0), (shown.Cards.Count, shown.GetShields().Length, shown.FindNullCardOfFirst(), shown.FindNullShieldOfFirst()));
            Assert.Equal([(1, 0), (4, 3), (25, 24)], shown.GetCardsExceptNull().Select(card => (card.MasterId, card.Index)));
            Assert.Equal(25, shown.GetCardByIndex(24)!.MasterId);
            Assert.Null(shown.GetCardByIndex(25));
        }

        // Draws count as games: 3 wins out of 3 + 2 + 1.
        Assert.Equal(0.5f, deck.DeckData.WinningPercentage);
        // A clone takes the cards but starts without the record of games.
        Assert.Equal((0, false, 3), (((Deck)deck.Clone()).DeckData.NumberOfGames, ((Deck)deck.Clone()).IsOpen, ((Deck)deck.Clone()).InDeck.Count));
    }

    [Fact]
    public void CardsOfABattleGoFromZoneToZone()
    {
        var (first, second, third) = (Make(1), Make(2), Make(3));
        var deck = new Deck("mika", 7, [first, second, third], []);
        var counts = new List<int>();
        using var following = deck.ReactiveInDeck.CountChanged.Subscribe(counts.Add);
        using var log = new LogLines();

        deck.AddToBattleArea(first);
        first.SetCardData("hp", 0);
        Assert.Equal([first], deck.GetBattleAreaDeadCard());
        deck.AddToCemetery(first);
        deck.AddToCemetery(second);
        // Only moves out of the deck are counted: first leaves for the battle area, second for the
        // cemetery. Moving first on from the battle area changes nothing here.
        Assert.Equal([2, 1], counts);
        Assert.Empty(log.Take());
        deck.AddToCemetery(second);
        Assert.Contains("既にCemeteryに追加済みです", log.Take());
        // The repeated add is logged, and the list takes the card a second time.
        Assert.Equal([first, second, second], deck.Cemetery);

        deck.ReturnFromCemetery(first);
        // Coming back from the cemetery restores the HP, which was 0.
        Assert.Equal((CardCondition.InDeck, 10), (first.Condition, first.Hp));
        deck.ReturnFromBattleArea(first, CardCondition.Vanish);
        Assert.Contains("既にInDeckに追加済みです", log.Take());
        // The card is already back in the deck, so this return is logged and its condition does
        // not become Vanish.
        Assert.Equal(CardCondition.InDeck, first.Condition);
        Assert.Same(third, deck.GetCardFromHand(3));
        // An empty zone gives null.
        Assert.Null(deck.GetRandomCard(CardCondition.Vanish));

        // The server has moved cards on its own.
        third.SetCardData("condition", CardCondition.Vanish);
        first.SetCardData("condition", CardCondition.PlacingArea);
        // Sorts the cards into the lists again by their conditions. Until then third would still
        // be listed in the deck.
        deck.ReloadDeck();
        Assert.Equal([third], deck.Vanish);
        Assert.Empty(deck.InDeck);
        Assert.Equal((true, false, false), (deck.IsNamedBattingCard(1), deck.IsNamedBattingCard(2), deck.IsNamedBattingCard(3)));
    }

    /// <summary>
    /// The search runs from the highest index down and takes the first shield with life above zero.
    /// With "0 3 5 0 2" that is index 4; a negative life counts as broken, and null means none is
    /// left.
    /// </summary>
    [Theory]
    [InlineData("0 3 5 0 2", 4)]
    [InlineData("1 1 0 0 0", 1)]
    [InlineData("-2 0 0 0 0", null)]
    public void TheLastLivingShieldIsStruck(string lives, int? struck)
    {
        var shields = lives.Split(' ').Select((life, i) =>
        {
            var shield = new Shield { Index = i };
            shield.SetLife(int.Parse(life));
            return shield;
        });
        Assert.Equal(struck, new Deck("", [], shields).GetCurrentShield()?.Index);
    }

    [Fact]
    public void ADeckListHasAsManyPlacesAsThePlayerHasOpened()
    {
        var list = new DeckList();
        using var log = new LogLines();
        // Before Initialize the list is empty, and asking it must not throw.
        Assert.Null(list.GetDeck(0));
        Assert.Equal(0, list.MaxCardCountInAllDeck(1));
        // A number that makes no sense gives ten decks.
        list.Initialize(-5);
        Assert.Equal(10, list.Count);
        list.Initialize(3);
        // Deck numbers start at 1 and indices at 0.
        Assert.Same(list.GetDeck(2), list.GetDeckByDeckNumber(3));
        log.Take();
        Assert.Null(list.GetDeck(3));
        list.Override(0, new Deck());
        // Index 3 is just past the end, and number 0 is below the first. Both are logged and
        // change nothing.
        Assert.Equal("[DeckList]: Deck index is invalid\n[DeckList]: Deck Number is invalid!", log.Take());

        list.Override(1, new Deck("", [Make(1), Make(1), Make(1)], []));
        list.Override(2, new Deck("", [Make(1)], []));
        // The largest count in any one deck, not the sum over decks, which would be 4.
        Assert.Equal(3, list.MaxCardCountInAllDeck(1));

        list.AddDeckSlot(0);
        // Without a higher maximum, adding 0 slots leaves the count alone.
        Assert.Equal(3, list.Count);
        list.SetMaxDeckNum(6);
        list.AddDeckSlot(0);
        list.AddDeckSlot(2);
        // Six places and two more make eight, and the added deck is marked as new.
        Assert.Equal((8, 8, true), (list.Count, list.MaxNum, list.GetDeck(7)!.IsNew));
    }

    /// <summary>
    /// The base id equals the id, so cards made with one id are copies of the same card. Only id 1
    /// is Legendary.
    /// </summary>
    private static Card Make(int id) => new(new MasterCardData(new MasterCardData.Data { id = id, baseId = id, hp = 10, cardType = id == 1 ? CardType.Legendary : CardType.Unit }));
}
