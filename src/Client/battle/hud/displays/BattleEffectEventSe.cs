namespace Game.Battle;

/// <summary>The sound that an effect's animation asks for.</summary>
public sealed class BattleEffectEventSe(string seName) : BattleEffectEventDataBase
{
    public string SeName => seName;
}
