using System.Globalization;
using System.Reflection;

namespace Engine;

/// <summary>Calls a component when a state passes a time.</summary>
[Fill]
public sealed class AnimationCall
{
    /// <summary>Seconds from the state's start.</summary>
    public float Time { get; set; }

    /// <summary>A method of any component of the animator's object; "Panel.Show" names one of an object below.</summary>
    public string Method { get; set; } = "";

    /// <summary>The number or text that the method is given; null for a method that takes nothing.</summary>
    public string? Argument { get; set; }

    /// <summary>Finds the method that can take what is given, or says that there is none.</summary>
    internal BoundCall? Bind(SceneObject root, Action<string> complain)
    {
        const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        var dot = Method.LastIndexOf('.');
        var target = dot <= 0 ? root : root.Find(Method[..dot]);
        foreach (var component in target?.Components ?? [])
        {
            for (var type = component.GetType(); type != typeof(Component); type = type.BaseType!)
            {
                foreach (var method in type.GetMethods(Own))
                {
                    if (method.Name == Method[(dot + 1)..] && TryConvert(method.GetParameters(), out var argument))
                        return new BoundCall(component, method, argument);
                }
            }
        }

        complain($"no component has a method \"{Method}\" that takes {(Argument is null ? "nothing" : $"\"{Argument}\"")}");
        return null;
    }

    private bool TryConvert(ParameterInfo[] parameters, out object? argument)
    {
        argument = null;
        if (Argument is null || parameters.Length != 1)
            return Argument is null && parameters.Length == 0;
        try
        {
            var type = parameters[0].ParameterType;
            argument = type.IsEnum ? Enum.Parse(type, Argument) : Convert.ChangeType(Argument, type, CultureInfo.InvariantCulture);
            return true;
        }
        catch (Exception error) when (error is ArgumentException or FormatException or InvalidCastException or OverflowException)
        {
            return false;
        }
    }
}
