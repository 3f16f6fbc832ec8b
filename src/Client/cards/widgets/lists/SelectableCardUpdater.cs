using Brannock.AdvScroll;
using Game.Cards;

namespace Game.CardScroller;

/// <summary>Knows which card of the list the slot on its object stands for, and tells its taps. It draws nothing.</summary>
public class SelectableCardUpdater : AdvScrollUpdaterBase
{
    protected int index;
    protected ICard? card;
    protected UISelectableCard currentCard;

    public event Action<ScrollCardResponse>? OnClickEvent;

    protected override void OnCreated()
    {
        currentCard = GetComponent<UISelectableCard>()!;
        currentCard.OnClickEvent += _ => OnClickEvent?.Invoke(new ScrollCardResponse(index, currentCard));
    }

    protected override void onSetup(int index, AdvScrollData scrollData) => onUpdate(index, scrollData);

    protected override void onUpdate(int index, AdvScrollData scrollData) => (this.index, card) = (index, scrollData.GetData<ICard>(index));
}
