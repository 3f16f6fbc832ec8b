using System.Text.Json;
using Server.Battle;
using Server.Battle.Rules;
using Server.Battle.Wire;

namespace Client.Tests;

/// <summary>A battle that goes by a list, for what the rules never send. The player has the battle id 1, the computer -1.</summary>
internal sealed class ScriptedBattle(IEnumerable<BattleMessage> script) : IBattle
{
    private readonly List<BattleMessage> script = [.. script];
    private readonly List<JsonElement> answers = [];
    private volatile bool isOver;

    /// <summary>The board that the games are told at the start: a set-up as scenario files write it.</summary>
    public required string Setup { get; init; }

    /// <summary>Whether everything has been told and answered.</summary>
    public bool IsOver => isOver;

    /// <summary>What the player has answered so far.</summary>
    public IReadOnlyList<JsonElement> Answers
    {
        get
        {
            lock (answers)
                return [.. answers];
        }
    }

    public BattleState Board { get; set; } = null!;

    public int Count => script.Count;

    public bool IsDecided => false;

    public void Reach(int step) => isOver = step == script.Count - 1 && script[step].Answer is null;

    public BattleMessage Tell(int step) => script[step];

    public BattleState Before(int step) => Board;

    public BattleState Seen(int step, int side) => Board;

    public IEnumerable<LogLine> Log(int step) => [];

    public bool HasChosen(int step, int side) => false;

    public TimeSpan? TimeToChoose(int step, int side) => null;

    public void Take(int step, Seat seat, JsonElement? answer)
    {
        lock (answers)
            answers.Add(answer!.Value.Clone());
        isOver = step == script.Count - 1;
    }

    public void Concede(Seat seat, EndReason reason) => isOver = true;

    public void LetComputerPlay(Action onChosen)
    {
    }

    public void Stop()
    {
    }
}
