using Brannock.UI;
using Engine;
using Game.Cards;

namespace Game.CardTab;

/// <summary>The picker's page of cards, which can show their numbers.</summary>
public sealed class SelectCardTab : CardTab
{
    [Fill]
    private ToggleBase CardParamsButton;

    public override void Initialize(List<ICard> items, Action? callback)
    {
        base.Initialize(items, callback);
        CardParamsButton.SetValueChangedCallback(CardScroller.OnUpdateParamsDisplay);
    }

    public override void SetDefault() => CardParamsButton.SetToggleValue(false);
}
