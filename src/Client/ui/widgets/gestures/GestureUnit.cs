using Engine;

namespace Brannock.Gesture;

/// <summary>A gesture, or a shake, that works as long as its owner lives; see <see cref="GestureManager.AddUnit"/>.</summary>
public sealed class GestureUnit
{
    private readonly SceneObject? owner;
    private bool isRemove;

    public GestureUnit(Engine.Gesture gesture, SceneObject? owner, SpecificObjectBase? specificObject)
    {
        Gesture = gesture;
        this.owner = owner;
        SpecificObject = specificObject;
    }

    public GestureUnit(ShakeCallback shakeCallbackFunc, SceneObject? owner)
    {
        ShakeCallbackFunc = shakeCallbackFunc;
        this.owner = owner;
    }

    /// <summary>Null for a shake.</summary>
    public Engine.Gesture? Gesture { get; }

    public ShakeCallback? ShakeCallbackFunc { get; }

    public SpecificObjectBase? SpecificObject { get; }

    /// <summary>Whether it goes with the next frame: its owner is gone, or it was marked. Setting it marks it for good, whatever the value.</summary>
    public bool IsRemove
    {
        get => isRemove || owner is { IsDestroyed: true };
        set => isRemove = true;
    }
}
