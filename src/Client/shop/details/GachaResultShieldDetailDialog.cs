using Brannock.ScreenManagement;
using Game.Cards;
using Game.Shop;

/// <summary>A shield's details with the copies that the last purchase has brought.</summary>
public sealed class GachaResultShieldDetailDialog : ShieldParameterDialog
{
    public override void StartLoading(ScreenData screenData)
    {
        base.StartLoading(screenData);
        this.LimitPaging(screenData);
    }

    protected override void DisplayShield(IShield shield, Action? onShieldLoaded)
    {
        base.DisplayShield(shield, onShieldLoaded);
        CardDisplayController.SetCardNumText(GameDatabase.GacheUserCard.GetShieldCount(shield.MasterShieldId));
    }
}
