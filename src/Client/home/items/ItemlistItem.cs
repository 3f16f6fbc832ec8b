/*
 * Fills one tile of the item list, kept transparent by its opacity group until the icon calls
 * back.
 */
using Brannock.UI;
using Engine;

/// <summary>A tile with a thing's picture and number. It shows once the picture has come.</summary>
public sealed class ItemlistItem : Component
{
    private const int MostShown = 9999;

    [Fill] private ItemIcon thumbnailImage;
    [Fill] private Label itemNumText;
    [Fill] private SceneObject plusMarkImage;
    [Fill] private ButtonBase thumbButton;
    [Fill] private OpacityGroup canvasGroup;

    public void Setup(ItemlistItemData item, ButtonBase.OnClickCallback onButtonClick)
    {
        canvasGroup.Opacity = 0;
        thumbnailImage.Show(item, () => canvasGroup.Opacity = 1);
        itemNumText.Text = Math.Min(item.Num, MostShown).ToString("#,0", Localization.Culture);
        // The plus mark stands for what the cap cuts off: 9999 shows without it, 10000 shows as
        // 9999 with it.
        plusMarkImage.SetActive(item.Num > MostShown);
        thumbButton.SetClickCallback(onButtonClick);
    }
}
