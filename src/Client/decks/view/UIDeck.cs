using Engine;
using Game.Cards;

namespace Game.Decks;

/// <summary>
/// A whole deck on the screen: five shield slots and 25 card slots. While a deck is edited, what the slots hold is that deck.
/// <see cref="UIDeckController"/> fills it.
/// </summary>
public sealed class UIDeck : Component
{
    private readonly List<DeckUIShield> uiShields = [];
    private readonly List<DeckUICard> uiCards = [];

    [Fill]
    private DeckUIShield UIShieldTemplate;

    [Fill]
    private DeckUICard UICardTemplate;

    [Fill]
    private GridGroup ShieldLayout, CardLayout;

    private Deck? deck;

    /// <summary>A shield slot was tapped; tells its index and all of them.</summary>
    public event Action<int, IReadOnlyList<DeckUIShield>>? OnShieldClicked;

    /// <summary>A card slot was tapped; tells its index and all of them.</summary>
    public event Action<int, IReadOnlyList<DeckUICard>>? OnCardClicked;

    /// <summary>Whether any printing that the player owns will do, as in a deck of somebody else's that they copy.</summary>
    public bool TakesAnyPrinting { get; set; }

    public IReadOnlyList<DeckUIShield> UIShields => uiShields;

    public IReadOnlyList<DeckUICard> UICards => uiCards;

    public List<DeckUIShield> UIShieldsWithoutEmpty => uiShields.FindAll(slot => !slot.IsEmpty);

    public List<DeckUICard> UICardsWithoutEmpty => uiCards.FindAll(slot => !slot.IsEmpty);

    /// <summary>The shield and card slots together.</summary>
    public IEnumerable<UISelectableCardBase> Slots => [.. uiShields, .. uiCards];

    /// <summary>How many slots are on.</summary>
    public int TargetCount => Slots.Count(slot => slot.IsOn);

    public List<DeckUIShield> IsOnShields() => uiShields.FindAll(slot => slot.IsOn);

    public List<DeckUICard> IsOnCards() => uiCards.FindAll(slot => slot.IsOn);

    public DeckUIShield GetShield(int index) => uiShields[index];

    public DeckUICard GetCard(int index) => uiCards[index];

    public int GetUIShieldCountByMasterId(int masterId) => uiShields.Count(slot => slot.Shield?.MasterShieldId == masterId);

    public int GetUICardCountByMasterId(int masterId) => uiCards.Count(slot => slot.Card?.MasterId == masterId);

    public int GetUIShieldCountByBaseId(int baseId) => uiShields.Count(slot => slot.Shield?.BaseId == baseId);

    public int GetUICardCountByBaseId(int baseId) => uiCards.Count(slot => slot.Card?.BaseId == baseId);

    /// <summary>Counts in the deck that was shown last, whatever the slots hold by now.</summary>
    public int GetShieldCount(int baseId) => deck?.Shields.Count(shield => shield?.BaseId == baseId) ?? 0;

    /// <inheritdoc cref="GetShieldCount"/>
    public int GetCardCountByBaseId(int baseId) => deck?.Cards.Count(card => card?.BaseId == baseId) ?? 0;

    /// <summary>The owned copies of a printing that no slot holds.</summary>
    public int NumOfAvailableShield(int masterId) => GameDatabase.UserCard.GetShieldCount(masterId) - GetUIShieldCountByMasterId(masterId);

    /// <inheritdoc cref="NumOfAvailableShield"/>
    public int NumOfAvailableCard(int masterId) => GameDatabase.UserCard.GetCardCount(masterId) - GetUICardCountByMasterId(masterId);

    /// <summary>Whether one more copy would be one that the player does not own.</summary>
    public bool IsGrayscaleShield(IShield shield) => TakesAnyPrinting
        ? CardManager.Instance!.GetShieldPrintings(shield.BaseId).Sum(GameDatabase.UserCard.GetShieldCount) <= GetUIShieldCountByBaseId(shield.BaseId)
        : NumOfAvailableShield(shield.MasterShieldId) < 1;

    /// <inheritdoc cref="IsGrayscaleShield"/>
    public bool IsGrayscaleCard(ICard card) => TakesAnyPrinting
        ? CardManager.Instance!.GetCardPrintings(card.BaseId).Sum(GameDatabase.UserCard.GetCardCount) <= GetUICardCountByBaseId(card.BaseId)
        : NumOfAvailableCard(card.MasterId) < 1;

    /// <summary>The column of a slot.</summary>
    public int GetAnimationIndex(int index) => index % CardLayout.ConstraintCount;

    /// <summary>Leaves the slots as they are.</summary>
    public void SetDeck(Deck deck) => this.deck = deck;

    public void SetClickEnable() => ForEachSlot(slot => slot.SetClickEnable(true));

    public void SetClickDisable() => ForEachSlot(slot => slot.SetClickDisable(true));

    public void SetOffAll()
    {
        ShieldOff();
        CardOff();
    }

    public void ShieldOff() => uiShields.ForEach(slot => slot.SetOff());

    public void CardOff() => uiCards.ForEach(slot => slot.SetOff());

    public void ShieldOff(int index) => uiShields[index].SetOff();

    public void CardOff(int index) => uiCards[index].SetOff();

    public void ShieldEmpty() => uiShields.ForEach(slot => slot.Empty());

    public void CardEmpty() => uiCards.ForEach(slot => slot.Empty());

    public void ShieldEmpty(List<int> indexes) => indexes.ForEach(index => uiShields[index].Empty());

    public void CardEmpty(List<int> indexes) => indexes.ForEach(index => uiCards[index].Empty());

    /// <summary>Fills a slot without showing it.</summary>
    public void LoadShield(int index, IShield shield) => uiShields[index].Load(shield, IsGrayscaleShield(shield));

    /// <inheritdoc cref="LoadShield"/>
    public void LoadCard(int index, ICard card) => uiCards[index].Load(card, IsGrayscaleCard(card));

    public void DisplayShield(int index, IShield shield, Action? callback) => DisplayShield(index, shield, IsGrayscaleShield(shield), callback);

    public void DisplayCard(int index, ICard card, Action? callback) => DisplayCard(index, card, IsGrayscaleCard(card), callback);

    public void DisplayShield(int index, IShield shield, bool isGrayscale, Action? callback) => uiShields[index].DisplayShield(shield, isGrayscale, callback);

    public void DisplayCard(int index, ICard card, bool isGrayscale, Action? callback) => uiCards[index].DisplayCard(card, isGrayscale, callback);

    public void FadeInShield(int index) => FadeIn(uiShields[index]);

    public void FadeInCard(int index) => FadeIn(uiCards[index]);

    public void ShowAllCardParams(bool value) => uiCards.ForEach(slot => slot.ShowCardParams(value));

    /// <summary>Without their layout the slots stay where they are, and can be moved.</summary>
    public void EnableLayoutSystem(bool value) => ShieldLayout.Enabled = CardLayout.Enabled = value;

    public void DisableLayoutSystem(bool value) => EnableLayoutSystem(!value);

    public void ForEachSlot(Action<UISelectableCardBase> action)
    {
        foreach (var slot in Slots)
            action(slot);
    }

    protected override void OnCreated()
    {
        AddSlots(uiShields, UIShieldTemplate, ShieldLayout, Deck.ShieldSlots, "Sheild", index => OnShieldClicked?.Invoke(index, uiShields));
        AddSlots(uiCards, UICardTemplate, CardLayout, Deck.CardSlots, "Card", index => OnCardClicked?.Invoke(index, uiCards));
    }

    private static void AddSlots<T>(List<T> slots, T template, GridGroup layout, int count, string name, Action<int> clicked)
        where T : UISelectableCardBase
    {
        for (var index = 0; index < count; index++)
        {
            var slot = (T)template.CopyObject(layout.SceneObject);
            slot.SceneObject.Name = $"{name}{index + 1}";
            slot.SetIndex(index);
            slot.Hide();
            slot.OnClickEvent += clicked;
            slots.Add(slot);
        }
    }

    private static void FadeIn(UISelectableCardBase slot)
    {
        if (slot.IsEmpty)
            return;
        slot.Show();
        slot.FadeIn();
    }
}
