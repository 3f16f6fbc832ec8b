/*
 * Loads the game's built tables once, when a test first asks for them, and throws on a line the
 * loader reports.
 */
using Server.Battle.Rules;
using Server.Cards;
using Server.Resources;

namespace Server.Tests;

/// <summary>The game's real tables.</summary>
internal static class Shipped
{
    public static MasterTables Tables { get; } = new(new ContentFolder(TestServer.BuiltContent), line => throw new IOException(line));

    public static Catalogue Catalogue => Tables.Catalogue;

    public static SideSetup Deck(string key) => new() { Cards = Tables.Decks[key].Cards, Shields = Tables.Decks[key].Shields };
}
