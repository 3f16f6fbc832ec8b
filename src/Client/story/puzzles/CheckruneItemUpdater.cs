using Engine;

/// <summary>A row of the puzzles, each with a picture of its own.</summary>
public sealed class CheckruneItemUpdater : SoloListItemUpdater
{
    [Fill] private Picture BackgroundImage;

    protected override void Show(int index, SoloListData battle)
    {
        var puzzle = (CheckruneData)battle;
        BackgroundImage.Enabled = false;
        var show = BackgroundImage.Expect();
        puzzle.LoadBackgroundSprite(() => show(puzzle.BackgroundSprite));
    }
}
