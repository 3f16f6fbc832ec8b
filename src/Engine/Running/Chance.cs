namespace Engine;

/// <summary>The random numbers of the main thread. A run that is to repeat itself gives them a seed.</summary>
public static class Chance
{
    public static Random Source { get; private set; } = Random.Shared;

    public static void Seed(int seed) => Source = new Random(seed);
}
