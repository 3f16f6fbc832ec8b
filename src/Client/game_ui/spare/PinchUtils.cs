using Brannock.CameraController;

/// <summary>Tells how close the main camera is.</summary>
public static class PinchUtils
{
    private const float thMin = 70;
    private const float thMax = 80;

    /// <summary>The narrower the view, the more.</summary>
    public static float PinchValue => 100 - (MainCamera.Find()?.FieldOfView ?? 0);

    public static PinchRange GetPinchRange() => PinchValue switch
    {
        > thMax => PinchRange.Detail,
        > thMin => PinchRange.Middle,
        _ => PinchRange.Minimum,
    };
}
