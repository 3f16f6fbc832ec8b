/*
 * Sorts what players do: a Deed carries one of these kinds when Deeds.Tell hands it to the
 * listeners.
 */
namespace Server.State;

internal enum DeedKind
{
    CameForTheDay,
    LevelGained,
    BattleFought,
    RankGained,
    BattleWatched,
    DeckSaved,
    PackOpened,
    CardRecycled,
    CardCrafted,
    BoxOpened,
    MissionCleared,
    ProfileEdited,
    PlayerFollowed,
    ReviewWritten,
    GuildJoined,
    ChatWritten,
}
