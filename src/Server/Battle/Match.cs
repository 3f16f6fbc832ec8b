using Server.Battle.Rules;

namespace Server.Battle;

/// <summary>Who fights whom, and about what. With its choices it is all that is stored of a battle.</summary>
/// <param name="Id">The number of its room.</param>
/// <param name="Seats">By side. A private room has only the host's until a guest comes.</param>
internal sealed record Match(long Id, BattleType Type, IReadOnlyList<Seat> Seats)
{
    public int? ScenarioId { get; init; }

    /// <summary>The set-up but for its sides, which the seats bring.</summary>
    public Setup Terms { get; init; } = new();

    public Setup Setup => Terms with { First = Seats[0].Setup, Second = Seats[1].Setup };

    /// <summary>Only these have time limits.</summary>
    public bool IsVersus => Type >= BattleType.VersusPrivate;

    public IEnumerable<Seat> Persons => Seats.Where(seat => seat.IsPerson);

    public Seat? FindPerson(int playerId) => Persons.FirstOrDefault(seat => seat.PlayerId == playerId);

    public Seat OpponentOf(Seat seat) => Seats[BattleState.Other(seat.Side)];

    /// <summary>With this seat in place of the one on its side.</summary>
    public Match With(Seat seat) => this with { Seats = [.. Seats.Where(other => other.Side != seat.Side).Append(seat).OrderBy(one => one.Side)] };

    /// <summary>A map of the contract, by battle id.</summary>
    public Dictionary<string, T> BySeat<T>(Func<Seat, T> describe) => Seats.ToDictionary(seat => seat.Key, describe);
}
