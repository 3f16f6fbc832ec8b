namespace Content.Sounds;

/// <summary>How loud a sound is at its loudest, in LUFS over a tenth of a second. What is heard all the time is quiet; the music lies in the middle.</summary>
internal enum Loudness
{
    /// <summary>A leader breaks: nothing is louder.</summary>
    Break = -7,

    /// <summary>Something breaks, or is struck with all force.</summary>
    Heavy = -9,

    Blow = -11,

    /// <summary>Something happens that the player looks at.</summary>
    Event = -14,

    /// <summary>Something is told beside that.</summary>
    Notice = -17,

    /// <summary>The player touches something.</summary>
    Touch = -20,

    /// <summary>It is there for minutes.</summary>
    Ambience = -28,
}
