namespace Server.Community;

/// <param name="Text">What a person has typed is the same in both languages.</param>
/// <param name="IsNew">Its reader is the board's owner, and has not had it in sight before.</param>
internal sealed record BoardMessage(int Id, int AuthorId, Phrase Text, DateTime PostedAt, bool IsNew);
