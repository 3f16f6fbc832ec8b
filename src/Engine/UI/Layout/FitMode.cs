namespace Engine;

public enum FitMode
{
    /// <summary>The size stays as it is.</summary>
    None,
    Min,
    Preferred,
}
