public enum ChatEvents
{
    Join = 0,
    Talk = 1,
    Leave = 2,

    /// <summary>The writer of a message has deleted it.</summary>
    Delete = 3,
}
