namespace Server.Battle.Wire;

/// <summary>A line of a battle's log, with marks where it speaks of a player.</summary>
internal sealed record LogLine(int Index, Phrase Text)
{
    /// <summary>The game puts "You" or "Your opponent" in its place.</summary>
    public static string MarkOf(Seat seat) => $"[leader_user_id{seat.Key}]";

    public object ForPlayer() => new { index = Index, message = Envelopes.Text(Text) };

    /// <summary>Names both players. The names travel beside the text, so that the game shows them as typed.</summary>
    public object ForSpectator(Seat watched, Seat opponent)
    {
        string Name(string text) => text.Replace(MarkOf(watched), "[text_self]", StringComparison.Ordinal).Replace(MarkOf(opponent), "[text_opponent]", StringComparison.Ordinal);
        return new
        {
            index = Index,
            message = Envelopes.Text(new Phrase(Name(Text.Japanese), Name(Text.English))),
            replace_text = new[] { watched, opponent }.ToDictionary(seat => seat.Key, seat => seat.Name.English),
        };
    }
}
