namespace Server.State;

/// <summary>Who invited a player, and whom they have invited.</summary>
internal sealed class Invitations : IDocument
{
    public static string Name => "invitations";

    public int? Host { get; set; }

    public List<int> Guests { get; init; } = [];

    /// <summary>A guest has come whom the player hasn't been told of.</summary>
    public bool HasNews { get; set; }
}
