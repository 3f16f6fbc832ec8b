using System.Text;
using Server;

namespace Desktop.Driving;

/// <summary>The words between a journey and the game that it drives, besides the steps themselves.</summary>
internal static class Wire
{
    /// <summary>Without a byte order mark, which the game would take for a part of the first step.</summary>
    public static readonly Encoding Encoding = new UTF8Encoding(false);

    /// <summary>Begins each line with which the game answers. All others are what a step prints.</summary>
    public const string Mark = "\u0001";

    /// <summary>From the game: the step is done, at this date.</summary>
    public const string Done = "done";

    /// <summary>From the game: the step has failed, and why.</summary>
    public const string Failed = "failed";

    /// <summary>From the game: the text that it was to read.</summary>
    public const string Value = "value";

    /// <summary>From the game: an error that it has logged.</summary>
    public const string Logged = "logged";

    /// <summary>From a paced game: what it has under way.</summary>
    public const string Work = "work";

    /// <summary>To a paced game: make a frame of this length, and report.</summary>
    public const string Tick = "tick";

    /// <summary>To a paced game: report again.</summary>
    public const string Settle = "settle";

    /// <summary>To a paced game with a prepared player, after the address of the server: their account; empty where it has its account from an earlier start.</summary>
    public static string WriteAccount(PreparedAccount? account) => account is null ? "" : $"{account.ClientId} {account.OpenId}";

    public static PreparedAccount? ReadAccount(TextReader line) => line.ReadLine()?.Split(' ') is [var clientId, var openId] ? new PreparedAccount(clientId, openId) : null;
}
