using Brannock.UI;
using Game.Cards;

namespace Game.Decks;

/// <summary>Stands for one place of the player's deck list in a <see cref="DeckButtonGroup"/>.</summary>
public abstract class DeckButtonBase : ToggleButtonBase
{
    public event Action<bool, DeckButtonBase>? OnValueChangeEvent;

    public virtual void OnInitialize(Deck deck, DeckButtonSendData? sendData) => ToggleBase.OnValueChangeEvent += value =>
    {
        OnValueChangeUpdate(value);
        OnValueChangeEvent?.Invoke(value, this);
    };

    /// <summary>The deck of its place may be another one now.</summary>
    public virtual void OnRefresh(Deck deck, DeckButtonSendData? sendData)
    {
    }

    public virtual void OnValueChangeUpdate(bool value)
    {
    }

    public abstract void Enable();

    public abstract void Disable();
}
