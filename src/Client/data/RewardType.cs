/// <summary>
/// Tells by number what kind of thing an ItemData stands for, which its "type" field carries in
/// JSON.
/// </summary>
public enum RewardType
{
    None = 0,
    Card = 1,
    Shield = 2,
    Title = 3,
    Plate = 4,
    FreeCrystal = 5,
    Exp = 6,
    Playmat = 8,
    Medal = 9,
    Crystal = 90,
    TreasureBox = 100,
    Key = 101,
    PackTicket = 102,
}
