namespace Server.Community;

/// <summary>How long a ranking's terms are.</summary>
internal enum Period
{
    Day,

    /// <summary>From Monday.</summary>
    Week,
    Month,

    /// <summary>A quarter of the year.</summary>
    Season,
}
