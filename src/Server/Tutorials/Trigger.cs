namespace Server.Tutorials;

/// <summary>The moment at which a step starts or ends.</summary>
/// <param name="Values">What the moment must be about: a turn, a tile, a scene.</param>
internal sealed record Trigger(Point Point, params float[] Values)
{
    /// <summary>So many steps that start at this point must have ended; 0 for any number.</summary>
    public int Order { get; init; }

    public static Trigger After(int scene) => new(Point.SceneTold, scene);

    public object Describe() => new { instruction_point_type = (int)Point, order = Order, values = Values };
}
