namespace Game.Battle;

/// <summary>What an effect's animation tells along with a moment.</summary>
public abstract class BattleEffectEventDataBase;
