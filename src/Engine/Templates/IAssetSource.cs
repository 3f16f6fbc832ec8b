namespace Engine;

/// <summary>Where templates find what they refer to: pictures, sounds, fonts, data and other templates, by exact name.</summary>
public interface IAssetSource
{
    /// <param name="type">What is wanted: Sprite, Material, SceneObject for a template, the class of a data asset …</param>
    /// <param name="name">The asset's exact name.</param>
    /// <returns>The asset, or null where there is none.</returns>
    object? Find(Type type, string name);
}
