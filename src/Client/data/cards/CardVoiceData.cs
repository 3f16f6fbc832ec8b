/*
 * Carries the voice names that CardVoice looks up by occasion. The setters are private, so a
 * filled record comes only from FromMasterData; a plain new one has null names and ids of 0, which
 * gives CardVoice a card that stays silent.
 */
using Game.Master;

namespace Game.Cards;

/// <summary>The names of a card's voices; null where it has nothing to say.</summary>
public sealed class CardVoiceData
{
    public int Id { get; private init; }

    public int CardId { get; private init; }

    public string? AttackSkill { get; private init; }

    public string? RestSKill { get; private init; }

    public string? MoveSkill { get; private init; }

    public string? ShieldBreakSkill { get; private init; }

    public string? LeaderBreakSkill { get; private init; }

    public string? Skill1 { get; private init; }

    public string? Skill2 { get; private init; }

    public string? Skill3 { get; private init; }

    public string? Skill4 { get; private init; }

    public string? Summon { get; private init; }

    public string? Close { get; private init; }

    public string? Speech { get; private init; }

    /// <summary>
    /// Pairs the names by hand, as some spellings differ: SheildBreakSkill fills ShieldBreakSkill
    /// and SKill2 fills Skill2. A new voice needs a line here and a case in CardVoice.GetVoice, or
    /// it stays null.
    /// </summary>
    public static CardVoiceData FromMasterData(MasterCardVoiceData master) => new()
    {
        Id = master.Id,
        CardId = master.CardId,
        AttackSkill = master.AttackSkill,
        RestSKill = master.RestSkill,
        MoveSkill = master.MoveSkill,
        ShieldBreakSkill = master.SheildBreakSkill,
        LeaderBreakSkill = master.LeaderBreakSkill,
        Skill1 = master.Skill1,
        Skill2 = master.SKill2,
        Skill3 = master.Skill3,
        Skill4 = master.Skill4,
        Summon = master.Summon,
        Close = master.Close,
        Speech = master.Speech,
    };
}
