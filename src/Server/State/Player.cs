namespace Server.State;

/// <summary>What every area may want to know of a player. Changes are saved by the commit; balances and experience change through the <see cref="Economy.Ledger"/> alone.</summary>
internal sealed class Player
{
    public required int Id { get; init; }

    /// <summary>The id that other players see and type.</summary>
    public string OpenId => Id.ToString("D10");

    public required string Name { get; set; }

    /// <summary>"ja" or "en".</summary>
    public required string Language { get; set; }

    public required DateTime RegisteredAt { get; init; }

    /// <summary>The computer plays them, which their profile has to say.</summary>
    public bool IsResident { get; init; }

    public int PlateId { get; set; }

    public int Level { get; set; }

    /// <summary>The experience gathered since the present level began.</summary>
    public int Exp { get; set; }

    /// <summary>The experience that the present level takes.</summary>
    public int ExpForLevel => ExpFor(Level);

    public int FreeCrystal { get; set; }

    public int TollCrystal { get; set; }

    public int Medal { get; set; }

    public bool BattleWatchingAllow { get; set; }

    public static int ExpFor(int level) => 100 + 20 * (level - 1);

    /// <summary>Whether a text has the form of an open id, which an invitation's code has too.</summary>
    public static bool IsOpenId(string text) => text.Length == 10 && text.All(char.IsAsciiDigit);

    /// <summary>The level of a player who has gathered so much experience in all.</summary>
    public static int LevelAfter(int exp)
    {
        var level = 1;
        for (; exp >= ExpFor(level); level++)
            exp -= ExpFor(level);
        return level;
    }

    /// <summary>Names are as long, and have the letters, that the game lets its players type.</summary>
    /// <exception cref="Refusal">It is no such name.</exception>
    public static string CheckName(string name) => TypedText.Name(name, 8);

    /// <summary>The text in the player's language.</summary>
    public string Choose(string japanese, string english) => Language == "ja" ? japanese : english;

    /// <inheritdoc cref="Choose(string, string)"/>
    public string Choose(Phrase phrase) => phrase.In(Language);
}
