using Engine;

namespace Brannock.Extensions;

public static class TransformExtension
{
    /// <summary>The rectangles of an object's children; null stands for a child that has none.</summary>
    public static Transform?[] GetAllChild(this Transform transform)
        => [.. transform.SceneObject.Children.Select(child => child.Transform.IsRect ? child.Transform : null)];
}
