namespace Brannock.UI;

/// <summary>What moves the content of a <see cref="CustomScrollRect"/> right now.</summary>
public enum ScrollState
{
    None = 0,
    Dragging = 1,
    Tweening = 2,
}
