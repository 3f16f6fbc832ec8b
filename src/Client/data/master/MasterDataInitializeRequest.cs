using Brannock.Utility;

namespace Game.Master;

/// <summary>Tells the engine when all master tables are there, or that some never will be. It always ends.</summary>
public sealed class MasterDataInitializeRequest : IGameEngineInitRequest
{
    private readonly List<MasterDataSourceLoadOperation>? loadOperations;
    private readonly bool isForcedDone;

    /// <param name="loadOperations">The loads to wait for. Without any there is nothing to play with, which is an error.</param>
    public MasterDataInitializeRequest(List<MasterDataSourceLoadOperation> loadOperations)
    {
        this.loadOperations = loadOperations;
    }

    private MasterDataInitializeRequest()
    {
        isForcedDone = true;
    }

    public bool IsDone => isForcedDone || loadOperations!.TrueForAll(operation => operation.IsDone);

    public bool IsError => loadOperations is not null && (loadOperations.Count == 0 || loadOperations.Exists(operation => operation.IsError));

    public static MasterDataInitializeRequest CreateFinishedRequest() => new();

    public IEnumerable<ILoadableProgress> GetProgressJobs() => loadOperations ?? [];
}
