namespace Engine;

/// <summary>Makes assets of one kind from the bytes that a bundle holds; <see cref="AssetLoaders"/> knows them all.</summary>
public interface IAssetLoader
{
    /// <summary>The kind's name in bundles, such as "texture".</summary>
    string Kind { get; }

    /// <summary>What is made.</summary>
    Type AssetType { get; }

    /// <summary>Whether <see cref="Load"/> has to run on the main thread, as it must for scene objects. All others run beside the frame.</summary>
    bool NeedsMainThread => false;

    /// <summary>Whether a request for a type may be answered from this kind.</summary>
    bool Makes(Type type) => type.IsAssignableFrom(AssetType);

    /// <exception cref="InvalidDataException">The bytes are no whole asset.</exception>
    object Load(AssetData data);

    /// <summary>Ends an asset that goes together with its bundle.</summary>
    void Unload(object asset)
    {
        if (asset is EngineObject thing)
            thing.IsDestroyed = true;
    }
}
