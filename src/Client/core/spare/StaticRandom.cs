/*
 * Hands each call to Random.Shared, so instances hold no state.
 */
namespace Brannock.Utility;

/// <summary>Random numbers for every thread.</summary>
public sealed class StaticRandom
{
    public int Next() => Random.Shared.Next();

    public int Next(int max) => Random.Shared.Next(max);

    /// <summary>
    /// Gives max only when it equals min; min above max throws.
    /// </summary>
    public int Next(int min, int max) => Random.Shared.Next(min, max);

    public double NextDouble() => Random.Shared.NextDouble();

    public void NextBytes(byte[] buffer) => Random.Shared.NextBytes(buffer);
}
