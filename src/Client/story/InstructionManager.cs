using Engine;

namespace Game.Instruction;

/// <summary>Knows how far the player is in his first lessons.</summary>
public sealed class InstructionManager : SingletonComponent<InstructionManager>
{
    /// <summary>Whether the lessons that run are those of a new player.</summary>
    public bool IsInitialTutorial { get; private set; }

    /// <summary>Whether the game has asked the server in this run which lessons are still to come.</summary>
    public bool IsInitialLoaded { get; set; }
}
