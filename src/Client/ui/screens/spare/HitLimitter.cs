using System.Numerics;
using Engine;

namespace Brannock.Utility;

/// <summary>Takes touches only so near to its place, in canvas units, whatever the size of the element is.</summary>
public sealed class HitLimitter : Component, IHitFilter
{
    [Fill]
    private Vector2 limit;

    public void SetLimit(float x, float y) => limit = new Vector2(x, y);

    public bool AcceptsHit(Vector2 position, Camera camera)
    {
        if (GetComponentAbove<Canvas>() is not { } canvas)
            return false;
        var place = canvas.Transform.ToLocal(Transform.Position);
        var distance = Vector2.Abs(canvas.FromScreen(position) - new Vector2(place.X, place.Y));
        return distance.X <= limit.X && distance.Y <= limit.Y;
    }
}
