namespace Game.Master;

/// <summary>Is told of the kinds of master tables.</summary>
public interface IMasterRegistrator
{
    void Register<T>(string masterType, string header)
        where T : MasterDataEntry, new();
}
