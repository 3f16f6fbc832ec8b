namespace Server.Community;

/// <summary>Which of a card's reviews are listed, and in which order.</summary>
/// <param name="Order">"latest", "oldest" or "like".</param>
/// <param name="Star">Only those with so many stars; 0 for all.</param>
/// <param name="DeckOnly">1 for only those with a deck.</param>
internal sealed record ReviewFilter(int Offset, int Limit, string Order, int Star, int DeckOnly = 0) : Page(Offset, Limit);
