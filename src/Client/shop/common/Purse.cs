using Engine;

namespace Game.Shop;

/// <summary>Keeps showing the player's crystals, and what a price would leave of them.</summary>
public sealed class Purse : Component
{
    [Fill]
    private Label FreeCrystalText, TollCrystalText;

    private CrystalSplit? spending;

    /// <summary>From now on it shows these balances before and after a purchase, whatever becomes of them.</summary>
    public void ShowSpending(CrystalSplit split)
    {
        var player = GameDatabase.Player;
        spending = split;
        FreeCrystalText.Text = ShopText.Change(player.FreeCrystal, player.FreeCrystal - split.FromFree);
        TollCrystalText.Text = ShopText.Change(player.TollCrystal, player.TollCrystal - split.FromToll);
    }

    protected override void OnCreated()
    {
        GameDatabase.OnPlayerUpdated += updateUser;
        updateUser(GameDatabase.Player);
    }

    protected override void OnDestroyed() => GameDatabase.OnPlayerUpdated -= updateUser;

    private void updateUser(User player)
    {
        if (spending is null)
            (FreeCrystalText.Text, TollCrystalText.Text) = (ShopText.Number(player.FreeCrystal), ShopText.Number(player.TollCrystal));
    }
}
