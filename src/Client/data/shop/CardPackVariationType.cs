public enum CardPackVariationType
{
    pack = 1,
    box = 2,

    /// <summary>Limited to so many purchases a day.</summary>
    oneDay = 3,
}
