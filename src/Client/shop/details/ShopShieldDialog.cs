/*
 * Adds two steps after the base shield dialog's loading: limiting the paging buttons and loading
 * the expansion's sprite.
 */
using Brannock.ScreenManagement;
using Engine;
using Game.Cards;
using Game.Shop;

/// <summary>A shield's details with the mark of its expansion.</summary>
public sealed class ShopShieldDialog : ShieldParameterDialog
{
    [Fill]
    private Picture ExpansionImage;

    public override void StartLoading(ScreenData screenData)
    {
        base.StartLoading(screenData);
        this.LimitPaging(screenData);
        // The first shield decides the mark, so shields needs at least one entry.
        GameUtility.LoadExpansionSprite(shields[0].ExpansionId, ExpansionImage.Expect());
    }
}
