using Server.State;

namespace Server.Battle;

/// <summary>
/// The time limits of a versus battle. A game keeps them itself and answers in time; these catch the one that hangs or is gone.
/// They live in memory, and so rest while the server is off.
/// </summary>
/// <param name="skip">The side's time for a step has run out.</param>
/// <param name="forfeit">The side has stayed away, or silent, for too long.</param>
internal sealed class TimeKeeper(Timers timers, Action<int> skip, Action<int> forfeit) : IDisposable
{
    private const int MissesToForfeit = 3;
    private const int MostReturns = 3;

    private static readonly TimeSpan grace = TimeSpan.FromSeconds(10);
    private static readonly TimeSpan timeToShow = TimeSpan.FromSeconds(30);

    /// <summary>The other player's game counts it down.</summary>
    private static readonly TimeSpan timeToReturn = TimeSpan.FromSeconds(90);

    private readonly Clock[] clocks = [new(), new()];
    private bool isDisposed;

    /// <param name="timeToChoose">None where the step has only to be shown.</param>
    public void Await(int side, TimeSpan? timeToChoose)
    {
        var clock = clocks[side];
        if (!clock.IsAway)
            Set(side, timeToChoose + grace ?? timeToShow, () => (++clock.Misses < MissesToForfeit ? skip : forfeit)(side));
    }

    /// <summary>Whoever comes back gets the step's whole time anew, but cannot hold the battle up for ever by that.</summary>
    public void AwaitAgain(int side, TimeSpan? timeToChoose)
    {
        if (++clocks[side].Returns > MostReturns)
            Set(side, TimeSpan.Zero, () => forfeit(side));
        else
            Await(side, timeToChoose);
    }

    public void Answer(int side)
    {
        clocks[side].Returns = 0;
        clocks[side].Misses = 0;
        clocks[side].Timer?.Dispose();
    }

    /// <summary>The battle waits for a player who is away.</summary>
    public void Leave(int side)
    {
        clocks[side].IsAway = true;
        Set(side, timeToReturn, () => forfeit(side));
    }

    public void Return(int side)
    {
        clocks[side].IsAway = false;
        clocks[side].Timer?.Dispose();
    }

    public void Dispose()
    {
        isDisposed = true;
        foreach (var clock in clocks)
            clock.Timer?.Dispose();
    }

    private void Set(int side, TimeSpan time, Action onTimeUp)
    {
        clocks[side].Timer?.Dispose();
        clocks[side].Timer = timers.After(time, () =>
        {
            if (!isDisposed)
                onTimeUp();
        });
    }

    private sealed class Clock
    {
        public IDisposable? Timer { get; set; }

        /// <summary>The steps in a row that were not answered in time.</summary>
        public int Misses { get; set; }

        /// <summary>How often the player has come back since their last answer.</summary>
        public int Returns { get; set; }

        public bool IsAway { get; set; }
    }
}
