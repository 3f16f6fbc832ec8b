using System.Numerics;
using Engine;

/// <summary>Makes an object smaller the farther it is from a point, as the ends of a row that one leafs through.</summary>
public sealed class DistanceObjectScaler : Component
{
    [Fill]
    private Transform centerPoint;

    [Fill]
    private float minimumScale = 0.7f;

    /// <summary>What is scaled.</summary>
    [Fill]
    private Transform targetTransform;

    /// <summary>Whose distance counts; its own unless set.</summary>
    [Fill]
    private Transform? myRect;

    /// <summary>From near to far; the first one that is farther away than the object counts.</summary>
    [Fill]
    private List<DistanceScaleData> scaleList = [];

    protected override void OnStarted() => myRect ??= Transform;

    protected override void OnUpdated()
    {
        var distance = Vector3.Distance(myRect!.Position, centerPoint.Position);
        var scale = Math.Clamp(ScaleAt(distance), minimumScale, 1);
        targetTransform.LocalScale = new Vector3(scale, scale, 1);
    }

    private float ScaleAt(float distance)
    {
        foreach (var data in scaleList)
        {
            if (data.Distance > distance)
                return data.AdjustScaleMultiple == 1 ? 1 : (1 - distance) * data.AdjustScaleMultiple;
        }

        return 0;
    }

    [Fill]
    public sealed class DistanceScaleData
    {
        /// <summary>In world units, in which the screen is ten high.</summary>
        public float Distance { get; set; }

        /// <summary>1 keeps the whole size; any other number multiplies what the distance leaves of it.</summary>
        public float AdjustScaleMultiple { get; set; } = 1;
    }
}
