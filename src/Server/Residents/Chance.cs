/*
 * Picks a random element, each equally likely; an empty list throws.
 */
namespace Server.Residents;

internal static class Chance
{
    public static T Pick<T>(this Random random, IReadOnlyList<T> choices) => choices[random.Next(choices.Count)];
}
