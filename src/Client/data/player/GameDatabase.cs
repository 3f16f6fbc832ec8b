using Brannock.AssetBundles.Manager;
using Brannock.Settings;
using Engine;
using Game.Master;
using Game.Settings;
using Requests.Http;

public delegate void PlayerInitializedEventHandler(User player);

public delegate void PlayerUpdatedEventHandler(User player);

public delegate void DeckUpdatedEventHandler(DeckList deckList);

/// <summary>
/// What the game knows of the player and of the servers. It stays for the whole run, whatever is started anew; what belongs to an account goes with that.
/// The settings are there from <see cref="LoadLocalSettings"/> on.
/// </summary>
public static class GameDatabase
{
    /// <summary>The name of a language's file in <see cref="LOC_FOLDER_NAME"/>, by its code.</summary>
    public const string LOC_FILE_NAME_FORMAT = "{0}.loc";

    /// <summary>The folder that keeps the texts of languages which have been loaded.</summary>
    public const string LOC_FOLDER_NAME = "loc";

    private const string PlayerRecord = "user_info";
    private const string BundleRecord = "asset_bundles";

    private static UserData? playerData;

    /// <summary>Raised when the game has learnt who plays on this device.</summary>
    public static event PlayerInitializedEventHandler? OnPlayerInitialized;

    /// <summary>Raised when another account has come to this device.</summary>
    public static event Action? OnPlayerForgotten;

    public static event PlayerUpdatedEventHandler? OnPlayerUpdated;

    public static event DeckUpdatedEventHandler? OnDeckUpdated;

    public static User Player { get; private set; } = new("", new UserData(), null);

    /// <summary>The player's collection.</summary>
    public static UserCard UserCard { get; private set; } = new();

    /// <summary>What the last purchase of cards has brought.</summary>
    public static UserCard GacheUserCard { get; private set; } = new();

    public static DeckList DeckList { get; private set; } = new();

    public static PlayerSettings PlayerSettings { get; private set; }

    public static AssetBundleManagerSettings AssetBundleManagerSettings { get; private set; }

    public static WebViewConfig WebViewConfig { get; } = new();

    public static ResourceConfig ResourceConfig { get; } = new();

    public static OfficialConfig OfficialConfig { get; } = new();

    public static GameBadge Badge { get; } = new();

    public static PracticeBeginner PracticeBeginner { get; } = new();

    public static StoryBeginner StoryBeginner { get; } = new();

    public static CheckruneBeginner CheckruneBeginner { get; } = new();

    public static SingleBeginner SingleBeginner { get; } = new();

    /// <summary>While it is set, features leave out some pop-ups and tutorials.</summary>
    public static bool IsExamination { get; private set; }

    /// <summary>How much is going on between players, in percent.</summary>
    public static int VersusVoltage { get; private set; }

    public static List<MasterRecycleBase> MasterRecycleList { get; } = [];

    public static List<MasterCraftBase> MasterCraftList { get; } = [];

    /// <summary>Reads the settings of this device. The player is nobody until <see cref="ClientIdHelper.LoadClientId"/>.</summary>
    public static void LoadLocalSettings()
    {
        // A restart leaves the changes to the old one without an end.
        DeckList = new DeckList();
        PlayerSettings = SettingsManager.GetSettings<PlayerSettings>("player");
        playerData = SettingsManager.GetSettings<UserData>(PlayerRecord);
        AssetBundleManagerSettings = SettingsManager.GetSettings<AssetBundleManagerSettings>(BundleRecord);
        Player = new User("", playerData, null);
    }

    public static void InitPlayer(string openId)
    {
        if (playerData is { OpenId: { Length: > 0 } last } && last != openId)
            ForgetPlayer();
        playerData?.OpenId = openId;
        Player = new User(openId, playerData ?? new UserData(), null);
        Log.Info(playerData is null ? "[GameDatabase]: プレイヤー情報を初期化しました" : "[GameDatabase]: プレイヤー情報を読み込みました");
        OnPlayerInitialized?.Invoke(Player);
    }

    /// <summary>Tells everybody that the player has changed, and saves them.</summary>
    public static void UpdatePlayer()
    {
        OnPlayerUpdated?.Invoke(Player);
        SaveLater();
    }

    /// <summary>Saves all settings, and waits for the disk.</summary>
    public static void Save() => SettingsManager.Save(true);

    /// <summary>Saves all settings behind the frame.</summary>
    public static void SaveLater() => SettingsManager.SaveLater(true);

    public static void UpdateDeck(DeckList deck)
    {
        DeckList = deck;
        OnDeckUpdated?.Invoke(deck);
    }

    /// <summary>Forgets which downloads are on the device. What the player has chosen stays.</summary>
    public static void ClearCache() => AssetBundleManagerSettings = SettingsManager.ResetSettings<AssetBundleManagerSettings>(BundleRecord);

    public static void SetExamination(bool val) => IsExamination = val;

    public static void SetVersusVoltage(int val) => VersusVoltage = val;

    public static void InitGachaCard() => GacheUserCard = new UserCard();

    /// <summary>Nothing of an account is left to the next one, but for an invitation that still waits for its player.</summary>
    private static void ForgetPlayer()
    {
        var invitation = playerData!.InvitedReserveCode;
        playerData = SettingsManager.ResetSettings<UserData>(PlayerRecord);
        playerData.InvitedReserveCode = invitation;
        (UserCard, GacheUserCard, DeckList) = (new UserCard(), new UserCard(), new DeckList());
        Badge.Save(new BadgeEntry());
        foreach (var beginner in (BeginnerFlag[])[PracticeBeginner, StoryBeginner, CheckruneBeginner, SingleBeginner])
            beginner.Save(false);
        foreach (var notice in (Notice[])[.. Notices.Scheduled, .. Notices.Due])
            Notices.Cancel(notice);
        OnPlayerForgotten?.Invoke();
    }
}
