/*
 * Leads a new player through the first lessons and lists practices and puzzles with the player's
 * progress. The lessons move from Start through Store and Resume to Finish, and Lessons keeps the
 * flags and the progress of each step between these calls. StageOf derives the stage from those
 * flags and from DeckList. The steps themselves are written anew from the catalogue on each call
 * and joined with the saved progress.
 */
using Server.Battle;
using Server.Cards;
using Server.Tutorials;

namespace Server.Api;

/// <summary>A new player's first lessons, and the lists of practices and puzzles.</summary>
internal static class TutorialApi
{
    /// <summary>
    /// These numbers go out as state in one answer and as status in another. Finishing leaves
    /// AreBegun set, so StageOf has to test AreDone before it.
    /// </summary>
    private enum Stage
    {
        Done = 0,
        New = 1,
        Running = 2,
        ChoosesDeck = 3,
    }

    private enum PracticeStatus
    {
        Locked = 0,
        Open = 1,
        Done = 2,
    }

    public static void AddTo(ApiRoutes api)
    {
        api.Add("tutorial/initial_check", call => new { state = (int)StageOf(call), tutorial_id = FirstLessons.Id });
        api.Add("tutorial/current", TellCurrent);
        api.Add("tutorial/{id}/start", Start);
        api.Add("tutorial/{id}/resume", Resume);
        api.Add<SavedSteps>("tutorial/store", Store);
        api.Add("tutorial/{id}/finish", Finish);
        api.Add("practice/index", ListPractices);
        api.Add("checkrune/index", ListPuzzles);
    }

    /// <summary>Whoever has had a deck is past the lessons, whatever they have seen of them.</summary>
    private static Stage StageOf(Call call) => call.Load<DeckList>().HasHadDeck ? Stage.Done : call.Load<Lessons>() switch
    {
        { AreDone: true } => Stage.ChoosesDeck,
        { AreBegun: true } => Stage.Running,
        _ => Stage.New,
    };

    /// <summary>
    /// The id is sent only while the lessons are running and is null otherwise, whereas
    /// initial_check sends it at every stage.
    /// </summary>
    private static object TellCurrent(Call call) => new { status = (int)StageOf(call), tutorial_id = StageOf(call) == Stage.Running ? FirstLessons.Id : (int?)null };

    private static object Start(Call call)
    {
        var lessons = FindLessons(call);
        lessons.AreBegun = true;
        // Starting again drops the saved progress, so that Resume does not carry on from an
        // earlier attempt.
        lessons.Steps.Clear();
        return Describe(FirstLessons.Write(call.Tables.Catalogue));
    }

    private static object Resume(Call call)
    {
        var lessons = FindLessons(call);
        // Counts the choices of side 0 in the stored battle. Null means that there is no running
        // lesson battle or no replay of it, which differs from 0, a battle in which side 0 has not
        // chosen yet.
        var choicesMade = FindBattle(call) is { IsRunning: true } battle ? call.World.Rooms.Store.Replay(battle.Match)?.Choices.Count(made => made.Side == 0) : (int?)null;
        return Describe(FirstLessons.Resume(call.Tables.Catalogue, lessons.Steps, choicesMade));
    }

    private static object Store(Call call, SavedSteps request)
    {
        var steps = FirstLessons.Write(call.Tables.Catalogue);
        var saved = call.Load<Lessons>().Steps;
        foreach (var (id, type, state) in request.Instructions)
        {
            // A step must match in both id and type, and the state must be a defined Progress,
            // because the saved values are handed back to FirstLessons on resuming.
            if (!steps.Exists(step => step.Id == id && (int)step.Type == type) || !Enum.IsDefined((Progress)state))
                throw new Refusal("そのステップはありません。", "There is no such step.");
            saved[id] = (Progress)state;
        }
        // The answer holds all steps, not just those sent. A step never saved gets the default
        // Progress, the one with value 0.
        return Describe(steps.Select(step => step with { Progress = saved.GetValueOrDefault(step.Id) }));
    }

    private static object Finish(Call call)
    {
        FindLessons(call).AreDone = true;

        // A player who skips may be gone before their battle has heard of it.
        if (FindBattle(call) is not null)
            call.World.Rooms.Quit(call.Player.Id);
        return Answer.Empty;
    }

    private static object ListPractices(Call call) => new
    {
        practices = List(call, BattleType.Practice, "practice_id", (scenario, clears) =>
            ("status", (int)(clears.Scenarios.Contains(scenario.Id) ? PracticeStatus.Done : scenario.IsOpenTo(clears) ? PracticeStatus.Open : PracticeStatus.Locked))),
    };

    private static object ListPuzzles(Call call) => new
    {
        checkrunes = List(call, BattleType.Checkrunar, "checkrune_id", (scenario, clears) => ("clear", clears.Scenarios.Contains(scenario.Id))),
    };

    /// <summary>
    /// The two keys that differ between the lists come from the caller, which is why each row is a
    /// dictionary. Numbers count within one type: the third puzzle has checkrune_id 3, whatever its
    /// battle_scenario_id is. A scenario put in between therefore moves the numbers of those after
    /// it.
    /// </summary>
    private static IEnumerable<object> List(Call call, BattleType type, string numberKey, Func<Scenario, Clears, (string Key, object Value)> describeProgress)
    {
        foreach (var (index, scenario) in Scenarios.All.Where(scenario => scenario.Type == type).Index())
        {
            var progress = describeProgress(scenario, call.Load<Clears>());
            yield return new Dictionary<string, object>
            {
                [numberKey] = index + 1,
                [progress.Key] = progress.Value,
                ["name"] = call.Player.Choose(scenario.Name),
                ["description"] = call.Player.Choose(scenario.Description),
                ["winning_condition"] = call.Player.Choose(scenario.WinningCondition),
                ["battle_scenario_id"] = scenario.Id,
                ["rewards"] = call.World.Ledger.Describe(call.Player, scenario.Rewards),
            };
        }
    }

    private static Lessons FindLessons(Call call) =>
        call.Number("id") == FirstLessons.Id ? call.Load<Lessons>() : throw new Refusal("そのチュートリアルはありません。", "There is no such tutorial.");

    /// <summary>
    /// Only a battle of the lesson's own scenario counts, so Finish does not quit some other battle
    /// the player is in. It may have ended already, which is why Resume asks for IsRunning as well.
    /// </summary>
    private static StoredBattle? FindBattle(Call call) => call.World.Rooms.Store.FindCurrent(call.Player.Id) is { Match.ScenarioId: FirstLessons.ScenarioId } battle ? battle : null;

    private static object Describe(IEnumerable<Instruction> steps) => new { instructions = steps.Select(step => step.Describe()) };

    private sealed record SavedSteps(SavedStep[] Instructions);

    /// <summary>
    /// Store takes these apart by position, and all three are numbers, so a change of order would
    /// compile and mix them up.
    /// </summary>
    private sealed record SavedStep(int InstructionId, int InstructionType, int State);
}
