/*
 * Lays out one cell per result in a grid and stretches the window to fit the rows. SetResults
 * replaces the old cells with clones of a template, then Grow resizes the board and moves its
 * parts. Closing only starts a fade-out; the fading's event then calls Hide, and enabling the
 * object fades it in again.
 */
using System.Numerics;
using Engine;

/// <summary>A window of cells that grows from its middle with each further row.</summary>
public sealed class StoryEpisodeResultListWindow : Component
{
    private readonly List<SceneObject> resultItemList = [];

    [Fill] private CanvasGroupFading fading;
    [Fill] private SceneObject resultItem;
    [Fill] private int defaultColumnCount = 3;
    [Fill] private float rowHeight = 130, columnWidth = 130;
    [Fill] private Transform expandedBoardRect, headerBoard, footerBoard, header, footer, body;

    private float addedHeight;

    public void SetResults(int[]? resultItems)
    {
        if (resultItems is null)
            return;
        resultItemList.ForEach(cell => cell.Destroy());
        resultItemList.Clear();
        for (var i = 0; i < resultItems.Length; i++)
        {
            // With three columns, index 4 gives row 1 and column 1, so the cell sits 130 right of
            // and 130 below the template.
            var (row, column) = Math.DivRem(i, defaultColumnCount);
            var cell = GameUtility.MakeClone(resultItem, resultItem.Parent!.Transform, index: resultItem.SiblingIndex + 1)!;
            cell.Transform.LocalPosition += new Vector3(columnWidth * column, -rowHeight * row, 0);
            cell.SetActive(true);
            resultItemList.Add(cell);
        }

        // The first row is already part of the window: seven results in three columns add (7 - 1)
        // / 3 = 2 rows, or 260.
        Grow(rowHeight * ((resultItems.Length - 1) / defaultColumnCount));
    }

    /// <summary>For the OK button and the close button.</summary>
    public void OnClickCloseButton() => fading.StartFadeOut(null);

    protected override void OnEnabled() => fading.StartFadeIn();

    protected override void OnStarted() => CanvasGroupFading.Delegate_OnCompeteFadeOut += Hide;

    /// <summary>
    /// The event is static and would otherwise keep a reference to the destroyed window.
    /// </summary>
    protected override void OnDestroyed() => CanvasGroupFading.Delegate_OnCompeteFadeOut -= Hide;

    private void Grow(float height)
    {
        // Only the difference from the height already added is applied, so going from 260 to 130
        // shrinks the board by 130.
        var change = Math.Max(height, 0) - addedHeight;
        addedHeight += change;
        expandedBoardRect.SizeDelta += new Vector2(0, change);
        headerBoard.LocalPosition += new Vector3(0, change / 2, 0);
        footerBoard.LocalPosition -= new Vector3(0, change / 2, 0);
        header.LocalPosition = body.LocalPosition = new Vector3(0, height / 2, 0);
        footer.LocalPosition = -header.LocalPosition;
    }

    private void Hide() => SceneObject.SetActive(false);
}
