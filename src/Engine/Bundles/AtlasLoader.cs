namespace Engine;

/// <summary>An atlas is stored as nothing but its references to sprites.</summary>
internal sealed class AtlasLoader : IAssetLoader
{
    public string Kind => AssetKinds.Atlas;

    public Type AssetType => typeof(SpriteAtlas);

    public object Load(AssetData data) => new SpriteAtlas(data.References.Select(data.Get<Sprite>));
}
