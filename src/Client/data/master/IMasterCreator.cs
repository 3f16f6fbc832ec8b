namespace Game.Master;

/// <summary>A kind of master tables, whatever its rows.</summary>
public interface IMasterCreator
{
    string MasterType { get; }

    IDataHandler CreateDataHandler(string basePath);
}
