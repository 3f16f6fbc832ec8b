using System.Numerics;

/// <summary>The light under a pointer that is held.</summary>
public sealed class GachaDragEffect : GachaEffect
{
    public void Move(Vector3 position) => Transform.Position = position;
}
