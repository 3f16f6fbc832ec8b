namespace Engine;

/// <summary>How a picture is shown smaller than it is. The less there is to mix, the less a processor works that draws in place of a graphics card.</summary>
internal enum Shrinking
{
    /// <summary>Mixed of the two copies that are nearest in size.</summary>
    Smooth,

    /// <summary>One copy has the size.</summary>
    ToCopy,

    /// <summary>The picture itself is small enough.</summary>
    None,
}
