namespace Engine;

/// <summary>The names of drawing layers. Up to 32 names can be in use.</summary>
public static class Layers
{
    public const string Default = "Default";

    private static readonly List<string> names = [Default];
    private static uint reserved;

    /// <summary>What a camera shows that names no layers.</summary>
    internal static uint Common => ~reserved;

    /// <summary>Leaves a layer to the cameras that name it.</summary>
    public static void Reserve(string name) => reserved |= Bit(name);

    /// <summary>The bit that stands for a layer in a camera's mask; a new name takes the next one.</summary>
    public static uint Bit(string name)
    {
        lock (names)
        {
            var index = names.IndexOf(name);
            if (index < 0)
            {
                if (names.Count == 32)
                    throw new InvalidOperationException($"No room for the drawing layer \"{name}\": 32 are in use.");
                index = names.Count;
                names.Add(name);
            }

            return 1u << index;
        }
    }
}
