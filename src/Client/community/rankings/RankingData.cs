/*
 * Each API method names a path and says which property keeps the answer; Post does the sending for
 * all of them. The lookups below read the index only, so they find nothing until API_PostIndex has
 * completed. Rankings are keyed there by RankingInfo.RankingIdString.
 */
using Engine;
using Requests.Http;

/// <summary>Fetches rankings for a screen and keeps the last answers. Nobody is called back once the screen has gone.</summary>
public sealed class RankingData(Component owner)
{
    public RankingListData? IndexData { get; private set; }

    public RankingDetailData? DetailData { get; private set; }

    public RankingRookieData[]? RookieData { get; private set; }

    public void API_PostIndex(Action completed, Action? failed = null) =>
        Post<RankingIndexData>(GameUrlBuilder.Ranking.Index(), index => IndexData = index.Ranking, completed, failed);

    /// <summary>Without a term's id it asks for the present term.</summary>
    public void API_PostDetail(RankingId rankingId, string? termId, Action completed, Action? failed) =>
        Post<RankingDetailData>(GameUrlBuilder.Ranking.Detail(RankingInfo.RankingIdString(rankingId), termId), detail => DetailData = detail, completed, failed);

    public void API_PostRookieIndex(Action completed, Action? failed) =>
        Post<RankingRookieIndexData>(GameUrlBuilder.Ranking.RookieIndex(), index => RookieData = index.Ranking, completed, failed);

    /// <summary>
    /// False as well while no index has arrived.
    /// </summary>
    public bool HasIndexDetails(RankingId rankingId) => IndexData?.ContainsKey(RankingInfo.RankingIdString(rankingId)) == true;

    public RankingDetails? IndexDetails(RankingId rankingId) => IndexData?.GetValueOrDefault(RankingInfo.RankingIdString(rankingId));

    /// <summary>
    /// Null if the index, the ranking or its entries are missing.
    /// </summary>
    public RankingDetail? FirstIndexDetail(RankingId rankingId) => IndexDetails(rankingId)?.Values.FirstOrDefault();

    private void Post<TPayload>(string path, Action<TPayload> keep, Action completed, Action? failed)
        where TPayload : class
        => new ApiCall(path, new RankingSendData()) { Owner = owner, OnFailure = failed }.Send<TPayload>(payload =>
        {
            // The answer must be kept before the callback runs, since callers such as
            // RankingDialog read the property inside it.
            keep(payload);
            completed();
        });
}
