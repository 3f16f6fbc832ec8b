using Brannock.AssetBundles;
using Brannock.AssetBundles.Interfaces;
using Brannock.Serialization;
using Brannock.Utility;
using Engine;
using Newtonsoft.Json;

namespace Game.Master;

/// <summary>A master table. It is read on another thread; once it is loaded, its rows can be asked for by id.</summary>
public sealed class MasterDataSource<T> : ILoadableDataSource, ILoadableProgress
    where T : MasterDataEntry, new()
{
    private readonly string bundleName;
    private readonly string fileName;
    private readonly string name;
    private readonly Lock threadLock = new();
    private T[]? data;
    private Dictionary<int, T> entriesById = [];
    private bool isLatest;
    private IAssetLoadRequest? request;
    private string failure = "";

    public MasterDataSource(string bundleName, string fileName, string name, bool isLatest)
    {
        this.bundleName = bundleName;
        this.fileName = fileName;
        this.name = name;
        this.isLatest = isLatest;
    }

    /// <summary>Raised with the name on the thread that has read the table, before anybody can see that it is loaded.</summary>
    public event Action<string>? OnLoadingComplete;

    public string BundleName => bundleName;

    /// <summary>The name under which the table is kept.</summary>
    public string Name => name.Length > 0 ? name : bundleName;

    /// <summary>Empty: the tables are published without one.</summary>
    public string Version => "";

    public bool IsLatest => isLatest;

    public bool IsLoaded
    {
        get
        {
            lock (threadLock)
                return data is not null;
        }
    }

    public bool IsDone => IsLoaded;

    public float Progress => IsLoaded ? 1 : 0;

    public bool IsError => ErrorMessage.Length > 0;

    public string ErrorMessage
    {
        get
        {
            lock (threadLock)
            {
                // A bundle that cannot be had ends the request without a notice.
                if (failure.Length == 0 && request is { IsDone: true, IsError: true })
                    Fail($"[MasterDataSource]: ダウンロードエラー：{bundleName}。メッセージ：{request.ErrorString}");
                return failure;
            }
        }
    }

    /// <summary>The rows in the order of the file, which nobody may change; null until they are loaded.</summary>
    public T[]? All
    {
        get
        {
            lock (threadLock)
                return data;
        }
    }

    /// <summary>The row of an id, or null. It takes no lock: nothing changes any more once the table is loaded.</summary>
    public T? GetById(int id) => entriesById.GetValueOrDefault(id);

    public void ResetLatest(bool flag) => isLatest = flag;

    public MasterDataSourceLoadOperation Load()
    {
        request = AssetBundles.RequestAsset<TextAsset>(new BundleDownloadParameters(bundleName, fileName, true, MasterDataManager.SourceName, null, false));
        if (request is null)
            Fail($"[MasterDataSource]: ダウンロードエラー：{bundleName}。メッセージ：");
        else
            request.OnCompleted += OnAssetLoaded;
        return new MasterDataSourceLoadOperation(fileName, this);
    }

    /// <summary>Forgets the rows, but for those that are asked for by id, and gives the bundle back.</summary>
    public bool Unload()
    {
        lock (threadLock)
            data = null;
        return AssetBundles.UnloadBundle(bundleName, true, true);
    }

    private void OnAssetLoaded(AssetLoadRequestBase completed)
    {
        if (completed.IsError)
            return;
        if (completed.GetAsset<TextAsset>() is not { Text.Length: > 0 } asset)
        {
            Fail($"[MasterDataSource]:　アセットを読み込めません：{fileName}");
            return;
        }

        var reader = JsonTokens.Read(asset.Text);
        JsonDataReader.BeginDeserialize<SerializedMasterData<T>>(reader, table =>
        {
            // A text that is cut off would read as a shorter table.
            if (table?.Data is { } rows && reader.TokenType == JsonToken.EndObject)
                Install(rows);
            else
                Fail($"[MasterDataSource]:　マスターデータをデシリアライズ出来ませんでした：{fileName}");
        });
    }

    private void Install(T[] rows)
    {
        var byId = new Dictionary<int, T>(rows.Length);
        foreach (var row in rows)
        {
            if (!byId.TryAdd(row.EntryId, row))
                Log.Error($"[MasterDataSource]: {fileName} has more than one row {row.EntryId}; the first one counts.");
        }

        lock (threadLock)
        {
            entriesById = byId;
            data = rows;
            OnLoadingComplete?.Invoke(Name);
        }
    }

    private void Fail(string message)
    {
        Log.Error(message);
        lock (threadLock)
            failure = message;
    }
}
