using Game.Master;
using Newtonsoft.Json;

namespace Requests.Http;

/// <summary>All that the game has to know of the player when it starts. What may be absent has then not changed.</summary>
public sealed class HomePrepareReceiveData
{
    [JsonProperty("user_attributes")]
    public UserAttributes? Attributes;

    /// <summary>The player's place in the ranking by points.</summary>
    [JsonProperty("position")]
    public int Position;

    /// <summary>How many places for decks the player has opened.</summary>
    [JsonProperty("max_deck_num")]
    public int MaxDeckNum;

    /// <summary>How many places a player can open at most.</summary>
    [JsonProperty("game_deck_limit")]
    public int GameDeckLimit;

    [JsonProperty("decks")]
    public DeckEntry[]? Decks;

    [JsonProperty("user_cards")]
    public UserCardData[]? UserCards;

    [JsonProperty("user_shields")]
    public UserShieldData[]? UserShields;

    [JsonProperty("master_recycle_base")]
    public MasterRecycleBase[]? MasterRecycleBase;

    [JsonProperty("master_craft_base")]
    public MasterCraftBase[]? MasterCraftBase;

    /// <summary>Absent for a player without one.</summary>
    [JsonProperty("guild")]
    public GuildEntry? Guild;

    public sealed class UserAttributes
    {
        [JsonProperty("name")]
        public string? Name;

        [JsonProperty("plate_id")]
        public int PlateId;

        [JsonProperty("level")]
        public int Level;

        [JsonProperty("exp")]
        public int Exp;

        [JsonProperty("next_levelup_exp")]
        public int NextLevelupExp;

        [JsonProperty("free_crystal")]
        public int FreeCrystal;

        [JsonProperty("toll_crystal")]
        public int TollCrystal;

        [JsonProperty("max_deck_num")]
        public int MaxDeckNum;

        [JsonProperty("ranking")]
        public Ranking? Ranking;

        [JsonProperty("medal")]
        public int Medal;

        [JsonProperty("current_bp")]
        public int CurrentBp;

        [JsonProperty("current_rp")]
        public int CurrentRp;

        [JsonProperty("battle_watching_allow")]
        public bool BattleWatchingAllow;
    }

    public sealed class Ranking
    {
        [JsonProperty("rank")]
        public Rank Rank = new();

        [JsonProperty("win")]
        public Win Win = new();

        [JsonProperty("loss")]
        public Loss Loss = new();
    }

    public sealed class Rank
    {
        [JsonProperty("grade")]
        public int Grade;

        [JsonProperty("level")]
        public int Level;
    }

    /// <summary>The wins that count towards the next rank.</summary>
    public sealed class Win
    {
        [JsonProperty("current")]
        public int Current;

        [JsonProperty("requirement")]
        public int Requirement;
    }

    /// <summary>The losses that count towards the rank below.</summary>
    public sealed class Loss
    {
        [JsonProperty("current")]
        public int Current;

        [JsonProperty("requirement")]
        public int Requirement;
    }

    public sealed class GuildEntry
    {
        [JsonProperty("guild_id")]
        public string? GuildId;
    }
}
