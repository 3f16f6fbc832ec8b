/*
 * Carries the state of a player's deck as JSON in both directions. Serialize writes all five
 * parts, and Deserialize takes one property per call under the same names; keep the keys in both
 * alike, or a written deck cannot be read back.
 */
using Brannock.Serialization;

namespace Requests;

public sealed class DeckRequestData : IJsonSerialize
{
    public int[]? Vanish;
    public ShieldData[]? Shields;
    public bool[]? Hand;
    public int[]? Cemetery;
    public CardRequestData[]? Cards;

    public DeckRequestData()
    {
    }

    /// <summary>
    /// Leaves Vanish, Hand and Cemetery null.
    /// </summary>
    public DeckRequestData(CardRequestData[]? cards, ShieldData[]? shields)
    {
        Cards = cards;
        Shields = shields;
    }

    public void Serialize(IJsonWriter writer)
    {
        writer.Write("vanish", Vanish);
        writer.Write("shields", Shields);
        writer.Write("hand", Hand);
        writer.Write("cemetery", Cemetery);
        writer.Write("cards", Cards);
    }

    public bool Deserialize(IJsonReader reader) =>
        reader.Read("vanish", out Vanish)
        || reader.ReadObjectArray("shields", out Shields)
        || reader.Read("hand", out Hand)
        || reader.Read("cemetery", out Cemetery)
        || reader.ReadObjectArray("cards", out Cards);
}
