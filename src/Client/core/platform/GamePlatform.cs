/// <summary>Where a build of the game runs.</summary>
public enum GamePlatform
{
    Other,
    MacPlayer,
    WindowsPlayer,
    IPhone,
    Android,
    WebPlayer,
}
