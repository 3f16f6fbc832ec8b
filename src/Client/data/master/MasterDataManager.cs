/*
 * Creation makes one empty handler per registered kind of table, and only then can the static
 * properties be used. Initialize goes through the bundles of the master source, picks a handler by
 * the last part of each bundle's name and starts its load. The request it returns ends when all of
 * those loads have ended, well or badly. The static properties reach the handlers through the one
 * current instance and cast them to their row class.
 */
using Game.Const;
using Brannock.AssetBundles;
using Engine;

namespace Game.Master;

public delegate void DataUpdatedEventHandler(MasterDataUpdatedEventArgs args);

/// <summary>
/// Loads the master tables while the game starts. Afterwards rows are found as in <c>MasterDataManager.CardSources.Latest?.GetById(id)</c>.
/// </summary>
public class MasterDataManager : Component, IEngineInitializable
{
    /// <summary>The source of bundles that the tables belong to.</summary>
    internal const string SourceName = AssetBundleConst.Sources.MASTER;

    private static MasterDataManager? instance;

    [Fill]
    public string FolderName = SourceName;

    private readonly Dictionary<string, IDataHandler> masterData = [];
    /// <summary>
    /// Null until the first Initialize. Only a load that ended without error spares the next call a
    /// new one.
    /// </summary>
    private MasterDataInitializeRequest? lastLoad;

    /// <summary>Raised when the loads of the newest tables have begun.</summary>
    public event DataUpdatedEventHandler? OnDataUpdated;

    public static MasterDataHandler<MasterCardData> CardSources => CastHandler<MasterCardData>(MasterTypes.Card);

    public static MasterDataHandler<MasterShielData> ShieldSources => CastHandler<MasterShielData>(MasterTypes.Shield);

    public static MasterDataHandler<MasterSkillData> SkillSources => CastHandler<MasterSkillData>(MasterTypes.Skill);

    /// <summary>Asked by the id of the card.</summary>
    public static MasterDataHandler<MasterCardVoiceData> CardVoiceSources => CastHandler<MasterCardVoiceData>(MasterTypes.CardVoice);

    public static MasterDataHandler<MasterCardExpansionData> CardExpansionSources => CastHandler<MasterCardExpansionData>(MasterTypes.CardExpansion);

    public static MasterDataHandler<MasterCardTribe1Data> CardTribe1Sources => CastHandler<MasterCardTribe1Data>(MasterTypes.CardTribe1);

    public static MasterDataHandler<MasterCardTribe2Data> CardTribe2Sources => CastHandler<MasterCardTribe2Data>(MasterTypes.CardTribe2);

    /// <summary>Asked by the id of the card.</summary>
    public static MasterDataHandler<MasterCharaImageData> CharaImageSources => CastHandler<MasterCharaImageData>(MasterTypes.CharaImage);

    public static MasterDataHandler<MasterDialogueData> DialogueSources => CastHandler<MasterDialogueData>(MasterTypes.Dialogue);

    /// <summary>Whether the tables have been loaded, as far as they could be.</summary>
    public bool IsInitialized => lastLoad is { IsDone: true };

    /// <summary>The name of a table's text in its bundle.</summary>
    public static string MasterFileName(string type, bool includeExtension) => includeExtension ? $"_{type}.bytes" : $"_{type}";

    /// <summary>Loads the tables, and once more where one of them has failed.</summary>
    public IGameEngineInitRequest Initialize(LoadingProgress? progressQueue = null) =>
        lastLoad is { IsDone: true, IsError: false } ? MasterDataInitializeRequest.CreateFinishedRequest() : lastLoad = LoadAll();

    public void Shutdown()
    {
        OnDataUpdated = null;
        masterData.Clear();
    }

    protected override void OnCreated()
    {
        // The first call to GetAllCreators registers the game's own kinds. The empty base path
        // makes the handlers use bundle names unchanged.
        foreach (var creator in MasterDataFactory.GetAllCreators())
            masterData.Add(creator.MasterType, creator.CreateDataHandler(""));
        instance = this;
    }

    protected override void OnDestroyed()
    {
        // A manager created later may have taken the place already; the end of an older one must
        // not clear it.
        if (ReferenceEquals(instance, this))
            instance = null;
    }

    /// <summary>
    /// T must be the row class registered for the type in MasterTypes, otherwise the cast throws.
    /// </summary>
    private static MasterDataHandler<T> CastHandler<T>(string type)
        where T : MasterDataEntry, new()
    {
        if (!instance.Exists())
            throw new InvalidOperationException("There are no master tables yet.");
        return (MasterDataHandler<T>)instance.masterData[type];
    }

    private MasterDataInitializeRequest LoadAll()
    {
        // If it stays empty, the request is done and in error at once, so the next Initialize
        // tries again. Bundles skipped below are only logged and do not make the request fail.
        var operations = new List<MasterDataSourceLoadOperation>();
        foreach (var bundle in AssetBundles.Sources.GetAssetBundleNames(SourceName))
        {
            // "a/card" gives "card"; without a slash LastIndexOf is -1, so the whole name is kept;
            // "a/" gives an empty type.
            var type = bundle[(bundle.LastIndexOf('/') + 1)..];
            if (type.Length == 0)
                Log.Error($"[MasterDataManager]: 不明マスター種類：{bundle}");
            else if (!masterData.TryGetValue(type, out var handler))
                Log.Error($"[MasterDataManager]: マスターのDataHandlerを取得できません：{type}");
            else
                operations.Add(handler.Initilaize(bundle, AssetBundles.Sources.GetAssetBundleHash(SourceName, bundle, false)));
        }

        // The loads have only just begun, so a table not yet read arrives as null, and Latest logs
        // an error for it. Without subscribers none of this is evaluated.
        OnDataUpdated?.Invoke(new MasterDataUpdatedEventArgs
        {
            CardLatest = CardSources.Latest,
            ShieldLatest = ShieldSources.Latest,
            SkillLatest = SkillSources.Latest,
            CardVoiceLatest = CardVoiceSources.Latest,
        });
        return new MasterDataInitializeRequest(operations);
    }
}
