namespace Game.Const;

/// <summary>What belongs to the program as such.</summary>
public static class AppConst
{
    public const int PLATFROM_IOS = 1;
    public const int PLATFROM_ANDROID = 2;

    /// <summary>The game's number in the other platform's store.</summary>
    public const string APPLE_ID = "0";

    /// <summary>The time of one frame, in seconds.</summary>
    public const float FRAME_TIME = 1 / 60f;

    /// <summary>How long the game waits before it asks for a rating again.</summary>
    public static readonly TimeSpan AppRatingIntervalAndroid = TimeSpan.FromDays(5);

    public static readonly TimeSpan AppRatingIntervalIos = TimeSpan.FromDays(90);
}
