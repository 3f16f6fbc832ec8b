using Content.Master;

namespace Content.Sounds.Voices;

/// <summary>What the cards say. All printings of a card have one voice, and spells have none.</summary>
internal static class CardVoices
{
    public const string Category = "voices";

    private const string Speech = "speech";

    /// <summary>What is said on the occasions that the table of voices knows.</summary>
    private static readonly Dictionary<string, string> callsByOccasion = new()
    {
        ["attack_skill"] = "attack",
        ["rest_skill"] = "move",
        ["move_skill"] = "move",
        ["shield_break_skill"] = "break",
        ["leader_break_skill"] = "break",
        ["skill_1"] = "skill",
        ["skill_2"] = "name",
        ["skill_3"] = "skill",
        ["skill_4"] = "name",
        ["summon"] = "name",
        ["close"] = "close",
        ["speech"] = Speech,
    };

    public static IReadOnlyDictionary<string, Func<SoundBuffer>> Sounds { get; } = MakeSounds();

    /// <summary>The names of a card's voices by their occasions.</summary>
    public static IEnumerable<(string Occasion, string Name)> Of(CardSource card) => callsByOccasion.Select(entry => (entry.Key, NameOf(card, entry.Value)));

    private static string NameOf(CardSource card, string call) => $"voice_{card.Figure}_{card.Element}_{call}".ToLowerInvariant();

    private static Dictionary<string, Func<SoundBuffer>> MakeSounds()
    {
        var sounds = new Dictionary<string, Func<SoundBuffer>>();
        foreach (var card in SourceTable.Cards.Where(card => !card.IsSpell))
        {
            foreach (var call in Tongue.Calls)
                sounds[NameOf(card, call)] = () => Tongue.Call(card.Figure, card.Element, call);
            sounds[NameOf(card, Speech)] = () => Tongue.Say(card.Figure, card.Element, Voice.Of(card.Figure, card.Element).Speech, Loudness.Notice);
        }

        return sounds;
    }
}
