namespace Server.Community;

/// <summary>What is counted of a player for their record and their titles. It is stored by name.</summary>
internal enum Feat
{
    Level,
    Grade,
    Days,
    Battles,
    Wins,
    LightWins,
    DarkWins,
    FireWins,
    WaterWins,
    RankedWins,
    RankedLosses,
    RankedDraws,
    ShieldsBroken,
    SpellsPlayed,
    UnitsRevived,
    Lessons,
    Puzzles,
    Episodes,
    BattlesWatched,
    DecksSaved,
    PacksOpened,
    CardsCrafted,
    BoxesOpened,
    Missions,
    Follows,
    Reviews,
    Guilds,
}
