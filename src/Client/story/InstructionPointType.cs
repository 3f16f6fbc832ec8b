namespace Game.Instruction;

/// <summary>What can happen that a lesson waits for.</summary>
public enum InstructionPointType
{
    SceneChangedBattle = 2000,
    SceneChangedHome = 2001,
    SceneChangedDefaultDeckSelect = 2002,
}
