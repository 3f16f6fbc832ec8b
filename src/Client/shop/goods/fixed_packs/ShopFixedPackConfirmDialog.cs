/*
 * Sends the pack's id and quantity to the server, and Store records the reply in the player's
 * local data before Complete shows a common notice and answers Yes.
 */
using Brannock.ScreenManagement;
using Engine;
using Game.Shop;
using Requests.Http;

public sealed class ShopFixedPackConfirmDialog() : GoodsConfirmDialog(ShopFixedPack.Key)
{
    private int Id => ((FixedPack)Goods).Id;

    protected override DialogResultData AnswerOf(DialogResult result) => new ShopFixedPackConfirmDialogData(result);

    protected override void OnPurchaseButtonClicked() =>
        Pay<FixedPackPurchaseReceiveData>(GameUrlBuilder.Shop.fixedPackPurchase(), new FixedPackPurchase(Id, purchaseAmount), Store);

    private void Store(FixedPackPurchaseReceiveData reply)
    {
        // Raised by the quantity, since one order may hold several packs; without an entry nothing
        // is counted.
        GameDatabase.Player.UserLimitedFixedPack.GetValueOrDefault(Id)?.UserPurchasedCount += purchaseAmount;
        Holdings.SetCopies(reply.UserCards, reply.UserShields);
        var notice = new CommonDialogData { Type = DialogType.Yes, Title = Localization.Get("Shop/shop_92"), Description = Localization.Get("Shop/shop_91") };
        Complete(reply.UserData, "CommonDialog", ScreenData.Of((nameof(CommonDialogData), notice)));
    }
}
