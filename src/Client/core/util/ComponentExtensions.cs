using System.Globalization;
using Engine;

public static class ComponentExtensions
{
    /// <summary>Writes a line to the log under the name of the component's class. Without arguments the message stands as it is.</summary>
    public static void SimpleLog(this Component component, string message, params object?[] args) =>
        Log.Info($"[{component.GetType().Name}]: {(args.Length == 0 ? message : string.Format(CultureInfo.InvariantCulture, message, args))}");
}
