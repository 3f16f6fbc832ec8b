namespace Game.Master;

/// <summary>A master table on its way from its bundle. It always ends up loaded or in error.</summary>
public interface ILoadableDataSource
{
    bool IsLoaded { get; }

    bool IsError { get; }

    /// <summary>Empty when nothing is wrong.</summary>
    string ErrorMessage { get; }

    float Progress { get; }

    MasterDataSourceLoadOperation Load();

    bool Unload();
}
