using Brannock.AdvScroll;

namespace Game.PresentBox;

/// <summary>A recycling list of presents, which passes on the taps on their buttons.</summary>
public sealed class PresentBoxScrollView : AdvScrollView
{
    public event Action<PresentRewardItem>? OnClickEvent;

    /// <summary>For its rows, whenever they were made.</summary>
    internal void Click(PresentRewardItem present) => OnClickEvent?.Invoke(present);
}
