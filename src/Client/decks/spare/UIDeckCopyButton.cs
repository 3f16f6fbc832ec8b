using Brannock.UI;
using Engine;

namespace Game.Decks;

/// <summary>A place that a deck can be copied to.</summary>
public sealed class UIDeckCopyButton : ButtonBase
{
    /// <summary>Marks the deck that is being copied.</summary>
    [Fill]
    private Picture ONImage;

    public bool IsDisabled => !IsInteractable;

    public void Initialize(bool isEnable, bool isFixed, int number)
    {
        SetEnable(isEnable);
        SetFixed(isEnable && isFixed);
        SetText($"{number}");
    }

    public void SetEnable(bool value)
    {
        SetActive(value);
        ToggleInteractable(value);
    }

    public void SetFixed(bool value) => ONImage.Enabled = value;
}
