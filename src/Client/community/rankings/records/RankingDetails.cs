namespace Requests.Http;

/// <summary>A ranking's entries by their places, in the server's order.</summary>
public sealed class RankingDetails : OrderedDictionary<string, RankingDetail?>;
