/*
 * Ties a table's name to its row class T, so that a caller who knows only IMasterCreator still
 * gets a handler of the right type.
 */
namespace Game.Master;

public sealed class MasterCreator<T>(string masterType) : IMasterCreator
    where T : MasterDataEntry, new()
{
    public string MasterType => masterType;

    public IDataHandler CreateDataHandler(string basePath) => new MasterDataHandler<T>(masterType, basePath);

    public string GetBaseAssetBundleName() => $"{masterType}_master_v";
}
