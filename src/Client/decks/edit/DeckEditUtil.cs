using System.Diagnostics.CodeAnalysis;
using Brannock.ScreenManagement;
using Game.Cards;
using Game.Decks;

namespace Game.DeckEdit;

/// <summary>Brings changes of decks to the server. Places are counted from 0; callbacks run once the deck list shows the change.</summary>
public static class DeckEditUtil
{
    private static DeckList Decks => GameDatabase.DeckList;

    /// <summary>Whether any slot of the view holds another printing than that of the active deck.</summary>
    public static bool HasUpdate(UIDeck uiDeck)
    {
        var stored = Decks.ActiveDeck!;
        return uiDeck.UIShields.Any(slot => slot.Shield?.MasterShieldId != stored.GetShieldByIndex(slot.Index)?.MasterShieldId)
            || uiDeck.UICards.Any(slot => slot.Card?.MasterId != stored.GetCardByIndex(slot.Index)?.MasterId);
    }

    /// <summary>What the view holds, if the server has something else.</summary>
    public static UnsavedDeck? GetUnsaved(UIDeck uiDeck) => !HasUpdate(uiDeck) ? null : new()
    {
        DeckNumber = Decks.ActiveDeckNumber,
        Name = Decks.ActiveDeck!.Name,
        Edited = UnsavedDeck.PrintingsOf(Decks.ActiveDeck),
        Shields = [.. uiDeck.UIShieldsWithoutEmpty.Select(slot => new Shields { Index = slot.Index, MasterShieldId = slot.Shield!.MasterShieldId })],
        Cards = [.. uiDeck.UICardsWithoutEmpty.Select(slot => new Cards.Cards { Index = slot.Index, MasterCardId = slot.Card!.MasterId })],
    };

    /// <summary>
    /// What the player had under edit when they left, as far as they still own it. Edits of a deck that another one has replaced meanwhile are dropped.
    /// </summary>
    public static UnsavedDeck? FindUnsaved()
    {
        if (GameDatabase.Player.UnsavedDeck is not { Cards: { } cards, Shields: { } shields } unsaved
            || unsaved.DeckNumber > Decks.Count
            || !unsaved.IsOf(Decks.GetDeckByDeckNumber(unsaved.DeckNumber)!))
            return null;
        var owned = GameDatabase.UserCard;
        return new()
        {
            DeckNumber = unsaved.DeckNumber,
            Name = unsaved.Name,
            Shields = [.. shields.GroupBy(shield => shield.MasterShieldId).SelectMany(copies => copies.Take(owned.GetShieldCount(copies.Key)))],
            Cards = [.. cards.GroupBy(card => card.MasterCardId).SelectMany(copies => copies.Take(owned.GetCardCount(copies.Key)))],
        };
    }

    /// <summary>Saves what the player had under edit when they left, so that no battle begins with the deck of before. If that fails, it stays under edit until the next start.</summary>
    public static void SaveUnsaved()
    {
        if (FindUnsaved() is not { } unsaved)
            return;
        var content = new DeckUpdateBase
        {
            Shields = Array.ConvertAll(unsaved.Shields!, slot => new DeckUpdateBase.ShieldEntry { Index = slot.Index, MasterShieldId = slot.MasterShieldId }),
            Cards = Array.ConvertAll(unsaved.Cards!, slot => new DeckUpdateBase.CardEntry { Index = slot.Index, MasterCardId = slot.MasterCardId }),
        };
        Send(unsaved.DeckNumber - 1, content, unsaved.Name ?? "", () => GameDatabase.Player.SetUnsavedDeck(null), isQuiet: true);
    }

    /// <summary>Saves what the view holds as the active deck.</summary>
    public static void ProcessUpdateEditEnd(UIDeck uiDeck, Action? callback) => Send(Decks.ActiveDeckIndex, convUIDeckData(uiDeck), Decks.ActiveDeck!.Name, callback);

    public static void ProcessUpdateCopy(int srcIndex, int dstIndex, Action? callback)
    {
        var source = Decks.GetDeck(srcIndex)!;
        Send(dstIndex, DeckUtil.ConvDeckData(source), source.Name, callback);
    }

    public static void ProcessUpdateNameEdit(int index, string name, Action? callback)
    {
        var deck = Decks.GetDeck(index)!;
        if (name == deck.Name)
            callback?.Invoke();
        else
            Send(index, DeckUtil.ConvDeckData(deck), name, callback);
    }

    /// <summary>A card for each printing that the player owns, but for those named.</summary>
    public static List<ICard> GetUsersCardData(IEnumerable<ICard>? leftOut) =>
        [.. GameDatabase.UserCard.Cards.Keys.Except((leftOut ?? []).Select(card => card.MasterId)).Select(CardManager.Instance!.CreateMasterCard).OfType<ICard>()];

    /// <summary>A shield for each printing that the player owns, but for those named.</summary>
    public static List<IShield> GetUsersShieldData(IEnumerable<IShield>? leftOut) =>
        [.. GameDatabase.UserCard.Shields.Keys.Except((leftOut ?? []).Select(shield => shield.MasterShieldId)).Select(CardManager.Instance!.CreateMasterShield).OfType<IShield>()];

    /// <summary>Reads what another page has handed over. A page that was dragged into view has got nothing.</summary>
    public static bool TryGetScreenEnterData<T>(ScreenData? screenData, string key, [NotNullWhen(true)] out T? data)
        where T : class
        => (data = screenData?.GetValue<T>(key)) is not null;

    private static DeckUpdateBase convUIDeckData(UIDeck uiDeck) => new()
    {
        Shields = [.. DeckUtil.ConvShieldData([.. uiDeck.UIShields.Select(slot => slot.Shield)])],
        Cards = [.. DeckUtil.ConvCardData([.. uiDeck.UICards.Select(slot => slot.Card)])],
    };

    private static void Send(int index, DeckUpdateBase content, string name, Action? callback, bool isQuiet = false)
    {
        content.Name = name;
        if (Decks.GetDeck(index) is { IsNew: false } stored)
            DeckUtil.SendUpdateDeck(stored.ID, content, callback, isQuiet);
        else
            DeckUtil.SendCreateDeck(index + 1, content, callback, isQuiet);
    }
}
