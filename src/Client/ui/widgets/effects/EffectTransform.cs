using System.Numerics;
using Engine;

namespace Brannock.Effect;

/// <summary>Where an effect is played. What is left at zero stays as the effect's template has it.</summary>
public sealed class EffectTransform
{
    public Vector3 Position { get; set; }

    public Vector3 LocalPosition { get; set; }

    public Quaternion Rotation { get; set; }

    public Vector3 Scale { get; set; }

    public Transform? Parent { get; set; }

    /// <summary>The drawing layer, for everything in it.</summary>
    public string? layerName { get; set; }
}
