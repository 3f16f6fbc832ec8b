/*
 * Pairs a card's values at the start of the battle with its present ones, as two nested objects of
 * the same shape. Either is null until it is set or read.
 */
using Brannock.Serialization;

namespace Requests;

public sealed class CardStatus : IJsonSerialize
{
    /// <summary>As the battle began.</summary>
    public CardStatusData? Start;

    /// <summary>Now.</summary>
    public CardStatusData? Turn;

    public void Serialize(IJsonWriter writer)
    {
        writer.Write("start", Start);
        writer.Write("turn", Turn);
    }

    public bool Deserialize(IJsonReader reader) => reader.ReadObject("start", ref Start) || reader.ReadObject("turn", ref Turn);
}
