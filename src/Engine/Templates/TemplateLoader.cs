namespace Engine;

/// <summary>
/// Makes template objects from their compiled form, on the main thread. What they refer to is asked for by name while they are made;
/// what is missing stays empty and is logged.
/// </summary>
public sealed class TemplateLoader(IAssetSource assets)
{
    /// <summary>Templates in the making on this thread, by whichever loader: two may refer to each other.</summary>
    [ThreadStatic]
    private static Dictionary<string, SceneObject>? unfinished;

    /// <summary>Whether the log tells what is missing.</summary>
    internal bool ReportsMissing { get; init; } = true;

    /// <returns>A template <see cref="SceneObject"/>, a <see cref="SceneTemplate"/> or a data object, as <see cref="CompiledTemplate.Kind"/> says.</returns>
    /// <exception cref="InvalidDataException">The bytes are no template of this version.</exception>
    public object Load(byte[] data) => new TemplateReader(data, this).Read();

    internal static void Begin(string name, SceneObject root) => (unfinished ??= [])[name] = root;

    internal static void End(string name) => unfinished!.Remove(name);

    internal object? Find(Type type, string name)
    {
        var found = assets.Find(type, name);
        if (found is null && ReportsMissing)
            Log.Error($"There is no {type.Name} {name}.");
        return found;
    }

    internal SceneObject? FindTemplate(string name) => unfinished?.GetValueOrDefault(name) ?? Find(typeof(SceneObject), name) as SceneObject;
}
