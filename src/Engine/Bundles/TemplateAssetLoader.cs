namespace Engine;

/// <summary>Loads compiled templates; each kind of template is an asset kind of its own.</summary>
internal sealed class TemplateAssetLoader(TemplateKind kind) : IAssetLoader
{
    public string Kind => KindOf(kind);

    public Type AssetType => kind switch
    {
        TemplateKind.Object => typeof(SceneObject),
        TemplateKind.Scene => typeof(SceneTemplate),
        _ => typeof(object),
    };

    public bool NeedsMainThread => true;

    public static string KindOf(TemplateKind kind) => kind switch
    {
        TemplateKind.Object => AssetKinds.Template,
        TemplateKind.Scene => AssetKinds.Scene,
        _ => AssetKinds.Data,
    };

    /// <summary>A data asset may be of any class that has no kind of its own.</summary>
    public bool Makes(Type type) =>
        type.IsAssignableFrom(AssetType) || (kind == TemplateKind.Data && !AssetLoaders.HasKindFor(type));

    public object Load(AssetData data) => new TemplateLoader(data).Load(data.Bytes);
}
