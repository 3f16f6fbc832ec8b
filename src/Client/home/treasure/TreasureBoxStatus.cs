/// <summary>What a <see cref="TreasureMainItem"/> shows.</summary>
public enum TreasureBoxStatus
{
    EMPTY = 0,
    PICKING = 1,
    UNLOCKED = 2,
    OPENCONFIRM = 3,

    /// <summary>A box of the stock, which is about to be put into the slot.</summary>
    SETCONFIRM = 4,
}
