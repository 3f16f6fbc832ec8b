using Brannock.AdvScroll;
using Brannock.UI;
using Game.Cards;

namespace Game.SearchScreen;

/// <summary>A cell of a list of display records that shows the bare art.</summary>
public sealed class UISearchCard : UICardBase, IAdvScrollUpdater
{
    public void OnSetup(int index, AdvScrollData? scrollData, ScrollOption scrollOption)
    {
    }

    public void OnUpdate(int index, AdvScrollData? scrollData, ScrollOption scrollOption)
    {
        var hasItem = index >= 0 && index < scrollData?.Count;
        Show(hasItem);
        if (!hasItem)
            return;
        SetCardData(scrollData!.GetData<UICardData>(index));
        Data?.LoadSprite(() => SetSprite(Data?.Sprite, null));
    }
}
