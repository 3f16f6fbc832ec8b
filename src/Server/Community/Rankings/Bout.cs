using Server.Cards;
using Server.State;

namespace Server.Community;

/// <summary>What rankings count of one player's ranked battle.</summary>
/// <param name="Standing">As it is after the battle.</param>
internal sealed record Bout(Player Player, Standing Standing, bool IsWin, int BattlePoints, Element Element, int ShieldsBroken, int Conflicts, int SpellsPlayed)
{
    public int? GuildId { get; init; }
}
