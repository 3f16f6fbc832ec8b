namespace Engine;

/// <summary>
/// Names the methods of a component that an animation must call, because the component waits for them. The content build refuses an
/// animator beside it that never does.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class AnimationEventsAttribute(params string[] methods) : Attribute
{
    public IReadOnlyList<string> Methods { get; } = methods;
}
