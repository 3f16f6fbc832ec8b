/*
 * Supplies the recycling side of CardExchangeDialog, which handles the choice of the amount. The
 * base takes the limit from calcAmountLimit and calls ShowAmount whenever the amount changes, so
 * the gains follow the input. Accepting sends the order through Pay, and onRecycleResponse stores
 * the reply, shows the result and closes this dialog with Yes.
 */
using Engine;
using Game.Cards;
using Game.Shop;
using Requests.Http;

/// <summary>Gives up copies of one card or shield, as far as no deck needs them, for medals and free crystals.</summary>
public sealed class RecycleDialog : CardExchangeDialog
{
    [Fill]
    private Label BeforeCrystalText, AfterCrystalText, CrystalText, BeforeMedalText, AfterMedalText, MedalText;

    /// <summary>
    /// Keeps as many copies as the most demanding deck uses: with 5 owned and at most 2 in any
    /// deck, 3 can go. The base class raises a negative result to 0.
    /// </summary>
    protected override int calcAmountLimit() => Owned - (basicType == CardBasicType.Shield
        ? GameDatabase.DeckList.MaxShieldCountInAllDeck(selectedCard.MasterShieldId)
        : GameDatabase.DeckList.MaxCardCountInAllDeck(selectedCard.MasterId));

    protected override void ShowAmount()
    {
        ShowGain(BeforeCrystalText, CrystalText, AfterCrystalText, player.FreeCrystal, calcCrystalsGet());
        ShowGain(BeforeMedalText, MedalText, AfterMedalText, player.Medals, calcMedalsGet());
    }

    protected override void onAcceptClicked()
    {
        // Only the list of the chosen kind is set; the other stays null. Shields go by their own
        // id.
        var order = basicType == CardBasicType.Shield
            ? new RecycleSendData { shields = [new(selectedCard.MasterShieldId, exchangeCardAmount)] }
            : new RecycleSendData { cards = [new(selectedCard.MasterId, exchangeCardAmount)] };
        Pay<RecycleReceiveData>(GameUrlBuilder.Recycle.Delete((int)basicType), order, onRecycleResponse);
    }

    private static void ShowGain(Label before, Label gain, Label after, int held, int gained) =>
        (before.Text, gain.Text, after.Text) = (ShopText.Number(held), ShopText.Number(gained), ShopText.Number(held + gained));

    /// <summary>
    /// A card without a crystal value brings 0.
    /// </summary>
    private int calcCrystalsGet() => selectedCard.RecycleCrystal.GetValueOrDefault() * exchangeCardAmount;

    private int calcMedalsGet() => selectedCard.RecyclePoints.GetValueOrDefault() * exchangeCardAmount;

    private void onRecycleResponse(RecycleReceiveData reply)
    {
        // Store must run first: it notes the old balances before replacing them, and it updates
        // the copies that Outcome reads below.
        var change = reply.Store();
        Open("RecycleCompletDialog", change);
        DialogClose(DialogResult.Yes, Outcome());
    }
}
