using System.Numerics;
using Engine;

/// <summary>Has a rectangle laid out anew in every frame.</summary>
public sealed class ScrollFixUpdate : Component
{
    [Fill]
    private Transform updateObject;

    protected override void OnEnabled() => updateObject.SizeDelta = Vector2.Zero;

    protected override void OnUpdated() => updateObject.SizeDelta += new Vector2(0.00001f, 0);
}
