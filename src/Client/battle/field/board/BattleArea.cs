using System.Numerics;
using Engine;

namespace Game.Battle;

/// <summary>The whole field: two halves that face each other. It shows what the steps tell it and decides no rule.</summary>
public sealed class BattleArea : Component
{
    /// <summary>From a tile to the foot of the unit on it.</summary>
    [Fill]
    public Vector3 UnitTileOffset { get; set; }

    /// <summary>The own half, then the opponent's.</summary>
    [Fill]
    public List<PlayerArea> PlayerAreaList { get; set; } = [];

    public PlayerArea MyArea => PlayerAreaList[0];

    public PlayerArea OpponentArea => PlayerAreaList[1];

    public PlayerArea? GetPlayerArea(int playerId) => PlayerAreaList.Find(area => area.PlayerId == playerId);

    public void Initialize(IReadOnlyList<IBattlePlayer> players)
    {
        MyArea.Initialize(players.First(player => player.IsHuman).PlayerBattleId, true);
        OpponentArea.Initialize(players.First(player => !player.IsHuman).PlayerBattleId, false);
    }

    /// <summary>Puts back the units and set cards of a battle that is under way.</summary>
    public void Reloading()
    {
        foreach (var area in PlayerAreaList)
            area.Reloading();
    }
}
