using System.Collections;
using Brannock.Network;
using Brannock.Network.Http;
using Engine;
using Game.Cards;
using Newtonsoft.Json.Linq;
using Requests.Http;

namespace Game.Decks;

/// <summary>
/// Keeps the player's decks on the server and in <see cref="GameDatabase"/> the same. Callbacks run only after a success; about everything else
/// the player has been told.
/// </summary>
public static class DeckUtil
{
    /// <summary>Fetches the player's decks and collection for somebody who cannot do without, and who hears when the player gives up.</summary>
    public static void SendDeckIndex(Component owner, Action callback, Action onFailure) =>
        new ApiCall(GameUrlBuilder.Deck.Index()) { Owner = owner, OnFailure = onFailure }.Send<DeckEditIndexReceiveData>(data => DeckCommonResponse(data, callback));

    /// <param name="number">The place in the deck list, from 1.</param>
    /// <param name="data">The deck.</param>
    /// <param name="callback">Runs when the deck list is up to date.</param>
    /// <param name="isQuiet">See <see cref="ApiCall.IsQuiet"/>.</param>
    public static void SendCreateDeck(int number, DeckUpdateBase data, Action? callback, bool isQuiet = false) =>
        SendDeck(GameUrlBuilder.Deck.Create(), new DeckCreateSendData(number, data), callback, isQuiet);

    /// <param name="deckId">The server's number for the deck.</param>
    /// <param name="data">What it holds from now on.</param>
    /// <param name="callback">Runs when the deck list is up to date.</param>
    /// <param name="isQuiet">See <see cref="ApiCall.IsQuiet"/>.</param>
    public static void SendUpdateDeck(int deckId, DeckUpdateBase data, Action? callback, bool isQuiet = false) =>
        SendDeck(GameUrlBuilder.Deck.Update(deckId), new DeckUpdateSendData(deckId, data), callback, isQuiet);

    public static void SendDeleteDeck(int deckId, Action? callback) => SendDeck(GameUrlBuilder.Deck.Delete(deckId), null, callback);

    /// <summary>Asks what the next place for a deck costs, in crystals.</summary>
    public static void SendPrepareSlot(Action<int>? callback) =>
        new ApiCall(GameUrlBuilder.Deck.PrepareSlot()) { IsMasked = true }.Send<DeckEditIndexReceiveData>(data => callback?.Invoke(data.Price));

    /// <summary>Buys a place for a deck. The player can touch nothing meanwhile, so they buy but one.</summary>
    public static void SendPurchaseSlot(Action? callback) => new ApiCall(GameUrlBuilder.Deck.PurchaseSlot()) { IsMasked = true }.Send<DeckEditIndexReceiveData>(data =>
    {
        SetDeckCounts(data);
        GameDatabase.Player.SetCrystal(data.FreeCrystal, data.TollCrystal);
        GameDatabase.UpdatePlayer();
        callback?.Invoke();
    });

    /// <summary>Calls back with the cards and shields of the deck for beginners, one after the other from the first slot on.</summary>
    public static void GetBeginnerDeck(Action<Deck>? callback) => new ApiCall(GameUrlBuilder.Deck.Beginner()) { IsMasked = true }.Send<DeckUpdateBase>(data =>
    {
        var cards = Array.ConvertAll(data.Cards ?? [], card => card.MasterCardId);
        var shields = Array.ConvertAll(data.Shields ?? [], shield => shield.MasterShieldId);
        CardManager.Instance!.LoadCards(GameDatabase.Player.OpenID, cards, shields, callback);
    });

    /// <summary>Makes a deck from a record that may be anybody's: what has no slot, or is not in the catalogue, is left out.</summary>
    public static void LoadDeck(string? name, IEnumerable<Cards.Cards> cards, IEnumerable<Shields> shields, Action<Deck> loaded)
    {
        var entry = new DeckEntry
        {
            Name = name,
            Cards = [.. cards.Where(card => card.Index is >= 0 and < Deck.CardSlots)],
            Shields = [.. shields.Where(shield => shield.Index is >= 0 and < Deck.ShieldSlots)],
        };
        LoadCatalogue([entry], catalogue => loaded(Make(entry, catalogue)));
    }

    /// <summary>Takes over an answer with the deck index. The callback runs when the deck list is up to date.</summary>
    public static void DeckCommonResponse(DeckEditIndexReceiveData data, Action? callback)
    {
        SetDeckCounts(data);
        if (data.UserCards is { } cards)
            GameDatabase.UserCard.SetCardData(cards);
        if (data.UserShields is { } shields)
            GameDatabase.UserCard.SetShieldData(shields);
        if (data.Decks is { } decks)
            UIManager.Instance!.StartTask(ImportDeckEntry(decks, callback));
        else
            callback?.Invoke();
    }

    /// <summary>A task that fills the whole deck list; places that no entry names become empty. Until it is done the old decks are there.</summary>
    public static IEnumerator ImportDeckEntry(DeckEntry[] deckEntrys, Action? callback) => Import(deckEntrys, true, callback);

    /// <summary>A task that replaces one deck of the deck list.</summary>
    public static IEnumerator ImportDeckEntryOne(DeckEntry deckEntry, Action? callback) => Import([deckEntry], false, callback);

    /// <summary>What the server is told of a deck. The name is the caller's to add.</summary>
    public static DeckUpdateBase ConvDeckData(Deck deck) => new()
    {
        Shields = [.. ConvShieldData(deck.Shields)],
        Cards = [.. ConvCardData(deck.Cards)],
    };

    public static List<DeckUpdateBase.CardEntry> ConvCardData(IReadOnlyList<ICard?> cards) =>
        [.. cards.Index().Where(slot => slot.Item is not null).Select(slot => new DeckUpdateBase.CardEntry { MasterCardId = slot.Item!.MasterId, Index = slot.Index })];

    public static List<DeckUpdateBase.ShieldEntry> ConvShieldData(IReadOnlyList<IShield?> shields) =>
        [.. shields.Index().Where(slot => slot.Item is not null).Select(slot => new DeckUpdateBase.ShieldEntry { MasterShieldId = slot.Item!.MasterShieldId, Index = slot.Index })];

    /// <summary>Posts as it is told to; failures are the caller's to tell.</summary>
    public static void commonServerRequest(string url, JObject sendData, Action<HttpResponseBase>? onCompleteCallback, bool isMask) =>
        NetworkManager.HttpPostJson(url, sendData, onCompleteCallback, isMask: isMask);

    /// <summary>The player waits until the deck list shows the change: another one, made from the old list, would undo it.</summary>
    private static void SendDeck(string url, object? deck, Action? callback, bool isQuiet = false)
    {
        var list = GameDatabase.DeckList;
        list.BeginImport();
        new ApiCall(url, deck) { IsMasked = true, IsQuiet = isQuiet, OnFailure = list.EndImport }.Send<DeckEditIndexReceiveData>(data =>
        {
            list.EndImport();
            var mask = UIManager.ShowScreenMask(url);
            DeckCommonResponse(data, () =>
            {
                UIManager.HideScreenMask(mask);
                callback?.Invoke();
            });
        });
    }

    private static void SetDeckCounts(DeckEditIndexReceiveData data)
    {
        GameDatabase.DeckList.SetMaxDeckNum(data.MaxDeckNum);
        GameDatabase.DeckList.SetGameDeckLimit(data.GameDeckLimit);
        if (data.MaxDeckNum > GameDatabase.DeckList.Count)
            GameDatabase.DeckList.AddDeckSlot(0);
    }

    /// <summary>Loads one of each card and shield that the decks name.</summary>
    private static void LoadCatalogue(DeckEntry[] entries, Action<Deck> loaded)
    {
        var cardIds = entries.SelectMany(entry => entry.Cards ?? []).Select(card => card.MasterCardId).Distinct();
        var shieldIds = entries.SelectMany(entry => entry.Shields ?? []).Select(shield => shield.MasterShieldId).Distinct();
        CardManager.Instance!.LoadCards(GameDatabase.Player.OpenID, [.. cardIds], [.. shieldIds], loaded);
    }

    private static IEnumerator Import(DeckEntry[] entries, bool replacesAll, Action? callback)
    {
        Deck? catalogue = null;
        var awaited = GameDatabase.DeckList;
        awaited.BeginImport();
        try
        {
            LoadCatalogue(entries, loaded => catalogue = loaded);
            yield return Wait.Until(() => catalogue is not null);
        }
        finally
        {
            awaited.EndImport();
        }

        var decks = Array.ConvertAll(entries, entry => Make(entry, catalogue!));
        var list = GameDatabase.DeckList;
        if (replacesAll)
            list.ClearAll();
        foreach (var (entry, deck) in entries.Zip(decks))
            list.Override(entry.DeckNumber, deck);
        GameDatabase.UpdateDeck(list);
        callback?.Invoke();
    }

    /// <summary>Every slot gets a card of its own. What the catalogue lacks stays empty.</summary>
    private static Deck Make(DeckEntry entry, Deck catalogue)
    {
        var deck = new Deck(entry);
        foreach (var slot in entry.Shields ?? [])
        {
            if (!HasSlot(deck.Shields, slot.Index) || catalogue.GetShieldByMasterId(slot.MasterShieldId) is not { } known)
                continue;
            var shield = (IShield)known.Clone();
            shield.Index = slot.Index;
            deck.SetShieldAt(slot.Index, shield);
        }

        foreach (var slot in entry.Cards ?? [])
        {
            if (!HasSlot(deck.Cards, slot.Index) || catalogue.GetCardByMasterId(slot.MasterCardId) is not { } known)
                continue;
            var card = (ICard)known.Clone();
            card.Index = slot.Index;
            deck.SetCardAt(slot.Index, card);
        }

        return deck;

        bool HasSlot<T>(IReadOnlyList<T> slots, int index)
        {
            if (index >= 0 && index < slots.Count)
                return true;
            Log.Error($"[DeckUtil]: The deck {entry.DeckId} has no slot {index}.");
            return false;
        }
    }
}
