namespace Server.Battle.Rules;

/// <summary>A seeded random generator (SplitMix64) that is copied with whatever holds it and gives the same numbers on every runtime.</summary>
internal struct Dice(ulong seed)
{
    private ulong position = seed;

    public ulong Next()
    {
        var mixed = position += 0x9E3779B97F4A7C15;
        mixed = (mixed ^ (mixed >> 30)) * 0xBF58476D1CE4E5B9;
        mixed = (mixed ^ (mixed >> 27)) * 0x94D049BB133111EB;
        return mixed ^ (mixed >> 31);
    }

    /// <summary>A number from 0 up to, but without, the limit.</summary>
    public int Below(int limit) => (int)(Next() % (ulong)limit);

    public T Pick<T>(IReadOnlyList<T> items) => items[Below(items.Count)];
}
