using Brannock.Gesture;
using Engine;

namespace Game.Battle;

/// <summary>Holds the gestures on the field, which are switched on and off together.</summary>
public sealed class BattleGesture : SingletonComponent<BattleGesture>
{
    /// <summary>The tag of what touches pass through.</summary>
    public const string DisplayTag = "DisplayPalmo";

    [Fill]
    public PlacingUnitGesture PlachingUnit { get; set; }

    [Fill]
    public TapUnitGesture TapUnit { get; set; }

    /// <summary>Whether a card can be dragged from the hand to the slot now.</summary>
    public bool IsPlacingCardGesture { get; set; }

    public void Activate() => SceneObject.SetActive(true);

    public void Inactive() => SceneObject.SetActive(false);

    /// <summary>A mouse does not rest on a card before it drags it, and in a battle there is no swipe to tell that from.</summary>
    protected override void OnEnabled() => GestureManager.Instance?.DragGesture.BeginsWhenMoved = true;

    protected override void OnDisabled() => GestureManager.Instance?.DragGesture.BeginsWhenMoved = false;
}
