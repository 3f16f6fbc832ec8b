using System.Text.Json;
using Server.Battle.Rules;

namespace Server.Battle;

/// <summary>A battle that goes by a list, for what the rules never send. The player has the battle id 1, the computer -1.</summary>
public sealed class ScriptedBattle(IEnumerable<BattleMessage> script) : IBattle
{
    private readonly List<BattleMessage> script = [.. script];
    private readonly List<JsonElement> answers = [];
    private volatile bool isOver;

    /// <summary>The board that the games are told at the start and after a lost connection: a set-up as scenario files write it. Without one it is empty.</summary>
    public string? Setup { get; init; }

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

    internal BattleState Board { get; set; } = new(new Side([], []), new Side([], []));

    int IBattle.Count => script.Count;

    bool IBattle.IsDecided => false;

    void IBattle.Reach(int step) => isOver = step == script.Count - 1 && script[step].Answer is null;

    BattleMessage IBattle.Tell(int step) => script[step];

    BattleState IBattle.Before(int step) => Board;

    void IBattle.Take(int step, Seat seat, JsonElement? answer)
    {
        lock (answers)
            answers.Add(answer!.Value.Clone());
        isOver = step == script.Count - 1;
    }

    void IBattle.Concede(Seat seat, EndReason reason) => isOver = true;
}
