/*
 * Keeps the latest marks from the server together with a chat mark known only to the device, and
 * answers whether a menu entry should show one. Save replaces the server's marks, while SetBadge
 * and SetUnreadChat change single ones; listeners are told after a change once Badge exists.
 * IsBadge works out group marks from their members on each call, and reads single marks through
 * FlagOf, which SetBadge also uses for writing. Until the first Save, IsBadge answers false and
 * SetBadge does nothing.
 */
using Requests.Http;

/// <summary>
/// The argument holds neither the unread chat nor the group marks, so a listener that needs those
/// has to ask IsBadge.
/// </summary>
public delegate void BadgeUpdated(BadgeData badgeData);

/// <summary>
/// Marks the entries of the menus behind which something is new. The server says so, and the screens take a mark back once the player has looked.
/// </summary>
public sealed class GameBadge
{
    /// <summary>
    /// Somewhere for FlagOf to point when a kind has no flag, since a returned reference must
    /// outlive the call.
    /// </summary>
    private bool nothing;
    /// <summary>
    /// Lives outside BadgeData so that Save, which replaces that object, leaves it alone.
    /// </summary>
    private bool hasUnreadChat;

    private event BadgeUpdated? updated;

    /// <summary>Null until the server has told.</summary>
    public BadgeData? Badge { get; private set; }

    public void AddUpdateEventListener(BadgeUpdated callback) => updated += callback;

    public void RemoveUpdateEventListener(BadgeUpdated callback) => updated -= callback;

    /// <summary>Takes over what the server says, in place of all that was known.</summary>
    public void Save(BadgeEntry data)
    {
        // A new object takes the place of the old one, so a reference kept from an earlier update
        // no longer follows later changes.
        Badge = new BadgeData
        {
            Infomation = data.Infomation,
            Present = data.Present,
            Mission = data.Mission,
            Profile = data.Profile,
            Treasure = data.Treasure,
            Friend = data.Friend,
            Story = data.Story,
            RankingSeason = data.RankingSeason,
            RankingIndividual = data.RankingIndividual,
            RankingDiamond = data.RankingDiamond,
            RankingPlatinum = data.RankingPlatinum,
            RankingGold = data.RankingGold,
            RankingSilver = data.RankingSilver,
            RankingDaily = data.RankingDaily,
            RankingRookie = data.RankingRookie,
            RankingManiacWinCount = data.RankingManiacWinCount,
            RankingManiacLight = data.RankingManiacLight,
            RankingManiacDark = data.RankingManiacDark,
            RankingManiacFire = data.RankingManiacFire,
            RankingManiacWater = data.RankingManiacWater,
            RankingManiacBreakCount = data.RankingManiacBreakCount,
            RankingManiacConflictCount = data.RankingManiacConflictCount,
            RankingManiacWinningStreak = data.RankingManiacWinningStreak,
            RankingManiacSpellCount = data.RankingManiacSpellCount,
            Guild = data.Guild,
        };
        updated?.Invoke(Badge);
    }

    /// <summary>Sets one mark. Those that stand for several others follow from them.</summary>
    public void SetBadge(GameBadgeType type, bool val)
    {
        // Before the first Save there is no flag to write, so the call is dropped and not made up
        // for later.
        if (Badge is null)
            return;
        // Assigns through the returned reference, straight into the field. For a group such as
        // Ranking the write lands in the spare field, yet listeners are still told.
        FlagOf(Badge, type) = val;
        updated?.Invoke(Badge);
    }

    /// <summary>How far the player has read is known to the device alone, so this mark outlasts what the server says.</summary>
    public void SetUnreadChat(bool isUnread)
    {
        // Listeners hear only of a real change here, unlike in SetBadge, which tells them even
        // when the value stays the same.
        if (hasUnreadChat == isUnread)
            return;
        hasUnreadChat = isUnread;
        // Without a Badge there is nothing to pass on. The value is kept all the same, and IsBadge
        // takes it into account after the first Save.
        if (Badge is not null)
            updated?.Invoke(Badge);
    }

    public bool IsBadge(GameBadgeType type)
    {
        // Covers the unread chat too, which stays hidden until the server has answered.
        if (Badge is null)
            return false;
        if (type == GameBadgeType.RankingManiac)
            return IsAny(GameBadgeType.RankingManiacWinCount, GameBadgeType.RankingManiacSpellCount);
        // The maniac rankings are asked for as a group of their own, beside the range from
        // RankingSeason to RankingDaily.
        if (type == GameBadgeType.Ranking)
            return IsAny(GameBadgeType.RankingSeason, GameBadgeType.RankingDaily) || IsBadge(GameBadgeType.RankingManiac);
        if (type == GameBadgeType.Guild)
            return IsAny(GameBadgeType.GuildOffer, GameBadgeType.GuildChat);
        // With only unread chat set, Social asks Guild, which goes through its range to GuildChat
        // and finds hasUnreadChat true.
        if (type == GameBadgeType.Social)
            return IsBadge(GameBadgeType.Friend) || IsBadge(GameBadgeType.Guild);
        return FlagOf(Badge, type);
    }

    /// <summary>The flag of a kind. Kinds without one can be written to without any effect.</summary>
    private ref bool FlagOf(BadgeData badges, GameBadgeType type)
    {
        switch (type)
        {
            case GameBadgeType.Infomation: return ref badges.Infomation;
            case GameBadgeType.Present: return ref badges.Present;
            case GameBadgeType.Mission: return ref badges.Mission;
            case GameBadgeType.Profile: return ref badges.Profile;
            case GameBadgeType.Treasure: return ref badges.Treasure;
            case GameBadgeType.Friend: return ref badges.Friend;
            case GameBadgeType.Story: return ref badges.Story;
            case GameBadgeType.RankingSeason: return ref badges.RankingSeason;
            case GameBadgeType.RankingIndividual: return ref badges.RankingIndividual;
            case GameBadgeType.RankingDiamond: return ref badges.RankingDiamond;
            case GameBadgeType.RankingPlatinum: return ref badges.RankingPlatinum;
            case GameBadgeType.RankingGold: return ref badges.RankingGold;
            case GameBadgeType.RankingSilver: return ref badges.RankingSilver;
            case GameBadgeType.RankingDaily: return ref badges.RankingDaily;
            case GameBadgeType.RankingRookie: return ref badges.RankingRookie;
            case GameBadgeType.RankingManiacWinCount: return ref badges.RankingManiacWinCount;
            case GameBadgeType.RankingManiacLight: return ref badges.RankingManiacLight;
            case GameBadgeType.RankingManiacDark: return ref badges.RankingManiacDark;
            case GameBadgeType.RankingManiacFire: return ref badges.RankingManiacFire;
            case GameBadgeType.RankingManiacWater: return ref badges.RankingManiacWater;
            case GameBadgeType.RankingManiacBreakCount: return ref badges.RankingManiacBreakCount;
            case GameBadgeType.RankingManiacConflictCount: return ref badges.RankingManiacConflictCount;
            case GameBadgeType.RankingManiacWinningStreak: return ref badges.RankingManiacWinningStreak;
            case GameBadgeType.RankingManiacSpellCount: return ref badges.RankingManiacSpellCount;
            // The server's guild flag is filed under GuildOffer, because Guild itself is a group
            // that IsBadge works out.
            case GameBadgeType.GuildOffer: return ref badges.Guild;
            case GameBadgeType.GuildChat: return ref hasUnreadChat;
            default:
                // Cleared on each call, so that a true written earlier to a kind without a flag is
                // not read back.
                nothing = false;
                return ref nothing;
        }
    }

    /// <summary>
    /// Both ends count, and the result depends on the numeric order of GameBadgeType. Moving or
    /// inserting a member there changes which marks a group covers. A range must not contain the
    /// group that asks for it, or IsBadge would call itself without end.
    /// </summary>
    private bool IsAny(GameBadgeType first, GameBadgeType last)
    {
        for (var type = first; type <= last; type++)
        {
            if (IsBadge(type))
                return true;
        }

        return false;
    }
}
