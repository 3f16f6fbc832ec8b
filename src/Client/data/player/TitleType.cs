public enum TitleType
{
    NONE = 0,
    WORD = 1,

    /// <summary>Goes between two words.</summary>
    CONNECT = 2,

    /// <summary>A whole title.</summary>
    SET = 3,
}
