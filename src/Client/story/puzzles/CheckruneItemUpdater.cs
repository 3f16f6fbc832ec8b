using Engine;

/// <summary>A row of the puzzles, each with a picture of its own.</summary>
public sealed class CheckruneItemUpdater : SoloListItemUpdater
{
    [Fill] private Picture BackgroundImage;

    private CheckruneData? shown;

    protected override void Show(int index, SoloListData battle)
    {
        shown = (CheckruneData)battle;
        ShowPicture();
        shown.LoadBackgroundSprite(ShowPicture);
    }

    /// <summary>The row may show another puzzle by the time that a picture comes.</summary>
    private void ShowPicture()
    {
        if (IsDestroyed)
            return;
        BackgroundImage.Sprite = shown!.BackgroundSprite;
        BackgroundImage.Enabled = shown.BackgroundSprite is not null;
    }
}
