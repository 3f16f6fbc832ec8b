using Engine;

namespace Game.Cards;

/// <summary>
/// The cards and shields of a player: a place of the deck list that can be edited, or a deck in a battle, whose cards go from zone to zone.
/// An empty slot holds null.
/// </summary>
public sealed class Deck
{
    public const int CardSlots = 25;
    public const int ShieldSlots = 5;

    private List<ICard?> cards = [];
    private List<IShield?> shields = [];
    private readonly List<IShield?> reserves = [];
    private readonly ObservableList<ICard> cemetery = new();
    private readonly ObservableList<ICard> vanish = new();
    private readonly ObservableList<ICard> inDeck = new();

    /// <summary>All cards that have ever been on the field.</summary>
    private readonly ObservableList<ICard> area = new();

    /// <summary>An empty deck that the server does not know yet.</summary>
    public Deck()
    {
        EditData = new EditData(true, true);
    }

    /// <summary>A deck of the server's list, with all slots empty.</summary>
    public Deck(DeckEntry deckEntry)
    {
        ID = deckEntry.DeckId;
        Name = deckEntry.Name ?? "";
        DeckData = new DeckData { Win = deckEntry.Win, Lose = deckEntry.Lose, Draw = deckEntry.Draw, IsBattleReady = deckEntry.BattleReady };
        EditData = new EditData(false, true);
        AddNullToCards(CardSlots);
        AddNullToShields(ShieldSlots);
    }

    /// <summary>The same cards and shields in the same slots, without any games played.</summary>
    public Deck(Deck deck)
        : this(deck.PlayerId, deck.cards, deck.shields)
    {
        ID = deck.ID;
        Name = deck.Name;
        FillInDeck();
    }

    /// <summary>A deck for a battle, with all cards still in it.</summary>
    public Deck(string? playerId, int battlePlayerId, IEnumerable<ICard?> cards, IEnumerable<IShield?> shields)
        : this(playerId, cards, shields)
    {
        FillInDeck();
    }

    public Deck(string? playerId, IEnumerable<ICard?> cards, IEnumerable<IShield?> shields)
    {
        PlayerId = playerId;
        this.cards.AddRange(cards);
        this.shields.AddRange(shields);
    }

    public IReadOnlyList<ICard?> Cards => cards;

    public IReadOnlyList<IShield?> Shields => shields;

    public IReadOnlyList<IShield?> Reserves => reserves;

    public IReadOnlyList<ICard> Cemetery => cemetery;

    public IReadOnlyList<ICard> Vanish => vanish;

    public IReadOnlyList<ICard> InDeck => inDeck;

    public ObservableList<ICard> ReactiveCemetery => cemetery;

    public ObservableList<ICard> ReactiveVanish => vanish;

    public ObservableList<ICard> ReactiveInDeck => inDeck;

    /// <summary>Whether the place in the deck list can be used.</summary>
    public bool IsOpen => EditData?.IsOpen ?? false;

    /// <summary>Whether the server does not know the deck yet.</summary>
    public bool IsNew => EditData?.IsNew ?? false;

    /// <summary>Whether the server lets the player fight with the deck.</summary>
    public bool IsBattleReady => DeckData.IsBattleReady;

    public DeckData DeckData { get; } = new();

    public EditData? EditData { get; }

    /// <summary>The owner; null for the decks of the deck list.</summary>
    public string? PlayerId { get; }

    public string Name { get; private set; } = "";

    /// <summary>The server's number for the deck; 0 when it has none.</summary>
    public int ID { get; private set; }

    public bool isRental => DeckData.Rental;

    public void SetName(string name) => Name = name;

    public void SetDeckID(int id) => ID = id;

    public void SetRental(bool rental) => DeckData.Rental = rental;

    public void SetNoOpen() => EditData?.IsOpen = false;

    /// <summary>Takes over the list itself; the zones stay as they are.</summary>
    public void SetCards(List<ICard?> cards) => this.cards = cards;

    /// <summary>Takes over the list itself.</summary>
    public void SetShields(List<IShield?> shields) => this.shields = shields;

    public void SetCardAt(int index, ICard? card) => cards[index] = card;

    public void SetShieldAt(int index, IShield? shield) => shields[index] = shield;

    /// <summary>The first card with a base id, or null.</summary>
    public ICard? GetCard(int cardId)
    {
        var found = cards.Find(card => card?.BaseId == cardId);
        if (found is null)
            Log.Error($"[Deck]: Card with ID: {cardId} does not exist!");
        return found;
    }

    public ICard? GetCardByIndex(int cardIndex) => cards.ElementAtOrDefault(cardIndex);

    public IShield? GetShieldByIndex(int shieldsIndex) => shields.ElementAtOrDefault(shieldsIndex);

    public ICard? GetCardByMasterId(int masterId) => cards.Find(card => card?.MasterId == masterId);

    public IShield? GetShieldByMasterId(int masterId) => shields.Find(shield => shield?.MasterShieldId == masterId);

    public List<ICard> GetCardListByMasterId(int masterId) => [.. Filled(cards).Where(card => card.MasterId == masterId)];

    public List<ICard> GetCardListByBaseId(int baseId) => [.. Filled(cards).Where(card => card.BaseId == baseId)];

    public List<IShield> GetShieldListByMasterId(int masterId) => [.. Filled(shields).Where(shield => shield.MasterShieldId == masterId)];

    public ICard[] GetCardsByCondition(CardCondition condition) => [.. Filled(cards).Where(card => card.Condition == condition)];

    /// <summary>One of the cards in a condition, each as likely as the others; null when there is none.</summary>
    public ICard? GetRandomCard(CardCondition condition)
    {
        var choice = GetCardsByCondition(condition);
        return choice.Length == 0 ? null : choice[Chance.Source.Next(choice.Length)];
    }

    /// <summary>The first card with a base id that is still in the deck.</summary>
    public ICard? GetCardFromHand(int baseId) => cards.Find(card => card?.Condition == CardCondition.InDeck && card.BaseId == baseId);

    /// <summary>Whether a legendary of that base id is on the field: two of them cannot meet without loss.</summary>
    public bool IsNamedBattingCard(int baseId) =>
        Filled(cards).Any(card => card.BaseId == baseId && card.Type == CardType.Legendary && card.Condition is CardCondition.PlacingArea or CardCondition.BattleArea);

    /// <param name="cardId">A base id.</param>
    public bool HasCard(long cardId) => Filled(cards).Any(card => card.BaseId == cardId);

    public bool HasShield(int shieldId) => Filled(shields).Any(shield => shield.MasterShieldId == shieldId);

    /// <summary>All shield slots, the empty ones too.</summary>
    public IShield?[] GetShields() => [.. shields];

    public int GetCardCount(int masterId) => Filled(cards).Count(card => card.MasterId == masterId);

    public int GetShieldCount(int masterId) => Filled(shields).Count(shield => shield.MasterShieldId == masterId);

    public int GetElementCount(Element element) => Filled(cards).Count(card => card.Element == element);

    public List<ICard> GetCardsExceptNull() => [.. Filled(cards)];

    public List<IShield> GetShieldsExceptNull() => [.. Filled(shields)];

    /// <summary>The first empty card slot; -1 when all are filled.</summary>
    public int FindNullCardOfFirst() => cards.IndexOf(null);

    /// <summary>The first empty shield slot; -1 when all are filled.</summary>
    public int FindNullShieldOfFirst() => shields.IndexOf(null);

    public ICard[] GetBattleAreaDeadCard() => [.. Filled(cards).Where(card => card.Condition == CardCondition.BattleArea && card.IsDead())];

    /// <summary>The living shield with the highest index: the one that is struck next.</summary>
    public IShield? GetCurrentShield() => Filled(shields).Where(shield => shield.Life.Value >= 1).MaxBy(shield => shield.Index);

    public void ExchangeCard(int indexA, int indexB) => (cards[indexA], cards[indexB]) = (cards[indexB], cards[indexA]);

    public void ExchangeShield(int indexA, int indexB) => (shields[indexA], shields[indexB]) = (shields[indexB], shields[indexA]);

    /// <summary>Orders cards and shields; every slot must be filled.</summary>
    public void SortCardByMasterID()
    {
        cards.Sort((a, b) => a!.MasterId.CompareTo(b!.MasterId));
        shields.Sort((a, b) => a!.MasterShieldId.CompareTo(b!.MasterShieldId));
    }

    /// <inheritdoc cref="SortCardByMasterID"/>
    public void SortCardByIndex()
    {
        cards.Sort((a, b) => a!.Index.CompareTo(b!.Index));
        shields.Sort((a, b) => a!.Index.CompareTo(b!.Index));
    }

    /// <summary>Tells every card and shield the slot that it is in.</summary>
    public void RenumberIndex()
    {
        for (var i = 0; i < cards.Count; i++)
        {
            if (cards[i] is { } card)
                card.Index = i;
        }

        for (var i = 0; i < shields.Count; i++)
        {
            if (shields[i] is { } shield)
                shield.Index = i;
        }
    }

    public void AddNullToCards(int num) => AddNull(cards, num);

    public void AddNullToShields(int num) => AddNull(shields, num);

    public void AddNullToReserves(int num) => AddNull(reserves, num);

    public object Clone() => new Deck(this);

    public void AddToCemetery(ICard card)
    {
        SetCondition(card, CardCondition.Cemetery);
        if (cemetery.Contains(card))
            GameLog.ErrorOutput("既にCemeteryに追加済みです");
        cemetery.Add(card);
        inDeck.Remove(card);
    }

    public void ReturnFromCemetery(ICard card)
    {
        SetCondition(card, CardCondition.InDeck);
        card.ResetParameter();
        cemetery.Remove(card);
        inDeck.Add(card);
    }

    public void AddToCemeteryFromVanish(ICard card)
    {
        SetCondition(card, CardCondition.Cemetery);
        vanish.Remove(card);
        cemetery.Add(card);
    }

    public void AddToVanishFromCemetery(ICard card)
    {
        SetCondition(card, CardCondition.Vanish);
        cemetery.Remove(card);
        vanish.Add(card);
    }

    public void AddToVanish(ICard card)
    {
        SetCondition(card, CardCondition.Vanish);
        if (vanish.Contains(card))
            GameLog.ErrorOutput("既にVanishに追加済みです");
        vanish.Add(card);
        inDeck.Remove(card);
    }

    public void ReturnFromVanish(ICard card, CardCondition condition)
    {
        SetCondition(card, condition);
        card.ResetParameter();
        vanish.Remove(card);
        inDeck.Add(card);
    }

    public void AddToBattleArea(ICard card)
    {
        SetCondition(card, CardCondition.BattleArea);
        AddToArea(card);
    }

    public void AddToPlacingArea(ICard card)
    {
        SetCondition(card, CardCondition.PlacingArea);
        AddToArea(card);
    }

    /// <summary>Takes a card back into the deck, unless it is there.</summary>
    public void ReturnFromBattleArea(ICard card, CardCondition condition)
    {
        if (inDeck.Contains(card))
        {
            GameLog.ErrorOutput("既にInDeckに追加済みです");
            return;
        }

        SetCondition(card, condition);
        card.ResetParameter();
        inDeck.Add(card);
    }

    /// <summary>Moves every card to the zone that its condition names; those in the deck stay where they are.</summary>
    public void ReloadDeck()
    {
        foreach (var card in GetCardsExceptNull())
        {
            switch (card.Condition)
            {
                case CardCondition.Cemetery when !cemetery.Contains(card):
                    AddToCemetery(card);
                    break;
                case CardCondition.Vanish when !vanish.Contains(card):
                    AddToVanish(card);
                    break;
                case CardCondition.BattleArea when !area.Contains(card):
                    AddToBattleArea(card);
                    break;
                case CardCondition.PlacingArea:
                    AddToPlacingArea(card);
                    break;
            }
        }
    }

    private static void SetCondition(ICard card, CardCondition condition) => card.SetCardData("condition", condition);

    private static IEnumerable<T> Filled<T>(IEnumerable<T?> slots)
        where T : class
        => slots.OfType<T>();

    private static void AddNull<T>(List<T?> slots, int num)
        where T : class
    {
        for (var i = 0; i < num; i++)
            slots.Add(null);
    }

    private void FillInDeck()
    {
        foreach (var card in Filled(cards))
            inDeck.Add(card);
    }

    private void AddToArea(ICard card)
    {
        if (!area.Contains(card))
            area.Add(card);
        inDeck.Remove(card);
    }
}
