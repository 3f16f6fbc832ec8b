using Brannock.AdvScroll;

namespace Game.Cards;

/// <summary>A pager that needs no data, and so sets itself up.</summary>
public sealed class CardDetailScroll : AdvScrollView
{
    protected override void OnStarted() => OnInit(null, null);
}
