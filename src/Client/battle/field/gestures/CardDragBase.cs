/*
 * Keeps the copy that follows the pointer while the card itself stays in the hand. A subclass
 * calls MakeCopy when a drag begins, MoveCopy as it goes on and DestroyCopy when it ends; they
 * share cloneObject, which is null while nothing is carried.
 */
using System.Numerics;
using Brannock.Gesture;
using Engine;

namespace Game.Battle;

/// <summary>Carries a copy of a card of the hand under the pointer.</summary>
public abstract class CardDragBase : Component
{
    private SceneObject? cloneObject;

    public Vector3 OriginScale { get; private set; }

    public Vector3 OriginPosition { get; private set; }

    protected UICard Card => GetComponentAbove<UICard>()!;

    protected static PlacingArea? SlotUnder(Vector2 pointer) =>
        GestureManager.GetRaycastHitUIAll(pointer).Select(hit => hit.Object).FirstOrDefault(hit => hit.Tag == PlacingArea.DropTag)?.GetComponent<PlacingArea>();

    protected override void OnStarted() => (OriginScale, OriginPosition) = (Transform.LocalScale, Transform.LocalPosition);

    /// <summary>The hand may close while a card is held.</summary>
    protected override void OnDisabled() => DestroyCopy();

    protected void MakeCopy(BattleLayerLevelName layer, Vector3 scale)
    {
        // A start that follows another without an end would otherwise leave the earlier copy on
        // the layer with nothing pointing to it.
        DestroyCopy();
        // The copy hangs under another parent, so the card's own size is read here and set on it
        // explicitly.
        var size = Transform.Rect.Size;
        cloneObject = SceneObject.Copy(BattleUI.Instance!.GetLayer(layer).SceneObject);
        cloneObject.Transform.SetSize(size);
        cloneObject.Transform.LocalScale = scale;
        cloneObject.AddComponent<OpacityGroup>().TakesTouches = false;
    }

    protected void MoveCopy(Vector2 pointer) => cloneObject?.Transform.Position = BattleCameraManager.Instance!.ScreenToUI(pointer, Transform.Position);

    protected void DestroyCopy()
    {
        cloneObject?.Destroy();
        // With null here, a further MoveCopy or DestroyCopy does nothing.
        cloneObject = null;
    }
}
