using Game.Decks;
using Requests.Http;

namespace Game.Shop;

/// <summary>What the player owns, as the shop changes it.</summary>
public static class Holdings
{
    public static ShopTopSendData CatalogueQuestion => new(PlatformUtility.GetPlatformId());

    /// <summary>Takes the counts of some cards and shields in place of the old ones.</summary>
    public static void SetCopies(UserCardData[]? cards, UserShieldData[]? shields)
    {
        GameDatabase.UserCard.UpdateShieldData(shields ?? [], false);
        GameDatabase.UserCard.UpdateCardData(cards ?? [], false);
    }

    /// <summary>Takes the server's balances, and tells everybody that the player has changed.</summary>
    public static void SetBalances(ShopUserData balances)
    {
        GameDatabase.Player.SetCrystal(balances.freeCrystal, balances.tollCrystal);
        GameDatabase.UpdatePlayer();
    }

    /// <summary>Takes the player's tickets, their purchases of what is limited, and their balances from a catalogue.</summary>
    public static void SetLimits(ShopTopReceiveData catalogue)
    {
        var player = GameDatabase.Player;
        player.InitUserItemList();
        foreach (var item in catalogue.userItem.Where(item => item.Type == RewardType.PackTicket))
            player.UserItemDic[item.MasterId] = item;
        player.InitUserLimitedCardPack();
        foreach (var limit in catalogue.userLimitedCardPack)
            player.UserLimitedCardPack[limit.CardPackVariationId] = limit;
        player.InitUserCardPackVariation();
        foreach (var form in catalogue.cardPack.SelectMany(pack => pack.variation).Where(form => form.variationType == CardPackVariationType.oneDay))
            player.UserCardPackVariation[form.cardPackVariationId] = form;
        player.InitUserLimitedDeck();
        foreach (var deck in catalogue.shopDeck)
            player.UserLimitedDeck[deck.ShopDeckId] = new() { PurchasableCount = deck.PurchasableCount, UserPurchasedCount = deck.userPurchasedCount ?? 0 };
        player.InitUserLimitedFixedPack();
        foreach (var pack in catalogue.FixedPack)
            player.UserLimitedFixedPack[pack.Id] = pack;
        if (catalogue.userData is { } balances)
            SetBalances(balances);
    }

    /// <summary>Asks the server for balances, collection and decks.</summary>
    public static void Reload() => AskQuietly<HomePrepareReceiveData>(GameUrlBuilder.Home.Prepare(), null, Store);

    /// <summary>Asks the server for what <see cref="SetLimits"/> takes.</summary>
    public static void ReloadLimits() => AskQuietly<ShopTopReceiveData>(GameUrlBuilder.Shop.Top(), CatalogueQuestion, SetLimits);

    /// <summary>It follows a failure of which the player has been told, so it says nothing of its own.</summary>
    private static void AskQuietly<T>(string path, object? question, Action<T> store)
        where T : class
        => new ApiCall(path, question) { IsMasked = true, IsQuiet = true }.Send(store);

    private static void Store(HomePrepareReceiveData data)
    {
        if (data is not { Attributes: { } balances, UserCards: { } cards, UserShields: { } shields, Decks: { } decks })
            return;
        GameDatabase.UserCard.SetCardData(cards);
        GameDatabase.UserCard.SetShieldData(shields);
        UIManager.Instance?.StartTask(DeckUtil.ImportDeckEntry(decks, null));
        GameDatabase.Player.SetCrystal(balances.FreeCrystal, balances.TollCrystal);
        GameDatabase.Player.SetMedals(balances.Medal);
        GameDatabase.UpdatePlayer();
    }
}
