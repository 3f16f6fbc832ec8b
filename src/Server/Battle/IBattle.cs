using System.Text.Json;
using Server.Battle.Rules;
using Server.Battle.Wire;

namespace Server.Battle;

/// <summary>What a room shows: a list of steps that grows with the choices. Waiting for answers is the room's business.</summary>
internal interface IBattle
{
    /// <summary>The steps that are decided so far.</summary>
    int Count { get; }

    /// <summary>Whether the last of them is the end.</summary>
    bool IsDecided { get; }

    /// <summary>The room has come to a step and is about to send it.</summary>
    void Reach(int step);

    BattleMessage Tell(int step);

    /// <summary>The board before a step; before <see cref="Count"/> it is the one after the last.</summary>
    BattleState Before(int step);

    /// <summary>The same as this side's game shows it, which has carried out the side's own placing as soon as that was chosen.</summary>
    BattleState Seen(int step, int side);

    /// <summary>The lines of the log up to and with a step, for a game that has lost them.</summary>
    IEnumerable<LogLine> Log(int step);

    /// <summary>Whether the step asks the side for a choice that it has made already.</summary>
    bool HasChosen(int step, int side);

    /// <summary>The time that a side has for the choice which a step asks of it; none where it asks for none.</summary>
    TimeSpan? TimeToChoose(int step, int side);

    /// <summary>A person has answered a step; without an answer their time has run out.</summary>
    void Take(int step, Seat seat, JsonElement? answer);

    void Concede(Seat seat, EndReason reason);

    /// <summary>Lets the computer make its choices; each is followed by the call.</summary>
    void LetComputerPlay(Action onChosen);

    /// <summary>The room is gone: nothing may happen any more.</summary>
    void Stop();
}
