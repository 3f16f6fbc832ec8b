namespace Server.Battle.Rules;

/// <summary>What the referee does next, once all skills that are due have been played.</summary>
internal enum Stage
{
    BeginTurn,
    Place,
    OpenCards,
    VanishSpells,
    RankUp,
    RemoveFallen,
    JoinBattlePhase,
    BeginBattlePhase,
    Act,
}
