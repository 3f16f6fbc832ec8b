/*
 * Holds one row that links a card to the names of its voices. The row has an id of its own, but
 * its key as an entry is the card's id. It is filled whole by the constructor or by Deserialize,
 * and the properties pass the stored names on unchanged, null included.
 */
using Brannock.Serialization;

namespace Game.Master;

/// <summary>The names of a card's voices, one for each occasion. The table finds them by the card.</summary>
public sealed class MasterCardVoiceData : MasterDataEntry
{
    private Data data;

    public MasterCardVoiceData()
    {
    }

    public MasterCardVoiceData(Data data)
    {
        this.data = data;
    }

    /// <summary>
    /// Uses card_id, not voice_id: a row with voice_id 7 and card_id 120 is entry 120, and a second
    /// row for card 120 would have the same key.
    /// </summary>
    public override int EntryId => data.cardId;

    public int Id => data.id;

    public int CardId => data.cardId;

    /// <summary>
    /// A null is not replaced here or in the other names, unlike Cv in MasterCardData, so callers
    /// have to check for it.
    /// </summary>
    public string? AttackSkill => data.attackSkill;

    public string? RestSkill => data.restSkill;

    public string? MoveSkill => data.moveSkill;

    public string? SheildBreakSkill => data.shieldBreakSkill;

    public string? LeaderBreakSkill => data.leaderBreakSkill;

    public string? Skill1 => data.skill1;

    public string? SKill2 => data.skill2;

    public string? Skill3 => data.skill3;

    public string? Skill4 => data.skill4;

    public string? Summon => data.summon;

    public string? Close => data.close;

    public string? Speech => data.speech;

    /// <summary>
    /// The first read that returns true ends the chain, so one call accepts a single name.
    /// </summary>
    public override bool Deserialize(IJsonReader reader) =>
        reader.Read("voice_id", out data.id)
        || reader.Read("card_id", out data.cardId)
        || reader.Read("attack_skill", out data.attackSkill)
        || reader.Read("rest_skill", out data.restSkill)
        || reader.Read("move_skill", out data.moveSkill)
        || reader.Read("shield_break_skill", out data.shieldBreakSkill)
        || reader.Read("leader_break_skill", out data.leaderBreakSkill)
        || reader.Read("skill_1", out data.skill1)
        || reader.Read("skill_2", out data.skill2)
        || reader.Read("skill_3", out data.skill3)
        || reader.Read("skill_4", out data.skill4)
        || reader.Read("summon", out data.summon)
        || reader.Read("close", out data.close)
        || reader.Read("speech", out data.speech);

    public struct Data
    {
        public int id;
        public int cardId;
        public string? attackSkill;
        public string? restSkill;
        public string? moveSkill;
        public string? shieldBreakSkill;
        public string? leaderBreakSkill;
        public string? skill1;
        public string? skill2;
        public string? skill3;
        public string? skill4;
        public string? summon;
        public string? close;
        public string? speech;
    }
}
