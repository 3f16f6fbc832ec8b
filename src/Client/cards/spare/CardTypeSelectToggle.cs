using Brannock.UI;
using Engine;

namespace Game.Cards;

/// <summary>Tells the whole game which <see cref="CardTypeToggle"/> of the group on its object has turned on.</summary>
public sealed class CardTypeSelectToggle : Component
{
    public static event Action<CardType>? OnSelectedEvent;

    protected override void OnStarted() => GetComponent<ToggleGroupBase>()!.OnActiveToggleChanged += toggle =>
    {
        if (toggle is CardTypeToggle chosen)
            OnSelectedEvent?.Invoke(chosen.Type);
    };
}
