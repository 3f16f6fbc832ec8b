using Engine;

/// <summary>A row of the practices; a locked one cannot be tapped.</summary>
public sealed class PracticeItemUpdater : SoloListItemUpdater
{
    [Fill] private Picture BackgroundImage;
    [Fill] private SceneObject ItemMask;

    /// <summary>One for each lesson; later ones begin anew.</summary>
    [Fill] private Sprite[] pictures = [];

    protected override void Show(int index, SoloListData battle)
    {
        BackgroundImage.Sprite = pictures[index % pictures.Length];
        var isLocked = ((PracticeData)battle).Status == PracticeState.InActive;
        ItemButton.ToggleInteractable(!isLocked);
        ItemMask.SetActive(isLocked);
        if (isLocked)
            NewIcon.SetActive(false);
    }
}
