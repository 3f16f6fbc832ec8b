namespace Engine;

/// <summary>What a compiled template becomes when it is loaded.</summary>
public enum TemplateKind : byte
{
    /// <summary>A template <see cref="SceneObject"/>.</summary>
    Object,

    /// <summary>A <see cref="SceneTemplate"/>.</summary>
    Scene,

    /// <summary>An object of the class that the template names.</summary>
    Data,
}
