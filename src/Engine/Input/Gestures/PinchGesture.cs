using System.Numerics;

namespace Engine;

/// <summary>Two fingers that close or spread. The mouse wheel stands for them: each of its steps becomes a short run of small ones.</summary>
public sealed class PinchGesture : Gesture
{
    /// <summary>The scale that one step of the wheel makes.</summary>
    private const float WheelScale = 1.2f;

    private float wheelSteps;

    /// <summary>How strongly the fingers' movement tells.</summary>
    public float ZoomSpeed { get; set; } = 1;

    /// <summary>The change since the last step: above 1 for spreading fingers, below 1 for closing ones.</summary>
    public float ScaleMultiplier { get; private set; } = 1;

    internal override bool FollowsTouch => false;

    internal void Wheel(Vector2 position, float steps)
    {
        if (IsTracking)
        {
            wheelSteps += steps;
            return;
        }

        wheelSteps = steps;
        ScaleMultiplier = 1;
        Track(position);
        Begin();
    }

    private protected override void OnHeld()
    {
        if (!IsActive)
        {
            Begin();
        }
        else if (wheelSteps == 0)
        {
            End();
        }
        else
        {
            ScaleMultiplier = 1 + (MathF.Pow(WheelScale, Damping.Take(ref wheelSteps, 0.05f, System!.Delta)) - 1) * ZoomSpeed;
            Execute();
        }
    }

    private protected override void SetTouches(List<GestureTouch> to)
    {
        base.SetTouches(to);
        base.SetTouches(to);
    }
}
