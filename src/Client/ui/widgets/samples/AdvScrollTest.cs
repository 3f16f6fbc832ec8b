/*
 * Loads one list of numbers when it starts and leaves the rest to callbacks: four buttons turn the
 * pages, two swap the whole data through OnRefresh, and completed page changes are logged.
 */
using Brannock.UI;
using Engine;

namespace Brannock.AdvScroll;

/// <summary>Tries out a pager: buttons turn its pages and exchange its numbers.</summary>
public class AdvScrollTest : Component
{
    private readonly AdvScrollData first = AdvScrollUtility.GetScrollData(Enumerable.Range(10, 10).ToList());
    /// <summary>
    /// Range takes a start and a count, so this holds the twenty numbers 20 to 39, while the first
    /// holds ten, 10 to 19.
    /// </summary>
    private readonly AdvScrollData second = AdvScrollUtility.GetScrollData(Enumerable.Range(20, 20).ToList());

    [Fill]
    private AdvScrollView scrollView;

    [Fill]
    private ButtonBase nextButton;

    [Fill]
    private ButtonBase prevButton;

    [Fill]
    private ButtonBase firstButton;

    [Fill]
    private ButtonBase lastButton;

    [Fill]
    private ButtonBase firstDataButton;

    [Fill]
    private ButtonBase secondDataButton;

    protected override void OnStarted()
    {
        scrollView.OnInit(first);
        // One is added so that index 0 is logged as 1.
        scrollView.OnItemChangeCompleted += (newIndex, _) => Log.Info($"{newIndex + 1} / {scrollView.Count}");
        nextButton.SetClickCallback(scrollView.MoveToNext);
        prevButton.SetClickCallback(scrollView.MoveToPrev);
        firstButton.SetClickCallback(scrollView.MoveToFirst);
        lastButton.SetClickCallback(scrollView.MoveToLast);
        firstDataButton.SetClickCallback(() => scrollView.OnRefresh(first));
        secondDataButton.SetClickCallback(() => scrollView.OnRefresh(second));
    }
}
