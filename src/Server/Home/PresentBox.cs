/*
 * Holds one player's presents in two lists; Presents moves entries from Waiting to History on
 * receipt.
 */
using Server.State;

namespace Server.Home;

/// <summary>A player's presents, the newest first.</summary>
internal sealed class PresentBox : IDocument
{
    public static string Name => "presents";

    /// <summary>
    /// Raised before each use, so the first present gets 1.
    /// </summary>
    public int LastId { get; set; }

    public List<Present> Waiting { get; set; } = [];

    public List<Present> History { get; init; } = [];
}
