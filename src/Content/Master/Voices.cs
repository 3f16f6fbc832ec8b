namespace Content.Master;

/// <summary>The occasions on which a card speaks. Nobody has lent it a voice yet: its words are silent, but take their time.</summary>
internal static class Voices
{
    public const string ShortName = "voice_short";
    public const string LongName = "voice_long";

    public static IReadOnlyList<string> Short { get; } =
        ["attack_skill", "rest_skill", "move_skill", "shield_break_skill", "leader_break_skill", "skill_1", "skill_2", "skill_3", "skill_4", "close"];

    public static IReadOnlyList<string> Long { get; } = ["summon", "speech"];
}
