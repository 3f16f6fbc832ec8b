using System.Numerics;

/// <summary>Sparkles where a touch begins.</summary>
public sealed class GachaTapEffect : EffectUnitParticle
{
    public void Move(Vector3 position) => Transform.Position = position;
}
