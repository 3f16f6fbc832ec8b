/*
 * Gives .NET date patterns: rewards print unpadded, as 2024/3/5, notices padded, as 2024/03/05.
 */
namespace Game.Const;

/// <summary>How dates are written.</summary>
public static class TimeFormat
{
    public const string REWARD_EXPIRED = "yyyy/M/d HH:mm";
    public const string REWARD_RECEIVED = "yyyy/M/d";
    public const string NOTICE = "yyyy/MM/dd";
}
