/*
 * Maps a battle type to its localized name, looked up anew at each call. None and unlisted values
 * give an empty text, and BattleReconnect trims the line break that this leaves before its
 * question.
 */
using Engine;

/// <summary>What lists of battles call each kind.</summary>
internal static class BattleTypeNames
{
    public static string Of(BattleType type) => type switch
    {
        BattleType.Story => Localization.Get("Single/Single21"),
        BattleType.Tutorial => Localization.Get("Single/Single19"),
        BattleType.Practice => Localization.Get("Single/Single8"),
        BattleType.Checkrunar => Localization.Get("Single/Single9"),
        BattleType.Free => Localization.Get("Single/Single20"),
        BattleType.VersusPrivate => Localization.Get("Versus/Versus3"),
        BattleType.VersusFree => Localization.Get("Versus/Versus2"),
        BattleType.VersusRate => Localization.Get("Versus/Versus1"),
        _ => "",
    };
}
