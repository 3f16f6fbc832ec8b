using Server.Cards;

namespace Server.Battle.Rules;

/// <summary>A number for each element.</summary>
internal readonly record struct ElementLevels(int Light = 0, int Dark = 0, int Fire = 0, int Water = 0)
{
    public static readonly Element[] Elements = [Element.Light, Element.Dark, Element.Fire, Element.Water];

    public int Sum => Light + Dark + Fire + Water;

    /// <summary>The first of those with the highest number.</summary>
    public Element Highest
    {
        get
        {
            var highest = Element.Light;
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
        _ => Water,
    };

    public static ElementLevels operator +(ElementLevels left, ElementLevels right) =>
        new(left.Light + right.Light, left.Dark + right.Dark, left.Fire + right.Fire, left.Water + right.Water);

    public ElementLevels Add(Element element, int points) => element switch
    {
        Element.Light => this with { Light = Light + points },
        Element.Dark => this with { Dark = Dark + points },
        Element.Fire => this with { Fire = Fire + points },
        _ => this with { Water = Water + points },
    };
}
