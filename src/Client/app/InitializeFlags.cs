/// <summary>What the game makes ready before it goes on.</summary>
[Flags]
public enum InitializeFlags
{
    None = 0,

    /// <summary>Brings the newest content, once the player has agreed to the download.</summary>
    UpdateAllBundles = 1,

    MasterData = 2,

    /// <summary>The object with what the whole game uses; see <see cref="Game.Game"/>.</summary>
    GamePrefab = 4,

    LoadTutorialResources = 8,
    LoadCommonResources = 16,
    LoadVoices = 32,
    All = -1,
}
