/*
 * Holds one immutable number per element, for a side's levels as well as for the points a placing
 * adds. The sum, the highest and the addition all go through the indexer and Add, whose switches
 * have no default: an element missing there would throw.
 */
using Server.Cards;

namespace Server.Battle.Rules;

/// <summary>A number for each element.</summary>
internal readonly record struct ElementLevels(int Light = 0, int Dark = 0, int Fire = 0, int Water = 0)
{
    public static readonly Element[] Elements = Enum.GetValues<Element>();

    public int Sum
    {
        get
        {
            var sum = 0;
            foreach (var element in Elements)
                sum += this[element];
            return sum;
        }
    }

    /// <summary>The first of those with the highest number.</summary>
    public Element Highest
    {
        get
        {
            var highest = Element.Light;
            // Only a strictly higher number takes over, so a tie keeps the earlier element: 2, 2,
            // 0, 0 gives Light, and so do four zeros.
            foreach (var element in Elements)
                highest = this[element] > this[highest] ? element : highest;
            return highest;
        }
    }

    public int this[Element element] => element switch
    {
        Element.Light => Light,
        Element.Dark => Dark,
        Element.Fire => Fire,
        Element.Water => Water,
    };

    public static ElementLevels operator +(ElementLevels left, ElementLevels right)
    {
        foreach (var element in Elements)
            left = left.Add(element, right[element]);
        return left;
    }

    public ElementLevels Add(Element element, int points) => element switch
    {
        Element.Light => this with { Light = Light + points },
        Element.Dark => this with { Dark = Dark + points },
        Element.Fire => this with { Fire = Fire + points },
        Element.Water => this with { Water = Water + points },
    };
}
