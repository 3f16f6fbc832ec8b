using System.Diagnostics.CodeAnalysis;

namespace Engine;

public static class ObjectExtensions
{
    /// <summary>True for what is neither null nor destroyed.</summary>
    public static bool Exists<T>([NotNullWhen(true)] this T? thing)
        where T : class
        => thing is EngineObject engineObject ? !engineObject.IsDestroyed : thing is not null;
}
