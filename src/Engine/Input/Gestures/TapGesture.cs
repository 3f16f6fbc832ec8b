namespace Engine;

/// <summary>One or several short touches at the same place. It goes straight to its end.</summary>
public sealed class TapGesture : Gesture
{
    public int Taps { get; set; } = 1;
}
