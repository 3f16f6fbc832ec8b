using System.Reflection;

namespace Engine;

/// <summary>A call of a component's method that a template or an animation asks for: with nothing, a fixed argument, or the event's own value.</summary>
public sealed class BoundCall(Component target, MethodInfo method, object? argument)
{
    private Action? plain;

    public Component Target { get; } = target;

    public MethodInfo Method { get; } = method;

    public object? Argument { get; } = argument;

    public void Invoke(object? eventValue)
    {
        if (Target.IsDestroyed)
            return;
        var parameters = Method.GetParameters();
        if (parameters.Length == 0)
        {
            plain ??= Method.ReturnType == typeof(void) ? Method.CreateDelegate<Action>(Target) : () => Method.Invoke(Target, null);
            plain();
            return;
        }

        Method.Invoke(Target, BindingFlags.DoNotWrapExceptions, null, [Argument ?? eventValue], null);
    }

    internal static void InvokeAll(List<BoundCall>? calls, object? eventValue)
    {
        for (var i = 0; i < calls?.Count; i++)
            calls[i].Invoke(eventValue);
    }
}
