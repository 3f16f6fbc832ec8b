using Brannock.AssetBundles.Manager;
using Brannock.Settings;
using Engine;
using Game.Master;
using Game.Settings;

public delegate void PlayerInitializedEventHandler(User player);

public delegate void PlayerUpdatedEventHandler(User player);

public delegate void DeckUpdatedEventHandler(DeckList deckList);

/// <summary>
/// What the game knows of the player and of the servers. It stays for the whole run, whatever is started anew.
/// The settings are there from <see cref="LoadLocalSettings"/> on.
/// </summary>
public static class GameDatabase
{
    /// <summary>The name of a language's file in <see cref="LOC_FOLDER_NAME"/>, by its code.</summary>
    public const string LOC_FILE_NAME_FORMAT = "{0}.loc";

    /// <summary>The folder that keeps the texts of languages which have been loaded.</summary>
    public const string LOC_FOLDER_NAME = "loc";

    private static UserData? playerData;

    /// <summary>Raised when the game has learnt who plays on this device.</summary>
    public static event PlayerInitializedEventHandler? OnPlayerInitialized;

    public static event PlayerUpdatedEventHandler? OnPlayerUpdated;

    public static event DeckUpdatedEventHandler? OnDeckUpdated;

    public static User Player { get; private set; } = new("", new UserData(), null);

    /// <summary>The player's collection.</summary>
    public static UserCard UserCard { get; } = new();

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
        PlayerSettings = SettingsManager.GetSettings<PlayerSettings>("player");
        playerData = SettingsManager.GetSettings<UserData>("user_info");
        AssetBundleManagerSettings = SettingsManager.GetSettings<AssetBundleManagerSettings>("asset_bundles");
        Player = new User("", playerData, null);
    }

    public static void InitPlayer(string openId)
    {
        Player = new User(openId, playerData ?? new UserData(), null);
        Log.Info(playerData is null ? "[GameDatabase]: プレイヤー情報を初期化しました" : "[GameDatabase]: プレイヤー情報を読み込みました");
        OnPlayerInitialized?.Invoke(Player);
    }

    /// <summary>Tells everybody that the player has changed, and saves them.</summary>
    public static void UpdatePlayer()
    {
        OnPlayerUpdated?.Invoke(Player);
        Save();
    }

    /// <summary>Saves all settings at once.</summary>
    public static void Save() => SettingsManager.Save(true);

    public static void UpdateDeck(DeckList deck)
    {
        DeckList = deck;
        OnDeckUpdated?.Invoke(deck);
    }

    /// <summary>Puts the settings back to what a new player has. The player keeps their account.</summary>
    public static void ClearCache()
    {
        SettingsManager.ClearCache();
        LoadLocalSettings();
        ClientIdHelper.LoadClientId();
    }

    public static void SetExamination(bool val) => IsExamination = val;

    public static void SetVersusVoltage(int val) => VersusVoltage = val;

    public static void InitGachaCard() => GacheUserCard = new UserCard();
}
