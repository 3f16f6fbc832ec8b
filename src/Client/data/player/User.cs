using Engine;
using Game.Cards;

/// <summary>The player. Whoever changes the record tells the others by <see cref="GameDatabase.UpdatePlayer"/>.</summary>
/// <param name="openId">How other players and the server's messages call them; empty until they have registered.</param>
/// <param name="userData">Keeps what is known of them.</param>
/// <param name="userGuildData">Their guild; none where it is not known yet.</param>
public sealed class User(string openId, UserData userData, UserGuild? userGuildData)
{
    private readonly UserGuild userGuildData = userGuildData ?? new UserGuild();

    public string OpenID => openId;

    /// <summary>Where notifications reach this device; sent to the server once, then empty.</summary>
    public string? DeviceToken { get; set; }

    public string Name => userData.UserName ?? "";

    public int PlateId => userData.PlateId;

    public int Level => userData.Level;

    public int Exp => userData.Exp;

    /// <summary>The experience that is still missing for the next level.</summary>
    public int NextExp => userData.NextExp;

    /// <summary>How much of the present level is done, from 0 to 1.</summary>
    public float CurrentLevelExpGauge => (float)userData.CurrentLevelExp / userData.NextLevelExp;

    public int FreeCrystal => userData.FreeCrystal;

    /// <summary>Crystals that were paid for.</summary>
    public int TollCrystal => userData.TollCrystal;

    public int TotalCrystal => FreeCrystal + TollCrystal;

    /// <summary>What cards are crafted from.</summary>
    public int Medals => userData.Medals;

    public string? InvitedCode => userData.InvitedCode;

    /// <summary>An invitation that has still to be sent to the server.</summary>
    public string? InvitedReserveCode => userData.InvitedReserveCode;

    public int RankGrade => userData.RankGrade;

    public int RankLevel => userData.RankLevel;

    /// <summary>The wins that count towards the next rank.</summary>
    public int WinCurrent => userData.WinCurrent;

    public int WinBefore => userData.WinBefore;

    public int WinRequirement => userData.WinRequirement;

    /// <summary>The losses that count towards the rank below.</summary>
    public int LoseCurrent => userData.LoseCurrent;

    public int LoseBefore => userData.LoseBefore;

    public int LoseRequirement => userData.LoseRequirement;

    public int CurrentBp => userData.CurrentBp;

    public int CurrentRp => userData.CurrentRp;

    /// <summary>The place in the ranking by points.</summary>
    public int PointRank => userData.PointRank;

    /// <summary>Whether others may watch the player's battles.</summary>
    public bool WatchingAllow => userData.BattleWatchingAllow;

    public bool HasGuild => !string.IsNullOrEmpty(GuildId);

    public string? GuildId => userGuildData.GuildId;

    /// <summary>All titles that there are; see <see cref="HasTitleDatas"/>.</summary>
    public List<TitleData> TitleDatas { get; set; } = [];

    /// <summary>The titles that the player has earned.</summary>
    public List<TitleData> HasTitleDatas => TitleDatas.FindAll(title => title.getFlg);

    /// <inheritdoc cref="UserData.ActiveDeckIndex"/>
    public int ActiveDeckIndex => userData.ActiveDeckIndex;

    /// <inheritdoc cref="UserData.BattleDeckIndex"/>
    public int BattleDeckIndex => userData.BattleDeckIndex;

    /// <inheritdoc cref="UserData.UnsavedDeck"/>
    public UnsavedDeck? UnsavedDeck => userData.UnsavedDeck;

    /// <inheritdoc cref="UserData.UserCardPack"/>
    public List<List<UserCardPack>> UserCardPack => userData.UserCardPack;

    /// <inheritdoc cref="UserData.UserGachaResult"/>
    public List<UICardData> UserGachaResult => userData.UserGachaResult;

    public Dictionary<string, string> UserGachaEffect => userData.UserGachaEffect;

    /// <inheritdoc cref="UserData.UserItemDic"/>
    public Dictionary<int, UserItem> UserItemDic => userData.UserItemDic;

    /// <inheritdoc cref="UserData.UserLimitedCardPack"/>
    public Dictionary<int, UserLimitedCardPack> UserLimitedCardPack => userData.UserLimitedCardPack;

    /// <inheritdoc cref="UserData.UserCardPackVariation"/>
    public Dictionary<int, ShopTopReceiveData.Variation> UserCardPackVariation => userData.UserCardPackVariation;

    /// <inheritdoc cref="UserData.UserLimitedDeck"/>
    public Dictionary<int, UserLimitedDeck> UserLimitedDeck => userData.UserLimitedDeck;

    /// <inheritdoc cref="UserData.UserLimitedFixedPack"/>
    public Dictionary<int, FixedPack> UserLimitedFixedPack => userData.UserLimitedFixedPack;

    /// <summary>The picture of the plate, once <see cref="LoadPlateSprite"/> has brought it.</summary>
    public Sprite? PlateSprite => userData.PlateSprite;

    public bool IsSelf(string? openId) => openId == OpenID;

    public void SetName(string name) => userData.UserName = name;

    public void SetPlateId(int plateId) => userData.PlateId = plateId;

    public void SetPlateSprite(Sprite? sprite) => userData.PlateSprite = sprite;

    public void SetLevel(int level) => userData.Level = level;

    public void SetExp(int exp) => userData.Exp = exp;

    public void SetNextExp(int nextExp) => userData.NextExp = nextExp;

    public void SetCurrentLevelExp(int currentLevelExp) => userData.CurrentLevelExp = currentLevelExp;

    public void SetNextLevelExp(int nextLevelExp) => userData.NextLevelExp = nextLevelExp;

    public void SetFreeCrystal(int crystal) => userData.FreeCrystal = crystal;

    public void SetTollCrystal(int crystal) => userData.TollCrystal = crystal;

    public void SetCrystal(int freeCrystal, int tollCrystal)
    {
        SetFreeCrystal(freeCrystal);
        SetTollCrystal(tollCrystal);
    }

    public void SetMedals(int medals) => userData.Medals = medals;

    public void SetInvitedCode(string? code) => userData.InvitedCode = code;

    public void SetInvitedReserveCode(string? code) => userData.InvitedReserveCode = code;

    public void SetRankGrade(int num) => userData.RankGrade = num;

    public void SetRankLevel(int num) => userData.RankLevel = num;

    public void SetRank(int rankGrade, int rankLevel)
    {
        SetRankGrade(rankGrade);
        SetRankLevel(rankLevel);
    }

    public void SetWinCurrent(int num) => userData.WinCurrent = num;

    public void SetWinBefore(int num) => userData.WinBefore = num;

    public void SetWinRequirement(int num) => userData.WinRequirement = num;

    public void SetWin(int win, int winBefore, int winRequirement)
    {
        SetWinCurrent(win);
        SetWinBefore(winBefore);
        SetWinRequirement(winRequirement);
    }

    public void SetLoseCurrent(int num) => userData.LoseCurrent = num;

    public void SetLoseBefore(int num) => userData.LoseBefore = num;

    public void SetLoseRequirement(int num) => userData.LoseRequirement = num;

    public void SetLose(int lose, int loseBefore, int loseRequirement)
    {
        SetLoseCurrent(lose);
        SetLoseBefore(loseBefore);
        SetLoseRequirement(loseRequirement);
    }

    public void SetCurrentBp(int num) => userData.CurrentBp = num;

    public void SetCurrentRp(int num) => userData.CurrentRp = num;

    public void SetCurrentBattlePoint(int bp, int rp)
    {
        SetCurrentBp(bp);
        SetCurrentRp(rp);
    }

    public void SetPointRank(int rank) => userData.PointRank = rank;

    public void SetBattleWatchingAllow(bool val) => userData.BattleWatchingAllow = val;

    public void SetActiveDeckIndex(int index) => userData.ActiveDeckIndex = index;

    public void SetBattleDeckIndex(int index) => userData.BattleDeckIndex = index;

    public void SetUnsavedDeck(UnsavedDeck? deck) => userData.UnsavedDeck = deck;

    public void SetGuildId(string? id) => userGuildData.SetGuildId(id);

    /// <summary>Loads the picture of the present plate, and keeps it. Calls back with nothing where there is none.</summary>
    public void LoadPlateSprite(Action<Sprite?>? callback) => GameUtility.LoadPlateSprite(PlateId, sprite =>
    {
        SetPlateSprite(sprite);
        callback?.Invoke(sprite);
    });

    public void InitUserCard() => userData.UserCardPack = [];

    public void InitUserGachaResult() => userData.UserGachaResult = [];

    public void InitUserGachEffect() => userData.UserGachaEffect = [];

    public void InitUserItemList() => userData.UserItemDic = [];

    public void InitUserLimitedCardPack() => userData.UserLimitedCardPack = [];

    public void InitUserCardPackVariation() => userData.UserCardPackVariation = [];

    public void InitUserLimitedDeck() => userData.UserLimitedDeck = [];

    public void InitUserLimitedFixedPack() => userData.UserLimitedFixedPack = [];
}
