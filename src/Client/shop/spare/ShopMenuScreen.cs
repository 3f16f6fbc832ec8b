using Brannock.ScreenManagement;
using Engine;
using Game.Shop;
using Requests.Http;

/// <summary>An entrance to a shop that has a screen for each kind of goods: it loads the catalogue and hands on its "cardPack".</summary>
public sealed class ShopMenuScreen : ScreenBase
{
    [Fill]
    private Button CardButton;

    public override void StartLoading(ScreenData screenData) =>
        new ApiCall(GameUrlBuilder.Shop.Top(), Holdings.CatalogueQuestion) { Owner = this, OnFailure = FinishLoading }.Send<ShopTopReceiveData>(Take, reply => reply.userData is not null);

    private void Take(ShopTopReceiveData reply)
    {
        Holdings.SetBalances(reply.userData!);
        CardButton.Clicked.Add(() => ScreenManager.ChangeScreen("ShopCardScreen", ScreenData.Of(("cardPack", reply.cardPack)), ScreenOption.None));
        FinishLoading();
    }
}
