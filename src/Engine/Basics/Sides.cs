namespace Engine;

/// <summary>Distances from the four sides of a rectangle, inwards.</summary>
public readonly record struct Sides(float Left, float Top, float Right, float Bottom)
{
    public Sides(float all)
        : this(all, all, all, all)
    {
    }

    public Sides(float leftAndRight, float topAndBottom)
        : this(leftAndRight, topAndBottom, leftAndRight, topAndBottom)
    {
    }
}
