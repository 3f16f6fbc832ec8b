namespace Engine;

/// <summary>Loads assets that are one whole file each and need no others.</summary>
/// <param name="kind">The kind's name.</param>
/// <param name="read">Makes the asset from its name and its file.</param>
/// <param name="destroy">Ends it.</param>
internal sealed class FileLoader<T>(string kind, Func<string, byte[], T> read, Action<T> destroy) : IAssetLoader
    where T : EngineObject
{
    public string Kind => kind;

    public Type AssetType => typeof(T);

    public object Load(AssetData data) => read(data.Name, data.Bytes);

    public void Unload(object asset) => destroy((T)asset);
}
