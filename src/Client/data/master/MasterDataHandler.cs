using Engine;
using Game.Const;

namespace Game.Master;

/// <summary>All versions of one master table that have been loaded, by name.</summary>
public sealed class MasterDataHandler<T>(string masterType, string basePath) : IDataHandler
    where T : MasterDataEntry, new()
{
    private readonly Lock threadLock = new();
    private readonly Dictionary<string, MasterDataSource<T>> dataSources = [];
    private readonly List<MasterDataSource<T>> loadingDataSources = [];

    public bool IsInitialized => GetLoadedDataSource(MasterConst.LatestSourceName) is not null;

    /// <summary>The newest version. Null while it is not loaded, which is logged.</summary>
    public MasterDataSource<T>? Latest
    {
        get
        {
            var latest = GetLoadedDataSource(MasterConst.LatestSourceName);
            if (latest is null)
                Log.Error($"[MasterDataSource]: 初期化はまだ終わっていません。IsInitializedがTrueまでにお待ちください。{basePath}");
            return latest;
        }
    }

    public MasterDataSource<T>? GetLoadedDataSource(string name)
    {
        lock (threadLock)
            return dataSources.GetValueOrDefault(name);
    }

    public MasterDataSourceLoadOperation Initilaize(string bundleName, Hash128? hash) => LoadDataSource(bundleName, MasterConst.LatestSourceName, true);

    public MasterDataSourceLoadOperation LoadDataSource(string fileName) => LoadDataSource(fileName, "", false);

    public MasterDataSourceLoadOperation LoadDataSource(string fileName, string dataSourceName) => LoadDataSource(fileName, dataSourceName, false);

    /// <summary>Loads a version, unless it is there or on its way.</summary>
    /// <param name="fileName">The bundle.</param>
    /// <param name="dataSourceName">The name to keep it under; empty for the bundle's own.</param>
    /// <param name="isLatest">Whether it is the newest version.</param>
    public MasterDataSourceLoadOperation LoadDataSource(string fileName, string dataSourceName, bool isLatest)
    {
        MasterDataSource<T>? source;
        lock (threadLock)
            source = dataSources.GetValueOrDefault(fileName) ?? loadingDataSources.Find(loading => loading.Name == fileName);
        if (source is null)
        {
            source = new MasterDataSource<T>(GetPath(fileName), MasterDataManager.MasterFileName(masterType, false), dataSourceName, isLatest);
            source.OnLoadingComplete += name => OnDataSourceLoaded(name, source);
            lock (threadLock)
                loadingDataSources.Add(source);
            source.Load();
        }

        return new MasterDataSourceLoadOperation(fileName, source);
    }

    public string GetPath(string fileName) => basePath.Length == 0 ? fileName : $"{basePath}/{fileName}";

    /// <summary>Runs on the thread that has read the table, before anybody can see that it is loaded.</summary>
    private void OnDataSourceLoaded(string name, MasterDataSource<T> source)
    {
        lock (threadLock)
        {
            dataSources[name] = source;
            loadingDataSources.Remove(source);
        }
    }
}
