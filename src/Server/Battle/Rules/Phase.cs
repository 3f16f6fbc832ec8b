namespace Server.Battle.Rules;

/// <summary>The parts of a turn, in their order.</summary>
internal enum Phase
{
    Placing,
    CardOpen,
    RankUp,
    Dead,
    Battle,
}
