namespace Brannock.UI;

/// <summary>What comes before the first item and after the last.</summary>
public enum ScrollOption
{
    /// <summary>Nothing.</summary>
    None = 0,

    /// <summary>The items once more; the content scrolls on without end.</summary>
    Loop = 1,

    /// <summary>Whatever the items make of indices beyond the list.</summary>
    Unlimited = 2,

    /// <summary>The other end, to which the content returns.</summary>
    BackToTop = 3,
}
