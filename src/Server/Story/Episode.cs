namespace Server.Story;

/// <summary>A scene, a battle and another scene. Its name, texts and rewards are those of the battle, whose id it has.</summary>
/// <param name="X">Where it happens, from the middle of the map.</param>
/// <param name="Y">Likewise, northwards.</param>
internal sealed record Episode(int Id, int X, int Y, bool HasFilm = false)
{
    private const string Sheet = "Story";
    private const int SceneEntry = 1;
    private const int BattleEntry = 2;

    /// <summary>What it consists of, as the contract writes it.</summary>
    public object[] DescribeEntries() =>
    [
        new { type = SceneEntry, adv_id = 1, sheet = Sheet, label = $"Before{Id}" },
        new { type = BattleEntry, adv_id = 2, battle_scenario_id = Id },
        new { type = SceneEntry, adv_id = 3, sheet = Sheet, label = $"After{Id}" },
    ];
}
