namespace Game.Instruction;

/// <summary>A page of a lesson's scene has been read.</summary>
public sealed class InstructionScenraPageEvent(int scenarioId, int page) : InstructionEvent(InstructionPointType.ScenraPage)
{
    public int ScenarioId => scenarioId;

    public int Page => page;
}
