/*
 * Confirms a finished crafting, which PointExchangeDialog has already stored before it opens this
 * dialog. It only reads the values passed in, and both buttons close it.
 */
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;
using Game.Cards;
using Game.Shop;

/// <summary>Shows the "selected_card" of which "num_cards" copies have been crafted.</summary>
public sealed class PointExchangeConfirmDialog : ShopDialog
{
    [Fill]
    private Label infoText;

    [Fill]
    private CardPortrait portrait;

    [Fill]
    private ButtonBase acceptButton, background;

    public override void OnInitialize(ScreenData screenData)
    {
        // The opener must pass this card, since its name is read below; CardExchangeDialog.Outcome
        // supplies it together with num_cards.
        var selectedCard = screenData.GetValue<UICardData>("selected_card")!;
        portrait.Show(selectedCard);
        infoText.Text = Localization.Format("Detail/Detail_Exchange_08", selectedCard.Name, screenData.GetValue<int>("num_cards"));
        acceptButton.SetClickCallback(Cancel, true);
        background.SetClickCallback(Cancel, true);
    }
}
