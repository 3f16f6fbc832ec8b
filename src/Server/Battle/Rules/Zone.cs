namespace Server.Battle.Rules;

/// <summary>Where a card is. The numbers are the contract's.</summary>
internal enum Zone : byte
{
    Hand = 1,
    Slot = 2,
    Field = 3,
    Cemetery = 4,
    Vanished = 5,
}
