using Server.Battle;
using Server.Battle.Computer;
using Server.Battle.Rules;
using Doing = (Server.Tutorials.InstructionType Type, float[] Values);

namespace Server.Tutorials;

/// <summary>
/// Writes the steps that lead a player through a scenario. It plays the solution by the rules, and for each choice lets the scenario's lines be told
/// while only the right control answers. Once the lines are used up, the player is on their own.
/// </summary>
internal sealed class Guide
{
    public const int TutorialSheet = 1;
    public const int PracticeSheet = 2;

    /// <summary>The ids of the two steps around all lines. The game's skip buttons know the first.</summary>
    private const int HoldId = 3;
    private const int EndId = 999;
    private const int FirstLineId = 100;

    private const int OwnSide = 1;
    private const int OtherSide = 2;

    private readonly List<Instruction> steps = [];
    private readonly Dictionary<Point, int> ended = [];
    private readonly Queue<Line> lines;
    private readonly int sheet;
    private int? choiceNumber;

    /// <summary>What begins the next line.</summary>
    private Trigger next = new(Point.AtOnce);

    private Guide(Scenario scenario)
    {
        lines = new Queue<Line>(scenario.Guide.Where(line => line.At is null));
        sheet = scenario.Type == BattleType.Tutorial ? TutorialSheet : PracticeSheet;
    }

    /// <summary>The steps of the battle alone.</summary>
    public static List<Instruction> Write(Scenario scenario, Catalogue catalogue)
    {
        var guide = new Guide(scenario);
        guide.steps.Add(new Instruction(HoldId, InstructionType.HoldControls, [], new Trigger(Point.BattleShown), Trigger.After(scenario.Guide[^1].Scene)));
        foreach (var line in scenario.Guide.Where(line => line.At is not null))
            guide.Add(new Trigger(line.At!.Value, line.Turn is { } turn ? [turn] : []), Trigger.After(line.Scene), [(InstructionType.PauseBattle, []), .. guide.Telling(line)]);

        var play = new Playthrough(scenario.Setup, catalogue);
        foreach (var (number, choice) in scenario.Solution.Index().TakeWhile(_ => guide.lines.Count > 0))
        {
            ComputerPlayer.PlayOn(play);
            guide.choiceNumber = number;
            guide.Lead(play.State, choice);
            if (!play.TryTake(0, choice))
                throw new InvalidDataException($"Scenario {scenario.Id} does not allow {choice}.");
        }
        return guide.lines.Count == 0 ? guide.steps : throw new InvalidDataException($"Scenario {scenario.Id} never comes to scene {guide.lines.Peek().Scene}.");
    }

    /// <summary>The steps that come with a room. A practice lasts until its result has been seen.</summary>
    public static List<Instruction> WriteWithEnd(Scenario scenario, Catalogue catalogue)
    {
        var end = scenario.Type == BattleType.Tutorial ? Trigger.After(scenario.Guide[^1].Scene) : new Trigger(Point.ResultLeft);
        return [.. Write(scenario, catalogue), new Instruction(EndId, InstructionType.End, [], end, end)];
    }

    private static Doing Allow(Trigger touch) => ((InstructionType)touch.Point, touch.Values);

    private void Lead(BattleState state, Choice choice)
    {
        switch (choice)
        {
            case Choice.Place placing:
                LeadPlacing(state[0], state.Turn, placing);
                break;
            case Choice.Act action:
                var actor = state[0][state.Actor!.Value.Tile].Card;
                next = Nth(new Trigger(Point.ActionAsked, state.Turn));
                Ask(Touch.Act, (new Trigger(Point.ActionChosen, action.Skill), Arrows.Action(action.Skill, actor.Basics!)));
                break;
            case Choice.Aim aim:
                var isOther = state.Aiming!.Skill.Choosing!.IsOtherSide;
                next = Nth(new Trigger(Point.TargetAsked, state.Turn));
                Ask(Touch.Aim, (new Trigger(Point.TargetTapped, aim.Tile, isOther ? OtherSide : OwnSide), Arrows.Tile(aim.Tile, isOther)), (new Trigger(Point.TargetPressed), Arrows.Confirm));
                break;
        }
    }

    private void LeadPlacing(Side side, int turn, Choice.Place placing)
    {
        if (placing.Tile is { } tile)
        {
            next = new Trigger(Point.SummonAsked, turn);
            Ask(Touch.Summon, (new Trigger(Point.SummonTileTapped, tile), Arrows.Tile(tile, false)), (new Trigger(Point.SummonPressed), Arrows.Confirm));
        }
        // The game asks only where one can be revived.
        if (side.Fallen.Any(fallen => Legal.WithRevival(side, new Choice.Place(placing.Tile), fallen) is not null))
        {
            var revived = placing.Revivals.Select(revival => side.FindTile(revival.Card)!.Value);
            next = new Trigger(Point.RevivalAsked, turn);
            Ask(Touch.Revive, [.. revived.Select(fallen => (new Trigger(Point.FallenTapped, fallen), Arrows.Tile(fallen, false))), (new Trigger(Point.RevivalPressed), Arrows.Confirm)]);
        }
        next = new Trigger(Point.CardAsked, turn);
        // The game asks whether to go on without a card only where one could be set.
        var isAsked = placing.Card is null && Legal.WithEachCard(side, placing with { Points = default }).Count > 0;
        var setEnd = new Trigger(isAsked ? Point.NoCardConfirmed : Point.SetPressed);

        // The hand would hide the field that is being talked about.
        if (lines.TryPeek(out var first) && first.Touch is null)
        {
            Explain((InstructionType.CloseHand, []));
            Add(next, setEnd, (InstructionType.OpenHand, [1]));
        }
        foreach (var element in ElementLevels.Elements.Where(element => placing.Points[element] > 0))
            Ask(Touch.Raise, (new Trigger(Point.LightRaised + 2 * (int)element, side.Elements[element] + placing.Points[element]), Arrows.Raise(element)));
        if (placing.Card is { } card)
        {
            Ask(Touch.Set, (new Trigger(Point.CardTapped, card, OwnSide), Arrows.Card(card)), (setEnd, Arrows.Confirm));
            return;
        }

        // The button stays alive, since the question that it brings can be closed without an answer.
        Explain();
        Add(next, setEnd, Allow(new Trigger(Point.SetPressed)));
        Ask(Touch.Set, (setEnd, Arrows.Confirm));
    }

    /// <summary>Tells the lines up to the next that asks for something.</summary>
    private void Explain(params Doing[] meanwhile)
    {
        while (lines.TryPeek(out var line) && line.Touch is null)
        {
            Add(next, Trigger.After(line.Scene), [.. meanwhile, .. Telling(lines.Dequeue())]);
            next = Trigger.After(line.Scene);
        }
    }

    /// <summary>Tells the lines up to the one for this touch, which stays while the player makes its taps one after another.</summary>
    private void Ask(Touch touch, params (Trigger Tap, Doing Arrow)[] taps)
    {
        Explain();
        if (!lines.TryDequeue(out var line))
            return;
        if (line.Touch != touch)
            throw new InvalidDataException($"Scene {line.Scene} asks for {line.Touch} where the solution needs {touch}.");
        Add(next, taps[^1].Tap, Telling(line));
        foreach (var (tap, arrow) in taps)
        {
            Add(next, tap, Allow(tap), arrow);
            next = Nth(tap);
        }
        next = Trigger.After(line.Scene);
    }

    private Doing[] Telling(Line line) =>
    [
        (InstructionType.Scene, [line.Scene, sheet]),
        .. line.Lights.Count > 0 ? [(InstructionType.Darken, [])] : Array.Empty<Doing>(),
        .. line.Lights.Select(Doing (light) => (light, [])),
        .. line.Own.Select(tile => Arrows.Tile(tile, false, InstructionType.FrameInField)),
        .. line.Other.Select(tile => Arrows.Tile(tile, true, InstructionType.FrameInField)),
    ];

    /// <summary>A moment that comes more than once is told from the earlier ones by the steps that have started at those.</summary>
    private Trigger Nth(Trigger trigger) => trigger with { Order = ended.GetValueOrDefault(trigger.Point) };

    private void Add(Trigger start, Trigger end, params Doing[] doings)
    {
        foreach (var (type, values) in doings)
            steps.Add(new Instruction(FirstLineId + steps.Count, type, values, start, end) { Choice = choiceNumber });
        ended[start.Point] = ended.GetValueOrDefault(start.Point) + doings.Length;
    }
}
