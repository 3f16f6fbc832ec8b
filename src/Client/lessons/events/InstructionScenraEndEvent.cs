namespace Game.Instruction;

/// <summary>A scene of a lesson has been told to its end.</summary>
public sealed class InstructionScenraEndEvent(int scenarioId) : InstructionEvent(InstructionPointType.ScenraEnd)
{
    public int ScenarioId => scenarioId;
}
