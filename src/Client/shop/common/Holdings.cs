using Brannock.Network;
using Engine;
using Game.Decks;
using Newtonsoft.Json;
using Requests.Http;

namespace Game.Shop;

/// <summary>What the player owns, as the shop changes it.</summary>
public static class Holdings
{
    /// <summary>Takes the counts of some cards and shields in place of the old ones.</summary>
    public static void SetCopies(UserCardData[]? cards, UserShieldData[]? shields)
    {
        GameDatabase.UserCard.UpdateShieldData(shields ?? [], false);
        GameDatabase.UserCard.UpdateCardData(cards ?? [], false);
    }

    /// <summary>Asks the server for balances, collection and decks. It follows a failure of which the player has been told, so it says nothing of its own.</summary>
    public static void Reload() => NetworkManager.HttpPostJson(GameUrlBuilder.Home.Prepare(), [], response =>
    {
        try
        {
            if (!response.IsError && response.DeserializeJson<HttpReceiveData<HomePrepareReceiveData>>()?.Payload is { } data)
                Store(data);
        }
        catch (JsonException error)
        {
            Log.Warning($"[Holdings]: {error.Message}");
        }
    }, isMask: true);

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
