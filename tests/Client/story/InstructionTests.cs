/*
 * Feeds lesson steps to an InstructionManager and reads back how far they have come. Load numbers
 * the steps and hands them over, Setup sets the lesson going, and from then on the static
 * DispatchEvent brings button, card and check point events to it. Press joins a button event with
 * a look at States, so the compared strings tell, digit by digit, what an event did.
 */
using Engine;
using Game.Instruction;
using Xunit;
using static Game.Instruction.InstructionPointType;

namespace Client.Tests;

/// <summary>When the steps of a lesson start and end, and what they allow meanwhile.</summary>
public sealed class InstructionTests : IDisposable
{
    private readonly SteppedStage stage = new();
    private readonly InstructionManager lessons = new SceneObject("Lessons").AddComponent<InstructionManager>();

    /// <summary>A digit for each step: 0 to come, 1 started, 2 ended.</summary>
    private string States => string.Concat(lessons.Instruction.InstructionList.Select(step => (int)step.State));

    public void Dispose() => stage.Dispose();

    [Fact]
    public void StepsOfOnePointTakeTurnsByTheirOrderOnceTheLessonRuns()
    {
        // The steps share their start and end points and differ in order alone, from 0 to 2.
        Load([.. Enumerable.Range(0, 3).Select(order => Step(At(BattleUIInfo, order), At(BattleUIInfoClose)))]);
        Assert.Equal("000", Press(BattleUIInfo));
        lessons.Setup();
        // Select is lazy and Join walks it in turn, so the buttons are pressed one after another.
        // The second press changes nothing, as the first step still runs; once that is closed
        // (200), the same button starts the next (210).
        Assert.Equal("100 100 200 210 220 221", string.Join(' ', new[] { BattleUIInfo, BattleUIInfo, BattleUIInfoClose, BattleUIInfo, BattleUIInfoClose, BattleUIInfo }.Select(Press)));
    }

    [Fact]
    public void ATriggerComparesWhatItsEventCarries()
    {
        Load(
            Step(At(BattleUICardSelect, 0, 2, 2, 7), At(Unlimited)),
            Step(At(BattleUICardSelect, 0, 2, 1), At(Unlimited)),
            Step(At(BattleCheckPointOpen), At(BattleCheckPointOpen)),
            Step(At(BattleCheckPointOpen, 0, 3), At(Unlimited)));
        lessons.Setup();
        Assert.Equal("0000", Press(BattleUICardSelect));
        InstructionManager.DispatchEvent(new InstructionBattleCardEvent(BattleUICardSelect, 2, InstructionBattleSide.Opponent));
        InstructionManager.DispatchEvent(new InstructionBattleCheckPointEvent(BattleCheckPointOpen, 2));
        // The opponent's card fits the values 2, 2, 7 but not 2, 1. Check point 2 both starts and
        // ends the third step, which names no values, and leaves the fourth, which wants 3.
        Assert.Equal("1020", States);
    }

    [Fact]
    public void ALockHoldsAStepAndAPauseLetsTheBattleGoOnOnce()
    {
        var continued = 0;
        Load(Step(At(NonePoint), At(BattleUIInfo), InstructionType.BattlePause), Step(At(NonePoint), At(BattleUIInfoClose), InstructionType.InstructionLock, 1));
        lessons.Setup();
        lessons.SetBattlePauseEventListener(() => continued++);
        // Tuple items are evaluated from left to right, so the count is read after both presses.
        // BattleUIInfo cannot end the first step while the lock runs; once the lock has ended, it
        // does, and a further press does not call the listener again.
        Assert.Equal(("11", "12", 0), (Press(BattleUIInfo), Press(BattleUIInfoClose), continued));
        Assert.Equal(("22", "22", 1), (Press(BattleUIInfo), Press(BattleUIInfo), continued));
    }

    [Fact]
    public void WhileTheControlsAreHeldOnlyAStartedStepAllowsAnything()
    {
        static bool MaySummon(params float[] tile) => InstructionManager.IsTutorialUICondition(InstructionType.BattleUISummon, tile);
        Load(Step(At(BattleUIInfo), At(Unlimited), InstructionType.UIDisabled), Step(At(BattleUIInfoClose), At(Unlimited), InstructionType.BattleUISummon, 5));
        lessons.Setup();
        Assert.True(MaySummon(4));
        Press(BattleUIInfo);
        Assert.False(MaySummon());
        Press(BattleUIInfoClose);
        // The started step carries 5: asking without a tile or with 5 is allowed, 4 is not.
        Assert.Equal((true, true, false), (MaySummon(), MaySummon(5), MaySummon(4)));
    }

    private static InstructionPointData At(InstructionPointType point, int order = 0, params float[] values) => new() { InstructionPointType = point, Order = order, Values = values };

    private static InstructionData Step(InstructionPointData start, InstructionPointData end, InstructionType type = InstructionType.BattleUISummon, params float[] values) =>
        new() { InstructionType = type, Values = values, Start = start, End = end };

    private void Load(params InstructionData[] steps)
    {
        foreach (var (index, step) in steps.Index())
            step.InstructionId = index + 1;
        lessons.Load(1, steps, false, false);
    }

    private string Press(InstructionPointType button)
    {
        InstructionManager.DispatchEvent(new InstructionUIButtonEvent(button));
        return States;
    }
}
