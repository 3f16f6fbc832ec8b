using Server.Battle.Rules;
using Server.Cards;
using Server.Economy;
using Server.State;

namespace Server.Battle;

/// <summary>
/// The deed of each player of a battle, told once as it ends. Experience, first clear, deck record and rank are booked by then;
/// listeners may add to what the result screen shows.
/// </summary>
internal sealed record BattleFought(Match Match, BattleResult Result, EndReason Reason) : Deed(DeedKind.BattleFought)
{
    public bool IsFirstClear { get; init; }

    public int BattlePointsGained { get; init; }

    /// <summary>The element that most cards of the deck have.</summary>
    public Element MainElement { get; init; }

    public int Turns { get; init; }

    /// <summary>The opponent's.</summary>
    public int ShieldsBroken { get; init; }

    /// <summary>Own cards that were lost by batting.</summary>
    public int Conflicts { get; init; }

    public int SpellsPlayed { get; init; }

    public int UnitsSummoned { get; init; }

    public int UnitsRevived { get; init; }

    /// <summary>Granted and shown once all listeners have heard the deed; they may add their own, such as a treasure box.</summary>
    public List<Reward> Rewards { get; init; } = [];

    /// <summary>Set by whoever has seen a mission completed by this battle.</summary>
    public bool IsMissionAchieved { get; set; }
}
