using System.Numerics;

/// <summary>Follows the finger without leaving its plane.</summary>
public sealed class PalmoDragMove2D : PalmoDragMove
{
    protected override void Move(Vector3 way) => base.Move(way with { Z = 0 });
}
