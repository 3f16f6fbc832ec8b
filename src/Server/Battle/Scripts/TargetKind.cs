/*
 * Tells what a clause aims at, by the number after "t".
 */
namespace Server.Battle.Scripts;

internal enum TargetKind
{
    Units = 1,
    HandCards = 2,
    Leader = 4,
}
