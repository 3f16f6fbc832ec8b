using Brannock.AdvScroll;

namespace Game.CardScroller;

/// <summary>A recycling list of <see cref="CellRow{TResponse}"/>s that tells the taps on all their cells.</summary>
public abstract class CellScroller<TResponse> : VScroller
{
    public event Action<TResponse>? OnClickEvent;

    public void JumpToTop()
    {
        scrollRect!.StopMovement();
        scrollRect.VerticalPosition = 1;
    }

    /// <summary>For its page, once the rows are there.</summary>
    public void FollowRows()
    {
        foreach (var row in Elements.Cast<CellRow<TResponse>>())
            row.OnClickEvent += response => OnClickEvent?.Invoke(response);
    }
}
