/*
 * Reads the description of a battle: the players' profiles by string key, and separate objects for
 * the battle, its GM and treasure variants and the story. The outer Deserialize hands each object
 * to its own record, which then matches that object's properties. The battle records share the
 * rewards list through BattleBaseData. Any section may be null, so check before use.
 */
using Brannock.Serialization;
using Game.Items;

namespace Requests;

/// <summary>What the battle is about and who fights.</summary>
public sealed class BattleProfileData : IReceivedRecord
{
    public Dictionary<string, PlayerProfileData?>? Players;
    public BattleData? Battle;
    public BattleBaseData? GmBattle;
    public BattleBaseData? TreasureBattle;

    /// <summary>What a story battle hands back to the story.</summary>
    public BattleStoryData? StoryBattle;

    /// <summary>
    /// The first read that returns true ends the chain, so a new field needs its own link here or
    /// its JSON is not stored.
    /// </summary>
    public bool Deserialize(IJsonReader reader) =>
        reader.ReadDictionary("players", out Players)
        || reader.ReadObject("battle", ref Battle)
        || reader.ReadObject("gm_battle", ref GmBattle)
        || reader.ReadObject("treasure_battle", ref TreasureBattle)
        || reader.ReadObject("story_battle", ref StoryBattle);

    /// <summary>
    /// Used as it stands for GmBattle and TreasureBattle, and extended with texts by BattleData.
    /// </summary>
    public class BattleBaseData : IReceivedRecord
    {
        public RewardData[]? Rewards;

        public virtual bool Deserialize(IJsonReader reader) => reader.ReadObjectArray("rewards", out Rewards);
    }

    public sealed class BattleData : BattleBaseData
    {
        public TextParameter? Description;
        public TextParameter? WinningCondition;

        /// <summary>
        /// Tries the two texts first, then leaves the property to the base; without that last link
        /// a BattleData would get no rewards.
        /// </summary>
        public override bool Deserialize(IJsonReader reader) =>
            reader.ReadObject("description", ref Description)
            || reader.ReadObject("winning_condition", ref WinningCondition)
            || base.Deserialize(reader);
    }

    /// <summary>
    /// Fills the type, ids and count inherited from ItemData and adds a name that comes with the
    /// message.
    /// </summary>
    public sealed class RewardData : ItemData, IReceivedRecord
    {
        /// <summary>
        /// Hides the inherited Name: code that holds this object as ItemData sees the base member,
        /// not this text.
        /// </summary>
        public new TextParameter? Name;

        public bool Deserialize(IJsonReader reader) =>
            reader.Read("type", out Type, false)
            || reader.Read("master_id", out MasterId)
            || reader.Read("num", out Num)
            || reader.ReadObject("name", ref Name)
            || reader.Read("resorce_id", out ResourceId);
    }

    public sealed class BattleStoryData : IReceivedRecord
    {
        public int EpisodeId;
        public int ChapterId;
        public StoryType TypeId;
        public int AdvId;
        public AdvData[]? Advs;

        public bool Deserialize(IJsonReader reader) =>
            reader.Read("episode_id", out EpisodeId)
            || reader.Read("chapter_id", out ChapterId)
            || reader.Read("type_id", out TypeId, false)
            || reader.Read("adv_id", out AdvId)
            || reader.ReadObjectArray("advs", out Advs);

        /// <summary>A scene of the story around the battle.</summary>
        public sealed class AdvData : IReceivedRecord
        {
            public StoryAdvType Type;
            public int AdvId;
            public string? Sheet;
            public string? Label;
            public int BattleScenarioId;

            public bool Deserialize(IJsonReader reader) =>
                reader.Read("type", out Type, false)
                || reader.Read("adv_id", out AdvId)
                || reader.Read("sheet", out Sheet)
                || reader.Read("label", out Label)
                || reader.Read("battle_scenario_id", out BattleScenarioId);
        }
    }
}
