/*
 * Supplies the crafting side of CardExchangeDialog, which handles the amount field and its
 * buttons. The base asks calcAmountLimit once on opening and calls ShowAmount after each change of
 * the amount. Accepting sends the order through Pay, and OnCrafted stores the reply, opens the
 * confirmation and closes this dialog with Yes.
 */
using Engine;
using Game.Cards;
using Game.Const;
using Game.Shop;
using Requests.Http;

/// <summary>Crafts copies of one card or shield from medals, up to those that a deck can hold.</summary>
public sealed class PointExchangeDialog : CardExchangeDialog
{
    [Fill]
    private Label currentMedalsText, medalsAfterExchange, infoText;

    /// <summary>The medals for one copy; 0 where it has no price.</summary>
    private int medalExchangeRate => GameDatabase.MasterCraftList
        .Find(row => row.Type == (int)basicType && row.Rarity == (int)selectedCard.Rarity && row.Foil == (int)selectedCard.CardEffect)?.Medal ?? 0;

    /// <summary>
    /// The check for a missing price also prevents a division by zero. Otherwise the tighter of
    /// deck space and medals wins: with a limit of 3, 1 copy owned and 350 medals at 200 each, it
    /// is the lower of 2 and 1. A negative result is raised to 0 by the base class.
    /// </summary>
    protected override int calcAmountLimit() => medalExchangeRate < 1 ? 0 : Math.Min(DeckConst.DeckCardLimit - Owned, player.Medals / medalExchangeRate);

    protected override void ShowAmount()
    {
        var cost = medalExchangeRate * exchangeCardAmount;
        currentMedalsText.Text = ShopText.Number(player.Medals);
        medalsAfterExchange.Text = ShopText.Number(player.Medals - cost);
        // The amount is 0 only when the limit is 0. The text then tells a full set or missing
        // price apart from too few medals.
        infoText.Text = exchangeCardAmount > 0 ? Localization.Format("Detail/Detail_Exchange_02", cost, selectedCard.Name, exchangeCardAmount)
            : Owned >= DeckConst.DeckCardLimit || medalExchangeRate < 1 ? Localization.Get("Recycle/craft_none")
            : Localization.Format("Recycle/craft_short", medalExchangeRate);
    }

    protected override void onAcceptClicked()
    {
        var path = basicType == CardBasicType.Shield ? GameUrlBuilder.Craft.CreateShield(selectedCard.MasterId) : GameUrlBuilder.Craft.CreateCard(selectedCard.MasterId);
        Pay<PointExchangeReceiveData>(path, new PointExchangeSendData(exchangeCardAmount), OnCrafted);
    }

    private void OnCrafted(PointExchangeReceiveData reply)
    {
        // A positive card id means that a card was crafted; otherwise the reply is about a shield.
        // Num is the new total, not the number added.
        if (reply.CardId > 0)
            GameDatabase.UserCard.UpdateCardData([new UserCardData { MasterId = reply.CardId, Num = reply.Num }], false);
        else
            GameDatabase.UserCard.UpdateShieldData([new UserShieldData { MasterId = reply.ShieldId, Num = reply.Num }], false);
        player.SetMedals(reply.Medal);
        GameDatabase.UpdatePlayer();
        // Must come after the update above, because Outcome reads the copies owned from the
        // database.
        Open("PointExchangeConfirmDialog", Outcome());
        DialogClose(DialogResult.Yes, Outcome());
    }
}
