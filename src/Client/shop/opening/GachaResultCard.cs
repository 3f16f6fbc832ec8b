using Brannock.UI;
using Engine;
using Game.Cards;
using Game.Shop;

/// <summary>One card or shield among the results, with the copies that were drawn.</summary>
public sealed class GachaResultCard : Component
{
    [Fill]
    private CardPortrait Portrait;

    [Fill]
    private SceneObject NewIcon, CardNumObj;

    [Fill]
    private Label CardNumText;

    [Fill]
    private ButtonBase CardButton;

    public void Show(UICardData card, int copies, bool isNew, Action open)
    {
        NewIcon.SetActive(isNew);
        CardNumText.Text = OwnedCount.Text(copies);
        CardButton.SetClickCallbackAction(open);
        Portrait.Show(card, () => CardNumObj.SetActive(true));
    }
}
