/// <summary>
/// A collection by master ids: how many copies there are of each card and shield, and which of them the player has marked.
/// The tables are never changed, only replaced, so whoever holds one keeps what they saw.
/// </summary>
public sealed class UserCard
{
    private HashSet<int> bookmarkCards = [];
    private HashSet<int> bookmarkShields = [];

    /// <summary>Some may have a count of 0.</summary>
    public IReadOnlyDictionary<int, UserCardData> Cards { get; private set; } = new Dictionary<int, UserCardData>();

    /// <inheritdoc cref="Cards"/>
    public IReadOnlyDictionary<int, UserShieldData> Shields { get; private set; } = new Dictionary<int, UserShieldData>();

    /// <exception cref="ArgumentException">A card is named twice; then all stays as it was.</exception>
    public void SetCardData(IEnumerable<UserCardData> datas) => Cards = datas.ToDictionary(data => data.MasterId);

    /// <inheritdoc cref="SetCardData"/>
    public void SetShieldData(IEnumerable<UserShieldData> datas) => Shields = datas.ToDictionary(data => data.MasterId);

    /// <summary>Brings the counts of some cards up to date.</summary>
    /// <param name="datas">The cards.</param>
    /// <param name="sum">Whether their counts come on top of the old ones, or take their place.</param>
    /// <exception cref="ArgumentException">A card is named twice; then all stays as it was.</exception>
    public void UpdateCardData(IEnumerable<UserCardData> datas, bool sum) =>
        Cards = Merge(Cards, datas, data => data.MasterId, (old, added) => sum ? new() { MasterId = added.MasterId, Num = old.Num + added.Num } : added);

    /// <inheritdoc cref="UpdateCardData"/>
    public void UpdateShieldData(IEnumerable<UserShieldData> datas, bool sum) =>
        Shields = Merge(Shields, datas, data => data.MasterId, (old, added) => sum ? new() { MasterId = added.MasterId, Num = old.Num + added.Num } : added);

    public void SetBookmarkCard(IEnumerable<int> datas) => bookmarkCards = [.. datas];

    public void SetBookmarkShield(IEnumerable<int> datas) => bookmarkShields = [.. datas];

    public int GetCardCount(int masterId) => Cards.GetValueOrDefault(masterId)?.Num ?? 0;

    public int GetShieldCount(int masterId) => Shields.GetValueOrDefault(masterId)?.Num ?? 0;

    public bool HasCard(int masterId) => GetCardCount(masterId) > 0;

    public bool HasShield(int masterId) => GetShieldCount(masterId) > 0;

    public bool IsCardBookmark(int masterId) => bookmarkCards.Contains(masterId);

    public bool IsShieldBookmark(int masterId) => bookmarkShields.Contains(masterId);

    private static Dictionary<int, T> Merge<T>(IReadOnlyDictionary<int, T> old, IEnumerable<T> datas, Func<T, int> idOf, Func<T, T, T> join)
        where T : class
    {
        var merged = new Dictionary<int, T>(old);
        foreach (var (id, added) in datas.ToDictionary(idOf))
            merged[id] = old.TryGetValue(id, out var known) && !ReferenceEquals(known, added) ? join(known, added) : added;
        return merged;
    }
}
