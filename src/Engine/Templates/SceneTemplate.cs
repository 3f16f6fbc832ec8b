namespace Engine;

/// <summary>The root objects of a scene, as templates; see <see cref="SceneList.Add"/>.</summary>
public sealed record SceneTemplate(string Name, IReadOnlyList<SceneObject> Roots);
