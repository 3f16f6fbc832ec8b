namespace Server.Battle.Rules;

/// <summary>All that battles are played with.</summary>
/// <param name="Cards">By master id, and the plain printing by its number too.</param>
/// <param name="Shields">Likewise.</param>
/// <param name="Greetings">The dialogues that are spoken in any battle in which their cards meet.</param>
/// <param name="Edition">Changes with anything in the rules or tables that could make a stored battle play differently.</param>
internal sealed record Catalogue(
    IReadOnlyDictionary<int, Card> Cards,
    IReadOnlyDictionary<int, Shield> Shields,
    IReadOnlyDictionary<int, Dialogue> Dialogues,
    IReadOnlyList<Dialogue> Greetings,
    string Edition)
{
    public Card Card(int id) => Cards[id];

    public Shield Shield(int id) => Shields[id];
}
