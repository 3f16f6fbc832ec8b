using Brannock.AdvScroll;
using Game.Cards;

/// <summary>A list of <see cref="UICardData"/> records for <see cref="CardItemUpdater"/>s.</summary>
public sealed class CardScrollData : AdvScrollData
{
    public Action<UICardBase>? ItemClickCallback { get; set; }

    public bool IsGrayscale { get; set; }
}
