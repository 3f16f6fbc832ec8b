using System.Numerics;
using Brannock.Effect;
using Engine;

namespace Game.Battle;

/// <summary>A curve over the HUD between two points of the field.</summary>
public sealed class SummonLine : Component
{
    private const int SEGMENT_COUNT = 100;
    private const float GuideSag = 2;

    /// <summary>How high the curve bends over its end.</summary>
    private const float ArcHeight = 2;
    private const float ArcLean = -0.25f;

    [Fill]
    private Line3D line;

    public void DrawCurve(Vector3 pos0, Vector3 pos2, bool isRangeGuide)
    {
        var start = UIEffectManager.MainCameraWordToUIEffectPoint(pos0);
        var end = UIEffectManager.MainCameraWordToUIEffectPoint(pos2);
        var control = isRangeGuide ? ((start + end) / 2) with { Y = MathF.Abs(end.X - start.X) / 2 - GuideSag } : (end * ArcLean) with { Y = end.Y + ArcHeight };
        for (var i = 0; i < SEGMENT_COUNT; i++)
            line.Points[i] = CalculateCubicBezierPoint((i + 1f) / SEGMENT_COUNT, start, control, end);
        line.SceneObject.SetActive(true);
    }

    public void Hide() => line.SceneObject.SetActive(false);

    protected override void OnCreated()
    {
        line.Points = new Vector3[SEGMENT_COUNT];
        Hide();
    }

    /// <summary>With its single control point the curve is in fact quadratic.</summary>
    private static Vector3 CalculateCubicBezierPoint(float t, Vector3 start, Vector3 control, Vector3 end) =>
        Vector3.Lerp(Vector3.Lerp(start, control, t), Vector3.Lerp(control, end, t), t);
}
