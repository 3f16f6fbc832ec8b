using Engine;

public static class ListExtensions
{
    /// <summary>Mixes a list in place, by swapping each position with any other.</summary>
    public static void Shuffle<T>(this IList<T> list, int numIterations)
    {
        for (var pass = 0; pass < numIterations; pass++)
        {
            for (var i = 0; i < list.Count; i++)
            {
                var other = Chance.Source.Next(list.Count);
                (list[i], list[other]) = (list[other], list[i]);
            }
        }
    }
}
