/// <summary>Which crystals pay. Of two kinds, the first is used up first.</summary>
public enum CrystalPaymentType
{
    freeCrystalOnly = 0,
    freeTollCrystal = 1,
    tollCrystalOnly = 2,
    tollFreeCrystal = 3,

    /// <summary>A present costs nothing.</summary>
    present = 4,
}
