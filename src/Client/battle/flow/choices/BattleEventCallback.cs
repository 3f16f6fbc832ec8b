/*
 * Types the handlers of choices; being contravariant, a BattleEventBase handler fits narrower ones
 * too.
 */
namespace Game.Battle;

public delegate void BattleEventCallback<in T>(T battleEvent)
    where T : BattleEventBase;
