using Brannock.StateManagement;

namespace Game.States;

/// <summary>What the game makes ready, and where it goes then: to a state, or into a battle.</summary>
public sealed class DownloadStateData(string nextState, StateData? nextStateData, InitializeFlags initializeFlags, int? battleScenarioId = null, bool isReconnect = false) : StateData
{
    public string NextState => nextState;

    public StateData? NextStateData => nextStateData;

    public InitializeFlags InitializeFlags => initializeFlags;

    /// <summary>Nothing reads it yet.</summary>
    public string[] PackagesToLoad { get; set; } = [];

    /// <summary>The battle against the computer that follows.</summary>
    public int? BattleScenarioId => battleScenarioId;

    /// <summary>Whether the player goes back into the battle that they have left.</summary>
    public bool IsReconnect => isReconnect;

    public bool IsGotoBattle => BattleScenarioId.HasValue || IsReconnect;

    /// <summary>Makes ready what the lessons need, and begins or resumes their battle.</summary>
    public static DownloadStateData TutorialBattleDownload(int? battleScenarioId, bool isReconnect)
    {
        const InitializeFlags Needed = InitializeFlags.UpdateAllBundles | InitializeFlags.MasterData | InitializeFlags.GamePrefab
            | InitializeFlags.LoadTutorialResources | InitializeFlags.LoadCommonResources;
        return new DownloadStateData("", null, Needed, battleScenarioId, isReconnect);
    }

    /// <summary>Makes ready what the menu and all behind it need.</summary>
    public static DownloadStateData GotoMenuDownload(string nextStateName, StateData? nextStateData) =>
        new(nextStateName, nextStateData, InitializeFlags.All & ~InitializeFlags.LoadTutorialResources);
}
