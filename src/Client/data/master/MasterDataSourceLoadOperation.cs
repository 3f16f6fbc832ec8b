using Brannock.Utility;
using Engine;

namespace Game.Master;

/// <summary>The load of one master table. A task can wait for it.</summary>
public sealed class MasterDataSourceLoadOperation(string fileName, ILoadableDataSource dataSource) : IWait, ILoadableProgress
{
    /// <summary>What the load was asked for.</summary>
    public string FileName => fileName;

    public bool IsDone => dataSource.IsLoaded || dataSource.IsError;

    public bool IsError => dataSource.IsError;

    public string ErrorMessage => dataSource.ErrorMessage;

    public float Progress => dataSource.Progress;

    public bool KeepWaiting => !IsDone;
}
