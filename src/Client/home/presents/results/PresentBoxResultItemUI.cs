/*
 * Shows one group of rewards as a row of the summary. PresentBoxSummaryResultDialog clones it and
 * calls Setup with the group and the action for its button, whose parent Unfold then shows or
 * hides.
 */
using Brannock.UI;
using Engine;
using Game.Items;

/// <summary>So many of one kind of reward. A tap unfolds the button that leads to where they are used.</summary>
public sealed class PresentBoxResultItemUI : Component
{
    [Fill] private ItemIcon ItemImage;
    [Fill] private Label ItemText;
    [Fill] private Label ItemCountText;
    [Fill] private ToggleBase DisplayButton;
    [Fill] private SceneObject ArrowImage;
    [Fill] private ButtonBase GotoButton;

    public void Setup(Item group, ButtonBase.OnClickCallback goTo)
    {
        GameUtility.LoadItemSprite((int)group.RewardType, ItemImage.Expect());
        ItemText.Text = group.Name ?? "";
        ItemCountText.Text = group.ToNumText();
        var destination = PresentBoxResultDialogBase.GotoName(group.RewardType);
        // Without a destination there is nothing to unfold, so the toggle is disabled and the
        // arrow hidden.
        DisplayButton.SetDisable(destination.Length == 0);
        ArrowImage.SetActive(destination.Length > 0);
        GotoButton.SetText(destination);
        GotoButton.SetClickCallback(goTo);
    }

    public void Unfold(bool isOn) => GotoButton.SceneObject.Parent!.SetActive(isOn);
}
