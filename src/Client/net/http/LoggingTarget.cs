/// <summary>Where a <see cref="LogBase"/> writes its lines.</summary>
[Flags]
public enum LoggingTarget
{
    None = 0,
    Console = 1,
    File = 2,
}
