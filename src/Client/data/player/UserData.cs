using Brannock.Settings;
using Engine;
using Game.Cards;
using Newtonsoft.Json;

/// <summary>What this device remembers of the player, so that it can show them before the server has answered; and what they have just bought or opened.</summary>
public sealed class UserData : SettingsDataBase
{
    /// <summary>Whose record it is.</summary>
    [JsonProperty("openId")]
    public string? OpenId
    {
        get;
        set => SetProperty(ref field, value);
    }

    [JsonProperty("userName")]
    public string? UserName
    {
        get;
        set => SetProperty(ref field, value);
    }

    [JsonProperty("plateId")]
    public int PlateId
    {
        get;
        set => SetProperty(ref field, value);
    }

    [JsonProperty("level")]
    public int Level
    {
        get;
        set => SetProperty(ref field, value);
    }

    [JsonProperty("exp")]
    public int Exp
    {
        get;
        set => SetProperty(ref field, value);
    }

    /// <summary>The experience that is still missing for the next level.</summary>
    [JsonProperty("nextExp")]
    public int NextExp
    {
        get;
        set => SetProperty(ref field, value);
    }

    /// <summary>The experience since the present level was reached.</summary>
    [JsonProperty("currentLevelExp")]
    public int CurrentLevelExp
    {
        get;
        set => SetProperty(ref field, value);
    }

    /// <summary>The experience between the present level and the next.</summary>
    [JsonProperty("nextLevelExp")]
    public int NextLevelExp
    {
        get;
        set => SetProperty(ref field, value);
    }

    [JsonProperty("freeCrystal")]
    public int FreeCrystal
    {
        get;
        set => SetProperty(ref field, value);
    }

    /// <summary>Crystals that were paid for.</summary>
    [JsonProperty("tollCrystal")]
    public int TollCrystal
    {
        get;
        set => SetProperty(ref field, value);
    }

    /// <summary>What cards are crafted from.</summary>
    [JsonProperty("medals")]
    public int Medals
    {
        get;
        set => SetProperty(ref field, value);
    }

    [JsonProperty("invitedCode")]
    public string? InvitedCode
    {
        get;
        set => SetProperty(ref field, value);
    }

    /// <summary>An invitation that has still to be sent to the server.</summary>
    [JsonProperty("invitedReserveCode")]
    public string? InvitedReserveCode
    {
        get;
        set => SetProperty(ref field, value);
    }

    [JsonProperty("rankGrade")]
    public int RankGrade
    {
        get;
        set => SetProperty(ref field, value);
    }

    [JsonProperty("rankLevel")]
    public int RankLevel
    {
        get;
        set => SetProperty(ref field, value);
    }

    /// <summary>The wins that count towards the next rank.</summary>
    [JsonProperty("winCurrent")]
    public int WinCurrent
    {
        get;
        set => SetProperty(ref field, value);
    }

    [JsonProperty("winBefore")]
    public int WinBefore
    {
        get;
        set => SetProperty(ref field, value);
    }

    [JsonProperty("winRequirement")]
    public int WinRequirement
    {
        get;
        set => SetProperty(ref field, value);
    }

    /// <summary>The losses that count towards the rank below.</summary>
    [JsonProperty("loseCurrent")]
    public int LoseCurrent
    {
        get;
        set => SetProperty(ref field, value);
    }

    [JsonProperty("loseBefore")]
    public int LoseBefore
    {
        get;
        set => SetProperty(ref field, value);
    }

    [JsonProperty("loseRequirement")]
    public int LoseRequirement
    {
        get;
        set => SetProperty(ref field, value);
    }

    [JsonProperty("currentBp")]
    public int CurrentBp
    {
        get;
        set => SetProperty(ref field, value);
    }

    [JsonProperty("currentRp")]
    public int CurrentRp
    {
        get;
        set => SetProperty(ref field, value);
    }

    /// <summary>The place in the ranking by points.</summary>
    [JsonProperty("pointRank")]
    public int PointRank
    {
        get;
        set => SetProperty(ref field, value);
    }

    /// <summary>Whether others may watch the player's battles.</summary>
    [JsonProperty("battleWatchingAllow")]
    public bool BattleWatchingAllow
    {
        get;
        set => SetProperty(ref field, value);
    }

    /// <summary>The place of the deck that was chosen last, from 0.</summary>
    [JsonProperty("activeDeckIndex")]
    public int ActiveDeckIndex
    {
        get;
        set => SetProperty(ref field, value);
    }

    /// <summary>The place of the deck that last went into a battle, from 0.</summary>
    [JsonProperty("battleDeckIndex")]
    public int BattleDeckIndex
    {
        get;
        set => SetProperty(ref field, value);
    }

    /// <summary>The deck under edit, while the server has still to get what was changed.</summary>
    [JsonProperty("unsavedDeck")]
    public UnsavedDeck? UnsavedDeck
    {
        get;
        set => SetProperty(ref field, value);
    }

    /// <summary>The cards of the packs that were opened last, pack by pack.</summary>
    public List<List<UserCardPack>> UserCardPack { get; set; } = [];

    /// <summary>The same cards as they are shown.</summary>
    public List<UICardData> UserGachaResult { get; set; } = [];

    public Dictionary<string, string> UserGachaEffect { get; set; } = [];

    /// <summary>By master id.</summary>
    public Dictionary<int, UserItem> UserItemDic { get; set; } = [];

    /// <summary>By the id of the variation.</summary>
    public Dictionary<int, UserLimitedCardPack> UserLimitedCardPack { get; set; } = [];

    /// <summary>What can be bought only so often a day, by its id.</summary>
    public Dictionary<int, ShopTopReceiveData.Variation> UserCardPackVariation { get; set; } = [];

    /// <summary>By the id of the offer.</summary>
    public Dictionary<int, UserLimitedDeck> UserLimitedDeck { get; set; } = [];

    /// <summary>By the id of the offer.</summary>
    public Dictionary<int, FixedPack> UserLimitedFixedPack { get; set; } = [];

    /// <summary>The picture of the player's plate, once it is loaded.</summary>
    public Sprite? PlateSprite { get; set; }
}
