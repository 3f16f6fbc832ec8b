using Engine;

namespace Game.Master;

/// <summary>All that is loaded of one master table.</summary>
public interface IDataHandler
{
    /// <summary>Whether the newest version can be read.</summary>
    bool IsInitialized { get; }

    /// <summary>Loads the newest version.</summary>
    MasterDataSourceLoadOperation Initilaize(string bundleName, Hash128? hash);

    MasterDataSourceLoadOperation LoadDataSource(string fileName);
}
