public enum ChatEvents
{
    Join = 0,
    Talk = 1,
    Leave = 2,

    /// <summary>The guild has changed, or who is in it and as what.</summary>
    Change = 3,

    /// <summary>The writer of a message has deleted it.</summary>
    Delete = 4,
}
