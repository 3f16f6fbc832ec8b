namespace Server.Community;

/// <param name="Text">What a person has typed is the same in both languages.</param>
internal sealed record BoardMessage(int Id, int AuthorId, Phrase Text, DateTime PostedAt);
