namespace Server.Community;

/// <param name="Text">What a person has typed is the same in both languages.</param>
/// <param name="Deck">The attached deck as it was then, in the contract's form.</param>
internal sealed record Review(int Id, int AuthorId, int Star, Phrase Text, string? Deck, DateTime WrittenAt, int Likes);
