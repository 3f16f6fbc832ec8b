using System.Text.RegularExpressions;

namespace Server.Battle.Wire;

/// <summary>A line of a battle's log, with marks where it speaks of a player.</summary>
internal sealed partial record LogLine(int Index, Phrase Text)
{
    [GeneratedRegex("</?color[^>]*>")]
    private static partial Regex Colours { get; }

    /// <summary>The game puts "You" or "Your opponent" in its place.</summary>
    public static string MarkOf(Seat seat) => $"[leader_user_id{seat.Key}]";

    public object ForPlayer() => new { index = Index, message = Envelopes.Text(Text) };

    /// <summary>As <see cref="ForPlayer"/>, but without colours and with nothing left to put in.</summary>
    public Phrase ForDialog(Seat reader, Seat opponent)
    {
        string Fill(string text, string own, string other) =>
            Colours.Replace(text, "").Replace(MarkOf(reader), own, StringComparison.Ordinal).Replace(MarkOf(opponent), other, StringComparison.Ordinal);
        return new(Fill(Text.Japanese, "あなた", "相手"), Fill(Text.English, "You", "Your opponent"));
    }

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
