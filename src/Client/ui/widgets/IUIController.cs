namespace Brannock.UI;

/// <summary>What can be shown, and switched on and off for the player's hand.</summary>
public interface IUIController
{
    void Show(bool value);

    void Hide(bool value);

    void ToggleInteractable(bool intaractable);

    void Enable();

    void Disable();
}
