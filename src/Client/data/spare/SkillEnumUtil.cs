/*
 * Turns skill enumeration values into text. Effect types come from a table built once out of their
 * member names, leader targets from a fixed switch, and a value that neither knows becomes its
 * number.
 */
using System.Globalization;

namespace Game.Skills;

/// <summary>The names that the server gives to the members of the skill enumerations.</summary>
public static class SkillEnumUtil
{
    /// <summary>
    /// ToDictionary throws on a repeated key, so no two members of SkillEffectType may share a
    /// number.
    /// </summary>
    private static readonly Dictionary<SkillEffectType, string> effectTypes = Enum.GetValues<SkillEffectType>().ToDictionary(type => type, type => ToSnakeCase(type.ToString()));

    /// <summary>Has no names of its own and goes by its number.</summary>
    public static string GetEnumString(SkillAffectTarget target) => ((int)target).ToString(CultureInfo.InvariantCulture);

    public static string GetEnumString(SkillEffectType effectType) => effectTypes.GetValueOrDefault(effectType) ?? ((int)effectType).ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// These names are spelled out because ToSnakeCase would split the capitals: "NextSP" would
    /// give "next_s_p", not "next_sp".
    /// </summary>
    public static string GetEnumString(SkillLeaderTarget leaderTarget) => leaderTarget switch
    {
        SkillLeaderTarget.SP => "sp",
        SkillLeaderTarget.NextSP => "next_sp",
        SkillLeaderTarget.Life => "life",
        SkillLeaderTarget.ElementLevel => "element_level",
        SkillLeaderTarget.Variable => "variable",
        _ => ((int)leaderTarget).ToString(CultureInfo.InvariantCulture),
    };

    /// <summary>
    /// Puts an underscore before each capital except at index 0, so a name like "DrawCard" becomes
    /// "draw_card".
    /// </summary>
    private static string ToSnakeCase(string name) =>
        string.Concat(name.Select((letter, i) => char.IsUpper(letter) && i > 0 ? "_" + char.ToLowerInvariant(letter) : char.ToLowerInvariant(letter).ToString()));
}
