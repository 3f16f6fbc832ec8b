using Brannock.UI;
using Engine;
using Game.Shop;

/// <summary>The row of one card or shield in a list of rates.</summary>
public sealed class CardRate : Component
{
    public const int ShieldMark = 4;

    /// <summary>The marks of the four elements, and that of shields.</summary>
    [Fill]
    private List<Sprite> ElementList = [];

    [Fill]
    private Picture ElementImage;

    [Fill]
    private Label CardNameText, RateText;

    [Fill]
    private Label? RarityNumText;

    [Fill]
    private ButtonBase CardParamButton;

    public void Show(int mark, string name, string rate, Action open)
    {
        ElementImage.Sprite = ElementList.ElementAtOrDefault(mark) ?? ElementList[0];
        (CardNameText.Text, RateText.Text) = (name, $"{rate}%");
        CardParamButton.SetClickCallbackAction(open);
    }

    public void SetRarityNumText(int rarity, int count) => RarityNumText?.Text = $"{ShopText.Rarity(rarity)}{ShopText.With(count, "Shop/shop_54")}%";

    public void SetActiveRarity(bool active) => RarityNumText?.SceneObject.SetActive(active);
}
