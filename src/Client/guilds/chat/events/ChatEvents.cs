public enum ChatEvents
{
    Join = 0,
    Talk = 1,
    Leave = 2,
}
