namespace Server.Economy;

/// <summary>The numbers are those of the contract.</summary>
internal enum RewardKind
{
    Card = 1,
    Shield = 2,
    Title = 3,
    Plate = 4,
    FreeCrystal = 5,
    Exp = 6,
    Playmat = 8,
    Medal = 9,
    PaidCrystal = 90,
    TreasureBox = 100,
    Key = 101,
    PackTicket = 102,
}
