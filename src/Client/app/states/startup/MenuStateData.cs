using Brannock.StateManagement;

namespace Game.States;

/// <summary>What the home screen offers at once: after a battle, to fight the same way again.</summary>
public sealed class MenuStateData(string? startScreen = null) : StateData
{
    public string? StartScreen => startScreen;

    /// <summary>The battle against the computer to fight again.</summary>
    public int battleScenarioId { get; set; }

    public bool isBootSoloPractice { get; set; }

    /// <summary>The puzzles.</summary>
    public bool isBootSoloCheckrune { get; set; }

    public bool isBootSoloNpc { get; set; }

    public bool isBootVersusRate { get; set; }

    public bool isBootVersusFree { get; set; }

    public bool isBootVersusPrivate { get; set; }

    public bool IsBootSolo => isBootSoloPractice || isBootSoloCheckrune || isBootSoloNpc;

    public bool IsBootVersus => isBootVersusRate || isBootVersusFree || isBootVersusPrivate;
}
