/*
 * Passes the bytes on undecoded; TextAsset makes a string when Text is first read.
 */
namespace Engine;

internal sealed class TextAssetLoader : IAssetLoader
{
    public const string KindName = "text";

    public string Kind => KindName;

    public Type AssetType => typeof(TextAsset);

    public object Load(AssetData data) => new TextAsset(data.Name, data.Bytes);
}
