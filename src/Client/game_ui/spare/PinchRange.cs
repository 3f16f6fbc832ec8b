/// <summary>How close the main camera is.</summary>
public enum PinchRange
{
    Detail = 0,
    Middle = 1,
    Minimum = 2,
}
