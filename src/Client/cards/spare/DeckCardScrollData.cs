using Brannock.ScrollView;
using Game.Cards;

/// <summary>A deck as a page of a <see cref="ScrollViewController"/>.</summary>
public sealed class DeckCardScrollData(List<ICard> cards, List<IShield> shields) : ScrollData
{
    public List<ICard> Cards { get; } = cards;

    public List<IShield> Shields { get; } = shields;
}
