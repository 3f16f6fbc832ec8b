using Engine;
using Game.Shop;

/// <summary>The heading over the entries of one rarity.</summary>
public sealed class RarityNum : Component
{
    [Fill]
    private Label RairtyText;

    public void SetRairtyText(string rarity, int count) => RairtyText.Text = $"{rarity}  {ShopText.With(count, "Shop/shop_54")}";
}
