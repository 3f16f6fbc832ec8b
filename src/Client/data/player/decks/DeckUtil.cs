using System.Collections;
using System.Diagnostics.CodeAnalysis;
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
    /// <param name="number">The place in the deck list, from 1.</param>
    /// <param name="data">The deck.</param>
    /// <param name="callback">Runs when the deck list is up to date.</param>
    public static void SendCreateDeck(int number, DeckUpdateBase data, Action? callback) =>
        SendDeck(GameUrlBuilder.Deck.Create(), new HttpSendData<DeckCreateSendData>(0, new DeckCreateSendData(number, data)).ToJson(), callback);

    /// <param name="deckId">The server's number for the deck.</param>
    /// <param name="data">What it holds from now on.</param>
    /// <param name="callback">Runs when the deck list is up to date.</param>
    public static void SendUpdateDeck(int deckId, DeckUpdateBase data, Action? callback) =>
        SendDeck(GameUrlBuilder.Deck.Update(deckId), new HttpSendData<DeckUpdateSendData>(0, new DeckUpdateSendData(deckId, data)).ToJson(), callback);

    public static void SendDeleteDeck(int deckId, Action? callback) => SendDeck(GameUrlBuilder.Deck.Delete(deckId), [], callback);

    /// <summary>Asks what the next place for a deck costs, in crystals.</summary>
    public static void SendPrepareSlot(Action<int>? callback) => commonServerRequest(GameUrlBuilder.Deck.PrepareSlot(), [], response =>
    {
        if (TryRead<DeckEditIndexReceiveData>(response, () => SendPrepareSlot(callback), out var data))
            callback?.Invoke(data.Price);
    });

    /// <summary>Buys a place for a deck. The player can touch nothing meanwhile, so he buys but one. The callback makes room for it in the deck list.</summary>
    public static void SendPurchaseSlot(Action? callback) => commonServerRequest(
        GameUrlBuilder.Deck.PurchaseSlot(),
        [],
        response =>
        {
            if (!TryRead<DeckEditIndexReceiveData>(response, () => SendPurchaseSlot(callback), out var data))
                return;
            SetDeckCounts(data);
            GameDatabase.Player.SetCrystal(data.FreeCrystal, data.TollCrystal);
            GameDatabase.UpdatePlayer();
            callback?.Invoke();
        },
        true);

    /// <summary>Calls back with the cards and shields of the deck for beginners, one after the other from the first slot on.</summary>
    public static void GetBeginnerDeck(Action<Deck>? callback) => commonServerRequest(GameUrlBuilder.Deck.Beginner(), [], response =>
    {
        if (!TryRead<DeckUpdateBase>(response, () => GetBeginnerDeck(callback), out var data, false))
            return;
        var cards = Array.ConvertAll(data.Cards ?? [], card => card.MasterCardId);
        var shields = Array.ConvertAll(data.Shields ?? [], shield => shield.MasterShieldId);
        CardManager.Instance!.LoadCards(GameDatabase.Player.OpenID, cards, shields, callback);
    });

    /// <summary>Takes over an answer with the deck index. The callback runs when the deck list is up to date.</summary>
    public static void DeckCommonResponse(HttpResponseBase response, Action? callback, Action? retryCallback)
    {
        if (!TryRead<DeckEditIndexReceiveData>(response, retryCallback, out var data))
            return;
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

    public static void commonServerRequest(string url, JObject sendData, Action<HttpResponseBase>? onCompleteCallback, bool isMask = false) =>
        NetworkManager.HttpPostJson(url, sendData, onCompleteCallback, null, isMask);

    private static void SendDeck(string url, JObject body, Action? callback) =>
        commonServerRequest(url, body, response => DeckCommonResponse(response, callback, () => SendDeck(url, body, callback)), true);

    private static bool TryRead<T>(HttpResponseBase response, Action? retry, [NotNullWhen(true)] out T? payload, bool checksResult = true)
        where T : class
    {
        payload = null;
        if (ApiCommonErrorHandler.Call(response.StatusCode, retry))
        {
            Log.Error("[DeckUtil]: 通信エラー");
            return false;
        }

        if (!response.TryDeserializeJson<HttpReceiveData<T>>(out var data))
            return false;
        Log.Info("[DeckUtil]: 通信テスト成功");
        if (checksResult && ApiCommonErrorHandler.Call(data, retry))
            return false;
        payload = data.Payload;
        if (payload is null)
            Log.Error("[DeckUtil]: Payload is null!");
        return payload is not null;
    }

    private static void SetDeckCounts(DeckEditIndexReceiveData data)
    {
        GameDatabase.DeckList.SetMaxDeckNum(data.MaxDeckNum);
        GameDatabase.DeckList.SetGameDeckLimit(data.GameDeckLimit);
    }

    private static IEnumerator Import(DeckEntry[] entries, bool replacesAll, Action? callback)
    {
        var cardIds = entries.SelectMany(entry => entry.Cards ?? []).Select(card => card.MasterCardId).Distinct();
        var shieldIds = entries.SelectMany(entry => entry.Shields ?? []).Select(shield => shield.MasterShieldId).Distinct();
        Deck? catalogue = null;
        CardManager.Instance!.LoadCards(GameDatabase.Player.OpenID, [.. cardIds], [.. shieldIds], loaded => catalogue = loaded);
        yield return Wait.Until(() => catalogue is not null);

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
