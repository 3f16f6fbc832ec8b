namespace Engine;

/// <summary>What happens when content is moved beyond its end.</summary>
public enum ScrollMovement
{
    /// <summary>It follows with resistance and springs back.</summary>
    Elastic,
    Clamped,

    /// <summary>It goes on without end.</summary>
    Free,
}
