namespace Engine;

/// <summary>Makes template objects from their compiled form. What they refer to is asked for by name while they are made.</summary>
public sealed class TemplateLoader(IAssetSource assets)
{
    /// <returns>A template <see cref="SceneObject"/>, a <see cref="SceneTemplate"/> or a data object, as <see cref="CompiledTemplate.Kind"/> says.</returns>
    public object Load(byte[] data) => throw new NotImplementedException($"{assets} {data.Length}");
}
