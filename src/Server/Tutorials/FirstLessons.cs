using Server.Battle;
using Server.Battle.Rules;

namespace Server.Tutorials;

/// <summary>What a new player goes through: a welcome, the guided battle, and the words that lead to their first deck.</summary>
internal static class FirstLessons
{
    public const int Id = 1;

    /// <summary>Its steps come with the lessons, not with its room.</summary>
    public const int ScenarioId = 1;

    /// <summary>The same battle from the solo menu.</summary>
    public const int RepeatScenarioId = 2;

    private const int WelcomeScene = 1;
    private const int FarewellScene = 13;

    // The game's skip buttons start and end steps by these ids, see InstructionManager in its templates.
    private const int Welcome = 1;
    private const int GoToBattle = 2;
    private const int BattleBegun = 4;
    private const int Welcomed = 5;
    private const int LockGuide = 900;
    private const int LeaveBattle = 901;
    private const int Farewell = 902;
    private const int LastSave = 903;
    private const int End = 904;

    private static Scenario Battle => Scenarios.All.First(scenario => scenario.Id == ScenarioId);

    public static List<Instruction> Write(Catalogue catalogue)
    {
        var guide = Guide.Write(Battle, catalogue);
        var (never, shown, left) = (new Trigger(Point.ResultLeft), new Trigger(Point.BattleShown), new Trigger(Point.BattleLeft));
        var (welcomed, told) = (Trigger.After(WelcomeScene), Trigger.After(FarewellScene));
        return
        [
            new(Welcome, InstructionType.Scene, [WelcomeScene, Guide.TutorialSheet], new Trigger(Point.AtOnce), welcomed),
            new(Welcomed, InstructionType.Save, [], welcomed, welcomed),
            new(GoToBattle, InstructionType.GoToBattle, [ScenarioId], welcomed, shown),
            new(BattleBegun, InstructionType.Save, [], shown, left),
            .. guide,
            new(LockGuide, InstructionType.Lock, [.. guide.Select(step => (float)step.Id)], never, never),
            new(LeaveBattle, InstructionType.LeaveBattle, [], Trigger.After(Battle.Guide[^1].Scene), left),
            new(Farewell, InstructionType.Scene, [FarewellScene, Guide.TutorialSheet], left, told),
            new(LastSave, InstructionType.Save, [], told, told),
            new(End, InstructionType.End, [], told, told),
        ];
    }

    /// <summary>
    /// The steps for a player who has left the game in the middle. A battle resumes before the choice that was open, whatever the game had saved,
    /// so its steps go by the battle.
    /// </summary>
    /// <param name="saved">By id.</param>
    /// <param name="choicesMade">By the player in the battle; none where that is not running.</param>
    public static IEnumerable<Instruction> Resume(Catalogue catalogue, IReadOnlyDictionary<int, Progress> saved, int? choicesMade)
    {
        var steps = Write(catalogue);
        if (choicesMade is { } made)
            return steps.Select(step => step with { Progress = step.Id is Welcome or GoToBattle || step.Choice < made ? Progress.Ended : Progress.None });
        if (saved.GetValueOrDefault(Welcome) != Progress.Ended)
            return steps;
        if (saved.GetValueOrDefault(BattleBegun) == Progress.None)
        {
            return steps.Select(step => step.Id switch
            {
                Welcome => step with { Progress = Progress.Ended },
                GoToBattle => step with { Start = new Trigger(Point.AtOnce) },
                _ => step,
            });
        }

        return steps.Select(step => step with { Progress = step.Id < Farewell ? Progress.Ended : step.Id == Farewell ? Progress.Started : Progress.None });
    }
}
