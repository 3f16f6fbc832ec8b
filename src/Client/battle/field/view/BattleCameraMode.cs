namespace Game.Battle;

/// <summary>Whether the field is seen at a slant or from straight above.</summary>
public enum BattleCameraMode
{
    Normal = 0,
    Detail = 1,
}
