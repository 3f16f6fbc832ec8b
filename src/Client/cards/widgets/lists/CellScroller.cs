using Brannock.AdvScroll;

namespace Game.CardScroller;

/// <summary>A recycling list of <see cref="CellRow{TResponse}"/>s that tells the taps on all their cells.</summary>
public abstract class CellScroller<TResponse> : VScroller
{
    public event Action<TResponse>? OnClickEvent;

    private bool followsRows;

    public override void OnInit(AdvScrollData? scrollData, Action? callback = null) => base.OnInit(scrollData, () =>
    {
        FollowRows();
        callback?.Invoke();
    });

    public void JumpToTop()
    {
        scrollRect!.StopMovement();
        scrollRect.VerticalPosition = 1;
    }

    private void FollowRows()
    {
        if (followsRows)
            return;
        followsRows = true;
        foreach (var row in Elements.Cast<CellRow<TResponse>>())
            row.OnClickEvent += response => OnClickEvent?.Invoke(response);
    }
}
