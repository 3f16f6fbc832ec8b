using Brannock.AdvScroll;

/// <summary>A pager that sets itself up, as its template says.</summary>
public sealed class MissionScrollView : AdvScrollView
{
    protected override void OnStarted() => OnInit();
}
