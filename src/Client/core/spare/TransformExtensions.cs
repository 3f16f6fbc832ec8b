using Engine;

namespace Brannock.Extensions;

/// <summary>Finds who takes an input event that an object does not want for itself.</summary>
public static class TransformExtensions
{
    /// <summary>Calls back with the nearest component above that handles the event.</summary>
    public static void ParentEventSystem<T>(this Transform transform, Action<T> callback)
        where T : class, IPointerHandler
    {
        if (transform.SceneObject.Parent?.GetComponentAbove<T>() is { } handler)
            callback(handler);
    }

    /// <summary>Calls back with every component above that handles the event, the nearest object's first.</summary>
    public static void AllParentEventSystem<T>(this Transform transform, Action<T> callback)
        where T : class, IPointerHandler
    {
        for (var above = transform.SceneObject.Parent; above is not null; above = above.Parent)
        {
            foreach (var component in above.Components)
            {
                if (component is T handler)
                    callback(handler);
            }
        }
    }
}
