using Engine;

/// <summary>A row of the practices; a locked one cannot be tapped.</summary>
public sealed class PracticeItemUpdater : SoloListItemUpdater
{
    [Fill] private SceneObject ItemMask;

    protected override void Show(SoloListData battle)
    {
        var isLocked = ((PracticeData)battle).Status == PracticeState.InActive;
        ItemButton.ToggleInteractable(!isLocked);
        ItemMask.SetActive(isLocked);
        if (isLocked)
            NewIcon.SetActive(false);
    }
}
