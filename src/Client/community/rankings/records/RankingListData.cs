namespace Requests.Http;

/// <summary>The leading entries of each ranking, by its <see cref="RankingInfo.RankingIdString"/>.</summary>
public sealed class RankingListData : Dictionary<string, RankingDetails?>;
