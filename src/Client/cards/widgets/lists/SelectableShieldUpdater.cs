using Brannock.AdvScroll;
using Game.Cards;

namespace Game.CardScroller;

/// <summary>Knows which shield of the list the slot on its object stands for, and tells its taps. It draws nothing.</summary>
public class SelectableShieldUpdater : AdvScrollUpdaterBase
{
    protected int index;
    protected IShield? shield;
    protected UISelectableShield currentShield;

    public event Action<ScrollShieldResponse>? OnClickEvent;

    protected override void OnCreated()
    {
        currentShield = GetComponent<UISelectableShield>()!;
        currentShield.OnClickEvent += _ => OnClickEvent?.Invoke(new ScrollShieldResponse(index, currentShield));
    }

    protected override void onSetup(int index, AdvScrollData scrollData) => onUpdate(index, scrollData);

    protected override void onUpdate(int index, AdvScrollData scrollData) => (this.index, shield) = (index, scrollData.GetData<IShield>(index));
}
