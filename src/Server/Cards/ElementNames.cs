/*
 * Gives each element its Japanese and English name; a value outside the four throws, as the switch
 * has no default.
 */
namespace Server.Cards;

internal static class ElementNames
{
    extension(Element element)
    {
        public Phrase Name => element switch
        {
            Element.Light => new("光", "Light"),
            Element.Dark => new("闇", "Dark"),
            Element.Fire => new("炎", "Fire"),
            Element.Water => new("水", "Water"),
        };
    }
}
