/*
 * Adds up FreeCrystal and TollCrystal, compares the sum with the price, and shows the balance
 * before and after the purchase, or a notice and a disabled Yes button when it falls short.
 */
using Brannock.ScreenManagement;
using Engine;

/// <summary>Asks before one more place for a deck is bought for "price" crystals.</summary>
public sealed class DeckOpenConfirmDialog : CommonDialog
{
    [Fill]
    private Label MessageText, OldCrystalText, NewCrystalText;

    [Fill]
    private Color shortageColor;

    public override void StartLoading(ScreenData screenData)
    {
        var openCost = screenData.GetValue<int>("price");
        var balance = GameDatabase.Player.FreeCrystal + GameDatabase.Player.TollCrystal;
        MessageText.Text = Localization.Format("Deck/Deck_18", openCost);
        OldCrystalText.Text = Crystals(balance);
        // A balance equal to the price is enough: 50 against 50 shows 0 and leaves Yes as it was.
        NewCrystalText.Text = balance < openCost ? Localization.Get("Common/common_185") : Crystals(balance - openCost);
        if (balance < openCost)
        {
            NewCrystalText.Color = shortageColor;
            YesButton?.Disable();
        }

        FinishLoading();
    }

    private static string Crystals(int count) => $"{count}{Localization.Get("Common/common_81")}";
}
