namespace Game.Battle;

/// <summary>What a tile shows while tiles are being chosen.</summary>
public enum TileSelectState
{
    None = 0,
    Actived = 1,
    Selected = 2,
    LimitDisbaled = 3,
}
