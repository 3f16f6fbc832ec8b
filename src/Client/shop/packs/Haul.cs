using Game.Cards;
using Requests.Http;

namespace Game.Shop;

/// <summary>What the last purchase of packs has brought. The player's data hold it from the server's answer until the results are closed.</summary>
public static class Haul
{
    private static User Player => GameDatabase.Player;

    /// <summary>Adds the cards to the collection, and keeps the packs for their opening.</summary>
    public static void Store(ShopCardPurchaseReceiveData reply)
    {
        Clear();
        GameDatabase.InitGachaCard();
        GameDatabase.GacheUserCard.SetShieldData(reply.Shields ?? []);
        GameDatabase.GacheUserCard.SetCardData(reply.Cards ?? []);
        GameDatabase.UserCard.UpdateShieldData(reply.Shields ?? [], true);
        GameDatabase.UserCard.UpdateCardData(reply.Cards ?? [], true);
        Player.UserCardPack.AddRange(reply.userCardPack.Select(pack => pack.Values.ToList()));
        Player.UserGachaResult.AddRange(Player.UserCardPack.SelectMany(CardsOf));
        Player.UserGachaEffect[nameof(GachaData.Monolith)] = reply.gacha?.Monolith ?? "";
        Player.UserGachaEffect[nameof(GachaData.Particle)] = reply.gacha?.Particle ?? "";
        Player.UserGachaEffect[nameof(GachaData.Crystal)] = reply.gacha?.Crystal ?? "";
    }

    /// <summary>Those that the game does not know are left out.</summary>
    public static List<UICardData> CardsOf(List<UserCardPack> pack) =>
        [.. pack.Select(entry => entry.CardType == (int)CardBasicType.Card ? ShopCards.Card(entry.CardId) : ShopCards.Shield(entry.ShieldId)).OfType<UICardData>()];

    /// <summary>Whether the player had a copy before the purchase.</summary>
    public static bool AlreadyHaveCard(UICardData card) => CardPortrait.CountIn(GameDatabase.UserCard, card) > CardPortrait.CountIn(GameDatabase.GacheUserCard, card);

    public static void Clear()
    {
        Player.InitUserCard();
        Player.InitUserGachaResult();
        Player.InitUserGachEffect();
    }
}
