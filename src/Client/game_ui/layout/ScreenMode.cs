/// <summary>Where things stand on a screen that can be upright or wide.</summary>
public enum ScreenMode
{
    All = 0,

    /// <summary>As on an upright screen.</summary>
    Main = 1,

    /// <summary>As on a wide one.</summary>
    Sub = 2,
}
