using Engine;

/// <summary>How likely one rarity is.</summary>
public sealed class RarityRate : Component
{
    [Fill]
    private Label RarityText, RateText;

    public void Show(string rarity, string rate) => (RarityText.Text, RateText.Text) = (rarity, $"{rate}%");
}
