namespace Engine;

/// <summary>From the lowest to the highest value.</summary>
public enum SlideDirection
{
    LeftToRight,
    RightToLeft,
    BottomToTop,
    TopToBottom,
}
